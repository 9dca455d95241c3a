// What the server keeps between players, and what it pays for coming back.
#include "data/formulas/Events.h"
#include "server/accounts/Account.h"
#include "server/accounts/Residents.h"
#include "server/game/World.h"
#include "tests/foundation/TestClock.h"
#include "tests/server/support/TestClient.h"

#include <algorithm>

namespace inn::server {
namespace {

using Failure = ServerFailureType;
using Ids = List<std::int64_t>;
constexpr double day = 24 * 3600;

class SocialOnServer : public testing::Test {
protected:
    SocialOnServer() {
        ella.Login("ella");
        hans.Login("hans");
        hansId = hans.UserId();
    }

    static List<MailInfoViewOnly> Mails(TestClient& client, std::string_view typePart) {
        auto mails = client.Ask<List<MailInfoViewOnly>>("/mailbox/getall");
        std::erase_if(mails.Edit(), [&](const auto& mail) {
            return mail.MailType.Value().find(typePart) == std::string::npos;
        });
        return mails;
    }
    Ids ResidentIds(int count) {
        Ids ids = Empty;
        server.Transact([&](World& world) {
            for (int rank = 0; rank < count; ++rank)
                ids.Add(Residents(world)[rank]->Info.userId);
        });
        return ids;
    }
    Failure Ask(std::int64_t userId) { return ella.Refused("/friend/sendfriendrequest", WriteJson(userId)); }
    AttendInfo Attend() {
        ella.Value("/attendcheck/trysendrewardmail", "{}");
        return ella.Ask<AttendInfo>("/attendcheck/updateandget");
    }

