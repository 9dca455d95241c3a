// The guild window's first page: the guild at a glance, its notice and its members.
#pragma once

#include "engine/ui/ProgressBar.h"
#include "engine/ui/Sprite.h"
#include "engine/ui/TextInput.h"
#include "guild/GuildDataManager.h"

#include <vector>

namespace inn {

class AdvenceListContent;
class GuildIconHandler;

class UiGuildMasterNamePresenter : public Component {
public:
    Ref<Label> MasterNameLabel;
    std::vector<Ref<Label>> ViceMasterNameLabels; // any more vice masters are not named

    void Initialize(const GuildRecord& guild);
};

class UiWinGuildInfo : public Component {
public:
    NAMED_MEMBER_ENUM(ListSortType, RecentPoint, RecendAttendCheck, InnLevel, LastLoginTime, MemberType);

    // By that value first, and then by the others in the order of the enumeration.
    static List<GuildMemberInfo> Sorted(const List<GuildMemberInfo>& members, ListSortType first,
                                        bool isDescending);

    Ref<GuildIconHandler> Emblem, Flag;
    Ref<Label> GuildNameLabel, GuildPointLabel, GuildLevelLabel, ExpLabel, NoticeLabel, MemberCountLabel,
        SortButtonLabel;
    Ref<UiGuildMasterNamePresenter> MasterNames;
    Ref<ProgressBar> ExpBar;
    Ref<Object> Notice, NoticeArea, NoticeEditArea, MasterOnlyArea;
    Ref<TextInput> NoticeInput;
    Ref<Sprite> SortDirectionSprite;
    Ref<AdvenceListContent> MemberList;

    void Initialize(const GuildRecord& guild);
    void OnChangeExpBarValue();
    void OnClicked_SortTypeButton();
    void OnClicked_DescendAscendButton();
    void OnClicked_NoticeModifyButton() { ShowNoticeEditor(true); }
    void OnClicked_NoticeConfirmButton();
    void OnClicked_NoticeCancelButton() { ShowNoticeEditor(false); }
    void OnClicked_AttendCheckButton();
    void OnClicked_GuildShopButton();
    void OnClicked_DonateButton();

private:
    void ShowMembers();
    void ShowNoticeEditor(bool isShown);
    void OpenAttendance();

    GuildRecord guildInfo;
    ListSortType currentSortType = ListSortType::RecentPoint;
    bool isDescendingSort = true;
};

} // namespace inn
