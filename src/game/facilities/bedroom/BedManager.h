// The beds of the bedroom, and the buffs of heroes who have slept in them. Lives in the main scene:
// SceneObjects().BedManager. Both change only with the server's answers.
//
// A bed is free, or has its user from the answer to "use" until the rest is collected or cancelled. A buff
// counts until its finish time; within the next second it is dropped, and its hero tells who listens.
#pragma once

#include "engine/core/Component.h"
#include "facilities/guests/GuestPlace.h"
#include "wire/Guests.h"
#include "wire/types/Levels.h"

#include <functional>
#include <optional>
#include <vector>

namespace inn {

class Bedroom_01_Actor;
class LevelFeatureBasicTwoState;
struct AccountInfo;
struct BedroomSpec;
struct PassiveSkillSpec;

class Bed : public GuestPlace {
public:
    Bed(Bedroom_01_Actor& bedroom, LevelFeatureType bedType, int bedIndex);

    Ref<Bedroom_01_Actor> Bedroom;
    LevelFeatureType BedType; // SleepL or SleepR
    int BedIndex;             // among those of its side
    int BedLevel = 0;         // of this rest

    LevelFeatureBasicTwoState& Side() const;
};

class BedManager : public Component {
public:
    // The room calls it as it starts, before the account is loaded. Left beds come first.
    void AddBeds(Bedroom_01_Actor& bedroom);
    void LoadFromServer(const AccountInfo& info);

    // --- Beds. Requests and windows name one by its place in this list.
    std::vector<Ref<Bed>> GetBedStates() const;
    void RequestForUsingBed(int bedIndex, std::int64_t heroId, std::function<void()> successCallback);
    void RequestForLeavingBed(int bedIndex, int gemCost); // its answer opens the result window
    void RequestForCancellationUsingBed(int bedIndex, std::function<void()> successCallback);
    static void LeaveTheBed(HeroData& user);

    // --- Buffs
    std::optional<BedroomBuffInfo> GetBuffInfoIfValid(std::int64_t heroId) const;
    bool HasBedroomBuff(std::int64_t heroId) const { return GetBuffInfoIfValid(heroId).has_value(); }
    int GetBedroomBuffLevel(std::int64_t heroId) const; // throws for a hero without one
    // For a copy that a preview makes. It is forgotten within a second.
    void CopyHeroBedroomBuff(const HeroData& hero, const HeroData& copyHero);
    void RemoveHero(std::int64_t instanceID) { bedroomBuffInfo.Remove(instanceID); }

    void OnUpdate() override;

private:
    void UseBed(const UsingBedInfo& info, float timeDelay);
    static void Reserve(Bed& bed, const std::shared_ptr<HeroData>& hero, int bedLevel,
                        UTCDateTime finishTime);
    void OnRestCompleted(int bedIndex, int gemCost, const BedroomBuffInfo& buff);
    void DropEndedBuffs();

    Map<std::int64_t, BedroomBuffInfo> bedroomBuffInfo = Empty; // by hero
    std::vector<std::unique_ptr<Bed>> bedsInFloor;
    float checkElapsedInS = 0;
};

// Without an inn, none.
std::optional<BedroomBuffInfo> BedroomBuffOf(const HeroData& hero);

struct BedProcedure {
    // Out of wherever it is, in through the bedroom's left door, and to its bed.
    static Routine SendHeroToRest(std::shared_ptr<HeroData> hero);
    static void StopResting(HeroData& hero);

    static const BedroomSpec& CurrentRest(); // as the bedroom's level is now
    static std::string DescribeBuff(const BedroomSpec& rest);
    static std::string DescribeBuffDuration(const BedroomSpec& rest);
};

} // namespace inn
