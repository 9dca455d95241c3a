/*
 * Draws the rows of the mailbox's two lists and carries out their buttons. Each row copies its
 * MailBoxItemData when the list hands it over, and its buttons work from that copy. Collecting or
 * opening goes through MailBox's RunAction, whose callback passes the mail on to a processor.
 * Deleting goes straight to the network, so the row itself takes the mail out of MailBox's list.
 */
#include "social/mail/windows/MailRows.h"

#include "app/GameInstance.h"
#include "app/account/PlayerData.h"
#include "constants/Names.h"
#include "data/constants/MailTypes.h"
#include "data/constants/VornhollowConstants.h"
#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "foundation/text/Format.h"
#include "foundation/text/ReadNumber.h"
#include "foundation/time/TimeManager.h"
#include "net/NetworkAPI.h"
#include "social/mail/MailActionProcessors.h"
#include "social/mail/MailBox.h"
#include "ui/dialogs/UiWinSimpleConfirm.h"
#include "ui/dialogs/UiWinSimpleNotification.h"
#include "ui/texts/DurationUIProcedure.h"
#include "ui/windows/MainUiConnector.h"
#include "ui/windows/UiWindowStack.h"

#include <cstdint>

namespace inn {

BINDABLE(UiWinMailBoxItem, BaseListItem, RewardIcon, MessageLabel, CountLabel, ExpiryLabel, ActionLabel,
         ActionButton, OnButtonClicked_RunAction);
BINDABLE(UiWinTextMailBoxItem, BaseListItem, MailIcon, MessageLabel, LockIcon, OnButtonClicked_RunAction,
         OnButtonClicked_Delete);

namespace {

// Three stages: 30 hours has one whole day and gives the worded text, 23 hours gives a countdown,
// and zero or less gives red zeros.
std::string TimeLeftText(TimeSpan left) {
    if (left.TotalSeconds() <= 0)
        return "[FF0000]00:00:00[-]";
    if (left.Days() < 1)
        return DurationUIProcedure::GetCountdownLabel(left);
    return Format(ConstString.UI_TimeLeft, DurationUIProcedure::GetTimeLeftLabel(left));
}

bool AreFriendshipPointsFull() {
    const AccountData& account = Player().AccountData;
    // Without the friend data the points count as not full, so collecting isn't held up.
    return account.FriendSyncronizer.FriendSystemData &&
           account.FriendshipPoint() == VornhollowConstants.MaxFriendShipPoint;
}

} // namespace

// --- A reward

void UiWinMailBoxItem::OnSetItemData(int, ListEntry data) {
    connectedData = data.As<MailBoxItemData>();
    RewardIcon->Name = connectedData.RewardIconSpriteName;
    MessageLabel->Text = connectedData.Message;
    ActionLabel->Text = connectedData.ActionButtonText;
    // A mail that names no count stands for one piece, and the label is hidden for a count of one.
    std::int64_t count = 1;
    if (const Text* const written =
            connectedData.SourceData.Parameters.Find(SharedConstants::MailParameter_Count))
        ReadNumber(*written, count);
    CountLabel->Owner().SetActive(count != 1);
    CountLabel->Text = Format("{0:n0}", count);
    ShowExpiry();
}

// Runs as the row is filled and again at each update, so the button goes away when the time runs
// out while the row is on show.
void UiWinMailBoxItem::ShowExpiry() {
    // The greatest date stands for a mail that never expires. It is dealt with first, so no time
    // left is worked out from it.
    if (connectedData.ExpireTime == UTCDateTime::MaxValue()) {
        ExpiryLabel->Text = ConstString.UI_UnlimitedMail;
        ActionButton->SetActive(true);
        return;
    }
    const TimeSpan left = connectedData.ExpireTime - TimeManager::Now();
    ExpiryLabel->Text = TimeLeftText(left);
    ActionButton->SetActive(left.TotalSeconds() > 0);
}

void UiWinMailBoxItem::OnButtonClicked_RunAction() {
    // Friendship points are recognised by the icon of their template. When they are full nothing
    // is sent, so the mail stays to be collected later.
    if (connectedData.RewardIconSpriteName == ClientConstants::UI_SpriteName_FriendshipPoint &&
        AreFriendshipPointsFull()) {
        UiWinSimpleNotification::CreateA1(ConstString.UI_Friendshippoint_Full);
        return;
    }
    // The callback takes its own copy of the mail, since the row may show another one by the time
    // the answer comes.
    Player().MailBox->RunAction({connectedData.ID},
                                [mail = connectedData.SourceData](const List<MailActionResult>& results) {
                                    MailActionRewardProcessor::Process({mail}, results);
                                });
}

// --- A letter

void UiWinTextMailBoxItem::OnSetItemData(int, ListEntry data) {
    connectedData = data.As<MailBoxItemData>();
    const MailInfoViewOnly& mail = connectedData.SourceData;
    // A letter without a title still gets its row, with an empty text in that place.
    const Text* const title = mail.Parameters.Find("title");
    MessageLabel->Text =
        Format(ConstString.UI_TextMailBoxItemFormat, title ? *title : Text(), connectedData.SenderName);
    MailIcon->Name = mail.TextMailRead ? "ui_btn_main_32" : "ui_btn_main_14";
    LockIcon->SetActive(mail.IsLocked);
}

void UiWinTextMailBoxItem::OnButtonClicked_RunAction() {
    // The results aren't needed here: the letter's contents are already in the mail's parameters.
    Player().MailBox->RunAction({connectedData.ID},
                                [mail = connectedData.SourceData](const List<MailActionResult>&) {
                                    MailActionTextMailProcessor::Process(mail);
                                });
}

void UiWinTextMailBoxItem::OnButtonClicked_Delete() {
    // Goes by the lock as it was when the list was filled.
    if (connectedData.SourceData.IsLocked) {
        UiWinSimpleNotification::CreateA1(ConstString.UI_CannotDeleteLockedTextMail);
        return;
    }
    UiWinSimpleConfirm::CreateB1(ConstString.UI_TextMailDeleteConfirmMsg, [id = connectedData.ID] {
        // The mail leaves the local list at once, before RefreshTop, so that the mailbox window
        // fills its rows without it and needn't wait for the server's answer.
        std::erase_if(Player().MailBox->MailList.Edit(), [id](const auto& mail) { return mail.ID == id; });
        Game().Network().MailBox.Delete(
            {id}, [] { UiWinSimpleNotification::CreateA1(ConstString.UI_DeleteTextMailCompletedMsg); });
        MainUiConnector::Instance->WindowStack->RefreshTop();
    });
}

} // namespace inn
