// The parties that are inside a dungeon. One is made before its enter request leaves, gets its id from the
// answer, and is dissolved when its members have left. Their OwnerPartyID names it meanwhile:
//
//     Player().PartyManager->FindByID(hero.OwnerPartyID)
#pragma once

#include "engine/records/List.h"
#include "engine/records/Map.h"
#include "heroes/HeroLists.h"
#include "wire/types/Heroes.h"

#include <array>
#include <cstdint>
#include <map>
#include <memory>

namespace inn {

class Party;
struct HeroInfo;
struct ItemGenBaseSpec;
struct StageSpec;

class PartyData : public std::enable_shared_from_this<PartyData> {
public:
    PartyData(std::int64_t instanceID, const ItemGenBaseSpec* item) : InstanceID(instanceID), Item(item) {}

    int DungeonTrackIndex = 0;
    std::int64_t InstanceID;     // 0 until the server has let it in
    const ItemGenBaseSpec* Item; // the help item that it carries, if any
    PartyType TargetDungeonType = PartyType::Invalid;
    const StageSpec* TargetStageSpec = nullptr;
    std::shared_ptr<Party> Form; // the saved party that it began as, if any
    List<std::int64_t> HeroInstanceIdList = Empty;

    int HeroCount() const;
    void AddToParty(HeroData& hero);
    void RemoveFromParty(HeroData& hero);
    void UpdateDungeonTime() const;

    // --- Not used by the game yet
    void SetInstanceID(std::int64_t id); // registers it, and ties its members to it
};

class PartyDataManager {
public:
    static constexpr int UltimateMaxPartyCount = 16; // tracks for each kind of party

    Map<std::int64_t, std::shared_ptr<PartyData>> PartyMap = Empty;                // those that have an id
    std::map<PartyType, std::array<bool, UltimateMaxPartyCount>> PartyAssignTable; // true where taken

    // Gives the members the buffs of formation, party and help item, in place of any that they had. A
    // negative track asks for the first free one; null where there is none.
    std::shared_ptr<PartyData> CreateParty(std::int64_t instanceID, PartyType partyType, HeroDataSpan heroes,
                                           const StageSpec* stageSpec, int dungeonTrackIndex,
                                           std::int64_t formationInstanceID,
                                           const ItemGenBaseSpec* itemBaseSpec, bool isInfiniteParty);
    void RegisterParty(std::int64_t instanceID, std::shared_ptr<PartyData> party);
    void RemoveParty(std::int64_t instanceID); // only once it is empty

    // Null where there is none.
    std::shared_ptr<PartyData> FindByID(std::int64_t instanceID) const;
    std::shared_ptr<PartyData> FindPartyData(PartyType type) const;
    int PartyCount(PartyType dungeonType) const;
    bool IsEmpty(PartyType type) const { return PartyCount(type) == 0; }

private:
    int TakeTrack(PartyType partyType, int wanted); // -1 where all are taken
};

struct PartyPowerProcedure {
    static int GetPartyPower(HeroDataSpan heroes);
    static int GetPartyPower(const List<HeroInfo>& heroes); // another player's
};

} // namespace inn
