#include "data/stages/StageSpecManagers.h"

#include "data/SpecManagers.h"
#include "data/quests/AdventSpecManager.h"

namespace inn {

std::vector<const ScenarioDungeonStageSpec*>
ScenarioDungeonStageSpecManager::GetStageList(int dungeonIndex, DifficultyType difficulty) const {
    return specs.AllWhere([=](const ScenarioDungeonStageSpec& stage) {
        return stage.DungeonIndex == dungeonIndex && stage.Difficulty == difficulty;
    });
}

std::vector<const ScenarioDungeonStageSpec*> ScenarioDungeonStageSpecManager::FirstStageList() const {
    return specs.AllWhere([](const ScenarioDungeonStageSpec& stage) {
        return stage.UniqueName.Value().find("_01") != std::string::npos;
    });
}

const AdventDungeonStageSpec*
AdventDungeonStageSpecManager::FindFirstAdventDungeonStage(int adventID, int dungeonIndex) const {
    return specs.FirstWhere([=](const AdventDungeonStageSpec& stage) {
        return stage.GroupID == adventID && stage.DungeonIndex == dungeonIndex;
    });
}

std::vector<const AdventDungeonStageSpec*> AdventDungeonStageSpecManager::CurrentAdventAllStageSpecs() const {
    return specs.AllWhere([advent = Specs().AdventSpecManager->AdventGroupID()](
                              const AdventDungeonStageSpec& stage) { return stage.GroupID == advent; });
}

const AdventDungeonStageSpec*
AdventDungeonStageSpecManager::NextStage(const AdventDungeonStageSpec& stage) const {
    return specs.FirstWhere([&](const AdventDungeonStageSpec& next) {
        return next.GroupID == stage.GroupID && next.StageIndex == stage.StageIndex + 1;
    });
}

} // namespace inn
