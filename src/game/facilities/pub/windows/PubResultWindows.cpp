/*
 * Shows what a finished commission or main quest has paid. Each Create opens its own template and
 * writes the sums of money, then leaves the rest to Present, which grants the experience, fills
 * the reward icons and shows the window. The caller's callback waits in OkHandler until the
 * window's closed event, so the OK button merely hides the window.
 */
#include "facilities/pub/windows/PubResultWindows.h"

#include "app/sound/GlobalEffectSoundManager.h"
#include "engine/core/Bindable.h"
#include "foundation/text/Format.h"
#include "quests/QuestStanding.h"
#include "ui/controls/UiPlayerExpResult.h"
#include "ui/icons/StandardIconHolders.h"
#include "wire/Guests.h"
#include "wire/Quests.h"

namespace inn {

BINDABLE(UiWinPopUpPubResult, UiWindow, RewardIcons, NoItemLabel, AccountExp, GoldValue, OnOK);
BINDABLE(UiWinPopUpPubSubQuestResult, UiWinPopUpPubResult, Bonus, BonusGoldValue);
BINDABLE(UiWinPopUpPubMainQuestResult, UiWinPopUpPubResult, GemValue, MileageValue);

// Groups thousands and keeps a lone zero: 1234567 becomes 1,234,567, and 0 stays 0.
void ShowAmount(Label& label, int amount) { label.Text = Format("{0:#,##0}", amount); }

void UiWinPopUpPubResult::Present(int exp, const ItemList& items, const Heroes& heroes,
                                  std::function<void()> callback) {
    OkHandler = std::move(callback);
    GlobalEffectSoundManager::PlayResultPopUpSound();
    AccountExp->Init();
    // GainExp is called here, with its result fed to the display, so Present must run once per
    // reward; a second call would gain the experience again.
    AccountExp->Start(AccountExp->GainExp(exp));

    const auto& icons = RewardIcons->Icons();
    std::size_t filled = 0;
    // Both calls share the filled count, so heroes take the icons that items leave free. With five
    // icons, four items and three heroes, the first hero is shown and the other two are not.
    const auto fillWith = [&](const auto& rewards) {
        for (const auto& reward : rewards)
            if (filled < icons.size())
                icons[filled++]->UpdateFrom(reward);
    };
    fillWith(items);
    fillWith(heroes);
    RewardIcons->ShowFirst(filled);
    RewardIcons->Owner().SetActive(filled > 0);
    NoItemLabel->Owner().SetActive(filled == 0);
    Show();
}

void UiWinPopUpPubResult::OnClosedEvent() {
    // Emptied before the call, so a repeated closed event does not run it again. The empty default
    // callback is skipped.
    if (const auto handler = std::exchange(OkHandler, {}))
        handler();
}

Ref<UiWinPopUpPubSubQuestResult> UiWinPopUpPubSubQuestResult::Create(const CompletePubRequestResultInfo& info,
                                                                     const ItemList& resultItems,
                                                                     const Heroes& resultHeroes,
                                                                     std::function<void()> callback) {
    const auto window = Push<UiWinPopUpPubSubQuestResult>("UI2/Window/Pub/WinPopUpPubSubQuestResult");
    ShowAmount(*window->GoldValue, info.RewardGold);
    ShowAmount(*window->BonusGoldValue, info.RewardBonusGold);
    window->Bonus->SetActive(info.RewardBonusGold > 0);
    // Present comes last because it shows the window, so the sums and the bonus block must be set
    // by then.
    window->Present(info.RewardAccountExp, resultItems, resultHeroes, std::move(callback));
    return window;
}

Ref<UiWinPopUpPubMainQuestResult> UiWinPopUpPubMainQuestResult::Create(const ClearMainQuestResultInfo& info,
                                                                       const ItemList& resultItems,
                                                                       const Heroes& resultHeroes,
                                                                       std::function<void()> callback) {
    const auto window = Push<UiWinPopUpPubMainQuestResult>("UI2/Window/Pub/WinPopUpPubMainQuestResult");
    ShowAmount(*window->GoldValue, MoneyOf(info, CostType::Gold));
    ShowAmount(*window->GemValue, MoneyOf(info, CostType::Gem));
    ShowAmount(*window->MileageValue, MoneyOf(info, CostType::Mileage));
    window->Present(info.RewardAccountExp, resultItems, resultHeroes, std::move(callback));
    return window;
}

} // namespace inn
