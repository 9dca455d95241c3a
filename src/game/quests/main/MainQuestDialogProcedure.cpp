/*
 * Chooses the story script for one moment of a main quest and plays it in a story window. The two
 * shorter entries only settle which quest is meant, the current one or the running one whose
 * dungeon matches, and pass it to the first ShowDialog. There a null quest, a quest that may not
 * speak and an empty script name all end the same way.
 */
#include "quests/main/MainQuestDialogProcedure.h"

#include "app/account/PlayerData.h"
#include "data/SpecManagers.h"
#include "data/presentation/StorySpecManagers.h"
#include "quests/main/MainQuestDataManager.h"
#include "quests/story/UiWinStoryPlayer.h"

namespace inn {

Ref<UiWinStoryPlayer> MainQuestDialogProcedure::ShowDialog(const MainQuestSpec* spec, MainQuestDescType type,
                                                           bool needToStop,
                                                           std::function<void()> callbackAfterClosed) {
    using enum MainQuestDescType;
    MainQuestDataManager& quests = *Player().MainQuestDataManager;
    // The null test has to come first, because the next line dereferences spec. An instance id of
    // 0 bars each type but the two named here.
    const bool maySpeak =
        spec && (type == QuestOpen || type == QuestComplete || quests.CurrentInstanceID != 0);
    const Text script = maySpeak ? quests.FindStoryScriptName(*spec, type) : "";
    if (script.IsEmpty()) {
        if (callbackAfterClosed)
            callbackAfterClosed();
        return {};
    }
    // A caller can add the stop but not remove it: for FindBoss the last argument is true even
    // where needToStop is false.
    const bool isInStage = type == QuestStageStart || type == QuestStageComplete || type == FindBoss;
    return UiWinStoryPlayer::Create(
        Specs().StoryScriptManager->GetScriptList(script, StoryEntryPoint::Beginning),
        std::move(callbackAfterClosed), isInStage || needToStop);
}

Ref<UiWinStoryPlayer> MainQuestDialogProcedure::ShowDialog(MainQuestDescType type) {
    return ShowDialog(Player().MainQuestDataManager->CurrentQuestSpec(), type);
}

Ref<UiWinStoryPlayer> MainQuestDialogProcedure::ShowDialogInScenarioDungeon(
    MainQuestDescType type, std::string_view dungeonUniqueName, std::function<void()> completeCallback) {
    const MainQuestSpec* const quest = Player().MainQuestDataManager->RunningQuestSpec();
    // Another dungeon's stage goes on as a null quest instead of returning here, so that
    // completeCallback still runs.
    const bool isItsStage = quest && quest->RequestType == PubRequestType::Acting && quest->ActingSpec &&
                            quest->ActingSpec->MissionType == PubRareRequestMissionType::Dungeon &&
                            quest->ActingSpec->MissionTarget == dungeonUniqueName;
    return ShowDialog(isItsStage ? quest : nullptr, type, false, std::move(completeCallback));
}

} // namespace inn
