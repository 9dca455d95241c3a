/*
 * Shows a hero's bedroom buff on an icon and in the hero's details, each with a timer that
 * registers the next one when it fires. The icon starts and stops on the hero's buff events and
 * does not look at the finish time. The details ask for the time left every second and refresh the
 * stats when none remains. Both remember the pending timer, which must be cancelled before the
 * component goes or turns to another hero.
 */
#include "facilities/bedroom/windows/BedroomBuffDisplay.h"

#include "app/GameInstance.h"
#include "app/GlobalObjectHolder.h"
#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "facilities/bedroom/BedManager.h"
#include "foundation/time/TimeManager.h"
#include "foundation/timers/InGameTimeEventManager.h"
#include "foundation/timers/RealTimeEventManager.h"
#include "heroes/HeroData.h"
#include "heroes/screens/detail/HeroDetailControls.h"
#include "heroes/screens/stats/StatPages.h"
#include "ui/texts/DurationUIProcedure.h"

namespace inn {

BINDABLE(HeroStandardIconControlBedroomBuff, Component, HasBedroomBuffIcon, ReinforceLevelLabel);
BINDABLE(UIWinPopUpHeroDetailBedroomBuffInfo, Component, BedroomBuffIcon, BedroomBuffTooltip,
         BedroomBuffDescLabel, Stat1, Stat2, classInfo, ToggleBedroomBuffToolTip);

// --- On an icon

void HeroStandardIconControlBedroomBuff::Init(std::shared_ptr<HeroData> hero) {
    // Lets go of the former hero and its handlers first; otherwise the icon would answer to the
    // events of both.
    Clear();
    targetHeroData = std::move(hero);
    if (!targetHeroData)
        return;
    // A buff that began earlier sends no event now, so the blinking is started by hand.
    if (BedroomBuffOf(*targetHeroData))
        StartAnimation();
    HeroDataBedroomBuffControl& buff = targetHeroData->BedroomBuffControl;
    buffAdded = buff.BedroomBuffAddedEvent += Bind(this, &HeroStandardIconControlBedroomBuff::StartAnimation);
    buffRemoved = buff.BedroomBuffRemovedEvent +=
        Bind(this, &HeroStandardIconControlBedroomBuff::StopAnimation);
}

void HeroStandardIconControlBedroomBuff::Clear() {
    // The exchange leaves no target behind, so a second call, as from OnDestroy, removes no
    // handler twice.
    if (const auto hero = std::exchange(targetHeroData, nullptr)) {
        hero->BedroomBuffControl.BedroomBuffAddedEvent.Remove(buffAdded);
        hero->BedroomBuffControl.BedroomBuffRemovedEvent.Remove(buffRemoved);
    }
    StopAnimation();
}

void HeroStandardIconControlBedroomBuff::SetBedroomBuffPresentationEnabled(bool isEnabled) {
    if (std::exchange(IsPresentationEnabled, isEnabled) != isEnabled)
        Clear();
}

void HeroStandardIconControlBedroomBuff::StartAnimation() {
    // Ends a running chain of turns first, or a repeated start would leave two of them working
    // against each other.
    StopAnimation();
    Blink(true);
}

void HeroStandardIconControlBedroomBuff::StopAnimation() {
    // The id is reset before the timer is cancelled, and the manager is checked because it may be
    // gone when the scene closes.
    if (const int pending = std::exchange(animationEventIndex, 0);
        pending > 0 && SceneObjects().InGameTimeEventManager)
        SceneObjects().InGameTimeEventManager->DeregisterEvent(pending);
    ShowMark(false);
}

// Each turn books the opposite one: the mark shows at 0 seconds, the level at 1, the mark again at
// 2. The new id replaces the spent one, so StopAnimation can cancel whichever turn is due.
void HeroStandardIconControlBedroomBuff::Blink(bool showsMark) {
    ShowMark(showsMark);
    animationEventIndex = SceneObjects().InGameTimeEventManager->RegisterInstantEvent(
        1, Bind(this, [this, showsMark] { Blink(!showsMark); }));
}

void HeroStandardIconControlBedroomBuff::ShowMark(bool isShown) {
    if (HasBedroomBuffIcon)
        HasBedroomBuffIcon->Owner().SetActive(isShown);
    if (ReinforceLevelLabel)
        ReinforceLevelLabel->Alpha = isShown ? 0 : 1;
}

// --- In the details

void UIWinPopUpHeroDetailBedroomBuffInfo::Init(std::shared_ptr<HeroData> hero) {
    // The pending check reads targetHero, so it is cancelled before the hero changes.
    StopChecking();
    targetHero = std::move(hero);
    TurnOffBedroomBuffToolTip();
    BedroomBuffIcon->SetActive(CheckBedroomBuffRemainTime());
}

// Tells whether any time is left, and if so books its own next call. With 90 seconds left it
// stores 90 and looks again a second later. At the finish time it books nothing, and the timer's
// callback then clears the display.
bool UIWinPopUpHeroDetailBedroomBuffInfo::CheckBedroomBuffRemainTime() {
    const UTCDateTime now = TimeManager::Now();
    const auto buff = BedroomBuffOf(*targetHero);
    if (!buff || buff->BuffFinishTime <= now)
        return false;
    timeLeft = buff->BuffFinishTime - now;
    checkEventIndex = SceneObjects().RealTimeEventManager->RegisterInstantEvent(
        now + TimeSpan::FromSeconds(1), Bind(this, [this] {
            if (!CheckBedroomBuffRemainTime())
                RemoveBuff();
        }));
    return true;
}

void UIWinPopUpHeroDetailBedroomBuffInfo::StopChecking() {
    if (const auto pending = std::exchange(checkEventIndex, 0);
        pending > 0 && SceneObjects().RealTimeEventManager)
        SceneObjects().RealTimeEventManager->DeregisterEvent(pending, true);
}

void UIWinPopUpHeroDetailBedroomBuffInfo::RemoveBuff() {
    BedroomBuffIcon->SetActive(false);
    // The stats are set up again so that they are shown without the ended buff.
    Stat1->Init(*targetHero);
    Stat2->Init(*targetHero);
    TurnOffBedroomBuffToolTip();
}

void UIWinPopUpHeroDetailBedroomBuffInfo::ToggleBedroomBuffToolTip() {
    BedroomBuffTooltip->IsSelfActive() ? TurnOffBedroomBuffToolTip() : TurnOnBedroomBuffToolTip();
}

void UIWinPopUpHeroDetailBedroomBuffInfo::TurnOnBedroomBuffToolTip() {
    BedroomBuffTooltip->SetActive(true);
    BedroomBuffDescLabel->Text = Format(ConstString.UI_BedroomBuff_Tooltip_Description,
                                        DurationUIProcedure::GetTimeLeftLabel(timeLeft));
    classInfo->TurnOffClassToolTip();
}

} // namespace inn