    TestClock clock;
    Server server{{.IsAudited = true}};
    TestClient ella{server}, hans{server};
    std::int64_t hansId = 0;
};

TEST_F(SocialOnServer, SeesThatAnotherIsStillThere) {
    const auto away = [this] {
        const auto found = ella.Ask<AccountEnquiryResult>("/account/enquiryaccountbyname", R"("Innkeeper2")");
        return (UTCDateTime::Now() - found.LastLoginTime).Hours();
    };
    clock.Advance(3 * 3600);
    EXPECT_EQ(away(), 3);
    hans.UserId(); // he asks for something
    EXPECT_EQ(away(), 0);
}

TEST_F(SocialOnServer, RefusesWhatFriendsMayNotDo) {
    const Ids resident = ResidentIds(1);
    ASSERT_EQ(Ask(resident[0]), Failure::Default);
    ASSERT_EQ(Ask(hansId), Failure::Default);
    const std::string own = WriteJson(ella.UserId());
    const std::tuple<const char*, std::string, Failure> cases[] = {
        {"/friend/sendfriendrequest", own, Failure::CannotBeFriendYourSelf},
        {"/friend/sendfriendrequest", WriteJson(resident[0]), Failure::AlreadyFriend},
        {"/friend/sendfriendrequest", WriteJson(hansId), Failure::AlreadySendFriendRequest},
        {"/friend/sendfriendshippoint", WriteJson(Ids{hansId}), Failure::IsNotFriend},
        {"/friend/sendfriendshippoint", WriteJson(Ids{resident[0], resident[0]}),
         Failure::AlreadySendFriendShipPoint},
        {"/friend/deletefriend", WriteJson(Ids{hansId}), Failure::IsNotFriend},
        {"/friend/checkinvitecode", R"("?")", Failure::WrongFriendInviteCode},
        {"/friend/recommendfriend", R"({"UserID":)" + own + "}", Failure::CannotInviteFriendSelf},
        {"/friend/recommendfriend", WriteJson(AccountEnquiryResult{.UserID = hansId}), Failure::Default},
        {"/friend/recommendfriend", WriteJson(AccountEnquiryResult{.UserID = resident[0]}),
         Failure::AlreadyEnteredInviteCode},
        {"/account/enquiryaccountbyname", R"("Nobody")", Failure::CouchbaseReadFailed},
        {"/mailbox/sendtextmail", WriteJson(TextMailSendRequestInfo{"Nobody", "a", "b"}),
         Failure::NonexistentAccount},
        {"/mailbox/sendtextmail", WriteJson(TextMailSendRequestInfo{"Pip", "a", std::string(301, 'b')}),
         Failure::Packet_WrongPacket},
    };
    for (const auto& [path, content, failure] : cases)
        EXPECT_EQ(ella.Refused(path, content), failure) << path << " " << content;
    EXPECT_EQ(ella.Ask<FriendSystemData>("/friend/getfriendsystemdata").FriendShipPoint, 0);
}

TEST_F(SocialOnServer, GreetsFriendsAfterAClockThatWasAheadIsSetRight) {
    const std::string resident = WriteJson(ResidentIds(1));
    ASSERT_EQ(Ask(ResidentIds(1)[0]), Failure::Default);
    clock.Advance(100 * day);
    ella.Value("/friend/sendfriendshippoint", resident);
    clock.Advance(-100 * day);
    ella.UserId();
    clock.Advance(day);
    ella.Value("/friend/sendfriendshippoint", resident);
}

TEST_F(SocialOnServer, AHostIsPaidForAFewGuestsWhoHavePlayed) {
    const std::string host = WriteJson(AccountEnquiryResult{.UserID = hansId});
    const auto invite = [&](const std::string& name, std::string_view tutorial) {
        TestClient guest(server);
        guest.Login(name);
        server.EditAccount(guest.UserId(),
                           [&](Account& account) { account.Info.CurrentTutorialName = tutorial; });
        return guest.Refused("/friend/recommendfriend", host);
    };
    EXPECT_EQ(invite("fresh", "PubTutorial"), Failure::WrongFriendInviteCode);
    for (int guest = 0; guest < 25; ++guest)
        EXPECT_EQ(invite("guest" + std::to_string(guest), ""), Failure::Default);
    EXPECT_EQ(Mails(hans, "InviteEventReward").Count(), 20);
    EXPECT_EQ(hans.Ask<FriendSystemData>("/friend/getfriendsystemdata").InvitationCodeEnteredCount, 25);
}

TEST_F(SocialOnServer, NobodyWritesWithoutAName) {
    const TextMailSendRequestInfo letter{server.StoredAccount(hansId).Info.name, "A gift", "From the inn."};
    server.EditAccount(ella.UserId(), [](Account& account) { account.Info.name = ""; });
    EXPECT_EQ(Ask(hansId), Failure::EmptyString);
    EXPECT_EQ(ella.Refused("/mailbox/sendtextmail", WriteJson(letter)), Failure::EmptyString);
}

TEST_F(SocialOnServer, TheLobbyLimitsFriendsAndTheDayLimitsGoodbyes) {
    server.EditAccount(ella.UserId(), [](Account& account) {
        for (auto& [id, floor] : account.Info.LevelInventory)
            floor.Level = 1;
    });
    clock.Advance(1);
    const Ids residents = ResidentIds(20);
    for (const std::int64_t id : residents)
        ASSERT_EQ(Ask(id), Failure::Default);
    hans.Value("/friend/sendfriendrequest", WriteJson(ella.UserId()));
    const std::string request = WriteJson(Ids{Mails(ella, "FriendRequest")[0].ID});
    EXPECT_EQ(ella.Refused("/mailbox/runaction", request), Failure::MaxFriendCountOverFlow);

    const auto unfriend = [&](int rank) {
        return ella.Refused("/friend/deletefriend", WriteJson(Ids{residents[rank]}));
    };
    for (int rank = 0; rank < 10; ++rank)
        ASSERT_EQ(unfriend(rank), Failure::Default);
    EXPECT_EQ(unfriend(10), Failure::NotEnoughFriendDeleteCount);
    EXPECT_EQ(ella.Refused("/mailbox/runaction", request), Failure::Default);
    EXPECT_EQ(hans.Ask<List<AccountEnquiryResult>>("/friend/enquiryallfriend").Count(), 1);

    clock.Advance(day);
    EXPECT_EQ(Mails(ella, "FriendshipPoint").Count(), 20 + 10)
        << "from each as it accepted, and from those left today";
    EXPECT_EQ(unfriend(10), Failure::Default);
}

TEST_F(SocialOnServer, OnlyALockedLetterOutlastsItsWeek) {
    const TextMailSendRequestInfo letter{server.StoredAccount(hansId).Info.name, "Hello", "Come over."};
    ella.Value("/mailbox/sendtextmail", WriteJson(letter));
    ella.Value("/mailbox/sendtextmail", WriteJson(letter));
    const std::int64_t kept = Mails(hans, "TextMail")[0].ID;
    hans.Value("/mailbox/changelockstatus", WriteJson(kept));
    hans.Value("/mailbox/delete", WriteJson(Ids{kept}));
    clock.Advance(8 * day);
    const auto left = Mails(hans, "TextMail");
    ASSERT_EQ(left.Count(), 1);
    EXPECT_EQ(left[0].ID, kept);
}

TEST_F(SocialOnServer, EveryDayOfTheCalendarsPaysOnce) {
    for (int visit = 1; visit <= 26; ++visit, clock.Advance(day)) {
        Attend();
        const AttendInfo attendance = Attend();
        ASSERT_EQ(attendance.LastReceivedIndex, visit);
        const auto mails = Mails(ella, "MailType_AttendReward");
        ASSERT_EQ(mails.Count(), 1) << visit;
        ella.Value("/mailbox/runaction", WriteJson(Ids{mails[0].ID}));
        if (visit == 1 || visit == 8)
            EXPECT_EQ(Mails(ella, "EventAttendReward").Count(), visit - 1) << "the event's begin a day later";
        EXPECT_FALSE(attendance.Comeback_AttendRewardEnabled);
    }
    clock.Advance(30 * day);
    for (int visit = 1; visit <= 15; ++visit, clock.Advance(day))
        ASSERT_EQ(Attend().Comeback_LastReceivedIndex, visit);
    EXPECT_FALSE(Attend().Comeback_AttendRewardEnabled);
}

TEST_F(SocialOnServer, EventsComeRoundByThemselves) {
    using enum LimitedEventType;
    constexpr std::pair<LimitedEventType, char> letters[] = {
        {GuerrillaDungeon, 'g'}, {GuerrillaGoldBoost, 'G'}, {ExpBoost, 'e'},
        {GachaDiscount, 'd'},    {GoldBoost, 'm'},          {HeroGachaUP, 'h'}};
    std::string evenings; // from a Tuesday on
    clock.Advance(13.5 * 3600);
    for (int passed = 0; passed < 28; ++passed, clock.Advance(day)) {
        const auto events = ella.Ask<AccountInfo>("/account/retrieve").EventInfo;
        for (const auto& [type, letter] : letters)
            if (CommonCalculator::IsEventActivated(events, type, UTCDateTime::Now()))
                evenings += letter;
        evenings += passed % 7 == 6 ? " | " : " ";
    }
    EXPECT_EQ(evenings, " d d g gG g g |  m m g gG g g |  h h g gG g g |  e e g gG g g | ");
}

TEST_F(SocialOnServer, TheMonthsHeroesAreRewardedOnce) {
    server.EditAccount(hansId, [](Account& account) { account.Info.HeroMaxLevelCount = 12; });
    EXPECT_EQ(Mails(hans, "HeroMaxLevelEvent").Count(), 5);
    EXPECT_EQ(Mails(hans, "HeroMaxLevelEvent").Count(), 5);
    clock.Advance(31 * day);
    EXPECT_EQ(hans.Ask<AccountInfo>("/account/retrieve").HeroMaxLevelCount, 0);
}

} // namespace
} // namespace inn::server
