#include "app/account/StaminaCounter.h"

#include "app/GlobalObjectHolder.h"
#include "app/account/PlayerData.h"
#include "data/account/Stamina.h"
#include "engine/core/Bindable.h"
#include "foundation/Rounding.h"
#include "foundation/text/BBCodeType.h"
#include "foundation/text/Format.h"
#include "foundation/time/TimeManager.h"
#include "foundation/timers/RealTimeEventManager.h"

#include <utility>

namespace inn {

BINDABLE(StaminaCounter, Component, StaminaCounterLabel, StaminaRemainTimeLabel);

void StaminaCounter::Initailize() {
    Player().AccountData.StaminaChanged += Bind(this, [this] { UpdateStamina(false); });
    StartCounting();
}

void StaminaCounter::OnPause(bool paused) {
    if (paused || staminaEventIndex == 0)
        return;
    StopCounting();
    StartCounting();
}

void StaminaCounter::StartCounting() {
    ReadStamina();
    StaminaCounterLabel->Text = CounterText(); // a second before the event comes
    staminaEventIndex = SceneObjects().RealTimeEventManager->RegisterPermanentEvent(
        TimeManager::Now(), TimeSpan::FromSeconds(1), Bind(this, [this] { ShowStamina(true); }));
}

void StaminaCounter::StopCounting() {
    if (const Ref<RealTimeEventManager> timers = SceneObjects().RealTimeEventManager)
        timers->DeregisterEvent(std::exchange(staminaEventIndex, 0), true);
}

void StaminaCounter::ReadStamina() {
    const AccountData& account = Player().AccountData;
    stamina = account.Stamina;
    maxStamina = StaminaRules::Full(account.AccountLevel);
    remainSeconds = Truncated((account.StaminaNextSupplyTime - TimeManager::Now()).TotalSeconds());
}

void StaminaCounter::UpdateStamina(bool timeEvent) {
    ReadStamina();
    ShowStamina(timeEvent);
}

void StaminaCounter::ShowStamina(bool timeEvent) {
    if (stamina < maxStamina) {
        ShowRemainTime();
        if (timeEvent)
            --remainSeconds;
    } else {
        StaminaRemainTimeLabel->Text.clear();
    }
    StaminaCounterLabel->Text = CounterText();
}

void StaminaCounter::ShowRemainTime() {
    if (remainSeconds < 1) {
        remainSeconds = Truncated(StaminaRules::Interval().TotalSeconds());
        ++stamina;
        Player().AccountData.StaminaSyncronizer.SyncToServer(Bind(this, [this] { UpdateStamina(true); }));
    }
    StaminaRemainTimeLabel->Text = Format("{0}:{1:00}", remainSeconds / 60, remainSeconds % 60);
}

std::string StaminaCounter::CounterText() const {
    if (stamina <= maxStamina)
        return Format("{0}/{1}", stamina, maxStamina);
    // More than there should be is red, and there is no room for the maximum beside four digits.
    const char* const format = stamina > 999 ? "[{2}]{0}" : "[{2}]{0}[-]/{1}";
    return Format(format, stamina, maxStamina, GetBBCode(BBCodeType::Red));
}

} // namespace inn
