/*
 * Shows the guerrilla state on the event button and in the stage list: notices, clears left, the
 * hot time's countdown and its bonus icon. The widgets keep no copy of that state but read it from
 * the data manager at each refresh. List changes and the midnight reset reach them as events; hot
 * time does not, so it is checked on showing and by the countdown when it runs out.
 */
#include "dungeons/guerrilla/GuerrillaWidgets.h"

#include "app/GameInstance.h"
#include "constants/TemplatePaths.h"
#include "data/constants/VornhollowConstants.h"
#include "data/formulas/Events.h"
#include "data/texts/ConstString.h"
#include "dungeons/guerrilla/GuerrillaDungeonDataManager.h"
#include "dungeons/selection/StageSelection.h"
#include "engine/core/Bindable.h"
#include "engine/core/Engine.h"
#include "foundation/time/TimeManager.h"
#include "ui/texts/BBCodeProcedure.h"
#include "ui/texts/DurationUIProcedure.h"

namespace inn {

BINDABLE(IEventDungeonButton, Component);
BINDABLE(GuerrillaDungeonButton, IEventDungeonButton, HotTimeGroup, HotTimeLabel, HasDungeonNotiGroup,
         OnGuerillaIconClicked);
BINDABLE(UiWinPopUpGuerrillaStageSelectionClearCountControl, Component, HotTimeGroup, NormalGroup,
         HotTimeRemainTimeLabel, ClearCountValueLabel);
BINDABLE(UiWinPopUpGuerrillaStageSelectionHotTimeBonusIconControl, Component, IconSprite);

namespace {

using ClearCountControl = UiWinPopUpGuerrillaStageSelectionClearCountControl;
// The same event that IsHotTime asks about, so the end time and the bonus belong to the hot time
// being shown.
constexpr LimitedEventType hotTime = LimitedEventType::GuerrillaGoldBoost;

GuerrillaDungeonDataManager& Found() { return *Game().GuerrillaDungeonDataManager; }

} // namespace

// --- The button

Ref<GuerrillaDungeonButton> GuerrillaDungeonButton::Create(Object& parent) {
    const auto button =
        Instantiate<GuerrillaDungeonButton>(ClientConstants::EventDungoneButtonGuerrilla, parent);
    button->UpdateNotices();
    Found().OnDungeonListChanged += Bind(button.Get(), &GuerrillaDungeonButton::UpdateNotices);
    return button;
}

// Hot time may have begun or ended without a change to the list, so showing the button has to
// refresh it.
void GuerrillaDungeonButton::ShowButton() {
    IEventDungeonButton::ShowButton();
    UpdateNotices();
}

void GuerrillaDungeonButton::UpdateNotices() {
    // One round takes a second: half a second of rest, then three steps of a sixth each.
    constexpr float step = 1.f / 6, pause = 0.5f;
    const bool isHot = GuerrillaDungeonDataManager::IsHotTime();
    HasDungeonNotiGroup->SetActive(Found().OpenedStageCount() > 0);
    HotTimeGroup->SetActive(isHot);
    // The old tween may be stopped halfway, with the label at up to 1.15, so the scale is put back
    // before a new one starts or the label stays still.
    hotTimeTween.Kill();
    HotTimeLabel->SetLocalScale({1, 1, 1});
    if (isHot)
        hotTimeTween = Sequence()
                           .Wait(pause)
                           .Add(ScaleTo(HotTimeLabel, {1.15f, 1.15f, 1}, step))
                           .Add(ScaleTo(HotTimeLabel, {0.95f, 0.95f, 1}, step))
                           .Add(ScaleTo(HotTimeLabel, {1, 1, 1}, step))
                           .Loop(-1);
}

void GuerrillaDungeonButton::OnGuerillaIconClicked() { UiWinPopUpGuerrillaStageSelection::Create(); }

// --- The stage list's parts

void ClearCountControl::Init(std::function<void()> onHotTimeFinished) {
    OnHotTimeFinishedCallback = std::move(onHotTimeFinished);
    // Ends a countdown left from an earlier Init, or two would write to the same label.
    StopRoutines();
    CheckHotTime();
    Found().ClearCountInfo->OnResetTimeCallback += Bind(this, &ClearCountControl::SetClearCountLabel);
}

// Clears are not counted in hot time, so a count of 0 keeps the player out only outside it.
bool ClearCountControl::CanEnterDungeon() {
    return GuerrillaDungeonDataManager::IsHotTime() || Found().ClearCountInfo->ClearCount() > 0;
}

void ClearCountControl::CheckHotTime() {
    const bool isHot = GuerrillaDungeonDataManager::IsHotTime();
    HotTimeGroup->SetActive(isHot);
    NormalGroup->SetActive(!isHot);
    SetClearCountLabel();
    if (isHot)
        Start(ShowRemainingTime(CommonCalculator::EventEndTime(GameInstance::EventInfo(), hotTime)));
}

void ClearCountControl::SetClearCountLabel() {
    const int left = Found().ClearCountInfo->ClearCount();
    const std::string count = Format("{0}/{1}", left, VornhollowConstants.MaxGuerrillaDungeonClearCount);
    // With a maximum of 3, two left reads 2/3 in the plain colour and none left reads 0/3 in red.
    ClearCountValueLabel->Text = left < 1 ? BBCodeProcedure::SetBBCode(BBCodeType::Red, count) : count;
}

Routine ClearCountControl::ShowRemainingTime(UTCDateTime end) {
    // The rest is taken from the clock on each pass, so late wake-ups do not add up. From 2.5
    // seconds it shows 2.5, 1.5 and 0.5 and stops at the next check, up to a second after the end.
    for (TimeSpan left; (left = end - TimeManager::Now()).TotalSeconds() > 0; co_await RealSeconds(1))
        HotTimeRemainTimeLabel->Text = DurationUIProcedure::GetCountdownLabel(left);
    // The groups switch back before the callback, so its receiver finds the panel already up to
    // date.
    CheckHotTime();
    if (OnHotTimeFinishedCallback)
        OnHotTimeFinishedCallback();
}

void UiWinPopUpGuerrillaStageSelectionHotTimeBonusIconControl::Init() {
    const int times = GuerrillaDungeonDataManager::IsHotTime()
                          ? CommonCalculator::GetEventValue(GameInstance::EventInfo(), hotTime)
                          : 0;
    // A value of 0 or 1 hides the icon, 2 shows x2, and 3 or more shows x3.
    IconSprite->Owner().SetActive(times > 1);
    IconSprite->Name = times > 2 ? "ui_icn_x3" : "ui_icn_x2";
}

} // namespace inn
