// The people of a guild and those who ask to join it: their rows, and the popups that manage them.
#pragma once

#include "engine/ui/Button.h"
#include "engine/ui/PictureWidget.h"
#include "guild/windows/UiWinGuildInfo.h"
#include "ui/lists/BaseListItem.h"
#include "ui/windows/UiWindow.h"
#include "wire/Account.h"

namespace inn {

// What the rows of members and of applicants show alike.
class GuildPersonRow : public BaseListItem {
public:
    Ref<PictureWidget> MascotTexture;
    Ref<Label> LevelLabel, NameLabel, LastLoginLabel;

protected:
    template <class Person> void ShowPerson(const Person& person);
};

class UiGuildViceMasterButtonHandler : public Component {
public:
    Ref<Label> ButtonLabel;
    Ref<Sprite> ButtonSprite;

    void SetFor(const GuildMemberInfo& member);
};

class UiGuildMemberListItem : public GuildPersonRow {
public:
    struct Data {
        bool ForMemberManage = false;
        UiWinGuildInfo::ListSortType SortType = UiWinGuildInfo::ListSortType::RecentPoint;
        Record<GuildMemberInfo> MemberInfo; // shared with the list, which so learns of a new rank
        std::function<void()> OnViceMasterChanged{};
    };

    Ref<Sprite> MasterIcon;
    Ref<Label> RecentLabel;
    Ref<Object> NormalGroup, ManageGroup;
    Ref<UiGuildViceMasterButtonHandler> ViceMasterButton;
    Ref<Button> ForceQuitButton, TransferButton;

    void Init(const Data& shown);
    void OnSetItemData(int, ListEntry entry) override { Init(entry.As<Data>()); }
    void SetMasterIconState();
    void OnClicked_ViceMasterButton();
    void OnClicked_SendMailButton();
    void OnClicked_ForceQuitButton();
    void OnClicked_TransferGuildButton();

private:
    bool IsOwn() const;

    Data data;
};

class UiWinPopUpGuildMemberManage : public UiWindow {
public:
    static void Create(const GuildRecord& guild); // only a notice where the player is alone

    Ref<AdvenceListContent> MemberList;

    void Init(const GuildRecord& guild);
    void Refresh() override;
};

class UiGuildJoinRequestListItem : public GuildPersonRow {
public:
    void Init(const AccountEnquiryResult& shown);
    void OnSetItemData(int, ListEntry entry) override { Init(entry.As<AccountEnquiryResult>()); }
    void OnClicked_AcceptButton();
    void OnClicked_RefuseButton();

private:
    AccountEnquiryResult applicant;
};

class UiWinPopUpGuildJoinRequest : public UiWindow {
public:
    static void Create(const List<AccountEnquiryResult>& applicants); // only a notice where there are none

    Ref<AdvenceListContent> RequestList;

    void Init(const List<AccountEnquiryResult>& applicants);
    void Refresh() override;
};

} // namespace inn
