/*
 * Slides and fades the menu under the world map, decides which of its entries may open, and keeps
 * the running event's button. OnLoadComplete has to run first: it creates that button and
 * subscribes to later loads of event info. Showing and hiding both end in Slide, which shares one
 * target state and one set of tweens, so a new request replaces the movement under way.
 */
#include "dungeons/map/DungeonBottomMenu.h"

#include "app/account/PlayerData.h"
#include "arena/PvPMenu.h"
#include "arena/honor/Preview.h"
#include "arena/windows/Lobbies.h"
#include "constants/ClientConstants.h"
#include "constants/TemplatePaths.h"
#include "data/constants/VornhollowConstants.h"
#include "data/texts/ConstString.h"
#include "dungeons/ScenarioDungeonView.h"
#include "dungeons/guerrilla/GuerrillaDungeonDataManager.h"
#include "dungeons/infinite/windows/UiWinInfinite.h"
#include "dungeons/map/UiScenarioWorldMap.h"
#include "dungeons/selection/StageSelection.h"
#include "engine/core/Bindable.h"
#include "engine/core/Engine.h"
#include "guild/raid/UiWinGuildRaid.h"
#include "quests/main/ContentLocks.h"
#include "ui/controls/QuestNotiIconControl.h"
#include "ui/dialogs/UiWinSimpleNotification.h"
#include "world/views/MainViewTargetGroupController.h"

