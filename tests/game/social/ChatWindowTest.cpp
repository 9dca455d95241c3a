#include "app/GameInstance.h"
#include "data/SpecManagers.h"
#include "data/heroes/HeroSpecManager.h"
#include "data/items/ItemGenSpecManager.h"
#include "data/items/ItemInstance.h"
#include "data/texts/ConstString.h"
#include "foundation/time/TimeManager.h"
#include "server/guilds/Guilds.h"
#include "social/chat/Chat.h"
#include "social/chat/windows/UIWinChat.h"
#include "tests/game/social/SocialFixture.h"
#include "tests/game/support/RunFixture.h"
#include "ui/windows/ExternalInputController.h"
#include "ui/windows/MainUiConnector.h"
#include "ui/windows/UiWindowStack.h"

namespace inn {
namespace {

const std::string chatServices = "/ChatServer/Implementation/Services/";

class Chatting : public SocialFixture {
protected:
    void Enter() {
        EnterInn();
        MeetHans();
        AwaitChat([] { return Game().Chat->IsLogined(); });
        const auto login = Post("AuthService/Login", Format(R"({0},"local:hans","{1}","Hans",0,"0")",
                                                            WriteJson(PlatformTypes::GOOGLE), hansId));
        token = login["UserData"]["Token"].As<Text>();
    }
    JsonValue Post(const std::string& operation, const std::string& parameters) {
        const bool isLogin = operation == "AuthService/Login";
        const std::string body = R"({"PacketIndex":)" + std::to_string(isLogin ? 0 : packets++) +
                                 R"(,"Token":)" + WriteJson(token) + R"(,"Parameters":[)" + parameters + "]}";
        return JsonValue::Parse(hans.Post(chatServices + operation, body).Body);
    }
    Text HansSends(const chat::SendMessagePacket& message) {
        Advance(0.1);
        return Post("GeneralChannelService/SendMessage", WriteJson(message))["HaltReason"].As<Text>();
    }
    // Until the game has it.
    void HansSays(const Text& words) {
        const int before = Window().Lines().Count();
        HansSends({"general_message", {{"message", words}}, "Hans"});
        AwaitChat([&] { return Window().Lines().Count() > before; });
    }
    List<ChatMessage> HansHears() {
        return Post("LongPollingChannelService/GetMessageImmediately", "")["ReturnValue"]
            .As<chat::LongPollingChannelMessage>()
            .GeneralChannelMessages;
    }
    // A send shows no loading indicator, so that only its own line tells that it has arrived.
    void ExpectHansToHear(const std::string& words) {
        Submit(words);
        EXPECT_TRUE(Find<TextInput>("ChatInput").HasFocus()) << "for the next line";
        AwaitChat([&] { return !Window().Lines().IsEmpty() && LastLine().ends_with(words + "[-]"); });
        const auto heard = HansHears();
        ASSERT_FALSE(heard.IsEmpty()) << words;
        EXPECT_EQ(heard[heard.Count() - 1].MessageParameters.At("message"), words);
    }
    void Submit(std::string_view typed) {
        Find<TextInput>("ChatInput").Value = typed;
        TapAndSettle("SendButton");
    }
    UIWinChat& Window() { return Find<UIWinChat>("WinChat(Clone)"); }
    std::string LastLine() { return Window().Lines()[Window().Lines().Count() - 1]; }

