#include "guild/joining/GuildLists.h"

#include "app/GameInstance.h"
#include "app/account/PlayerData.h"
#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "foundation/text/Format.h"
#include "guild/GuildFailures.h"
#include "guild/emblem/GuildIconHandler.h"
#include "guild/windows/UiWinGuild.h"
#include "net/NetworkAPI.h"
#include "social/PlainText.h"
#include "social/mail/windows/TextMailWindows.h"
#include "ui/dialogs/UiWinSimpleConfirm.h"
#include "ui/dialogs/UiWinSimpleNotification.h"
#include "ui/lists/AdvenceListContent.h"

namespace inn {

BINDABLE(UiGuildListItem, BaseListItem, Emblem, Flag, RankLabel, NameLabel, MasterNameLabel, MemberCountLabel,
         PointLabel, DescriptionLabel, JoinArea, JoinButton, JoinCancelButton, ContactArea, JoinTypeLabel,
         JoinButtonLabel, OnClicked_GuildJoinButton, OnClicked_GuildJoinCancelButton,
         OnClicked_ContactButton);
BINDABLE(GuildListPage, Component, GuildList, EmptyLabel);
BINDABLE(UiWinGuildRanking, GuildListPage, MyGuildItem);
BINDABLE(UiWinSearchGuild, GuildListPage, GuildNameInput, SearchedGuildItem, OnClickRefresh, OnClickSearch);
BINDABLE(UiWinGuildJoinManage, GuildListPage);

// --- A row

void UiGuildListItem::Init(const Data& shown) {
    data = shown;
    const GuildShortInfo& guild = *data.Info;
    Emblem->UpdateFrom(guild.LogoID);
    Flag->UpdateFrom(guild.CountryCode);
    RankLabel->Text = std::to_string(guild.Rank + 1);
    NameLabel->Text = Format("Lv.{0} {1}", guild.Level, PlainText(guild.Name));
    MasterNameLabel->Text =
        Format(ConstString.UI_GuildItem_MasterNameFormat, PlainText(guild.MasterUserName));
    MemberCountLabel->Text =
        Format("{0}: {1}/{2}", ConstString.UI_GuildMember, guild.MemberCount, guild.MaxMemberCount);
    PointLabel->Text = Format(ConstString.UI_Pvp_PointFormat, guild.RecentGuildPoint);
    DescriptionLabel->Text = PlainText(guild.Description);

    JoinArea->SetActive(data.IsJoinAreaActivated);
    JoinButton->SetActive(!guild.IsJoinRequested);
    JoinCancelButton->SetActive(guild.IsJoinRequested);
    JoinTypeLabel->Text = guild.IsPrivateGuild ? ConstString.UI_PrivateGuild : ConstString.UI_PublicGuild;
    JoinButtonLabel->Text =
        guild.IsPrivateGuild ? ConstString.UI_GuildJoinPrivate : ConstString.UI_GuildJoinPublic;
    ContactArea->SetActive(!data.IsJoinAreaActivated &&
                           guild.MasterUserName != Player().GuildDataManager->Info()->MasterUserName);
}

// The row may show another guild by the time it is called.
std::function<void()> UiGuildListItem::JoinRequestSetter(bool isRequested) {
    return Bind(this, [this, guild = data.Info, isRequested]() mutable {
        guild.Edit().IsJoinRequested = isRequested;
        Init(data);
    });
}

static void Join(const Text& guildName, const std::function<void()>& showRequested) {
    const auto onAnswer = [showRequested](const GuildInfo& answer) {
        const GuildRecord guild = ToGuildRecord(answer);
        if (!guild) {
            UiWinSimpleNotification::CreateA1(ConstString.UI_GuildJoinRequestSent, showRequested);
            return;
        }
        UiWinSimpleNotification::CreateA1(Format(ConstString.UI_GuildJoinCompleted, PlainText(guild->Name)),
                                          [guild] {
                                              Player().GuildDataManager->UpdateGuildInfo(guild);
                                              CloseAllWindows();
                                              UiWinGuild::Create(guild);
                                          });
    };
    Game().Network().Guild.JoinGuild(
        guildName, onAnswer, TellGuildFailureBut(ServerFailureType::AlreadyGuildJoined, [] {
            UiWinSimpleNotification::CreateA1(ConstString.UI_AlreadyGuildJoined_JoinRequestButton,
                                              &UiWinGuild::Reopen);
        }));
}

// A request to a private guild can be withdrawn; an open one takes the player in at once.
void UiGuildListItem::OnClicked_GuildJoinButton() {
    const auto join = [name = data.Info->Name, showRequested = JoinRequestSetter(true)] {
        Join(name, showRequested);
    };
    if (data.Info->IsPrivateGuild)
        join();
    else
        UiWinSimpleConfirm::CreateB1(Format(ConstString.UI_GuildJoinQuestionMsg, PlainText(data.Info->Name)),
                                     join);
}

void UiGuildListItem::OnClicked_GuildJoinCancelButton() {
    Game().Network().Guild.CancelGuildJoinRequest(
        data.Info->Name, [showWithdrawn = JoinRequestSetter(false)] {
            UiWinSimpleNotification::CreateA1(ConstString.UI_GuildJoinRequestCanceled, showWithdrawn);
        });
}

void UiGuildListItem::OnClicked_ContactButton() {
    UiWinPopUpSendTextMail::Create(data.Info->MasterUserName, false);
}

// --- The pages

void GuildListPage::ShowGuilds(const List<GuildShortInfo>& guilds, bool canJoin, bool resetScroll,
                               std::string_view whenEmpty) {
    List<UiGuildListItem::Data> rows = Empty;
    for (const GuildShortInfo& guild : guilds)
        rows.Add({canJoin, guild});
    GuildList->SetData(rows, resetScroll);
    EmptyLabel->Text = guilds.IsEmpty() ? whenEmpty : "";
}

static GuildShortInfo Shorten(const GuildInfo& guild) {
    return {guild.ID,
            guild.Name,
            guild.CountryCode,
            guild.LogoID,
            guild.Description,
            guild.IsPrivateGuild,
            guild.MasterUserName,
            guild.Level,
            guild.MaxMemberCount,
            guild.Rank,
            guild.RecentGuildPoint,
            guild.MemberInfos.Count()};
}

void UiWinGuildRanking::Initialize(const GuildRecord& own) {
    MyGuildItem->Owner().SetActive(!own.IsMissing());
    if (own)
        MyGuildItem->Init({false, Shorten(*own)});
    Game().Network().Guild.GetHighRanking(
        Bind(this, [this, canJoin = !own](const List<GuildShortInfo>& guilds) {
            ShowGuilds(guilds, canJoin, false, {});
        }));
}

void UiWinSearchGuild::Initialize() {
    OnClickRefresh();
    EmptyLabel->Text = GuildNameInput->Value = "";
    SearchedGuildItem->Owner().SetActive(false);
}

void UiWinSearchGuild::OnClickRefresh() {
    Game().Network().Guild.GetRecommendGuild(Bind(this, [this](const List<GuildShortInfo>& guilds) {
        ShowGuilds(guilds, true, true, ConstString.UI_NoGuildRanking);
    }));
}

void UiWinSearchGuild::OnClickSearch() {
    if (GuildNameInput->Value.empty()) {
        UiWinSimpleNotification::CreateA1(ConstString.UI_Guild_TypeGuildName);
        return;
    }
    const auto show = Bind(this, [this](const GuildShortInfo& guild) {
        SearchedGuildItem->Owner().SetActive(true);
        SearchedGuildItem->Init({true, guild});
    });
    Game().Network().Guild.SearchGuild(GuildNameInput->Value, show, TellGuildFailure);
}

void UiWinGuildJoinManage::Initialize() {
    EmptyLabel->Text = "";
    Game().Network().Guild.GetAllJoinRequestGuild(Bind(this, [this](const List<GuildShortInfo>& guilds) {
        ShowGuilds(guilds, true, true, ConstString.UI_NoJoinRequestSentGuild);
    }));
}

} // namespace inn
