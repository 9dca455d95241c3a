#include "social/friends/FriendProcedure.h"

#include "app/GameInstance.h"
#include "app/Telling.h"
#include "app/account/Deeds.h"
#include "app/account/PlayerData.h"
#include "data/SpecManagers.h"
#include "data/constants/SharedConstants.h"
#include "data/constants/VornhollowConstants.h"
#include "data/texts/ConstString.h"
#include "data/world/PlayerLevelSpecManagers.h"
#include "foundation/ListOf.h"
#include "foundation/text/Format.h"
#include "foundation/time/TimeManager.h"
#include "net/NetworkAPI.h"
#include "social/MessageFormatter.h"
#include "social/PlainText.h"
#include "social/friends/windows/UIWinAmountOfFriendshipPoints.h"
#include "social/mail/MailBox.h"
#include "social/mail/MailBoxItemTemplateProcessor.h"
#include "ui/dialogs/UiWinSimpleConfirm.h"
#include "ui/dialogs/UiWinSimpleNotification.h"
#include "world/levels/LevelDataManager.h"

#include <algorithm>

namespace inn {

namespace {

using Done = FriendProcedure::Done;
using Failure = ServerFailureType;
using Ids = List<std::int64_t>;

FriendSyncronizer& Friends() { return Player().AccountData.FriendSyncronizer; }
NetworkAPI& Network() { return Game().Network(); }

void Tell(std::string_view message, Done afterOk = {}) {
    UiWinSimpleNotification::CreateA1(message, std::move(afterOk));
}

void Run(const Done& callback) {
    if (callback)
        callback();
}

Done AfterSync(Done then) {
    return [then = std::move(then)] { Friends().SyncToServer(then); };
}

// For what the client's own list of friends should have known: it is asked for anew.
FailoverDelegate Outdated(std::vector<Refusal> refusals) {
    return [tell = Telling(std::move(refusals))](Failure reason) {
        Friends().SyncToServer();
        return tell(reason);
    };
}

FailoverActions TellOfInviteCode(Failure reason) {
    return Telling({{Failure::WrongFriendInviteCode, ConstString.UI_Friend_WrongInviteCode},
                    {Failure::CannotInviteFriendSelf, ConstString.UI_Friend_WrongInviteCode},
                    {Failure::AlreadyEnteredInviteCode, ConstString.UI_AlreadyUsedInviteCode}})(reason);
}

std::string About(const AccountEnquiryResult& other, std::string_view question) {
    return MessageFormatter::Format(question, {{"userName", PlainText(other.UserName)}});
}

// Tells the player where there is none.
bool CheckRoom() {
    const bool hasRoom = Friends().FriendList.Count() < FriendProcedure::FriendLimit();
    if (!hasRoom)
        Tell(ConstString.UI_Friend_CannotAcceptMore);
    return hasRoom;
}

// They leave the list at once, so that no row asks about them again.
void DeleteMailsFrom(const Text& senderName) {
    Ids ids = Empty;
    std::erase_if(Player().MailBox->MailList.Edit(), [&](const MailInfoViewOnly& mail) {
        if (mail.SenderName == senderName)
            ids.Add(mail.ID);
        return mail.SenderName == senderName;
    });
    Network().MailBox.Delete(ids, [] { Player().MailBox->UpdateNow(); });
}

// What follows the answer to a request.
Done Conclude(const Text& message, Done callback) {
    return AfterSync([=] { Player().MailBox->UpdateNow([=] { Tell(message, callback); }); });
}

} // namespace

int FriendProcedure::FriendLimit() {
    const auto lobby = Player().LevelManager->FindLevel(LevelType::Lobby);
    const LobbySpec* const spec = lobby ? Specs().LobbySpecManager->GetSpecOfLevel(lobby->Level) : nullptr;
    return spec ? spec->AddFriendsLimit : 0;
}

void FriendProcedure::FindFriend(const Text& userName, Found callback) {
    if (userName.IsEmpty())
        return Tell(ConstString.UI_PleaseInputName);
    if (userName == Player().AccountData.UserName())
        return Tell(ConstString.UI_CannotTryFindSelf);
    Network().Account.EnquiryAccount(
        userName, std::move(callback),
        Telling({{Failure::CouchbaseReadFailed, ConstString.UI_CannotFindUser}}));
}

void FriendProcedure::SendFriendRequest(const AccountEnquiryResult& userInfo, Done callback) {
    if (!CheckRoom())
        return;
    UiWinSimpleConfirm::CreateB1(
        About(userInfo, ConstString.UI_AreYouReallyFriendRequest), [id = userInfo.UserID, callback] {
            Network().Friend.SendFriendRequest(
                id, AfterSync([callback] {
                    Tell(ConstString.UI_Friend_SendRequestDone);
                    Run(callback);
                }),
                Telling({{Failure::AlreadyFriend, ConstString.UI_AlreadyFriend},
                         {Failure::MaxFriendCountOverFlow, ConstString.UI_FriendCountMaxCount},
                         {Failure::MaxFriendRequestCandidateOverFlow,
                          ConstString.UI_MaxFriendRequestCandidateOverFlow},
                         {Failure::AlreadySendFriendRequest, ConstString.UI_AlreadySendFriendRequest},
                         {Failure::NonexistentAccount, ConstString.UI_CannotFindUser},
                         {Failure::EmptyString, ConstString.ServerResponseFailed}}));
        });
}

void FriendProcedure::DeleteFriend(const AccountEnquiryResult& deleteTargetInfo, Done callback) {
    const std::string question =
        Format(ConstString.UI_AreYouDeleteFriend, SharedConstants::MaxFriendShipDeleteRemainingCount);
    UiWinSimpleConfirm::CreateB1(About(deleteTargetInfo, question), [=, id = deleteTargetInfo.UserID] {
        Network().Friend.DeleteFriend(
            Ids{id}, AfterSync([callback] { Tell(ConstString.UI_Friend_DeleteDone, callback); }),
            Outdated({{Failure::NotEnoughFriendDeleteCount, ConstString.UI_OverflowFriendDeleteLimit},
                      {Failure::IsNotFriend, ConstString.UI_FailureText}}));
    });
}

// --- Points

bool FriendProcedure::IsFriendShipPointSended(std::int64_t userID) {
    return std::ranges::any_of(Friends().FriendSystemData->RecentlyFriendShipPointSendHistory,
                               [&](const FriendRequestHistoryInfo& sent) {
                                   return sent.UserID == userID &&
                                          sent.NextRequestableTime > TimeManager::Now();
                               });
}

void FriendProcedure::SendFriendShipPoint(const Ids& targetUserIDList, Done callback) {
    if (targetUserIDList.IsEmpty())
        return Tell(ConstString.UI_NoTargetSendFriendShipPoint);
    const auto onSent = [count = targetUserIDList.Count(), callback] {
        UIWinAmountOfFriendshipPoints::Create(count * VornhollowConstants.ReceiverFriendShipPointCount,
                                              count * VornhollowConstants.SenderFriendShipPointCount);
        for (int each = 0; each < count; ++each)
            Deeds::Tell(PubRareRequestMissionType::SendFriendshipPoint);
        Run(callback);
    };
    Network().Friend.SendFriendShipPoint(
        targetUserIDList, AfterSync(onSent),
        Outdated({{Failure::AlreadySendFriendShipPoint, ConstString.UI_FailureText},
                  {Failure::IsNotFriend, ConstString.UI_FailureText}}));
}

void FriendProcedure::SendFriendShipPointToAllFriends(Done callback) {
    Ids ids = Empty;
    for (const AccountEnquiryResult& other : Friends().FriendList)
        if (!IsFriendShipPointSended(other.UserID))
            ids.Add(other.UserID);
    SendFriendShipPoint(ids, std::move(callback));
}

// --- Invitations

void FriendProcedure::CheckInviteCode(const Text& code, Found callback) {
    Network().Friend.CheckInviteCode(code, std::move(callback), TellOfInviteCode);
}

void FriendProcedure::RecommendFriend(const AccountEnquiryResult& info, Done callback) {
    const auto onAnswer = [callback] {
        Player().AccountData.SetInviteCodeEntered(true);
        Run(callback);
    };
    Network().Friend.RecommendFriend(info, onAnswer, TellOfInviteCode);
}

// --- The requests of others

List<MailInfoViewOnly> FriendProcedure::WaitingRequests() {
    List<MailInfoViewOnly> requests = Empty;
    for (const MailInfoViewOnly& mail : Player().MailBox->MailList)
        if (BoxOf(mail) == MailBoxType::FriendRequest)
            requests.Add(mail);
    return requests;
}

void FriendProcedure::FindSender(const MailInfoViewOnly& request, Found callback, Done whenInvalid) {
    Network().Account.EnquiryAccount(
        request.SenderName, std::move(callback),
        Telling({{Failure::CouchbaseReadFailed, {}, [=, name = request.SenderName] {
                      DeleteMailsFrom(name);
                      Run(whenInvalid);
                  }}}));
}

void FriendProcedure::Accept(const MailInfoViewOnly& request, Done callback) {
    if (!CheckRoom())
        return;
    // A request that has run out meanwhile has no result.
    const auto onAnswer = [callback](const List<MailActionResult>& results) {
        Conclude(results.IsEmpty() ? ConstString.UI_FailureText : ConstString.UI_Friend_AcceptDone,
                 callback)();
    };
    const auto forget = [name = request.SenderName] { DeleteMailsFrom(name); };
    Network().MailBox.RunAction(
        Ids{request.ID}, onAnswer,
        Telling({{Failure::MaxFriendCountOverFlow, ConstString.UI_FriendCountMaxCount},
                 {Failure::FriendServerDocumentKeyNotFound, ConstString.UI_CannotFindUser, forget},
                 {Failure::CouchbaseReadFailed, ConstString.UI_CannotFindUser, forget}}));
}

void FriendProcedure::Decline(const MailInfoViewOnly& request, Done callback) {
    UiWinSimpleConfirm::CreateB1(ConstString.UI_Friend_Decline, [id = request.ID, callback] {
        Network().MailBox.Delete(Ids{id}, Conclude(ConstString.UI_Friend_DeclineDone, callback));
    });
}

void FriendProcedure::DeleteAllRequests(Done callback) {
    const Ids ids = ListOf(WaitingRequests(), &MailInfoViewOnly::ID);
    if (ids.IsEmpty())
        return Tell(ConstString.UI_Frined_NoFriendsRequests);
    Network().MailBox.Delete(ids, [callback] {
        Run(callback);
        Tell(ConstString.UI_DeleteAllFriendRequestsMsg);
    });
}

} // namespace inn
