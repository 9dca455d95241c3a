// The four rows that show another player, all on UI2/Window/Friend/Row. Each tells the tab around it when
// its button has done its work.
#pragma once

#include "engine/ui/Label.h"
#include "engine/ui/PictureWidget.h"
#include "engine/ui/Sprite.h"
#include "ui/lists/BaseListItem.h"
#include "wire/Account.h"
#include "wire/Social.h"

namespace inn {

class FriendRow : public BaseListItem {
public:
    Ref<PictureWidget> Mascot;
    Ref<Label> AccountLevelLabel, UserNameLabel, LastConnectionTime;

    virtual void Init(const AccountEnquiryResult& info);
    void OnSetItemData(int, ListEntry data) override { Init(data.As<AccountEnquiryResult>()); }

protected:
    AccountEnquiryResult accountInfo;
};

// A friend.
class UIFriendListItem : public FriendRow {
public:
    Ref<Sprite> SendFriendPointButtonSprite;
    Ref<Label> SendFriendPointButtonLabel;

    void Init(const AccountEnquiryResult& info) override;
    void OnClickSendFriendPointButton();
    void OnClickDeleteButton();

private:
    bool hasRecentlySentFriendshipPoint = false;
};

// Somebody who may be asked.
class UIFriendRequestItem : public FriendRow {
public:
    void OnClickRequestButton();
};

// Somebody who has asked. It is given the mail, and stays empty until the sender is looked up.
class UIFriendPrepareAcceptItem : public FriendRow {
public:
    Ref<Object> Contents;

    void OnSetItemData(int index, ListEntry data) override;
    void OnClickAcceptButton();
    void OnClickDeclineButton();

private:
    std::function<void()> UpdateOfTab();

    MailInfoViewOnly connectedData;
};

// The owner of an invitation code.
class UIFriendRecommendItem : public FriendRow {
public:
    void OnClickRecommendButton();
};

} // namespace inn
