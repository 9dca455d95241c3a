#include "dungeons/progress/StageLocks.h"

#include "app/account/PlayerData.h"
#include "data/SpecManagers.h"
#include "data/quests/MainQuestSpecManagers.h"
#include "data/stages/StageSpecManagers.h"
#include "data/texts/ConstString.h"
#include "data/texts/LangSpecManager.h"
#include "dungeons/progress/StageProgress.h"
#include "foundation/text/Format.h"

#include <algorithm>

namespace inn::StageLocks {

namespace {

// The index of the furthest stage that it allows.
int ReachOf(const MainQuestSpec* quest) {
    return Specs().ScenarioDungeonStageSpec->FindByName(quest->OpenContentValue).StageIndex;
}

std::vector<const MainQuestSpec*> QuestsThatReachBeyond(int stageIndex) {
    std::vector<const MainQuestSpec*> quests;
    for (const MainQuestSpec& quest : Specs().MainQuestSpecManager->AllSpecs())
        if (quest.OpenContentType == MainQuestOpenContentType::Scenario && ReachOf(&quest) > stageIndex)
            quests.push_back(&quest);
    return quests;
}

std::string PointTo(const MainQuestSpec& quest) {
    if (quest.TypeOpenCondition == MainQuestOpenCondition::None)
        return {};
    return Format(quest.TypeOpenCondition == MainQuestOpenCondition::QuestStart
                      ? ConstString.UI_StageUnlockRequireStartQuestMsg
                      : ConstString.UI_StageUnlockRequireCompleteQuestMsg,
                  quest.Id, Specs().PubRequestTitleLang->FindByName(quest.UiNameID));
}

// Null where only the stage before it stands in the way.
const MainQuestSpec* LockedByMainQuest(const StageSpec& stage) {
    if (stage.StageIndex <= 1)
        return nullptr;
    const StageSpec& previous = Specs().ScenarioDungeonStageSpec->FindByIndex(stage.StageIndex - 1);
    const auto all = Specs().MainQuestSpecManager->AllSpecs();
    const bool isLimit =
        previous.StageIndex == 1 ||
        previous.UniqueName == Player().ScenarioDungeonStageDataManager->UnlockedMaxStageName() ||
        std::ranges::find(all, previous.UniqueName, &MainQuestSpec::OpenContentValue) != all.end();
    const auto quests = QuestsThatReachBeyond(previous.StageIndex);
    return isLimit && !quests.empty() ? quests.front() : nullptr;
}

} // namespace

std::string WhyStageIsLocked(const StageSpec& stage) {
    const MainQuestSpec* const quest = LockedByMainQuest(stage);
    return quest ? PointTo(*quest) : ConstString.UI_StageUnlockRequirePreviousStage.Value();
}

std::string WhyDungeonIsSealed(const StageSpec& stageInIt) {
    const auto quests = QuestsThatReachBeyond(stageInIt.StageIndex);
    return quests.empty() ? ConstString.UI_NotOpenedAreaMsg.Value()
                          : PointTo(*std::ranges::min(quests, {}, ReachOf));
}

} // namespace inn::StageLocks
