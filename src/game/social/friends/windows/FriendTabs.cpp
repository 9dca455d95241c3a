/*
 * Runs the three pages of the friends' window: the friends, the search with its suggestions, and
 * the requests waiting for an answer. The first and the last keep no list of their own; each
 * refresh reads the current data and hands it over whole. The page for finding players keeps its
 * suggestions in recommendList, so that one can be taken out after a request without asking the
 * server again. Answers arrive later through bound callbacks, which then draw the page.
 */
#include "social/friends/windows/FriendTabs.h"

#include "app/GameInstance.h"
#include "app/GlobalObjectHolder.h"
#include "app/account/PlayerData.h"
#include "constants/Names.h"
#include "data/SpecManagers.h"
#include "data/texts/ConstString.h"
#include "data/texts/LangSpecManager.h"
#include "engine/core/Bindable.h"
#include "foundation/text/Format.h"
#include "net/NetworkAPI.h"
#include "social/friends/FriendProcedure.h"
#include "social/friends/windows/FriendRows.h"
#include "social/friends/windows/UIFriendRecommend.h"
#include "social/mail/MailBox.h"
#include "ui/controls/ButtonSpriteProcedure.h"
#include "ui/dialogs/UiWinSimpleNotification.h"
#include "ui/menu/MainMenu.h"

#include <algorithm>

