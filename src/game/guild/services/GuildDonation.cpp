/*
 * Lets the player choose amounts of gems and gold in whole steps, previews the guild tokens they
 * earn, and sends the gift to the server. Each stepper turns its selector's count into an amount
 * and calls back into the popup, which recalculates the tokens and the button from both steppers.
 * The player's money is reduced only once the server has answered, and the closing popup gives way
 * to one with the token count from that answer.
 */
#include "guild/services/GuildDonation.h"

#include "app/GameInstance.h"
#include "app/account/AccountProcedure.h"
#include "app/account/Currencies.h"
#include "app/account/PlayerData.h"
#include "data/constants/VornhollowConstants.h"
#include "data/formulas/Guild.h"
#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "foundation/text/Format.h"
#include "guild/GuildFailures.h"
#include "net/NetworkAPI.h"
#include "ui/controls/ButtonSpriteProcedure.h"
#include "ui/controls/ValueSelector.h"
#include "ui/dialogs/UiWinSimpleNotification.h"

#include <algorithm>
#include <limits>

namespace inn {

BINDABLE(GuildAmountStepper, Component, Selector, CountLabel);
BINDABLE(UiWinPopUpGuildDonate, UiWindow, Gems, Gold, GuildTokenLabel, ConfirmButton, OnClicked_DonateButton);
BINDABLE(UiWinPopUpGuildDonateResult, UiWindow, GuildTokenAmountLabel);

void GuildAmountStepper::Begin(CostType currency, int amountOfAStep, std::function<void()> onChanged) {
    step = amountOfAStep;
    // The step must be above 0. With a step of 500, a balance of 2,350 allows 4 steps, while a
    // balance of 120 is raised to 500 and allows 1. The upper bound keeps the balance, and so
    // Amount, within an int.
    const auto balance = std::clamp<std::int64_t>(CurrencyOf(currency).Balance(Player().AccountData), step,
                                                  std::numeric_limits<int>::max());
    Selector->Init(0, static_cast<int>(balance / step), 0, [this, onChanged = std::move(onChanged)](int) {
        ShowAmount();
        onChanged();
    });
    ShowAmount();
}

int GuildAmountStepper::Amount() const { return Selector->CurrentCount() * step; }

void GuildAmountStepper::ShowAmount() { CountLabel->Text = Format("{0:n0}", Amount()); }

void UiWinPopUpGuildDonate::Create() {
    const auto window = Push<UiWinPopUpGuildDonate>("UI2/Window/Guild/WinPopUpGuildDonate");
    const auto update = Bind(window.Get(), &UiWinPopUpGuildDonate::UpdateGuildMoney);
    window->Gems->Begin(CostType::Gem, VornhollowConstants.GuildDonationGemCostMin, update);
    window->Gold->Begin(CostType::Gold, VornhollowConstants.GuildDonationGoldCostMin, update);
    // Runs after both Begin calls, since the total reads both steppers.
    update();
    window->Show();
}

void UiWinPopUpGuildDonate::UpdateGuildMoney() {
    GuildTokenLabel->Text =
        Format("{0:n0}", CommonCalculator::CalculateGuildTokenReward(Gems->Amount(), Gold->Amount()));
    ButtonSpriteProcedure::SetReady(*ConfirmButton, Gems->Amount() > 0 || Gold->Amount() > 0);
}

void UiWinPopUpGuildDonate::OnClicked_DonateButton() {
    // The amounts are fixed at the click, so what is paid later matches what was sent, even if the
    // selectors have moved since.
    const GuildDonateRequestInfo gift{.GoldCount = Gold->Amount(), .GemCount = Gems->Amount()};
    // The same condition greys the button; tested here too, it keeps an empty gift from being
    // sent.
    if (gift.GoldCount == 0 && gift.GemCount == 0) {
        UiWinSimpleNotification::CreateA1(ConstString.UI_GuildRaid_DonateZeroMoney);
        return;
    }
    // On failure none of this runs, so nothing is paid and this code leaves the popup open.
    const auto onAnswer = [gift, close = Bind(this, &UiWindow::Hide)](const GuildDonateResponseInfo& thanks) {
        AccountProcedure::Pay(CostType::Gold, gift.GoldCount);
        AccountProcedure::Pay(CostType::Gem, gift.GemCount);
        close();
        UiWinPopUpGuildDonateResult::Create(thanks.TokenCount);
    };
    Game().Network().Guild.Donate(gift, onAnswer, TellGuildFailure);
}

void UiWinPopUpGuildDonateResult::Create(int guildTokenAmount) {
    const auto window = Push<UiWinPopUpGuildDonateResult>("UI2/Window/Guild/WinPopUpGuildDonateResult");
    window->GuildTokenAmountLabel->Text = Format("{0:n0}", guildTokenAmount);
    window->Show();
}

} // namespace inn
