// Each of a guild's windows, by touch, and what can go wrong in it. The other members act on the server's
// records; GuildOfTwoTest.cpp has a second game.
#include "app/account/PlayerData.h"
#include "data/texts/ConstString.h"
#include "engine/core/Engine.h"
#include "engine/ui/TextInput.h"
#include "foundation/text/Format.h"
#include "guild/GuildFailures.h"
#include "guild/emblem/EmblemSelection.h"
#include "guild/floors/GuildReinforcePopups.h"
#include "guild/floors/UiWinGuildReinforce.h"
#include "guild/services/GuildPriceDialogs.h"
#include "guild/services/UiWinGuildShop.h"
#include "guild/windows/UiWinGuild.h"
#include "guild/windows/UiWinGuildInfo.h"
#include "heroes/HeroData.h"
#include "heroes/HeroDataManager.h"
#include "server/guilds/Floors.h"
#include "server/guilds/Guilds.h"
#include "server/rules/Mail.h"
#include "shell/menu/MenuCategory.h"
#include "tests/game/guild/GuildFixture.h"
#include "ui/lists/AdvenceListContent.h"
#include "ui/windows/ExternalInputController.h"
#include "ui/windows/MainUiConnector.h"
#include "ui/windows/UiWindowStack.h"

namespace inn {
namespace {

class GuildLife : public GuildFixture {
protected:
    void Change(const std::function<void(server::World&, server::Guild&)>& change) {
        server.Transact(
            [&](server::World& world) { change(world, world.Store.Edit<server::Guild>(Own().ID)); });
    }
    void FoundOnServer() {
        server.Transact([](server::World& world) {
            server::Account& own =
                world.Accounts.Edit(*world.Accounts.FindByUser(Player().AccountData.UserID));
            server::Guild& guild =
                server::FoundGuild(world, own, {.Name = "Night Owls", .CountryCode = "int"});
            guild.Level = 2;
            guild.Points = 200;
        });
        OpenGuild();
    }
    static server::Account& Newcomer(server::World& world, const char* name) {
        server::Account& account = world.NewAccounts.Open(world, name);
        account.Info.name = name;
        account.SeenSinceLogin = account.Info.lastLoginTime = UTCDateTime::Now().AddHours(-47);
        return account;
    }

