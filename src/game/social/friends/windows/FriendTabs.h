// The three pages of the friends' window. Each is filled anew when its tab is chosen, and emptied when
// another is.
#pragma once

#include "engine/ui/Sprite.h"
#include "engine/ui/TextInput.h"
#include "social/friends/FriendOrder.h"
#include "ui/lists/AdvenceListContent.h"

namespace inn {

class UIFriendRequestItem;

class UIFriendList : public Component {
public:
    Ref<AdvenceListContent> FriendListContent;
    Ref<Label> FriendCountValueLabel, SortButtonLabel, EmptyLabel;
    Ref<Sprite> SortTypeButtonSprite;
    Ref<Sprite> SendAllButton; // grey once everybody is greeted

    void Init() { OnFriendDataUpdated(); }
    void CloseTab() { FriendListContent->SetData({}, true); }
    void OnFriendDataUpdated();

    void OnClickSendAll();
    void OnClicked_SortTypeButton();
    void OnClicked_DescendAscendButton();

private:
    FriendOrder order;
};

// Players whom the server suggests, and the search by name.
class UIFriendRequest : public Component {
public:
    Ref<AdvenceListContent> FriendListContent;
    Ref<TextInput> FindFriendInput;
    Ref<UIFriendRequestItem> SearchingFriendInfo; // inactive until somebody is found
    Ref<Label> EmptyLabel;

    void Init();
    void CloseTab() { FriendListContent->SetData({}, true); }
    void SendRequestDone(const AccountEnquiryResult& asked, bool wasSearched);

    void OnClickRefresh();
    void OnClickSearch();
    void OnClickInviteCode();

private:
    void ResetSearch();
    void SetFriendList(bool resetScroll);

    List<AccountEnquiryResult> recommendList = Empty;
};

// The requests that wait for the player's answer.
class UIFriendPrepareAccept : public Component {
public:
    Ref<AdvenceListContent> FriendRequestListContent;
    Ref<Label> EmptyLabel;
    Ref<Sprite> DeleteAllRequestsButton;

    void Init();
    void CloseTab() { FriendRequestListContent->SetData({}, true); }
    void OnDataUpdated();
    void DeleteAllRequests();
};

} // namespace inn