namespace inn {

BINDABLE(UIFriendList, Component, FriendListContent, FriendCountValueLabel, SortButtonLabel, EmptyLabel,
         SortTypeButtonSprite, SendAllButton, OnClickSendAll, OnClicked_SortTypeButton,
         OnClicked_DescendAscendButton);
BINDABLE(UIFriendRequest, Component, FriendListContent, FindFriendInput, SearchingFriendInfo, EmptyLabel,
         OnClickRefresh, OnClickSearch, OnClickInviteCode);
BINDABLE(UIFriendPrepareAccept, Component, FriendRequestListContent, EmptyLabel, DeleteAllRequestsButton,
         DeleteAllRequests);

// --- Friends

void UIFriendList::OnFriendDataUpdated() {
    // Draws the whole page from the synchronised friends and the chosen order. Opening the tab,
    // sorting, deleting a friend and sending to all end here, so a change needs no drawing code of
    // its own.
    const auto& friends = Player().AccountData.FriendSyncronizer.FriendList;
    SortButtonLabel->Text = Specs().SortTypeLang->FindByName(ToText(order.Type));
    SortTypeButtonSprite->Name = order.IsDescending ? ClientConstants::SpriteName_DescendingButton
                                                    : ClientConstants::SpriteName_AscendingButton;
    FriendCountValueLabel->Text =
        Format("{0} {1}/{2}", ConstString.Friend, friends.Count(), FriendProcedure::FriendLimit());
    FriendListContent->SetData(order.Sorted(friends), true);
    EmptyLabel->Owner().SetActive(friends.IsEmpty());
    // Ready while at least one friend can still be sent points: with two of three done it is
    // ready, with all three done it is not. Without friends any_of gives false, so it is not ready
    // either.
    ButtonSpriteProcedure::SetReady(*SendAllButton, std::ranges::any_of(friends, [](const auto& friendInfo) {
        return !FriendProcedure::IsFriendShipPointSended(friendInfo.UserID);
    }));
}

void UIFriendList::OnClickSendAll() {
    FriendProcedure::SendFriendShipPointToAllFriends(Bind(this, &UIFriendList::OnFriendDataUpdated));
}

void UIFriendList::OnClicked_SortTypeButton() {
    // The order has to change first, because the refresh reads it for the label as well as for the
    // sorting.
    order.NextType();
    OnFriendDataUpdated();
}

void UIFriendList::OnClicked_DescendAscendButton() {
    order.IsDescending = !order.IsDescending;
    OnFriendDataUpdated();
}

// --- Finding

void UIFriendRequest::Init() {
    OnClickRefresh();
    FindFriendInput->Placeholder = ConstString.UI_Friend_TypeInFriendId;
    // Hidden while the suggestions are on their way; SetFriendList decides again when they are
    // here.
    EmptyLabel->Owner().SetActive(false);
    ResetSearch();
}

void UIFriendRequest::OnClickRefresh() {
    Game().Network().Friend.GetRecommendFriendList(
        Bind(this, [this](const List<AccountEnquiryResult>& players) {
            // Emptied only when the answer has come, so the former suggestions are kept until
            // there is something to replace them.
            recommendList = Empty;
            // Names that begin with "dev" are left out. The comparison heeds upper and lower case,
            // so "dev01" is dropped and "Dev01" stays.
            for (const AccountEnquiryResult& player : players)
                if (!player.UserName.Value().starts_with("dev"))
                    recommendList.Add(player);
            SetFriendList(true);
        }));
}

void UIFriendRequest::SetFriendList(bool resetScroll) {
    // The list gets a copy, since recommendList is edited in place when a request has been sent.
    FriendListContent->SetData(recommendList.Copy(), resetScroll);
    EmptyLabel->Owner().SetActive(recommendList.IsEmpty());
}

void UIFriendRequest::OnClickSearch() {
    if (FindFriendInput->Value.empty()) {
        UiWinSimpleNotification::CreateA1(ConstString.UI_Friend_TypeInFriendId);
        return;
    }
    // The callback runs after a success only, so a search that finds nobody leaves the result row
    // as it was.
    FriendProcedure::FindFriend(FindFriendInput->Value, Bind(this, [this](const AccountEnquiryResult& found) {
                                    SearchingFriendInfo->Owner().SetActive(true);
                                    SearchingFriendInfo->Init(found);
                                }));
}

void UIFriendRequest::ResetSearch() {
    FindFriendInput->Value.clear();
    SearchingFriendInfo->Owner().SetActive(false);
}

void UIFriendRequest::SendRequestDone(const AccountEnquiryResult& asked, bool wasSearched) {
    // A request made from the suggestions leaves the typed name and the found player alone.
    if (wasSearched)
        ResetSearch();
    // Done for a searched player too, who may also be among the suggestions. Matching goes by
    // UserID, so it doesn't matter which row the request came from.
    std::erase_if(recommendList.Edit(), [&](const auto& player) { return player.UserID == asked.UserID; });
    // The scroll position is kept, so the player can go on asking others from the same place.
    SetFriendList(false);
}

void UIFriendRequest::OnClickInviteCode() { UIFriendRecommend::Create(); }

// --- Requests

void UIFriendPrepareAccept::Init() {
    EmptyLabel->Owner().SetActive(false);
    // The mails are fetched first and the page is drawn from the answer, so requests that came in
    // since the last fetch are shown as well.
    Player().MailBox->UpdateNow(Bind(this, &UIFriendPrepareAccept::OnDataUpdated));
}

void UIFriendPrepareAccept::OnDataUpdated() {
    const List<MailInfoViewOnly> requests = FriendProcedure::WaitingRequests();
    EmptyLabel->Owner().SetActive(requests.IsEmpty());
    ButtonSpriteProcedure::SetReadyToDestroy(*DeleteAllRequestsButton, !requests.IsEmpty());
    // Stands before the check for a running page, so the mark in the menu is cleared even if the
    // player has left this tab before the answer came.
    if (requests.IsEmpty())
        SceneObjects().InnBottomMenu->ClearNewEvent(MenuItemType::Lobby);
    // Without this check a late answer would refill the list that CloseTab has emptied.
    if (IsRunning()) // another tab may have been chosen meanwhile
        FriendRequestListContent->SetData(requests, true);
}

void UIFriendPrepareAccept::DeleteAllRequests() {
    // Goes through Init and not straight to OnDataUpdated, so the mails are fetched anew after the
    // deletion.
    FriendProcedure::DeleteAllRequests(Bind(this, &UIFriendPrepareAccept::Init));
}

} // namespace inn
