/*
 * Fills the rows that show another player and passes their button clicks on to FriendProcedure. A
 * row keeps a copy of the account it was given, from which its buttons later work. After a success
 * the callback mostly goes to the page or window found among the row's parents, which then draws
 * itself again; the button for points redraws its own row. The row for a waiting request is given
 * a mail instead, so it has to look up the sender before it has an account to show.
 */
#include "social/friends/windows/FriendRows.h"

#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "foundation/text/Format.h"
#include "social/PlainText.h"
#include "social/friends/FriendProcedure.h"
#include "social/friends/windows/FriendTabs.h"
#include "social/friends/windows/UIFriendRecommend.h"
#include "social/ranking/RankDisplay.h"
#include "ui/controls/ButtonSpriteProcedure.h"
#include "ui/dialogs/UiWinSimpleConfirm.h"

namespace inn {

BINDABLE(FriendRow, BaseListItem, Mascot, AccountLevelLabel, UserNameLabel, LastConnectionTime);
BINDABLE(UIFriendListItem, FriendRow, SendFriendPointButtonSprite, SendFriendPointButtonLabel,
         OnClickSendFriendPointButton, OnClickDeleteButton);
BINDABLE(UIFriendRequestItem, FriendRow, OnClickRequestButton);
BINDABLE(UIFriendPrepareAcceptItem, FriendRow, Contents, OnClickAcceptButton, OnClickDeclineButton);
BINDABLE(UIFriendRecommendItem, FriendRow, OnClickRecommendButton);

void FriendRow::Init(const AccountEnquiryResult& info) {
    accountInfo = info;
    ShowMascot(*Mascot, info.Mascot);
    AccountLevelLabel->Text = Format("Lv.{0}", info.AccountLevel);
    UserNameLabel->Text = PlainText(info.UserName);
    LastConnectionTime->Text = LastSeenText(info.LastLoginTime);
}

// --- A friend

void UIFriendListItem::Init(const AccountEnquiryResult& info) {
    FriendRow::Init(info);
    // Asked once and kept, so that the label, the colour and the click handler agree until the row
    // is filled again.
    hasRecentlySentFriendshipPoint = FriendProcedure::IsFriendShipPointSended(info.UserID);
    SendFriendPointButtonLabel->Text =
        hasRecentlySentFriendshipPoint ? ConstString.SendDone : ConstString.Send;
    hasRecentlySentFriendshipPoint
        ? ButtonSpriteProcedure::SetDivideButtonGray(*SendFriendPointButtonSprite)
        : ButtonSpriteProcedure::SetDivideButtonYellow(*SendFriendPointButtonSprite);
}

void UIFriendListItem::OnClickSendFriendPointButton() {
    // On success the row fills itself again, which asks IsFriendShipPointSended anew and so
    // changes the button. The account is read when the callback runs, so a row that has been given
    // another friend meanwhile redraws that one.
    if (!hasRecentlySentFriendshipPoint)
        FriendProcedure::SendFriendShipPoint({accountInfo.UserID}, Bind(this, [this] { Init(accountInfo); }));
}

void UIFriendListItem::OnClickDeleteButton() {
    FriendProcedure::DeleteFriend(
        accountInfo, Bind(Owner().GetInParents<UIFriendList>().Get(), &UIFriendList::OnFriendDataUpdated));
}

// --- Somebody who may be asked

void UIFriendRequestItem::OnClickRequestButton() {
    UIFriendRequest* const tab = Owner().GetInParents<UIFriendRequest>().Get();
    // The same class serves the suggestions and the one search result, and only the latter has to
    // be cleared afterwards. The account is captured by value, as the row may show somebody else
    // when the answer comes.
    const bool wasSearched = tab->SearchingFriendInfo == this;
    FriendProcedure::SendFriendRequest(accountInfo, Bind(tab, [tab, wasSearched, asked = accountInfo] {
                                           tab->SendRequestDone(asked, wasSearched);
                                       }));
}

// --- Somebody who has asked

std::function<void()> UIFriendPrepareAcceptItem::UpdateOfTab() {
    return Bind(Owner().GetInParents<UIFriendPrepareAccept>().Get(), &UIFriendPrepareAccept::OnDataUpdated);
}

void UIFriendPrepareAcceptItem::OnSetItemData(int, ListEntry data) {
    connectedData = data.As<MailInfoViewOnly>();
    // Hidden until the answer is here, or a reused row would show its former player for the new
    // mail.
    Contents->SetActive(false);
    // Remembers which mail this lookup is for. If the row was given mail 5 and then mail 9, the
    // answer for 5 finds 9 in connectedData and is dropped.
    const auto show = Bind(this, [this, id = connectedData.ID](const AccountEnquiryResult& sender) {
        if (id != connectedData.ID) // the list has scrolled meanwhile
            return;
        Contents->SetActive(true);
        Init(sender);
    });
    // Where the sender is gone, the tab is updated in place of the row, since its list of requests
    // has changed.
    FriendProcedure::FindSender(connectedData, show, UpdateOfTab());
}

void UIFriendPrepareAcceptItem::OnClickAcceptButton() {
    FriendProcedure::Accept(connectedData, UpdateOfTab());
}
void UIFriendPrepareAcceptItem::OnClickDeclineButton() {
    FriendProcedure::Decline(connectedData, UpdateOfTab());
}

// --- The owner of a code

void UIFriendRecommendItem::OnClickRecommendButton() {
    const FriendProcedure::Done done =
        Bind(Owner().GetInParents<UIFriendRecommend>().Get(), &UIFriendRecommend::Init);
    // The player may take a while to confirm, so the dialog holds its own copy of the inviter and
    // does not depend on what the row shows by then.
    UiWinSimpleConfirm::CreateB1(
        Format(ConstString.UI_FriendRecommendMsgFormat, PlainText(accountInfo.UserName)),
        [inviter = accountInfo, done] { FriendProcedure::RecommendFriend(inviter, done); });
}

} // namespace inn
