#include "app/GameInstance.h"
#include "app/GlobalObjectHolder.h"
#include "data/constants/VornhollowConstants.h"
#include "data/texts/ConstString.h"
#include "foundation/text/Unicode.h"
#include "shell/menu/MenuControl.h"
#include "social/friends/FriendOrder.h"
#include "social/friends/FriendProcedure.h"
#include "social/friends/windows/FriendTabs.h"
#include "social/friends/windows/UiWinFriend.h"
#include "social/mail/windows/TextMailWindows.h"
#include "tests/game/social/SocialFixture.h"
#include "tests/game/support/TwoDevices.h"

namespace inn {
namespace {

class Friends : public TwoDevices<SocialFixture> {
protected:
    void OpenLobby(const char* tab = nullptr) {
        Tap("MenuCategory_Inn/Button");
        Advance(0.6);
        TapAndSettle("MenuItem_Lobby/BackgroundSprite");
        Top<UiWinFriend>();
        if (tab)
            TapAndSettle(tab);
    }
    List<MailInfoViewOnly> MailsOfHans(std::string_view type) {
        auto mails = hans.Ask<List<MailInfoViewOnly>>("/mailbox/getall");
        std::erase_if(mails.Edit(), [&](const auto& mail) { return mail.MailType != type; });
        return mails;
    }
    void HansAsks() {
        const auto found = hans.Ask<AccountEnquiryResult>("/account/enquiryaccountbyname", R"("Innkeeper")");
        hans.Value("/friend/sendfriendrequest", WriteJson(found.UserID));
    }
    void Ask(const char* name) {
        Write("FindFriendInput", name);
        TapAndSettle("SearchButton");
        Screenshot("friends-find");
        TapAndSettle("SearchingFriendInfo/RequestButton");
        EXPECT_EQ(Confirm(), Format("Ask {0} to be your friend?", name));
        EXPECT_EQ(Confirm(), ConstString.UI_Friend_SendRequestDone);
    }
    int CollectPoints() {
        const int before = Player().AccountData.FriendshipPoint();
        TapAndSettle("MailButton");
        TapAndSettle("ReceiveAllFriendship");
        Screenshot("friends-collected");
        Confirm();
        TapAndSettle("CloseButton");
        return Player().AccountData.FriendshipPoint() - before;
    }
    static int FriendCount() { return Player().AccountData.FriendSyncronizer.FriendList.Count(); }
    static bool IsLobbyMarked() { return SceneObjects().InnBottomMenu->HasNewEvent(MenuItemType::Lobby); }
};

TEST_F(Friends, TwoGamesFindGreetAndLeaveEachOther) {
    EnterInn();
    const int gift = VornhollowConstants.ReceiverFriendShipPointCount;

    ChangeDevices();
    const std::int64_t second = Player().AccountData.UserID;
    OpenLobby("FindTab");
    for (const auto& [name, message] : {std::pair("Innkeeper2", ConstString.UI_CannotTryFindSelf),
                                        {"Nobody", ConstString.UI_CannotFindUser}}) {
        Write("FindFriendInput", name);
        TapAndSettle("SearchButton");
        EXPECT_EQ(Confirm(), message);
    }
    Ask("Innkeeper");
    Ask("Clover");
    EXPECT_EQ(FriendCount(), 1) << "the resident accepts at once";

    // Somebody else may have taken the last place meanwhile.
    server.Refuse("/friend/sendfriendrequest", ServerFailureType::MaxFriendCountOverFlow);
    TapAndSettle("RequestButton");
    Confirm();
    EXPECT_EQ(Confirm(), ConstString.UI_FriendCountMaxCount);

    ChangeDevices();
    EXPECT_TRUE(IsLobbyMarked());
    OpenLobby("RequestsTab");
    Screenshot("friends-asked");
    TapAndSettle("AcceptButton");
    EXPECT_EQ(Confirm(), ConstString.UI_Friend_AcceptDone);
    TapAndSettle("FriendsTab");
    TapAndSettle("SendFriendPointButtonSprite");
    Screenshot("friends-points");
    Confirm();

    ChangeDevices();
    EXPECT_EQ(CollectPoints(), 2 * gift) << "from the other game and from Clover";
    OpenLobby();
    TapAndSettle("SendFriendPointButtonSprite");
    Confirm();
    Screenshot("friends-list");
    TapAndSettle("SendAllButton");
    EXPECT_EQ(TextOf("GetPointLabel"), "5") << "only one was left";
    Confirm();
    TapAndSettle("SendAllButton");
    EXPECT_EQ(Confirm(), ConstString.UI_NoTargetSendFriendShipPoint);
    EXPECT_EQ(Player().AccountData.FriendshipPoint(), 2 * gift + 10);

    ChangeDevices();
    EXPECT_EQ(CollectPoints(), gift);
    server.EditAccount(second, [](server::Account& account) { account.Info.name = "A{0}"; });
    OpenLobby();
    TapAndSettle("DeleteButton");
    EXPECT_EQ(Confirm(), "End your friendship with A{0}?\nYou can do this 10 times a day.");
    Confirm();
    EXPECT_EQ(Top<UiWinFriend>().FriendListTabController->FriendListContent->GetDataLength(), 0);

    ChangeDevices();
    EXPECT_EQ(FriendCount(), 1) << "Clover stays";
}

TEST_F(Friends, RequestsAreAnsweredAndThoseOfTheVanishedGo) {
    EnterInn();
    MeetHans();
    HansAsks();
    LogInAgain();
    EXPECT_TRUE(IsLobbyMarked());
    OpenLobby("RequestsTab");
    Screenshot("friends-requests");
    TapAndSettle("DeclineButton");
    Confirm();
    EXPECT_EQ(Confirm(), ConstString.UI_Friend_DeclineDone);
    EXPECT_FALSE(IsLobbyMarked());

    const auto askAgain = [&] {
        TapAndSettle("FriendsTab");
        server.EditAccount(
            hansId, [](server::Account& account) { account.Friends.RecentlyFriendRequestHistory = Empty; });
        HansAsks();
    };
    askAgain();
    TapAndSettle("RequestsTab");
    TapAndSettle("DeleteAllRequestsButton");
    EXPECT_EQ(Confirm(), ConstString.UI_DeleteAllFriendRequestsMsg);

    askAgain();
    server.EditAccount(hansId, [](server::Account& account) { account.Info.name = "Johann"; });
    TapAndSettle("RequestsTab");
    EXPECT_TRUE(FriendProcedure::WaitingRequests().IsEmpty());

    askAgain();
    TapAndSettle("RequestsTab");
    Game().Network().MailBox.Delete({FriendProcedure::WaitingRequests()[0].ID}, [] {});
    Settle();
    TapAndSettle("AcceptButton");
    EXPECT_EQ(Confirm(), ConstString.UI_FailureText) << "it has gone meanwhile";

    askAgain();
    TapAndSettle("RequestsTab");
    TapAndSettle("AcceptButton");
    EXPECT_EQ(Confirm(), ConstString.UI_Friend_AcceptDone);
    EXPECT_EQ(FriendCount(), 1);

    TapAndSettle("FindTab");
    TapAndSettle("InviteCodeButton");
    Write("TargetCodeInput",
          ToLower(hans.Ask<FriendSystemData>("/friend/getfriendsystemdata").InvitationCode));
    TapAndSettle("SearchCodeButton");
    Screenshot("friends-invite");
    TapAndSettle("RecommendButton");
    Confirm();
    EXPECT_FALSE(Find("CodeInputArea").IsActive());
    EXPECT_EQ(MailsOfHans("MailType_InviteEventRewardGem").Count(), 1);
}

TEST_F(Friends, LettersAreReadLockedAndAnswered) {
    EnterInn();
    MeetHans();
    hans.Value("/mailbox/sendtextmail", WriteJson(TextMailSendRequestInfo{"Innkeeper", "[FF0000]Soup {0}",
                                                                          "How much salt?\nYours, Hans"}));
    TapAndSettle("MailButton");
    TapAndSettle("LettersTab");
    TapAndSettle("ShowButton");
    EXPECT_EQ(TextOf("SubjectLabel"), "[\u200BFF0000]Soup {0}");
    TapAndSettle("LockButton");
    Screenshot("letter-read");

    TapAndSettle("ConfirmButton");
    Write("MessageInput", "A pinch.");
    TapAndSettle("ConfirmButton");
    EXPECT_EQ(Confirm(), ConstString.UI_EmptyTitleOrBodyTextMail);
    TapAndSettle("CancelButton");
    EXPECT_EQ(Message(), ConstString.UI_DeleteWrittenTextMailMsg);
    TapAndSettle("CancelButton");
    Type({Key::Back});
    Settle();
    EXPECT_EQ(Message(), ConstString.UI_DeleteWrittenTextMailMsg);
    TapAndSettle("CancelButton");
    Write("TitleInput", "Salt");
    Screenshot("letter-write");
    server.Refuse("/mailbox/sendtextmail", ServerFailureType::NonexistentAccount);
    TapAndSettle("ConfirmButton");
    EXPECT_EQ(Confirm(), ConstString.UI_CannotFindUser);
    TapAndSettle("ConfirmButton");
    Confirm();
    EXPECT_EQ(MailsOfHans("MailType_TextMail")[0].Parameters.At("message"), "A pinch.");

    Top<UiWinPopUpReceiveTextMail>();
    TapAndSettle("CancelButton");
    TapAndSettle("DeleteButton");
    EXPECT_EQ(Confirm(), ConstString.UI_CannotDeleteLockedTextMail);
}

TEST(FriendOrders, GoRoundAndBreakTiesByName) {
    const UTCDateTime early(2030, 1, 1), late(2030, 1, 2);
    const List<AccountEnquiryResult> friends{{.UserName = "b", .AccountLevel = 1, .LastLoginTime = late},
                                             {.UserName = "C", .AccountLevel = 1, .LastLoginTime = early},
                                             {.UserName = "a", .AccountLevel = 9, .LastLoginTime = late}};
    FriendOrder order;
    for (const char* const expected : {"abC", "baC", "aCb", "abC"}) {
        std::string names;
        for (const AccountEnquiryResult& each : order.Sorted(friends))
            names += each.UserName.Value();
        EXPECT_EQ(names, expected);
        order.NextType();
    }
}

} // namespace
} // namespace inn