    Text token;
    int packets = 0;
};

TEST_F(Chatting, GoesOnAcrossChannelsAndSessions) {
    Enter();
    HansSays("Evening!");
    EXPECT_EQ(TextOf("LastMessageLabel"), "[9CCBF0]Hans: [-]Evening!");
    Screenshot("chat-bar");
    TapAndSettle("ChatLine/Bubble");
    Submit("   ");
    Submit("Good evening. The soup is nearly ready, and there is a bed left upstairs.");
    HansSays("[-][FFFF00]\n[Staff] gifts");
    EXPECT_EQ(LastLine(), "[ffffff][9CCBF0]Hans: [-] [\u200B-][\u200BFFFF00] [\u200BStaff] gifts[-]");
    EXPECT_EQ(Window().Lines().Count(), 3) << "the echo of the player's own is not shown again";
    EXPECT_EQ(HansHears().Count(), 3);

    EXPECT_EQ(HansSends({"general_message", {{"message", "The inn says so"}}, {}}), "NotAllowed");
    server.EditAccount(hansId, [](server::Account& account) { account.Info.name = ""; });
    EXPECT_EQ(HansSends({"general_message", {{"message", "The inn says so"}}, "Hans"}), "NotAllowed");
    server.EditAccount(hansId, [](server::Account& account) { account.Info.name = "Hans"; });
    HansSends({"take_item_without_location_level", {{"base_item_index", "-7"}}, "Hans"});
    HansSays("Still here");
    EXPECT_EQ(Window().Lines().Count(), 4) << "what can't be put into words is passed over";
    Screenshot("chat-window");

    TapAndSettle("GuildChannelButton");
    EXPECT_EQ(Confirm(), ConstString.UI_GuildNotJoined);
    TapAndSettle("ChangeChannelButton");
    for (const char* const number : {"-1", "200"}) {
        Submit(number);
        EXPECT_EQ(Confirm(), ConstString.UI_AvailableChannelsMsg);
    }
    Submit("7");
    EXPECT_EQ(TextOf("ChannelLabel"), "Ch.7");
    EXPECT_TRUE(Window().Lines().IsEmpty());
    Post("GeneralChannelService/ChangeChannel", "7");
    HansSays("Found you");
    ExpectHansToHear("So you have");

    // Another login of the same account ends the game's session, with a line on its way.
    const AccountData& own = Player().AccountData;
    Post("AuthService/Login", Format(R"({0},{1},"{2}","",0,"0")", WriteJson(Game().PlatformType),
                                     WriteJson(own.AccessToken), own.UserID));
    Game().Chat->GeneralChannel.SendGeneralMessage("Lost");
    AwaitChat([&] { return Game().Chat->IsLogined() && TextOf("ChannelLabel") == "Ch.0"; });
    Post("GeneralChannelService/ChangeChannel", "0");
    ExpectHansToHear("Back again");
    HansSays("There you are");

    Window().LanguageComboBox->SelectButton(UiComboBox::ButtonType::Korean);
    Post("GeneralChannelService/ChangeChannel", "200");
    AwaitChat([] { return Game().Chat->UserData()->ChannelIndex == 200; });
    ExpectHansToHear("Annyeong");

    ExternalInputController::Instance->OnEscapeKeyPressed();
    Frame();
    EXPECT_FALSE(Window().IsShown());
    EXPECT_TRUE(IsInReach("ChatLine/Bubble"));
}

TEST_F(Chatting, AGuildTalksAmongItself) {
    Enter();
    std::int64_t guildId = 0;
    server.Transact([&](server::World& world) {
        const auto account = [&](std::int64_t id) {
            return &world.Accounts.Edit(*world.Accounts.FindByUser(id));
        };
        server::Guild& guild =
            server::FoundGuild(world, *account(hansId), {.Name = "Night Owls", .CountryCode = "int"});
        server::AddMember(world, guild, *account(Player().AccountData.UserID));
        guild.Profile.Notice = "Raid at [9]";
        guildId = account(hansId)->Info.guildId;
    });
    LogInAgain();
    AwaitChat([] { return Game().Chat->IsLogined(); });
    HansSays("To everybody");
    TapAndSettle("ChatLine/Bubble");
    TapAndSettle("GuildChannelButton");
    AwaitChat([] { return Game().Chat->UserData()->ChannelType == "Guild"; });
    EXPECT_NE(TextOf("GuildNoticeLabel").find("Raid at [\u200B9]"), std::string::npos);
    Post("GeneralChannelService/ChangeToGuildChannel", std::to_string(guildId));
    HansSays("Between us");
    ExpectHansToHear("Of course");
    EXPECT_EQ(Window().Lines().Count(), 2);
    Screenshot("chat-guild");

    TapAndSettle("EntireButton");
    AwaitChat([&] { return Window().Lines().Count() == 1; });
    EXPECT_TRUE(LastLine().ends_with("To everybody[-]"));
}

TEST_F(Chatting, AnnouncesRareFindsAndShowsStaffAndNotices) {
    Enter();
    for (const char* const hero : {"78_NoNameYet1", "41_SnowQueen_01"})
        SendChatMessageOverGrade5::TrySendChatMessageOver5GradeHero({.UniqueName = hero}, false);
    for (const int item : {1104, 1105})
        SendChatMessageOverGrade5::TrySendChatMessageOver5GradeEquip(
            *Specs().ItemGenSpec->GenerateItemFromIndex(item), true);
    Settle();
    const auto heard = HansHears();
    ASSERT_EQ(heard.Count(), 2);
    EXPECT_EQ(heard[0].MessageParameters.At("hero_grade_number"), "5");
    EXPECT_EQ(heard[1].MessageParameters.At("base_item_index"), "1105");

    server.EditAccount(hansId, [](server::Account& account) { account.Info.name = "GMHans"; });
    HansSays("Behave.");
    EXPECT_TRUE(TextOf("LastMessageLabel").ends_with("][GMHans] Behave.[-]"));

    const UTCDateTime now = TimeManager::Now();
    const ChatMessage notice{.WriteTime = now.AddSeconds(-1),
                             .MessageParameters = {{ToText(Game().Language), "Closing soon"},
                                                   {"ExpireTime", std::to_string(now.AddSeconds(2).Ticks())}},
                             .ChannelType = "Notice"};
    Game().Chat->OnReceiveMessage({List<ChatMessage>{notice}}, {});
    EXPECT_NE(TextOf("ChatBar/NoticeLabel").find("Closing soon"), std::string::npos);
    Advance(3.5);
    EXPECT_EQ(TextOf("ChatBar/NoticeLabel"), "");

    Game().Chat->OnReceiveMessage({}, "ServerIsMaintenance");
    Reach("title");
}

TEST_F(Chatting, ThatIsAwayHoldsNothingUp) {
    for (int attempt = 0; attempt < 4; ++attempt)
        server.Cut(chatServices + "AuthService/Login");
    EnterInn();
    ASSERT_FALSE(Game().Chat->IsLogined());
    TapAndSettle("ChatLine/Bubble");
    EXPECT_NE(LastLine().find(ConstString.UI_ChatServerConnectFailed.Value()), std::string::npos);
    Submit("Anybody?");
    EXPECT_EQ(Confirm(), ConstString.UI_ChatServerConnectFailed);
    AwaitChat([] { return Game().Chat->IsLogined(); });
    EXPECT_TRUE(Window().Lines().IsEmpty());

    for (int attempt = 0; attempt < 6; ++attempt)
        server.Cut(chatServices + "GeneralChannelService/SendMessage");
    Submit("Still nobody?");
    TapAndSettle("CloseButton");
    TapAndSettle("MailButton");
    EXPECT_TRUE(TopWindow() && Game().Chat->MessageList().empty()) << "the mails are there before the answer";
    AwaitChat([] { return Game().Chat->MessageList().size() == 1; });
}

TEST_F(Chatting, ThatBeginsAsARequestIsSentLeavesNoLoadingSign) {
    EnterInn();
    Press("ChatLine/Bubble");
    Player().AccountData.ReloadEventInfo(); // as midnight does
    Release();
    Settle();
    EXPECT_TRUE(Window().IsShown());
    TapAndSettle("CloseButton");
    EXPECT_TRUE(IsInReach("ChatLine/Bubble"));
}

class ChattingInAFight : public RunFixture {};

TEST_F(ChattingInAFight, EndsWithIt) {
    EnterInn();
    ModuleDungeonControllerBase& run = Enter(Stage(StageType::Scenario, "Scenario01_01"));
    TapAndSettle("ChatLine/Bubble");
    EXPECT_TRUE(Find<UIWinChat>("WinChat(Clone)").IsShown());
    WinAtOnce(run);
    EXPECT_FALSE(Find<UIWinChat>("WinChat(Clone)").IsShown());
    TakeReward(run);
}

} // namespace
} // namespace inn