namespace inn {

BINDABLE(SummerEventDungeonButton, IEventDungeonButton);
BINDABLE(EventDungeonButtonsControl, Component);
BINDABLE(DungeonBottomMenu, BottomMenu, Contents, GuildRaidButton, MainWidget, PvPGroup,
         WeeklyMainQuestNotiIcon, PvpMainQuestNotiIcon, EventDungeonButtonControl, OnWeeklyIconClicked,
         OnInfiniteIconClicked, OnGuildRaidIconClicked, OnPvpIconClicked, OnHonorPvpIconClicked);

namespace {

// Reads a constant as a switch: 0 is off, any other value is on. Being off also opens a notice, so
// ask only in answer to a click, not to find out the state quietly.
bool IsSwitchedOnOrTell(int constant) {
    if (constant == 0)
        UiWinSimpleNotification::CreateA1(ConstString.UI_UnderConstruction);
    return constant != 0;
}

} // namespace

void DungeonBottomMenu::OnLoadComplete() {
    Contents->SetActive(true);
    // Whether the button is seen hangs on this client constant, but its click asks
    // Int_EnableGuildRaid. A visible button can therefore still answer with the notice.
    GuildRaidButton->SetActive(ClientConstants::IsGuildRaidEnabled);
    EventDungeonButtonControl->InitButton();
    // The button is created at loading but stays hidden until ShowBottomMenu brings it out with
    // the rest.
    EventDungeonButtonControl->Hidebutton();
    // When event info is loaded again, the button is rebuilt, because the event's period is
    // checked only in InitButton.
    Player().AccountData.OnEventInfoLoaded +=
        Bind(EventDungeonButtonControl.Get(), &EventDungeonButtonsControl::InitButton);
}

// --- Sliding

void DungeonBottomMenu::ShowBottomMenu() {
    // Without the world map a request to show becomes a request to hide, so callers need not check
    // which view is up.
    if (!MainViewTargetGroupController::Instance->ScenarioDungeonView->WorldMap->IsShown())
        return HideBottomMenu();
    // An earlier hide may have switched the object off. Without this line the menu would stay
    // unseen while it slides in and appear only when the slide's last step activates it.
    Owner().SetActive(true);
    EventDungeonButtonControl->ShowButton();
    Slide(true);
}

void DungeonBottomMenu::HideBottomMenu() {
    PvPGroup->HideSubMenus();
    EventDungeonButtonControl->Hidebutton();
    Slide(false);
}

void DungeonBottomMenu::Slide(bool isShown) {
    menuActive = isShown;
    // The menu rests at height 0 when shown, and lower by BottomMenuMovePosition when hidden.
    const Vec3 place{0, isShown ? 0 : -BottomMenuMovePosition, 0};
    // Stops the earlier move and fade, which would otherwise pull against the new ones.
    // ChangeAlpha adds its fade to the same helper, so it has to come after this.
    tweenHelper.KillAll();
    tweenHelper.AddTweener(
        MoveLocalTo(Owner(), place, BottomMenuSpeedSeconds).RealTime().Then(Bind(this, [this] {
            // Only now, with the slide over, is a hidden menu switched off; doing it at the start
            // would cut the slide short.
            Owner().SetActive(menuActive);
        })));
    ChangeAlpha(isShown ? 1 : 0);
}

void DungeonBottomMenu::ChangeAlpha(float value) {
    tweenHelper.AddTweener(FadeTo(MainWidget, value, BottomMenuAlphaSeconds).RealTime());
}

// --- Marks and buttons

void DungeonBottomMenu::ShowWeeklyMainQuestNoti() { WeeklyMainQuestNotiIcon->Show(); }
void DungeonBottomMenu::HideWeeklyMainQuestNoti() { WeeklyMainQuestNotiIcon->Hide(); }
void DungeonBottomMenu::ShowPvpMainQuestNoti() { PvpMainQuestNotiIcon->Show(); }
void DungeonBottomMenu::HidePvpMainQuestNoti() { PvpMainQuestNotiIcon->Hide(); }
void DungeonBottomMenu::SetPvPRewardUpEventIcon() { PvPGroup->SetRewardUpEventIcon(); }

void DungeonBottomMenu::OnWeeklyIconClicked() {
    if (!ContentUnlockConditionChecker::IsContentLocked(MainQuestLockContentType::DailyDungeon, true))
        UiWinPopUpDailyStageSelection::Create();
}

void DungeonBottomMenu::OnInfiniteIconClicked() {
    if (IsSwitchedOnOrTell(VornhollowConstants.Int_EnableInfiniteDungeon))
        UiWinInfinite::Create();
}

void DungeonBottomMenu::OnGuildRaidIconClicked() {
    if (IsSwitchedOnOrTell(VornhollowConstants.Int_EnableGuildRaid))
        UiWinGuildRaid::Create();
}

void DungeonBottomMenu::OnPvpIconClicked() { UiWinArena::Create(); }

void DungeonBottomMenu::OnHonorPvpIconClicked() { UiWinHonorArenaPreview::Create(); }

// --- The event's button

Ref<SummerEventDungeonButton> SummerEventDungeonButton::Create(Object& parent) {
    return Instantiate<SummerEventDungeonButton>(ClientConstants::EventDungoneButtonSummer, parent);
}

// Can be called again at any time, since the old button goes first. Outside the event's period
// none is made, the reference stays empty, and ShowButton and Hidebutton do nothing.
void EventDungeonButtonsControl::InitButton() {
    TryDestroyOldButton();
    if (!GuerrillaDungeonDataManager::IsPeriod())
        return;
    eventDungeonButton = GuerrillaDungeonButton::Create(Owner());
    // With the guild raid button visible, the event's button moves 140 units further left, from -2
    // to -142.
    eventDungeonButton->GetButtonObject().SetLocalPosition(
        {ClientConstants::IsGuildRaidEnabled ? -142 : -2, 0, 0});
}

void EventDungeonButtonsControl::ShowButton() {
    if (eventDungeonButton)
        eventDungeonButton->ShowButton();
}

void EventDungeonButtonsControl::Hidebutton() {
    if (eventDungeonButton)
        eventDungeonButton->HideButton();
}

void EventDungeonButtonsControl::TryDestroyOldButton() {
    // The member is emptied before the button is destroyed, so nothing can reach the dying button
    // through it, and a second call finds nothing to do.
    if (const Ref<IEventDungeonButton> old = std::exchange(eventDungeonButton, {}))
        old->Destroy();
}

} // namespace inn
