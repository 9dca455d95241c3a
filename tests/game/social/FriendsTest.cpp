#include "app/GameInstance.h"
#include "data/constants/VornhollowConstants.h"
#include "foundation/text/Unicode.h"
#include "social/friends/FriendOrder.h"
#include "social/friends/FriendProcedure.h"
#include "social/friends/windows/FriendTabs.h"
#include "social/friends/windows/UiWinFriend.h"
#include "social/mail/windows/TextMailWindows.h"
#include "tests/game/social/SocialFixture.h"
#include "ui/menu/MenuControl.h"
#include "ui/menu/MenuItemAction.h"
#include "ui/windows/MainUiConnector.h"

namespace inn {
namespace {

class Friends : public SocialFixture {
protected:
    void OpenLobby(const char* tab = nullptr) {
        OpenFromMenu(MenuItemActionType::Lobby);
        Settle();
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
    static int FriendCount() { return Player().AccountData.FriendSyncronizer.FriendList.Count(); }
    static bool IsLobbyMarked() {
        return MainUiConnector::Instance->InnBottomMenu->HasNewEvent(MenuItemType::Lobby);
    }
};

TEST_F(Friends, AreFoundGreetedAndLeft) {
    EnterInn();
    MeetHans();
    OpenLobby("FindTab");
    for (const auto& [name, message] : {std::pair("Innkeeper", ConstString.UI_CannotTryFindSelf),
                                        {"Nobody", ConstString.UI_CannotFindUser}}) {
        Write("FindFriendInput", name);
        TapAndSettle("SearchButton");
        EXPECT_EQ(Confirm(), message);
    }
    for (const char* const name : {"Hans", "Clover"}) {
        Write("FindFriendInput", name);
        TapAndSettle("SearchButton");
        Screenshot("friends-find");
        TapAndSettle("SearchingFriendInfo/RequestButton");
        EXPECT_EQ(Confirm(), Format("Ask {0} to be your friend?", name));
        EXPECT_EQ(Confirm(), ConstString.UI_Friend_SendRequestDone);
    }
    EXPECT_EQ(FriendCount(), 1) << "the resident accepts at once";
    hans.Value("/mailbox/runaction",
               WriteJson(List<std::int64_t>{MailsOfHans("MailType_FriendRequest")[0].ID}));

    TapAndSettle("CloseButton");
    OpenLobby();
    TapAndSettle("SendFriendPointButtonSprite");
    Screenshot("friends-points");
    Confirm();
    Screenshot("friends-list");
    TapAndSettle("SendAllButton");
    EXPECT_EQ(TextOf("GetPointLabel"), "5") << "only Hans was left";
    Confirm();
    TapAndSettle("SendAllButton");
    EXPECT_EQ(Confirm(), ConstString.UI_NoTargetSendFriendShipPoint);
    EXPECT_EQ(Player().AccountData.FriendshipPoint(), 10);
    EXPECT_EQ(MailsOfHans("MailType_FriendshipPoint").Count(), 1);

    hans.Value("/friend/sendfriendshippoint", WriteJson(List<std::int64_t>{Player().AccountData.UserID}));
    TapAndSettle("CloseButton");
    TapAndSettle("MailButton");
    TapAndSettle("ReceiveAllFriendship");
    Confirm();
    EXPECT_EQ(Player().AccountData.FriendshipPoint(),
              10 + 2 * VornhollowConstants.ReceiverFriendShipPointCount)
        << "from Hans and from Clover";

    server.EditAccount(hansId, [](server::Account& account) { account.Info.name = "A{0}"; });
    TapAndSettle("CloseButton");
    OpenLobby();
    TapAndSettle("DeleteButton");
    EXPECT_EQ(Confirm(), "End your friendship with A{0}?\nYou can do this 10 times a day.");
    Confirm();
    EXPECT_EQ(Top<UiWinFriend>().FriendListTabController->FriendListContent->GetDataLength(), 1);
    EXPECT_TRUE(hans.Ask<List<AccountEnquiryResult>>("/friend/enquiryallfriend").IsEmpty());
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
