/*
 * Rebuilds the lines once a second from the account's data. OnUpdate sets shown to 0, each line
 * that applies takes the next label and counts it up, and the labels past that count are hidden.
 * So the order of the calls is the order on the screen, and a boost that is not running leaves no
 * gap.
 */
#include "shell/topbar/BuffLabelHolder.h"

#include "app/account/PlayerData.h"
#include "battle/BattleScreen.h"
#include "data/constants/VornhollowConstants.h"
#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "engine/core/Time.h"
#include "foundation/text/Format.h"
#include "foundation/time/TimeManager.h"
#include "ui/texts/DurationUIProcedure.h"
#include "ui/windows/MainUiConnector.h"

namespace inn {

BINDABLE(BuffLabelHolder, Component, labels, Ground);

// Both must hold: a fight that plays while another view is current does not count.
static bool IsFightWatched() {
    return MainUiConnector::Instance->CurrentView == ScreenType::ScenarioDungeon && BattleScreen::Playing();
}

void BuffLabelHolder::OnUpdate() {
    if (Time().RealNow() < nextUpdate)
        return;
    nextUpdate = Time().RealNow() + 1;
    shown = 0;
    AccountData& account = Player().AccountData;
    // The rate is cut to a whole percentage before it is multiplied: a rate of 0.25 and a count of
    // 2 show 50.
    if (const int count = account.GetSubscriptionExpBonusCount(); count > 0)
        ShowLine(Format(ConstString.UI_TopBar_SubscriptionBoost,
                        count * static_cast<int>(VornhollowConstants.SubscriptionExpBonusRate * 100)));
    ShowBoost(ConstString.UI_TopBar_ExpBoost, account.ExpBoostValue, account.ExpBoostEndTime);
    ShowBoost(ConstString.UI_TopBar_GoldBoost, account.GoldBoostValue, account.GoldBoostEndTime);
    for (std::size_t i = 0; i < labels.size(); ++i)
        labels[i]->Owner().SetActive(i < shown);
    Ground->SetActive(shown > 0 && !IsFightWatched());
}

// The value is the account's own field, so a boost that has run out is cleared there too, not just
// left off the screen.
void BuffLabelHolder::ShowBoost(std::string_view format, int& value, UTCDateTime end) {
    if (end < TimeManager::Now())
        value = 0; // over
    if (value != 0)
        ShowLine(Format(format, value, DurationUIProcedure::GetCountdownLabel(end - TimeManager::Now())));
}

// One pass adds at most three lines; with fewer labels than lines, at() throws.
void BuffLabelHolder::ShowLine(std::string text) { labels.at(shown++)->Text = std::move(text); }

} // namespace inn
