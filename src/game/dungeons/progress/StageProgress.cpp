#include "dungeons/progress/StageProgress.h"

#include "app/GameInstance.h"
#include "app/account/PlayerData.h"
#include "data/SpecManagers.h"
#include "data/rooms/ExplorationSpecs.h"
#include "data/stages/DungeonMode.h"
#include "data/stages/StageOpening.h"
#include "data/stages/StageSpecManagers.h"
#include "dungeons/guerrilla/GuerrillaDungeonDataManager.h"
#include "facilities/exploration/ExplorationManager.h"
#include "foundation/time/TimeManager.h"
#include "wire/AccountInfo.h"

namespace inn {

namespace {

const ScenarioDungeonStageSpec& ScenarioStage(std::string_view name) {
    return Specs().ScenarioDungeonStageSpec->FindByName(name);
}

ScenarioDungeonStageDataManager& Campaign() { return *Player().ScenarioDungeonStageDataManager; }

} // namespace

// --- Cleared and opened

void StageClearInfoManager::OpenScenarioStages(const AccountInfo& info) {
    for (const Text& name : info.ClearedScenarioDungeonStageNames)
        SetAsCleared(StageType::Scenario, name);
}

void StageClearInfoManager::OpenAdventStages(const AccountInfo& info) {
    for (const Text& name : info.ClearedAdventDungeonStageNames)
        SetAsCleared(StageType::Advent, name);
}

void StageClearInfoManager::CloseAdventStages() {
    for (auto* const stages : {&cleared, &opened})
        std::erase_if(*stages, [](const StageSpec* stage) { return stage->Type == StageType::Advent; });
}

void StageClearInfoManager::SetAsCleared(StageType stageType, std::string_view name) {
    const StageSpec& stage = DungeonMode::Of(stageType).FindStages()->FindByName(name);
    if (!cleared.insert(&stage).second)
        return;
    if (stageType == StageType::Scenario)
        OpenNewScenarioStage(&ScenarioStage(name), false);
    else
        OpenNewStage(stage);
}

bool StageClearInfoManager::IsOpened(const StageSpec& spec) const {
    if (spec.Type == StageType::Scenario)
        return Campaign().IsUnlocked(spec.UniqueName);
    return opened.contains(&spec) || StageOpening::BeginsRunningAdvent(spec);
}

void StageClearInfoManager::OpenNewStage(const StageSpec& spec) {
    const StageSpecManager& stages = *DungeonMode::Of(spec.Type).FindStages();
    if (spec.StageIndex < stages.GetStageCount())
        opened.insert(&stages.FindByIndex(spec.StageIndex + 1));
}

void StageClearInfoManager::OpenNewScenarioStage(const ScenarioDungeonStageSpec* spec, bool isMainQuest) {
    const ScenarioDungeonStageSpec& limit = ScenarioStage(Campaign().UnlockedMaxStageName());
    if (!isMainQuest)
        for (const ScenarioDungeonStageSpec* const stage : StageOpening::AfterClearing(*spec, limit))
            Campaign().UnlockStage(stage->UniqueName);
    else if (const StageSpec* const next = IsCleared(limit) ? StageOpening::BeyondLimit(limit) : nullptr)
        Campaign().UnlockStage(next->UniqueName);
}

void StageClearInfoManager::OpenNewRegion(const ExplorationSpec& explorationSpec) {
    for (int spot = 1; spot <= explorationSpec.UniqueIndex; ++spot)
        Player().ExplorationRegionDataManager->UnlockRegion(spot);
}

// --- The campaign

void ScenarioDungeonStageDataManager::LoadFromServer(const AccountInfo& info) {
    unlockedStageNameList = info.UnlockedScenarioDungeonStageNames;
    unlockedMaxStageName = info.UnlockedMaxScenarioDungeonStageName;
}

void ScenarioDungeonStageDataManager::UnlockStage(const Text& name) {
    if (!unlockedStageNameList.Contains(name))
        unlockedStageNameList.Add(name);
}

bool ScenarioDungeonStageDataManager::IsUnlocked(std::string_view name) const {
    return !ScenarioStage(name).LockedContents && unlockedStageNameList.Contains(name);
}

bool ScenarioDungeonStageDataManager::NextStageCanBeUnlocked(std::string_view name) const {
    return StageOpening::IsBeforeLimit(ScenarioStage(name), ScenarioStage(unlockedMaxStageName));
}

void AdventStageDataManager::LoadFromServer(const AccountInfo& info) {
    for (const Text& name : info.ClearedAdventDungeonStageNames)
        Specs().AdventDungeonStageSpec->FindByName(name);
}

// --- Entered last

void RecentlyEnteredDungeonDataManager::LoadFromServer(const AccountInfo& info) {
    names = {{{StageType::Weekly, 0}, info.RecentlyEnteredWeeklyDungeon},
             {{StageType::Guerrilla, 0}, info.RecentlyEnteredGuerrillaDungeon}};
    for (const auto& [dungeon, name] : info.RecentlyEnteredScenarioDungeon)
        names[{StageType::Scenario, dungeon}] = name;
}

void RecentlyEnteredDungeonDataManager::SetRecentlyEntered(const StageSpec& spec) {
    if (spec.Type == StageType::GuildRaid) // the guild chooses its stage
        return;
    const int dungeon = spec.Type == StageType::Scenario ? ScenarioStage(spec.UniqueName).DungeonIndex : 0;
    names[{spec.Type, dungeon}] = spec.UniqueName;
}

template <class Row>
const Row* RecentlyEnteredDungeonDataManager::Find(StageType type, int dungeonIndex) const {
    const auto found = names.find({type, dungeonIndex});
    if (found == names.end() || found->second.IsEmpty())
        return nullptr;
    return static_cast<const Row*>(&DungeonMode::Of(type).FindStages()->FindByName(found->second));
}

const ScenarioDungeonStageSpec*
RecentlyEnteredDungeonDataManager::GetRecentlyEnteredScenarioDungeon(int dungeonIndex) const {
    return Find<ScenarioDungeonStageSpec>(StageType::Scenario, dungeonIndex);
}

const WeeklyDungeonStageSpec* RecentlyEnteredDungeonDataManager::GetRecentlyEnteredDailyDungeon() const {
    const auto* const stage = Find<WeeklyDungeonStageSpec>(StageType::Weekly);
    return stage && stage->Week == TimeManager::Today() ? stage : nullptr;
}

const GuerrillaDungeonStageSpec*
RecentlyEnteredDungeonDataManager::GetRecentlyEnteredGuerrillaDungeon() const {
    const auto* const stage = Find<GuerrillaDungeonStageSpec>(StageType::Guerrilla);
    return stage && Game().GuerrillaDungeonDataManager->HasDungeon(stage->UniqueName) ? stage : nullptr;
}

const InfiniteDungeonStageSpec* RecentlyEnteredDungeonDataManager::GetRecentlyEnteredInfiniteDungeon() const {
    return Find<InfiniteDungeonStageSpec>(StageType::Infinite);
}

} // namespace inn
