#include "shell/menu/MenuPanel.h"

#include "app/account/PlayerData.h"
#include "data/SpecManagers.h"
#include "data/quests/AdventSpecManager.h"
#include "data/texts/ConstString.h"
#include "data/texts/LangSpecManager.h"
#include "dungeons/ScenarioDungeonView.h"
#include "dungeons/advent/AdventMap.h"
#include "dungeons/advent/UiWinPopUpAdventPrepare.h"
#include "dungeons/map/UiScenarioWorldMap.h"
#include "engine/core/Bindable.h"
#include "engine/ui/Panel.h"
#include "engine/ui/Touch.h"
#include "facilities/exploration/ExplorationManager.h"
#include "foundation/time/TimeManager.h"
#include "quests/main/windows/QuestInfo.h"
#include "social/attendance/AttendCheckSyncronizer.h"
#include "social/mail/MailBox.h"
#include "social/mail/MailBoxItemTemplateProcessor.h"
#include "social/mail/windows/UiWinMailBox.h"
#include "social/notice/UiWinNotice.h"
#include "ui/dialogs/UiWinSimpleNotification.h"
#include "world/views/MainViewTargetGroupController.h"

namespace inn {

BINDABLE(MenuPanel, Component, InnMenuController);
BINDABLE(InnMenu, Component, NewMailArrived, NewMailNotiIcon, OnClickMailButton, OnClickEventNoticeButton,
         TopLeftSubMenuPositionObj, QuestInfoList, QuestInfoButton, QuestInfo, AdventPrepare, AdventDungeon,
         AdventPrepareIcon, AdventDungeonIcon, AdventPrepareLabel, AdventDungeonLabel,
         OnClickAdventPrepareButton, OnClickAdventDungeonButton, OnClickQuestInfoButton, ExpeditionSign,
         MapMainQuestNoti, ExpeditionMainQuestNoti, OnClickMapSign, OnClickExpeditionSign);

void InnMenu::OnCreate() {
    UpdateNewMailIcon();
    topLeftSubMenu = InnMenuTopLeftSubMenuControl::Create(*TopLeftSubMenuPositionObj);
}

void InnMenu::OnEnable() {
    constexpr int firstSpot = 1;
    ExpeditionSign->SetActive(Player().ExplorationRegionDataManager->IsUnlocked(firstSpot));
}

void InnMenu::OnClickMapSign() {
    MainViewTargetGroupController::Instance->ChangeViewTo(ScreenType::ScenarioDungeon);
}

void InnMenu::OnClickExpeditionSign() {
    MainViewTargetGroupController::Instance->ChangeViewTo(ScreenType::Exploration);
}

void InnMenu::UpdateNewMailIcon() {
    const auto& attendance = Player().AccountData.AttendCheckSyncronizer;
    const bool isNew = (attendance && attendance->IsRewardDue()) || // which the mailbox sends as it opens
                       std::ranges::any_of(Player().MailBox->MailList, [](const MailInfoViewOnly& mail) {
                           return IsRewardMail(mail) || IsUnreadTextMail(mail);
                       });
    NewMailArrived->SetActive(isNew);
    NewMailNotiIcon->SetActive(isNew);
}

void InnMenu::OnClickMailButton() { UiWinMailBox::Create(); }

void InnMenu::OnClickEventNoticeButton() {
    if (UiWinNotice::HasNoticesToShow())
        UiWinNotice::Create();
    else
        UiWinSimpleNotification::CreateA1(ConstString.UI_NoNotice);
}

void InnMenu::ShowAdvent(AdventStatus status) {
    if (const AdventSpec* const advent = Specs().AdventSpecManager->CurrentSpec()) {
        AdventPrepareIcon->Name = advent->PreparatoryIcon;
        AdventPrepareLabel->Text = Specs().AdventLang->FindByName(advent->PreparatoryIconName);
        AdventDungeonIcon->Name = advent->AdventIcon;
        AdventDungeonLabel->Text = Specs().AdventLang->FindByName(advent->AdventIconName);
    }
    AdventPrepare->SetActive(status == AdventStatus::Prepare);
    AdventDungeon->SetActive(status == AdventStatus::Dungeon);
}

void InnMenu::OnClickAdventPrepareButton() { UiWinPopUpAdventPrepare::Create(); }

void InnMenu::OnClickAdventDungeonButton() {
    MainViewTargetGroupController& views = *MainViewTargetGroupController::Instance;
    views.ChangeViewTo(ScreenType::ScenarioDungeon);
    if (views.ScenarioDungeonView->WorldMap->IsShown())
        UiWinPopUpAdventDungeonMap::Create();
}

void InnMenu::HideAllMenu() {
    if (topLeftSubMenu)
        topLeftSubMenu->Hide();
}

void InnMenu::OnClickQuestInfoButton() {
    constexpr Vec3 localPositionQuestHide{535, -175, 0}, localPositionQuestShow{215, -175, 0};
    constexpr float animationTime = 0.5f;
    isQuestInfoShown = !isQuestInfoShown;
    RefreshQuestInfo();
    QuestInfoButton->FlipX = !isQuestInfoShown;
    questInfoSlide.Kill();
    questInfoSlide = MoveLocalTo(
        QuestInfoList, isQuestInfoShown ? localPositionQuestShow : localPositionQuestHide, animationTime);
}

void InnMenu::RefreshQuestInfo() {
    if (isQuestInfoShown)
        QuestInfo->Init();
}

void MenuPanel::OnCreate() {
    Instance = this;
    lastAnyTabTime = TimeManager::Now();
}

void MenuPanel::HideAll() {
    Fade(0);
    AllMenuPanelObjectHided();
}

void MenuPanel::UpdateShowStatus() {
    constexpr double autoHideSecond = 10;
    if (!Touches().Input().Fingers.empty()) {
        lastAnyTabTime = TimeManager::Now();
        ShowAll();
    }
    if ((TimeManager::Now() - lastAnyTabTime).TotalSeconds() > autoHideSecond)
        HideAll();
}

void MenuPanel::Fade(float alpha) {
    constexpr float fadeTime = 0.5f;
    if (std::exchange(shownAlpha, alpha) == alpha)
        return;
    tweens.KillAll();
    tweens.AddTweener(FadeTo(Owner().Get<Panel>(), alpha, fadeTime));
}

} // namespace inn
