// The account's heroes, by instance id, and the one place where records of heroes are made. Filled at login,
// changed only by the server's answers. A hero taken out of the roster lives on while a window or a cut-scene
// still shows it. Monsters, guests, copies and other players' heroes belong to whoever asked for them.
//
//     Player().HeroManager->FindById(id)
#pragma once

#include "engine/core/Routine.h"
#include "engine/records/Map.h"
#include "engine/records/Record.h"
#include "heroes/HeroLists.h"
#include "wire/types/Heroes.h"

#include <cstdint>
#include <memory>
#include <string_view>

namespace inn {

struct AccountInfo;
struct HeroInfo;
struct HeroSpec;
struct SkillInfo;

class HeroDataManager {
public:
    // --- The roster
    Map<std::int64_t, std::shared_ptr<HeroData>> HeroIdMap = Empty; // with those lent to the tutorial
    HeroDataList AllHiredHeroes;
    HeroDataList ActiveHiredHeroes; // whose actors were made, in that order

    int HeroCount() const { return HeroIdMap.Count(); }
    bool ContainsId(std::int64_t instanceID) const { return HeroIdMap.Contains(instanceID); }
    std::shared_ptr<HeroData> FindById(std::int64_t instanceID) const; // throws where there is none

    void LoadFromServer(const AccountInfo& info);
    // Takes over the server's list. Heroes that are known stay the same records, with their actors.
    void RefreshHeroInventory(int invenSize, const Map<std::int64_t, HeroInfo>& heroes);
    void RemoveHeroData(std::int64_t instanceID);
    void SetHiredHero(const std::shared_ptr<HeroData>& hero);
    void SetActiveHiredHero(const std::shared_ptr<HeroData>& hero) { ActiveHiredHeroes.push_back(hero); }
    void DeactivateHiredHero(const HeroData& heroData);
    static void CheckAsNewHero(const HeroData& hero); // its icon is marked until the player has seen it

    // --- Making records. Those that are hired, or for the tutorial, join the roster.
    std::shared_ptr<HeroData> CreateHeroDataFromHeroInfo(const HeroInfo& heroInfo, bool isMine);
    std::shared_ptr<HeroData> CreateHeroDataWithoutActor(std::string_view uniqueName, std::int64_t instanceID,
                                                         int level, std::int64_t exp, int reinforceLevel,
                                                         const Record<SkillInfo>& skillInfo, bool isHired,
                                                         bool isLocked, bool forTutorial = false);
    // Its actor is there some frames later.
    std::shared_ptr<HeroData> CreateHeroDataWithActor(std::string_view uniqueName, std::int64_t instanceID,
                                                      int level, std::int64_t exp, int reinforceLevel,
                                                      const Record<SkillInfo>& skillInfo, bool isHired,
                                                      bool isLocked);
    // To be shown only.
    static std::shared_ptr<HeroData> CreateDummyHeroData(const HeroSpec& heroSpec, int level);
    static void EquipDefaultItem(HeroData& heroData); // gives it its empty slots

    // Doubles for cut-scenes and training, which must not touch the hero or its items.
    std::shared_ptr<HeroData> CopyHeroDataWithoutActor(const HeroData& heroData, std::int64_t instanceID);
    std::shared_ptr<HeroData> CopyHeroDataWithActor(const HeroData& heroData, std::int64_t instanceID);
    static void CopyHeroEquipmentsAndFoeType(const HeroData& heroData, HeroData& copyHero);

    // --- Actors
    Routine CreateActor(std::shared_ptr<HeroData> heroData); // throws where it has one
    Routine WaitForActorCreationgDone(std::shared_ptr<HeroData> heroData) const;

private:
    void Register(const std::shared_ptr<HeroData>& hero);
    void StartCreatingActor(const std::shared_ptr<HeroData>& hero);

    // The heroes whose actors are being made. Shared with those routines, which may outlast the roster.
    std::shared_ptr<HeroDataList> actorCreationStatus = std::make_shared<HeroDataList>();
};

struct HiredHeroCountProcedure {
    static int HiredHeroCount(HeroGrade grade);
};

} // namespace inn
