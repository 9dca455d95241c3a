/*
 * Answers the questions that only one kind of dungeon has, by searching that kind's rows anew at
 * each call. Apart from the weekly rewards, which go from drop set to items, the results point to
 * rows of the manager asked. The advent that is on comes from AdventSpecManager, so that answer
 * can change between calls.
 */
#include "data/stages/StageSpecManagers.h"

#include "data/SpecManagers.h"
#include "data/items/ItemDropSetSpecManager.h"
#include "data/items/ItemGenSpecManager.h"
#include "data/quests/AdventSpecManager.h"

#include <algorithm>

namespace inn {

std::vector<const ScenarioDungeonStageSpec*>
ScenarioDungeonStageSpecManager::GetStageList(int dungeonIndex, DifficultyType difficulty) const {
    return specs.AllWhere([=](const ScenarioDungeonStageSpec& stage) {
        return stage.DungeonIndex == dungeonIndex && stage.Difficulty == difficulty;
    });
}

// Goes by "_01" in the unique name and not by difficulty; StageOpening picks the first stage of a
// dungeon from this list.
std::vector<const ScenarioDungeonStageSpec*> ScenarioDungeonStageSpecManager::FirstStageList() const {
    return specs.AllWhere([](const ScenarioDungeonStageSpec& stage) {
        return stage.UniqueName.Value().find("_01") != std::string::npos;
    });
}

std::vector<const ItemGenBaseSpec*>
WeeklyDungeonStageSpecManager::GetRewards(const WeeklyDungeonStageSpec& stage) {
    std::vector<const ItemGenBaseSpec*> rewards;
    const ItemDropSetSpec* const drops = Specs().ItemDropSetManager->FindById(stage.DropSetId);
    // An unknown drop set gives an empty list and so no rewards. The list made here lives until
    // the loop ends.
    for (const int id : drops ? drops->ItemIdList : std::vector<int>()) {
        const ItemGenBaseSpec* const item = Specs().ItemGenSpec->FindBaseSpec(id);
        // Ids without an item are skipped, and an item that comes twice is listed once, at its
        // first place.
        if (item && std::ranges::find(rewards, item) == rewards.end())
            rewards.push_back(item);
    }
    return rewards;
}

const AdventDungeonStageSpec*
AdventDungeonStageSpecManager::FindFirstAdventDungeonStage(int adventID, int dungeonIndex) const {
    return specs.FirstWhere([=](const AdventDungeonStageSpec& stage) {
        return stage.GroupID == adventID && stage.DungeonIndex == dungeonIndex;
    });
}

std::vector<const AdventDungeonStageSpec*> AdventDungeonStageSpecManager::CurrentAdventAllStageSpecs() const {
    // The group is read once, before the search, so all rows are held against the same advent.
    return specs.AllWhere([advent = Specs().AdventSpecManager->AdventGroupID()](
                              const AdventDungeonStageSpec& stage) { return stage.GroupID == advent; });
}

const AdventDungeonStageSpec*
AdventDungeonStageSpecManager::NextStage(const AdventDungeonStageSpec& stage) const {
    return specs.FirstWhere([&](const AdventDungeonStageSpec& next) {
        // The group must match too, or the last stage of one advent could lead into another whose
        // indexes carry on from it.
        return next.GroupID == stage.GroupID && next.StageIndex == stage.StageIndex + 1;
    });
}

} // namespace inn
