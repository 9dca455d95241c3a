/*
 * Fills the top bar and answers its buttons. OnStart writes the first values and then listens to
 * the account, so a new name or the outcome of a refill arrives as an event. The buying handlers
 * ask IsLocked before they open anything. A stamina purchase goes from the cost window to the
 * StaminaSyncronizer, whose events lead back to the notices set up in OnStart.
 */
#include "shell/topbar/MainTopPanel.h"

#include "app/account/PlayerData.h"
#include "data/account/Stamina.h"
#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "facilities/pub/emergency/EmergencyRequestController.h"
#include "items/payment/Shortages.h"
#include "quests/tutorial/TutorialManager.h"
#include "shell/topbar/UIWinPopUpStaminaRefillCostSelect.h"
#include "shop/cashshop/windows/ShopWindows.h"
#include "social/chat/windows/ChatUIController.h"
#include "ui/dialogs/UiWinSimpleConfirm.h"
#include "ui/dialogs/UiWinSimpleNotification.h"

namespace inn {

BINDABLE(MainTopPanel, Component, BackgroundSprite, AccountNameLabel, StaminaCounter, HonorPointGroup,
         MimicCoinGroup, GuildPointGroup, EmergencyController, ChatBar, OnBuyGoldClicked, OnBuyGemClicked,
         OnBuyStaminaClicked);

void MainTopPanel::OnStart() {
    ShowHonorPoint();
    // Outside a tutorial the name is written at once. During one, a text already in the label
    // stays until UserNameChanged fires, and only an empty label is filled.
    if (!TutorialManager::IsPlaying() || AccountNameLabel->Text.empty()) // the first ones hide the name
        ShowAccountName();
    Player().AccountData.UserNameChanged += Bind(this, &MainTopPanel::ShowAccountName);
    StaminaCounter->Initailize();
    StaminaSyncronizer& refills = Player().AccountData.StaminaSyncronizer;
    refills.RefillTooExpensive += Bind(this, [](const ShortageNotice& notice) { TellShortage(&notice); });
    refills.Refilled +=
        Bind(this, [] { UiWinSimpleNotification::CreateA1(ConstString.UI_CompleteRefillStamina); });
}

void MainTopPanel::ShowAccountName() { AccountNameLabel->Text = Player().AccountData.UserName(); }

// Switches all three groups in one pass, so showing one also hides the one before; callers need
// not know which that was.
void MainTopPanel::ShowOnly(const Ref<Object>& group) {
    for (const Ref<Object>& each : {HonorPointGroup, MimicCoinGroup, GuildPointGroup})
        each->SetActive(each == group);
}

void MainTopPanel::SetShowChatBar(bool isShown) { ChatBar->Owner().SetActive(isShown); }

void MainTopPanel::ShowCannotClickNotificationForTutorial() {
    UiWinSimpleNotification::CreateA1(ConstString.CantUseYet);
}

// The shadow at the edge of the picture does not count: a background 120 high gives 100. Fractions
// are cut off first.
int MainTopPanel::GetUiHeight() const {
    constexpr int shadow = 20;
    return static_cast<int>(BackgroundSprite->Size.y) - shadow;
}

// --- Buying

// Every story unlocks the buttons as it ends, also in a tutorial's fight, where no shield is up.
static bool IsLocked(const MainTopPanel& panel) { return panel.LockButtons || TutorialManager::IsPlaying(); }

void MainTopPanel::OnBuyGoldClicked() {
    if (!IsLocked(*this))
        UiWinJewelShop::Create(JewelShopPageType::GoldChargeShop);
}

// OnEnterCashShop comes through here too, so the same lock holds for it.
void MainTopPanel::OnBuyGemClicked() {
    if (!IsLocked(*this))
        UiWinSimpleConfirm::ShowBuyGemPage();
}

// The choice is made later, in the window, so the lambda fetches the account anew and holds no
// reference to the one read here.
void MainTopPanel::OnBuyStaminaClicked() {
    if (IsLocked(*this))
        return;
    const AccountData& account = Player().AccountData;
    // Stamina may stand above full, and that is refused as well: with a full value of 50, both 50
    // and 60 get the notice, while 49 opens the window.
    if (account.Stamina >= StaminaRules::Full(account.AccountLevel))
        UiWinSimpleNotification::CreateA1(ConstString.UI_UnavailableRefillStamina);
    else
        UIWinPopUpStaminaRefillCostSelect::Create(
            [](StaminaRefillType type) { Player().AccountData.StaminaSyncronizer.RefillStamina(type); });
}

} // namespace inn
