#include "guild/windows/UiWinGuildInfo.h"

#include "app/GameInstance.h"
#include "app/account/PlayerData.h"
#include "constants/Names.h"
#include "data/SpecManagers.h"
#include "data/guild/GuildLimits.h"
#include "data/guild/GuildSpecManagers.h"
#include "data/texts/ConstString.h"
#include "data/texts/LangSpecManager.h"
#include "engine/core/Bindable.h"
#include "foundation/text/Format.h"
#include "guild/GuildFailures.h"
#include "guild/emblem/GuildIconHandler.h"
#include "guild/raid/boss/BossPopups.h"
#include "guild/services/GuildAttendance.h"
#include "guild/services/GuildDonation.h"
#include "guild/services/UiWinGuildShop.h"
#include "guild/windows/GuildMembers.h"
#include "net/NetworkAPI.h"
#include "social/PlainText.h"
#include "ui/dialogs/UiWinSimpleNotification.h"
#include "ui/lists/AdvenceListContent.h"

#include <algorithm>
#include <array>

namespace inn {

BINDABLE(UiGuildMasterNamePresenter, Component, MasterNameLabel, ViceMasterNameLabels);
BINDABLE(UiWinGuildInfo, Component, Emblem, Flag, GuildNameLabel, GuildPointLabel, GuildLevelLabel, ExpLabel,
         NoticeLabel, MemberCountLabel, SortButtonLabel, MasterNames, ExpBar, Notice, NoticeArea,
         NoticeEditArea, MasterOnlyArea, NoticeInput, SortDirectionSprite, MemberList,
         OnClicked_SortTypeButton, OnClicked_DescendAscendButton, OnClicked_NoticeModifyButton,
         OnClicked_NoticeConfirmButton, OnClicked_NoticeCancelButton, OnClicked_AttendCheckButton,
         OnClicked_GuildShopButton, OnClicked_DonateButton);

constexpr int sortTypeCount = 4; // that the button offers

void UiGuildMasterNamePresenter::Initialize(const GuildRecord& guild) {
    MasterNameLabel->Text = PlainText(guild->MasterUserName);
    const auto viceMasters = GuildProcedure::GetViceMasterInfos(guild);
    for (int place = 0; place < std::ssize(ViceMasterNameLabels); ++place)
        ViceMasterNameLabels[place]->Text = place < viceMasters.Count()
                                                ? PlainText(viceMasters[place].UserName)
                                            : place == 0 ? ConstString.UI_None.Value()
                                                         : "";
}

void UiWinGuildInfo::Initialize(const GuildRecord& guild) {
    guildInfo = guild;
    Emblem->UpdateFrom(guild->LogoID);
    Flag->UpdateFrom(guild->CountryCode);
    GuildNameLabel->Text = PlainText(guild->Name);
    MasterNames->Initialize(guild);
    GuildPointLabel->Text = Format("{0:n0}", guild->GuildPoint);
    GuildLevelLabel->Text = Format("Lv.{0}", guild->Level);
    OnChangeExpBarValue();
    const bool amIMaster = Player().GuildDataManager->AmIMaster();
    NoticeLabel->Text = guild->Notice.IsEmpty() ? ConstString.UI_NoNotice.Value() : PlainText(guild->Notice);
    Notice->SetActive(amIMaster || !guild->Notice.IsEmpty());
    if (!amIMaster || !NoticeEditArea->IsSelfActive()) // what is half written stays
        ShowNoticeEditor(false);
    MemberCountLabel->Text = GuildProcedure::MemberCountText(*guild);
    MasterOnlyArea->SetActive(amIMaster);
    ShowMembers();
    if (amIMaster)
        Game().Network().GuildRaid.CheckGuildRaidGuildReward([](const GuildRaidSeasonRewardInfo& reward) {
            if (!reward.SeasonID.IsEmpty())
                UiWinPopUpGuildRaidRewardResult::Create(reward);
        });
}

void UiWinGuildInfo::OnChangeExpBarValue() {
    const int needed = Specs().GuildLevelSpecManager->ExpToNextLevel(guildInfo->Level);
    ExpBar->Value = needed < 1 ? 1 : static_cast<float>(guildInfo->GuildExp) / static_cast<float>(needed);
    ExpLabel->Text = needed < 1 ? "MAX" : Format("{0:n0}/{1:n0}", guildInfo->GuildExp, needed);
}

// --- Members

List<GuildMemberInfo> UiWinGuildInfo::Sorted(const List<GuildMemberInfo>& members, ListSortType first,
                                             bool isDescending) {
    List<GuildMemberInfo> sorted = members.Copy(); // the guild keeps its own order
    const auto keyOf = [first](const GuildMemberInfo& member) {
        const std::array<std::int64_t, sortTypeCount> values{
            member.RecentGuildPoint, member.RecentAttendCheckCount, member.AccountLevel,
            member.LastLoginTime.Ticks()};
        return std::pair(values.at(static_cast<std::size_t>(first)), values);
    };
    if (isDescending)
        std::ranges::stable_sort(sorted, std::greater(), keyOf);
    else
        std::ranges::stable_sort(sorted, std::less(), keyOf);
    return sorted;
}

void UiWinGuildInfo::ShowMembers() {
    SortButtonLabel->Text = Specs().SortTypeLang->FindByName(ToText(currentSortType));
    SortDirectionSprite->Name = isDescendingSort ? ClientConstants::SpriteName_DescendingButton
                                                 : ClientConstants::SpriteName_AscendingButton;
    const auto showRanks = Bind(this, [this] { MasterNames->Initialize(Player().GuildDataManager->Info()); });
    List<UiGuildMemberListItem::Data> rows = Empty;
    for (const GuildMemberInfo& member : Sorted(guildInfo->MemberInfos, currentSortType, isDescendingSort))
        rows.Add({.SortType = currentSortType, .MemberInfo = member, .OnViceMasterChanged = showRanks});
    MemberList->SetData(rows, true);
}

void UiWinGuildInfo::OnClicked_SortTypeButton() {
    isDescendingSort = true;
    currentSortType = static_cast<ListSortType>((static_cast<int>(currentSortType) + 1) % sortTypeCount);
    ShowMembers();
}

void UiWinGuildInfo::OnClicked_DescendAscendButton() {
    isDescendingSort = !isDescendingSort;
    Initialize(guildInfo);
}

// --- The notice

void UiWinGuildInfo::ShowNoticeEditor(bool isShown) {
    NoticeInput->Value = guildInfo->Notice;
    NoticeInput->MaxLength = GuildLimits::TextLength;
    NoticeArea->SetActive(!isShown);
    NoticeEditArea->SetActive(isShown);
}

void UiWinGuildInfo::OnClicked_NoticeConfirmButton() {
    if (!GuildLimits::HasFewLines(NoticeInput->Value)) {
        UiWinSimpleNotification::CreateA1(ConstString.UI_GuildNoticeInvalid);
        return;
    }
    const std::function<void()> show = Bind(this, [this] {
        NoticeEditArea->SetActive(false);
        Initialize(Player().GuildDataManager->Info());
    });
    const auto onAnswer = [show](const GuildInfo& answer) {
        Player().GuildDataManager->UpdateGuildInfo(answer);
        show();
    };
    Game().Network().Guild.ChangeGuildNotice(NoticeInput->Value, onAnswer, TellGuildFailure);
}

// --- Buttons

void UiWinGuildInfo::OnClicked_AttendCheckButton() {
    const std::function<void()> showAttendance = Bind(this, [this] {
        ReloadGuild(*this, [this](const GuildRecord& guild) {
            Initialize(guild);
            OpenAttendance();
        });
    });
    Game().Network().Guild.AttendCheck(
        [showAttendance](bool) { showAttendance(); },
        TellGuildFailureBut(ServerFailureType::AlreadyGuildAttendChecked, showAttendance));
}

void UiWinGuildInfo::OpenAttendance() {
    UiWinPopUpGuildAttendCheck::Create(Specs().GuildAttendSpecManager->FindByLevel(guildInfo->Level));
}

void UiWinGuildInfo::OnClicked_GuildShopButton() { UiWinGuildShop::Create(); }

void UiWinGuildInfo::OnClicked_DonateButton() { UiWinPopUpGuildDonate::Create(); }

} // namespace inn