    // What the dialog on top said.
    std::string Confirm() {
        const std::string message = Message();
        TapAndSettle("OKButton");
        return message;
    }
};

TEST_F(GuildLife, IsFoundedManagedAndHandedOver) {
    EnterInn();
    OpenGuild();
    Screenshot("ranking");
    TapAndSettle("CreateTab");
    Write("NameInput", "Early[-] Birds");
    TapAndSettle("CreateButton");
    EXPECT_EQ(Confirm(), ConstString.UI_GuildNameExists) << "the name is checked as it would be founded";
    Write("NameInput", "Night Owls");
    Write("DescriptionInput", "We sleep by day.");
    Taps({"PrivateButton", "SelectLogoButton"});
    Screenshot("logo");
    TapOn(Find("BackgroundList"));
    Taps({"ConfirmButton", "SelectFlagButton"});
    Screenshot("flag");
    Find<InventoryControllerCountryFlag>("FlagList").Choose(1);
    TapAndSettle("ConfirmButton");
    Screenshot("create");
    Taps({"CreateButton", "RightButton"});
    EXPECT_EQ(Confirm(), ConstString.UI_GuildCreateSuccessMsg);
    EXPECT_EQ(Format("{0} {1} {2}", Own().LogoID, Own().CountryCode, Own().IsPrivateGuild), "200 kr True");

    TapAndSettle("MasterOnlyArea");
    Write("NoticeInput", "x");
    Find<TextInput>("NoticeInput").Value = "One\nTwo\nThree";
    TapAndSettle("NoticeConfirmButton");
    EXPECT_EQ(Confirm(), ConstString.UI_GuildNoticeInvalid);
    Write("NoticeInput", "Hush.");
    TapAndSettle("NoticeConfirmButton");
    EXPECT_EQ(Top<UiWinGuild>().InfoPage->NoticeLabel->Text, "Hush.");

    std::int64_t bert = 0;
    Change([&](server::World& world, server::Guild& guild) {
        guild.Applicants = {bert = Newcomer(world, "Bert").Info.userId, Newcomer(world, "Cora").Info.userId,
                            Newcomer(world, "Dora").Info.userId};
    });
    TapAndSettle("ManageTab");
    Screenshot("manage");
    TapAndSettle("JoinRequestsButton");
    EXPECT_EQ(TextOf("LastLoginLabel"), Format(ConstString.UI_LastConnectTimeDayFormat, 1));
    Screenshot("applicants");
    for (int applicant = 0; applicant < 2; ++applicant)
        Taps({"AcceptButton", "OKButton", "OKButton"});
    Taps({"RefuseButton", "OKButton", "OKButton"});
    Taps({"ConfirmButton", "NameButton"});
    Write("NameInput", "Larks");
    Screenshot("rename");
    Taps({"ConfirmButton", "OKButton", "JoinTypeButton", "ConfirmButton"});
    EXPECT_EQ(Confirm(), ConstString.UI_GuildStatusNoChangedMsg);
    Screenshot("join-type");
    Taps({"PublicButton", "ConfirmButton", "OKButton", "DescriptionButton"});
    Write("DescriptionInput", "We rise early.");
    Screenshot("description");
    Taps({"ConfirmButton", "OKButton", "LogoButton", "SelectFlagButton"});
    Find<InventoryControllerCountryFlag>("FlagList").Choose(2);
    TapAndSettle("ConfirmButton");
    Screenshot("emblem-change");
    Taps({"ConfirmButton", "OKButton", "MailButton"});
    Write("TitleInput", "Soup");
    Write("MessageInput", "It is ready.");
    Taps({"ConfirmButton", "OKButton"});
    Change([&](server::World& world, server::Guild& guild) {
        EXPECT_EQ(guild.Profile.Name, "Larks");
        EXPECT_FALSE(guild.Profile.IsPrivateGuild);
        EXPECT_EQ(guild.Profile.Description, "We rise early.");
        EXPECT_EQ(guild.Profile.CountryCode, "ar");
        EXPECT_EQ(world.Store.Edit<server::Mailbox>(bert).Mails[0].View.Parameters.At("title"), "Soup");
    });

    TapAndSettle("InfoTab");
    Screenshot("info");
    Taps({"ManageTab", "MembersButton"});
    Screenshot("members");
    Taps({"ForceQuitButton", "OKButton", "OKButton", "TransferButton", "OKButton", "OKButton"});
    EXPECT_EQ(TextOf("MasterNameLabel"), "Cora");
    TapAndSettle("ManageTab");
    EXPECT_FALSE(Find<Button>("NameButton").IsEnabled());
    Taps({"QuitButton", "OKButton", "OKButton"});
    EXPECT_FALSE(TopWindow());
    EXPECT_EQ(Player().GuildDataManager->GuildID(), -1);
}

TEST_F(GuildLife, MidnightEndsNoWritingOfItsNotice) {
    ExpectToDiffer("stamina");
    EnterInn();
    FoundOnServer();
    TapAndSettle("MasterOnlyArea");
    Write("NoticeInput", "Tomorrow we");
    PassHours(24);
    Advance(1.2);
    Settle();
    EXPECT_TRUE(IsInReach("NoticeConfirmButton"));
    EXPECT_EQ(Find<TextInput>("NoticeInput").Value, "Tomorrow we");
    TapAndSettle("NoticeCancelButton");
    EXPECT_FALSE(IsInReach("NoticeConfirmButton"));
}

TEST_F(GuildLife, AMemberAttendsGivesBuysTalksAndIsExpelled) {
    EnterInn();
    OpenGuild();
    TapAndSettle("SearchTab");
    Write("GuildNameInput", "The Golden Key");
    Taps({"SearchButton", "JoinButton"});
    EXPECT_EQ(Confirm(), ConstString.UI_GuildJoinRequestSent);
    TapAndSettle("RequestsTab");
    Screenshot("requests");
    TapAndSettle("JoinCancelButton");
    EXPECT_EQ(Confirm(), ConstString.UI_GuildJoinRequestCanceled);
    EXPECT_EQ(TextOf("EmptyLabel"), ConstString.UI_NoJoinRequestSentGuild);

    TapAndSettle("SearchTab");
    Write("GuildNameInput", "The Soup Club");
    TapAndSettle("SearchButton");
    Screenshot("search");
    TapAndSettle("JoinButton");
    EXPECT_EQ(Confirm(), "Join The Soup Club?");
    EXPECT_EQ(Confirm(), "Welcome to The Soup Club!");
    ASSERT_EQ(Own().Name, "The Soup Club");

    const int attended = Own().AttendCheckedUserCount;
    TapAndSettle("AttendButton");
    EXPECT_EQ(TextOf("TodayAttendCheckStatusLabel"), Format("Today {0}/6", attended + 1));
    Screenshot("attendance");
    TapAndSettle("RewardListButton");
    Screenshot("attendance-list");
    Taps({"ConfirmButton", "GetRewardButton"});
    EXPECT_EQ(Confirm(), ConstString.UI_GuildAttendRewardReceived);
    Change([](auto&, server::Guild& guild) { ++guild.AttendedToday; });
    Taps({"CloseButton", "AttendButton"});
    EXPECT_EQ(TextOf("TodayAttendCheckStatusLabel"), Format("Today {0}/6", attended + 2));
    TapAndSettle("GetRewardButton");
    EXPECT_EQ(Confirm(), ConstString.UI_AlreadyGuildAttendRewardReceived);

    Taps({"CloseButton", "DonateButton"});
    const std::int64_t points = Own().GuildPoint;
    Taps({"Plus", "Plus"});
    Screenshot("donation");
    TapAndSettle("ConfirmButton");
    EXPECT_EQ(TextOf("GuildTokenAmountLabel"), "100");
    Screenshot("donation-result");
    TapAndSettle("ConfirmButton");
    bool isAgreed = false;
    UiWinSimpleConfirmUseGuildToken::Create(1500, "Sure?", [&] { isAgreed = true; });
    Settle();
    Screenshot("tokens");
    TapAndSettle("OKButton");
    EXPECT_TRUE(isAgreed);
    EXPECT_EQ(Own().GuildPoint, points + 100);

    TapAndSettle("ShopButton");
    for (int bought = 0; bought < 5; ++bought)
        Taps({"PurchaseButton", "OKButton", "OKButton"});
    EXPECT_EQ(TextOf("ProductDescLabel"), "0/5 left");
    Screenshot("shop");
    TapAndSettle("PurchaseButton");
    Screenshot("purchase");
    Taps({"CancelButton", "CloseButton", "CloseButton", "ChatLine/Bubble", "GuildChannelButton"});
    EXPECT_FALSE(TopWindow()) << "the channel is open to a member";
    TapAndSettle("CloseButton");
    AwaitChat([] { return !MainUiConnector::Instance->WindowStack->IsLoadingIndicatorShown(); });

    OpenGuild();
    Taps({"ReinforceTab", "SupportButton"});
    TapHero(0);
    TapAndSettle("ConfirmButton");
    ASSERT_EQ(CountAt(FloorWork), 1);
    Change([](server::World& world, server::Guild& guild) {
        server::RemoveMember(world, guild,
                             world.Accounts.Edit(*world.Accounts.FindByUser(Player().AccountData.UserID)));
    });
    TapAndSettle("InfoTab");
    EXPECT_EQ(Confirm(), ConstString.UI_GuildNotJoined);
    EXPECT_FALSE(TopWindow());
    EXPECT_EQ(CountAt(FloorWork), 0);
}

TEST_F(GuildLife, RaisesAFloor) {
    EnterInn();
    FoundOnServer();
    Taps({"ReinforceTab", "LevelsButton"});
    EXPECT_EQ(TextOf("DescLabel"), "Room for 10 members");
    Screenshot("floor-levels");
    Taps({"ConfirmButton", "StartButtonSprite"});
    EXPECT_EQ(TextOf("RemainTimeLabel"), "∞");
    TapAndSettle("ConfirmButton");
    EXPECT_EQ(Confirm(), ConstString.UI_GuildReinforce_MasterMustVolunteerMoreThanOne);
    TapHero(0);
    TapHero(1);
    Screenshot("floor-picker");
    TapAndSettle("ConfirmButton");
    Screenshot("floors");
    LogInAgain();
    EXPECT_EQ(CountAt(FloorWork), 2);

    const std::function<void()> closings[] = {
        [this] { Tap("CancelButton"); }, [] { ExternalInputController::Instance->OnEscapeKeyPressed(); },
        &CloseAllWindows, [this] { TopWindow()->WindowStack->RemoveWindowFromStack(*TopWindow()); }};
    for (const auto& close : closings) {
        OpenGuild();
        Taps({"ReinforceTab", "SupportButton"});
        EXPECT_EQ(CountAt(FloorWork), 0);
        close();
        Settle();
        EXPECT_EQ(CountAt(FloorWork), 2);
        CloseAllWindows();
        Settle();
    }

    OpenGuild();
    Taps({"ReinforceTab", "DetailInfoButton"});
    Screenshot("floor-detail");
    TapOn(Find("Volunteer1"));
    Screenshot("volunteer");
    TapAndSettle("ConfirmButton");
    PassHours(48);
    Settle();
    EXPECT_EQ(Top<UiWinPopUpGuildReinforceDetail>().WorkingProgressBarLabel->Text, "100%");
    EXPECT_TRUE(Find<MenuCategory>("MenuCategory_Guild").NewEventNotiControl->Owner().IsSelfActive());
    EXPECT_TRUE(Find("CompleteButton").IsSelfActive()) << "the page behind shows it too";
    Change([](server::World&, server::Guild& guild) { // all who helped leave, a rounding short of the end
        server::AdvanceFloors(guild);
        for (GuildReinforceDetailUserInfo& helper :
             guild.Floors.At(GuildFloorType::MemberManage).Volunteers) {
            helper.CollectedProductionPower -= 1e-9;
            helper.CurrentProductionPower = 0;
        }
    });
    Taps({"CancelButton", "CompleteButton", "DetailButton"});
    Screenshot("floor-result");
    EXPECT_EQ(CountAt(FloorWork), 0);
    TapAndSettle("ConfirmButton");
    EXPECT_EQ(Own().MaxMemberCount, 15);

    for (const auto& [seconds, text] : {std::pair(29, "About 1m left"),
                                        {3560, "About 60m left"},
                                        {3600, "About 1h left"},
                                        {200'000, "About 2d left"}})
        EXPECT_EQ(CreateRemainedTimeString(TimeSpan::FromSeconds(seconds)), text);

    // What this client does not know is left out.
    GuildRecord odd = engine::Clone(Own());
    odd.Edit().FloorStatus.Remove(GuildFloorType::Warehouse);
    odd.Edit().LogoID = 977;
    odd.Edit().CountryCode = "zz";
    Top<UiWinGuild>().ReinforcePage->Initialize(odd);
    EXPECT_EQ(Top<UiWinGuild>().ReinforcePage->FloorList->GetDataLength(), 4);
    GuildIconHandler& emblem = *UiWinGuild::Create(odd)->Owner().GetInChildren<GuildIconHandler>();
    UiWinPopUpSelectGuildLogo::Create(emblem);
    Settle();
    TapAndSettle("ConfirmButton");
    EXPECT_EQ(emblem.LogoID(), 0);
}

TEST_F(GuildLife, ExploresUntilTheBossIsSummoned) {
    EnterInn();
    FoundOnServer();
    UiWinGuildRaid::CreateWindow();
    Settle();
    TapAndSettle("ExploreTabButton");
    const auto lookAgain = [&] { Taps({"BossTabButton", "ExploreTabButton"}); };
    Screenshot("areas");
    TapAndSettle("InfoButton");
    Screenshot("area");
    Taps({"ConfirmButton", "ExploreButtonSprite", "OKButton", "HeroSupportButton"});
    TapHero(0);
    TapHero(1);
    Screenshot("explorers");
    Taps({"ConfirmButton", "AccelerateButton", "Plus"});
    Screenshot("hurry");
    Taps({"ConfirmButton", "OKButton"});
    EXPECT_EQ(CountAt(ExplorationWork), 2);
    EXPECT_EQ(TextOf("ExplorationProgressLabel").substr(2), "/6,000");
    Screenshot("exploring");
    TapAndSettle("RewardListButton");
    Screenshot("exploration-rewards");
    Taps({"ConfirmButton", "HeroSupportButton"});
    TapHero(0);
    TapAndSettle("ConfirmButton");
    EXPECT_EQ(CountAt(ExplorationWork), 1);

    PassHours(30);
    lookAgain();
    TapAndSettle("BossSummonButton");
    EXPECT_EQ(CountAt(ExplorationWork), 0);
    TapAndSettle("ConfirmButton");
    EXPECT_EQ(TextOf("CurrentBossLabel"), "Lv.15 Elder Troll") << "its popup leads to the boss";
    TapAndSettle("ExploreTabButton");
    Screenshot("summoned");
    TapAndSettle("RetryExploreButton");
    EXPECT_EQ(Confirm(), ConstString.UI_GuildRaidExploreTab_AlreadyBossSummoned);
    Change([](server::World&, server::Guild& guild) { guild.Raid.Phase = server::RaidPhase::Eliminated; });
    lookAgain();
    TapAndSettle("RetryExploreButton");
    Screenshot("guild-gems");
    Taps({"OKButton", "ExploreButtonSprite"});
    server.Refuse("/guildraid/startexploration", ServerFailureType::GuildRaidSeasonEnded);
    TapAndSettle("OKButton");
    EXPECT_EQ(Confirm(), ConstString.UI_GuildRaidSeasonEnded);
    EXPECT_FALSE(TopWindow());

    OpenGuild();
    Taps({"ManageTab", "DeleteButton", "OKButton", "OKButton"});
    EXPECT_EQ(Player().GuildDataManager->GuildID(), -1);
}

} // namespace
} // namespace inn
