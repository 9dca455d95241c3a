/*
 * Registers the levels that exist and keeps their floors in order. A level is entered in a list,
 * an index by id, a group by kind and a floor map by stack; groups and floor maps hold only ids,
 * which are looked up in the index. Adding waits for the scene object and registers the level
 * afterwards, while removing takes it out of the registry and then takes its scene object down.
 * Moving a level changes the floor map, the level's own floor and its scene object together.
 */
#include "world/levels/LevelDataManager.h"

#include "app/GlobalObjectHolder.h"
#include "app/account/PlayerData.h"
#include "constants/ClientConstants.h"
#include "data/SpecManagers.h"
#include "data/constants/SharedConstants.h"
#include "data/world/LevelActorSpecManager.h"
#include "foundation/log/LoggerYelt.h"
#include "heroes/HeroData.h"
#include "heroes/HeroDataManager.h"
#include "ui/procedures/UiProcedure.h"
#include "world/actors/HeroActor.h"
#include "world/markers/HeadEvent.h"
#include "world/scene/LevelActor.h"
#include "world/scene/LevelActorBoxConnector.h"
#include "world/scene/LevelActorManager.h"

#include <algorithm>
#include <stdexcept>

namespace inn {

namespace {

template <class Condition>
LevelDataManager::Levels AllWhere(const LevelDataManager::Levels& levels, Condition isWanted) {
    LevelDataManager::Levels found;
    std::ranges::copy_if(levels, std::back_inserter(found),
                         [&](const auto& level) { return isWanted(*level); });
    return found;
}

void SetFloor(LevelData& level, int floor) {
    level.Floor = floor;
    LevelActorManager::MoveLevelActor(level);
}

} // namespace

// The first match decides, so the inn category comes before the question whether the level is a
// stage. Callers must expect nullptr and then carry on without a group.
std::vector<std::int64_t>* LevelDataManager::GroupOf(const LevelData& level) {
    if (level.IsInnLevel())
        return &InnLevelData;
    if (level.IsHuntingDungeonLevel())
        return &HuntingDgnLevelData;
    if (level.IsStage())
        return level.IsScenarioDungeonLevel() ? &ScenarioDgnLevelData : &BattleDgnLevelData;
    LoggerYelt::Error("[LevelDataManager] No Such Level Data :" + ToText(level.Spec->LevelCategory));
    return nullptr;
}

// Inn rooms and hunting dungeons have separate groups but share one floor map, so no floor number
// can serve both at once.
LevelDataManager::FloorMap* LevelDataManager::LevelFloorMap(const LevelData& level) {
    if (level.IsInnLevel() || level.IsHuntingDungeonLevel())
        return &InnLevelFloorMap;
    if (level.IsStage())
        return level.IsScenarioDungeonLevel() ? &ScenarioDgnLevelFloorMap : &BattleDgnLevelFloorMap;
    if (level.IsPvpLevel())
        return &PVPLevelFloorMap;
    LoggerYelt::Error("[LevelDataManager] No Such Level Floor Map:" + ToText(level.Spec->LevelCategory));
    return nullptr;
}

void LevelDataManager::Update() {
    // Goes by index and reads the size anew each time, so a level that is added during an update
    // does not upset the loop.
    for (std::size_t index = 0; index < allLevels.size(); ++index)
        allLevels[index]->Update();
}

// --- Adding

Routine LevelDataManager::AddLevelDataAtTop(LevelPtr level) {
    // With three levels in the group the new one goes to floor 4. The count is taken before the
    // scene object is loaded.
    co_await AddLevelDataWithActorCreation(level, LevelCount(*level) + 1);
}

Routine LevelDataManager::AddLevelDataWithActorCreation(LevelPtr level, int atFloor) {
    // Until this has finished, the registry does not know the level and FindById throws for its
    // id. The level is then filed under its own Floor, which must be right by that time.
    co_await SceneObjects().LevelActorManager->AddLevelActor(level, atFloor, true);
    AddLevelDataWithoutActorCreation(level);
}

Routine LevelDataManager::AddLevelDataExplicitlyAt(LevelPtr level, int atFloor) {
    // The level that held the floor loses its place in the group, and its entry in the floor map
    // is overwritten. It remains in the index and the list until it is removed itself.
    if (const FloorMap* const floors = LevelFloorMap(*level); floors && floors->contains(atFloor))
        if (auto* const group = GroupOf(*level))
            std::erase(*group, floors->at(atFloor));
    co_await AddLevelDataWithActorCreation(level, atFloor);
}

Routine LevelDataManager::AddLevelDataAt(LevelPtr level, int atFloor, bool meshEnable) {
    co_await SceneObjects().LevelActorManager->AddLevelActor(level, atFloor, meshEnable);
    AddLevelDataAtWithoutActorCreation(level, atFloor);
}

Routine LevelDataManager::AddInnDecoration(int floor) {
    const LevelActorSpec& spec = Specs().LevelSpec->FindByName(SharedConstants::LevelName_InnBottom);
    co_await AddLevelDataAt(LevelData::Create(ClientConstants::GenerateTempID(), spec), floor, true);
}

void LevelDataManager::AddLevelDataAtWithoutActorCreation(const LevelPtr& level, int floor) {
    // Clears the floor before the level is filed there. Above 0 the neighbours move up, at 0 and
    // below they move down.
    RecursiveMoveFloors(*level, floor, floor > 0);
    AddLevelDataWithoutActorCreation(level);
}

void LevelDataManager::AddLevelDataWithoutActorCreation(const LevelPtr& level) {
    const std::int64_t id = level->InstanceID;
    // Checked before anything is written, so a duplicate id leaves the registry as it was.
    if (IsVaildLevelId(id))
        throw std::runtime_error(Format("Duplicated Level InstanceID : {0}", id));
    if (auto* const group = GroupOf(*level))
        group->push_back(id);
    if (FloorMap* const floors = LevelFloorMap(*level))
        (*floors)[level->Floor] = id;
    allLevels.push_back(level);
    LevelIdMap[id] = level;
    KeepByType(level);
}

// Keeps quick access to certain kinds. A second lobby or dungeon gate is an error, bedrooms gather
// in a list, and a later blacksmith takes the place of the earlier one.
void LevelDataManager::KeepByType(const LevelPtr& level) {
    const auto keepOnly = [&](LevelPtr& kept, const char* tooMany) {
        if (kept)
            throw std::runtime_error(tooMany);
        kept = level;
    };
    switch (level->Spec->Type) {
    case LevelType::Lobby: return keepOnly(LobbyLevel, "too many lobby level");
    case LevelType::DungeonGate: return keepOnly(DungeonGateLevel, "too many dungeon gate level");
    case LevelType::Bedroom: return Bedrooms.push_back(level);
    case LevelType::Blacksmith: BlackSmith = level; return;
    default: return;
    }
}

Routine LevelDataManager::InitNPCs(LevelPtr level) {
    if (level->Spec->NpcActorName.IsEmpty())
        co_return;
    HeroDataManager& heroes = *Player().HeroManager;
    const auto npc = heroes.CreateHeroDataWithActor(
        level->Spec->NpcActorName, ClientConstants::GenerateTempID(), 1, 0, 0, {}, false, false);
    // The actor is used from here on, so its creation has to be finished first.
    co_await heroes.WaitForActorCreationgDone(npc);

    // Takes the first place marked for an NPC; a level without one gets it at a random position.
    const auto places = level->LvRendering->BoxConnector->FindPositions(LevelActorConnectorType::SpawnNpc);
    if (places.empty())
        level->AddActor(*npc->Actor, ActorFoeType::NPC);
    else
        level->AddActor(*npc->Actor, ActorFoeType::NPC, *places.front());
    npc->StartTactics();
    npc->Actor->ChangeState(HeroActorStateType::Stand);
}

// --- Moving

void LevelDataManager::RecursiveMoveFloors(const LevelData& level, int floor, bool pushUp) {
    // Ends at the first free floor, or at once where the level has no floor map.
    const FloorMap* const floors = LevelFloorMap(level);
    if (!floors || !floors->contains(floor))
        return;
    const int next = pushUp ? floor + 1 : floor - 1;
    // The farthest level moves first, so each one finds its new floor free. With floors 1 to 3
    // taken and a push up from 1, the moves are 3 to 4, 2 to 3, then 1 to 2.
    RecursiveMoveFloors(level, next, pushUp);
    MoveLevelTo(*FindById(floors->at(floor)), next);
}

void LevelDataManager::MoveLevelTo(LevelData& level, int floor) {
    if (FloorMap* const floors = LevelFloorMap(level)) {
        // The old entry is found by the level's Floor, so it must go before SetFloor changes that.
        // The new floor should be free, or the entry there is lost.
        floors->erase(level.Floor);
        (*floors)[floor] = level.InstanceID;
    }
    SetFloor(level, floor);
    // The linked level follows with its own floor and scene object, but gets no entry in the map
    // here.
    if (level.LinkedLevelData)
        SetFloor(*level.LinkedLevelData, floor);
}

// Meant for a floor that is already free, with a step of 1 to draw levels down from above or -1 to
// draw them up from below. If floor 2 is empty and 3 and 4 are taken, a step of 1 moves 3 to 2 and
// 4 to 3, and stops since 5 is free.
void LevelDataManager::CloseGap(const LevelData& level, int step) {
    const FloorMap* const floors = LevelFloorMap(level);
    for (int gap = level.Floor; floors && floors->contains(gap + step); gap += step)
        MoveLevelTo(*FindById(floors->at(gap + step)), gap);
}

// --- Removing

void LevelDataManager::RemoveLevelData(LevelPtr level) {
    // The pointer comes by value, so the level outlives its erasure from the registry and can
    // still be used for the steps below.
    if (!level)
        return;
    level->RemoveAllAttachments();
    RemoveLevelDataWithoutActorDeletion(level);
    HeadEventManager::Instance->RemoveLevel(*level);
    UiProcedure::DetachLevelBaseUI(*level);
    if (level->IsStage())
        LevelActorManager::RemoveDungeonLevelActor(level->LvRendering);
    else
        LevelActorManager::RemoveInnLevelActor(level->LvRendering);
    // Whoever still holds the level now sees that it has no scene object.
    level->LvRendering = {};
}

void LevelDataManager::RemoveLevelDataWithoutActorDeletion(LevelPtr level) {
    const std::int64_t id = level->InstanceID;
    if (auto* const group = GroupOf(*level))
        std::erase(*group, id);
    if (FloorMap* const floors = LevelFloorMap(*level)) // another level may have come to its floor
        std::erase_if(*floors, [id](const auto& entry) { return entry.second == id; });
    LevelIdMap.erase(id);
    std::erase(allLevels, level);
}

// --- Finding

LevelDataManager::LevelPtr LevelDataManager::FindById(std::int64_t id) const {
    // An unknown id is an error, not an empty result. Ids in the groups and floor maps must
    // therefore belong to registered levels.
    const auto found = LevelIdMap.find(id);
    if (found == LevelIdMap.end())
        throw std::runtime_error(Format("Failed to find Level InstanceID : {0}", id));
    return found->second;
}

// The lobby and the dungeon gate come from their own fields. For other types the level added first
// wins, and nullptr means that there is none.
LevelDataManager::LevelPtr LevelDataManager::FindLevel(LevelType type) const {
    if (type == LevelType::Lobby || type == LevelType::DungeonGate)
        return type == LevelType::Lobby ? LobbyLevel : DungeonGateLevel;
    const auto found =
        std::ranges::find(allLevels, type, [](const LevelPtr& each) { return each->Spec->Type; });
    return found == allLevels.end() ? nullptr : *found;
}

LevelDataManager::Levels LevelDataManager::FindLevels(LevelType type) const {
    return AllWhere(allLevels, [type](const LevelData& level) { return level.Spec->Type == type; });
}

LevelDataManager::Levels LevelDataManager::FindLevels(LevelActorGroupType group) const {
    return AllWhere(allLevels,
                    [group](const LevelData& level) { return level.Spec->LevelCategory == group; });
}

LevelDataManager::Levels LevelDataManager::GetLevelsThatCanBeEnteredFromInventory() const {
    Levels rooms;
    // Looks at inn rooms only. Heroes on their way take up room too: with a maximum of 4, three
    // inside and one reserved, the room is left out.
    for (const std::int64_t id : InnLevelData)
        if (LevelPtr room = FindById(id);
            !room->IsDecoLevel() && !room->IsRestrictedRandomAccess() && room->HasRoom())
            rooms.push_back(std::move(room));
    return rooms;
}

void LevelDataManager::ForEachLevelData(const std::function<void(LevelData&)>& functor) const {
    // Loops over a copy, so the call may add or remove levels. One that is removed meanwhile stays
    // alive and still gets its turn.
    for (const LevelPtr& level : Levels(allLevels))
        functor(*level);
}

bool LevelDataManager::IsBedroom(const LevelData& level) const {
    return std::ranges::find(Bedrooms, &level, &LevelPtr::get) != Bedrooms.end();
}

// Counts the group, not the occupied floors, and gives 0 where there is no group.
int LevelDataManager::LevelCount(const LevelData& level) {
    const auto* const group = GroupOf(level);
    return group ? static_cast<int>(group->size()) : 0;
}

} // namespace inn
