#include "quests/main/ContentLocks.h"

#include "app/GameInstance.h"
#include "app/GlobalObjectHolder.h"
#include "app/account/PlayerData.h"
#include "data/SpecManagers.h"
#include "data/constants/VornhollowConstants.h"
#include "data/quests/MainQuestSpecManagers.h"
#include "data/stages/StageSpecManagers.h"
#include "data/stages/StageSpecNameProcedure.h"
#include "data/texts/ConstString.h"
#include "data/texts/LangSpecManager.h"
#include "dungeons/map/DungeonBottomMenu.h"
#include "quests/QuestStanding.h"
#include "quests/main/MainQuestDataManager.h"
#include "shell/menu/MenuItemAction.h"
#include "ui/dialogs/UiWinSimpleNotification.h"
#include "ui/dialogs/UiWinSimpleSelection.h"
#include "ui/windows/MainUiConnector.h"
#include "world/views/MainViewTargetGroupController.h"

#include <stdexcept>

namespace inn {

static const MainQuestSpec& QuestThatOpens(MainQuestLockContentType type) {
    const std::string name = ToText(type);
    for (const MainQuestSpec& quest : Specs().MainQuestSpecManager->AllSpecs())
        if (quest.OpenContentValue == name)
            return quest;
    throw std::invalid_argument("Wrong Unlock Content Type");
}

bool ContentUnlockConditionChecker::IsContentLocked(MainQuestLockContentType type, bool notify) {
    if (!GameInstance::Instance || Game().IsAppleReview)
        return false;
    const MainQuestSpec& quest = QuestThatOpens(type);
    const MainQuestDataManager& quests = *Player().MainQuestDataManager;
    const bool needsCompletion = quest.TypeOpenCondition == MainQuestOpenCondition::QuestComplete;
    if (quests.CurrQuestIndex > quest.Id || (!needsCompletion && quests.RunningQuestSpec() == &quest))
        return false;
    if (notify) {
        const Text& message = needsCompletion ? ConstString.UI_ContentUnlockRequireCompleteQuestMsg
                                              : ConstString.UI_ContentUnlockRequireStartQuestMsg;
        UiWinSimpleSelection::CreateB2(
            ConstString.UI_PopUp_NotificationTitle,
            Format(message, quest.Id, Specs().PubRequestTitleLang->FindByName(quest.UiNameID)),
            ConstString.Cancel, {}, ConstString.UI_QuestLinkButtonLabel, ChangeViewToInnAndOpenPubWindow, {});
    }
    return true;
}

void ContentUnlockConditionChecker::ChangeViewToInnAndOpenPubWindow() {
    MainUiConnector::Instance->WindowStack->CloseAllWindowStack();
    MainViewTargetGroupController& views = *MainViewTargetGroupController::Instance;
    views.AddViewChangedVolatileCallback(OpenPubWindow);
    views.ChangeViewTo(ScreenType::Inn);
    SceneObjects().DungeonBottomMenu->HideBottomMenu();
}

void ContentUnlockConditionChecker::OpenPubWindow(ScreenType screenType) {
    if (screenType == ScreenType::Inn)
        OpenFromMenu(MenuItemActionType::Pub);
}

bool ContentLockProcedure::IsLocked(ContentLockType type) {
    return type == ContentLockType::HonorScenarioDungeon && IsLockedHonorScenarioDungeon();
}

bool ContentLockProcedure::IsLockedHonorScenarioDungeon() {
    const StageSpec& last =
        Specs().ScenarioDungeonStageSpec->FindByIndex(VornhollowConstants.LastScenarioDungeonIndex);
    if (IsScenarioStageCleared(last.UniqueName))
        return false;
    UiWinSimpleNotification::CreateA1(
        Format(ConstString.UI_ContentUnlockRequire_ClearStage, StageSpecNameProcedure::FindUiName(last)));
    return true;
}

} // namespace inn
