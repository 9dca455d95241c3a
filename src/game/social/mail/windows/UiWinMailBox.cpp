/*
 * Runs the mailbox window with its tab of rewards and its tab of letters. Both tabs filter
 * Player().MailBox->MailList with small tests and build their rows anew each time they are shown,
 * so they keep no mails of their own. Opening the window starts a fetch or the sending of a due
 * attendance reward, and the callback fills the current tab again. The buttons for many mails at
 * once filter the list afresh when clicked.
 */
#include "social/mail/windows/UiWinMailBox.h"

#include "app/GameInstance.h"
#include "app/account/PlayerData.h"
#include "data/constants/MailTypes.h"
#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "foundation/ListOf.h"
#include "net/NetworkAPI.h"
#include "shell/menu/MenuPanel.h"
#include "social/attendance/AttendCheckSyncronizer.h"
#include "social/mail/MailActionProcessors.h"
#include "social/mail/MailBox.h"
#include "social/mail/MailBoxItemTemplateProcessor.h"
#include "ui/controls/ButtonSpriteProcedure.h"
#include "ui/dialogs/UiWinSimpleNotification.h"

#include <algorithm>

namespace inn {

BINDABLE(UiWinRewardMailTab, Component, MailListContents, EmptyLabel, UnwrapHint, ReceiveAll,
         ReceiveAllFriendship, OnClickReceiveAllGiftItemMail, OnClicked_ReceiveAllFriendshipButton);
BINDABLE(UiWinTextMailTab, Component, MailListContents, EmptyLabel, DeleteAll, OnClickDeleteAllTextMail);
BINDABLE(UiWinMailBox, UiWindow, TabController, RewardMailTab, TextMailTab);

namespace {

using Mails = List<MailInfoViewOnly>;
using MailTest = bool (*)(const MailInfoViewOnly&);

bool IsGift(const MailInfoViewOnly& mail) { return BoxOf(mail) == MailBoxType::GiftMailBox; }

// What remains of the rewards after the gifts. These are collected one by one from their rows, and
// the hint is shown as long as there is one.
bool IsToBeUnwrapped(const MailInfoViewOnly& mail) { return IsRewardMail(mail) && !IsGift(mail); }

// Both parts count: the money type alone isn't enough if the template puts the mail in another
// box.
bool IsFriendshipGift(const MailInfoViewOnly& mail) {
    const Text* const money = mail.Parameters.Find(SharedConstants::MailType_IssueMoneyParam_MoneyType);
    return IsGift(mail) && money && *money == "FriendshipPoint";
}

bool IsUnlockedTextMail(const MailInfoViewOnly& mail) { return IsTextMail(mail) && !mail.IsLocked; }

// Keeps the order of MailBox's list. The result is a list of its own, so a tab may sort it.
Mails MailsThat(MailTest fits) {
    Mails mails = Empty;
    for (const MailInfoViewOnly& mail : Player().MailBox->MailList)
        if (fits(mail))
            mails.Add(mail);
    return mails;
}

bool AreThereAny(MailTest fits) { return std::ranges::any_of(Player().MailBox->MailList, fits); }

void Fill(AdvenceListContent& list, Label& emptyLabel, const Mails& mails) {
    List<MailBoxItemData> rows = Empty;
    for (const MailInfoViewOnly& mail : mails)
        rows.Add(MailBoxItemTemplateProcessor::GenerateMailBoxItemData(mail));
    // Every refill of a tab also brings the menu's mail icon up to date.
    MenuPanel::Instance->InnMenuController->UpdateNewMailIcon();
    list.SetData(rows, true);
    emptyLabel.Owner().SetActive(mails.IsEmpty());
}

void TellThatThereIsNoMail() { UiWinSimpleNotification::CreateA1(ConstString.UI_MailBox_NoMail); }

// The mails go into the callback because the processor needs them beside the results. The same
// notice serves for nothing to send and for an answer without results.
void Receive(const Mails& mails) {
    if (mails.IsEmpty())
        return TellThatThereIsNoMail();
    Player().MailBox->RunAction(ListOf(mails, &MailInfoViewOnly::ID),
                                [mails](const List<MailActionResult>& results) {
                                    if (results.IsEmpty())
                                        return TellThatThereIsNoMail();
                                    MailActionRewardProcessor::Process(mails, results);
                                });
}

// Sets or clears the tab's mark, so one left from an earlier list doesn't stay.
void Mark(LayerTab& tab, MailTest isNew) {
    AreThereAny(isNew) ? tab.SetCompleteNoti() : tab.ClearCompleteNoti();
}

} // namespace

// --- Rewards

void UiWinRewardMailTab::Initialize() {
    Fill(*MailListContents, *EmptyLabel, MailsThat(IsRewardMail));
    UnwrapHint->SetActive(AreThereAny(IsToBeUnwrapped));
    // The button for all goes by gifts only, so it isn't ready when there are just parcels.
    ButtonSpriteProcedure::SetReady(*ReceiveAll, AreThereAny(IsGift));
    AreThereAny(IsFriendshipGift) ? ButtonSpriteProcedure::SetActivatedButtonSprite(*ReceiveAllFriendship)
                                  : ButtonSpriteProcedure::SetDeactivatedButtonSprite(*ReceiveAllFriendship);
}

void UiWinRewardMailTab::OnClickReceiveAllGiftItemMail() { Receive(MailsThat(IsGift)); }

void UiWinRewardMailTab::OnClicked_ReceiveAllFriendshipButton() { Receive(MailsThat(IsFriendshipGift)); }

// --- Letters

void UiWinTextMailTab::Initialize() {
    Mails letters = MailsThat(IsTextMail);
    // Sorts by ID from high to low: 3, 9, 5 becomes 9, 5, 3. MailBox's own list keeps the server's
    // order.
    std::ranges::sort(letters.Edit(), std::greater(), &MailInfoViewOnly::ID);
    Fill(*MailListContents, *EmptyLabel, letters);
    ButtonSpriteProcedure::SetReadyToDestroy(*DeleteAll, AreThereAny(IsUnlockedTextMail));
}

void UiWinTextMailTab::OnClickDeleteAllTextMail() {
    // Locked letters are left out here, so the list may hold letters and still give nothing to
    // delete.
    const Mails letters = MailsThat(IsUnlockedTextMail);
    if (letters.IsEmpty()) {
        UiWinSimpleNotification::CreateA1(ConstString.UI_NoCandidateDeleteTextMailMsg);
        return;
    }
    // The steps wait for each other: the list is fetched once the server has deleted the letters,
    // and the message comes once the list is there.
    Game().Network().MailBox.Delete(ListOf(letters, &MailInfoViewOnly::ID), [] {
        Player().MailBox->UpdateNow(
            [] { UiWinSimpleNotification::CreateA1(ConstString.UI_DeleteAllTextMailCompletedMsg); });
    });
}

// --- The window

Ref<UiWinMailBox> UiWinMailBox::Create() {
    const auto window = Push<UiWinMailBox>("UI2/Window/MailBox/WinMailBox");
    // The answer may come after the window has gone, hence the check. The tab is read only then,
    // so a player who has switched meanwhile stays where they are.
    const auto showMails = [window] {
        if (window)
            window->OnTabSelected(window->currentTab);
    };
    // With a reward due, showMails goes with the call that sends its mail, in place of the plain
    // fetch.
    if (AttendCheckSyncronizer& attendance = *Player().AccountData.AttendCheckSyncronizer;
        attendance.IsRewardDue()) {
        attendance.TrySendRewardMail(showMails);
        attendance.SyncToServer({});
    } else
        Player().MailBox->UpdateNow(showMails);
    window->TabController->Initialize(2, 0);
    window->TabController->SetTabButtonClickHandler([&window = *window](const LayerTab& tab) {
        // The index is cast as it is, so the tabs must stand in the order of TabList: 0 for
        // rewards, 1 for letters.
        window.OnTabSelected(static_cast<TabList>(tab.TabIndex));
    });
    window->Show();
    return window;
}

// Reached by a click, by the window coming to the top and by the answer to the fetch. Both marks
// are worked out each time, as either list may have changed. Rewards are marked while one waits,
// letters only while one is unread.
void UiWinMailBox::OnTabSelected(TabList tab) {
    Mark(TabController->Tab(0), IsRewardMail);
    Mark(TabController->Tab(1), IsUnreadTextMail);
    currentTab = tab;
    TabController->SetSelected(static_cast<int>(tab));
    tab == TabList::RewardMail ? RewardMailTab->Initialize() : TextMailTab->Initialize();
}

} // namespace inn
