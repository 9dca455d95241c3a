// Finding other players, friend requests, friendship points and invitation codes.
//
// A request and a gift of points travel as mails. Residents accept at once, and greet each of their friends
// once a day.
#include "server/rules/Friends.h"

#include "data/constants/MailTypes.h"
#include "data/constants/SharedConstants.h"
#include "data/constants/VornhollowConstants.h"
#include "data/formulas/FriendSystemDataExtension.h"
#include "engine/core/Random.h"
#include "foundation/codes/QuorvBase36.h"
#include "server/accounts/Residents.h"
#include "server/game/CatchUp.h"
#include "server/game/Routes.h"
#include "server/rules/Mail.h"
#include "server/rules/Missions.h"
#include "server/rules/Money.h"

#include <algorithm>

namespace inn::server {

namespace {

using Failure = ServerFailureType;
using History = List<FriendRequestHistoryInfo>;

// Tested before a new request is added: with 29 waiting one more is accepted, with 30 it is
// refused.
constexpr int mostWaitingRequests = 30;
constexpr int recommendations = 10;
constexpr int gemsForAnInvitation = 50; // for each of the two
constexpr int mostPaidInvitations = 20; // to one inviter

// --- Once a day for each other player

bool WasToday(const History& history, std::int64_t userId) {
    // An entry counts until its NextRequestableTime; an expired one that is still in the list does
    // no harm.
    return std::ranges::any_of(history, [&](const FriendRequestHistoryInfo& entry) {
        return entry.UserID == userId && UTCDateTime::Now() < entry.NextRequestableTime;
    });
}

void NoteToday(History& history, std::int64_t userId) {
    const UTCDateTime now = UTCDateTime::Now();
    // Expired entries are dropped whenever a new one is added, so the history does not grow from
    // day to day.
    std::erase_if(history.Edit(), [now](const auto& entry) { return entry.NextRequestableTime <= now; });
    // The block ends at the next midnight in UTC, not after 24 hours: an entry made at 23:50 is
    // over ten minutes later. Callers ask WasToday first, which keeps a player from being listed
    // twice.
    history.Add({userId, now.MakeYMD().AddDays(1)});
}

// --- Who is who

std::string InvitationCodeOf(const Account& account) {
    // The code is worked out from the user ID each time, so none has to be stored or looked up.
    // CheckInviteCode decodes it back to the ID.
    return QuorvBase36::Encode(static_cast<std::uint64_t>(account.Info.userId));
}

FriendSystemData GetFriendSystemData(Player& player) {
    FriendSystemDataExtension::FriendDeleteCountStatusUpdate(player.Account.Friends);
    // The counter is refreshed in the account first and then copied. The invitation code is set on
    // the copy alone.
    FriendSystemData friends = player.Account.Friends;
    friends.InvitationCode = InvitationCodeOf(player.Account);
    return friends;
}

List<AccountEnquiryResult> EnquiryAllFriend(Player& player) {
    List<AccountEnquiryResult> friends = Empty;
    for (const Account* const other : FriendsOf(player.World, player.Account))
        friends.Add(Enquiry(*other));
    return friends;
}

AccountEnquiryResult EnquiryByName(Player& player, const Text& name) {
    Residents(player.World); // they can be found from the first search on
    return Enquiry(Need(player.World.Accounts.FindByName(name), Failure::CouchbaseReadFailed));
}

AccountEnquiryResult EnquiryById(Player& player, std::int64_t userId) {
    return Enquiry(Need(player.World.Accounts.FindByUser(userId), Failure::CouchbaseReadFailed));
}

// Some of those whom the player could ask, others each time.
List<AccountEnquiryResult> GetRecommendFriendList(Player& player) {
    const Account& own = player.Account;
    // The null test comes first because the others read the account. Oneself, friends and players
    // already asked today are left out because SendFriendRequest would refuse them; accounts
    // without a name are left out too.
    const auto canBeAsked = [&](const Account* other) {
        return other && other != &own && !other->Info.name.IsEmpty() &&
               !AreFriends(player.World, own, *other) &&
               !WasToday(own.Friends.RecentlyFriendRequestHistory, other->Info.userId);
    };
    // The residents must be there before the IDs are collected, or they could be missing from the
    // draw.
    Residents(player.World);
    std::vector<std::int64_t> ids = player.World.Accounts.UserIds();
    List<AccountEnquiryResult> drawn = Empty;
    while (drawn.Count() < recommendations && !ids.empty()) {
        // The drawn ID is swapped to the end and popped, which removes it without shifting the
        // others. No ID is looked at twice, and the loop ends after ten hits or when the IDs run
        // out, so the list may be shorter than ten or empty.
        std::swap(ids[SharedRandom().Next(static_cast<int>(ids.size()))], ids.back());
        const Account* const other = player.World.Accounts.FindByUser(ids.back());
        ids.pop_back();
        if (canBeAsked(other))
            drawn.Add(Enquiry(*other));
    }
    return drawn;
}

// --- Points

void Greet(Player& receiver, const Account& sender) {
    SendMail(receiver, "MailType_FriendshipPoint",
             Enclosure::Money(MoneyTypes::FriendshipPoint, VornhollowConstants.ReceiverFriendShipPointCount),
             sender.Info.name);
}

void BeGreetedByResidents(Player& player) {
    // Runs at the start of a new day. A resident who becomes a friend during the day greets at
    // once from SendFriendRequest.
    for (const Account* const other : FriendsOf(player.World, player.Account))
        if (IsResident(*other))
            Greet(player, *other);
}

void SendFriendShipPoint(Player& player, const List<std::int64_t>& userIds) {
    World& world = player.World;
    History& history = player.Account.Friends.RecentlyFriendShipPointSendHistory;
    for (const std::int64_t userId : userIds) {
        // The checks are made for each ID in turn, after the ones before it have been noted. An ID
        // that appears twice in the list is therefore refused the second time.
        const Account& other = Need(world.Accounts.FindByUser(userId), Failure::IsNotFriend);
        Require(AreFriends(world, player.Account, other), Failure::IsNotFriend);
        Require(!WasToday(history, userId), Failure::AlreadySendFriendShipPoint);
        NoteToday(history, userId);
        // Residents get no mail, but the sender's own points and the reported deed follow in
        // either case. The receiver is declared in the condition so that it can be used in the
        // call below.
        if (Player receiver{world, world.Accounts.Edit(other)}; !IsResident(other))
            Greet(receiver, player.Account);
        Grant(player.Account, CostType::FriendshipPoint, VornhollowConstants.SenderFriendShipPointCount);
        ReportDeed(player.Account, PubRareRequestMissionType::SendFriendshipPoint);
    }
}

// --- Beginning and ending

void MailRequest(Player& receiver, const Account& sender) {
    int waiting = 0;
    for (const Mail& mail : MailboxOf(receiver).Mails) {
        // The daily history forgets a request at midnight, but its mail may still be waiting. This
        // catches the second request of a later day.
        Require(mail.Enclosure.AskerID != sender.Info.userId, Failure::AlreadySendFriendRequest);
        // The comparison adds 1 for a friend request and 0 for other mail, so only requests fill
        // the limit.
        waiting += mail.Enclosure.Action == MailActionTypes::FriendRequest;
    }
    Require(waiting < mostWaitingRequests, Failure::MaxFriendRequestCandidateOverFlow);
    SendMail(receiver, "MailType_FriendRequest",
             {.Action = MailActionTypes::FriendRequest, .AskerID = sender.Info.userId}, sender.Info.name);
}

void SendFriendRequest(Player& player, std::int64_t userId) {
    World& world = player.World;
    const Account& other = Need(world.Accounts.FindByUser(userId), Failure::NonexistentAccount);
    History& history = player.Account.Friends.RecentlyFriendRequestHistory;
    // A client throws away all mails of a sender whom it cannot look up, and the inn's own have no sender.
    Require(!player.Account.Info.name.IsEmpty(), Failure::EmptyString);
    // The addresses are compared, which works because both refer to the one stored account.
    Require(&other != &player.Account, Failure::CannotBeFriendYourSelf);
    Require(!AreFriends(world, player.Account, other), Failure::AlreadyFriend);
    Require(!WasToday(history, userId), Failure::AlreadySendFriendRequest);
    // The request is noted for residents and players alike, so after a friendship is ended the
    // same day, a new request has to wait for the next.
    NoteToday(history, userId);
    if (IsResident(other)) {
        MakeFriends(world, player.Account, other);
        // This day's greeting is sent here because BeGreetedByResidents runs only when a day
        // begins.
        Greet(player, other);
    } else {
        Player receiver{world, world.Accounts.Edit(other)};
        MailRequest(receiver, player.Account);
    }
}

void DeleteFriend(Player& player, const List<std::int64_t>& userIds) {
    World& world = player.World;
    const std::int64_t own = player.Account.Info.userId;
    FriendSystemDataExtension::FriendDeleteCountStatusUpdate(player.Account.Friends);
    for (const std::int64_t userId : userIds) {
        // Remove tells whether the friendship was there. If not, the request is refused before a
        // deletion is used up.
        Require(FriendshipsOf(world, own).Friends.Remove(userId), Failure::IsNotFriend);
        FriendSystemDataExtension::UseFriendDeleteCount(player.Account.Friends);
        // A friendship is kept in the lists of both players, so it has to be taken out of both.
        FriendshipsOf(world, userId).Friends.Remove(own);
    }
}

// --- Invitations

const Account& NeedInviter(const Player& player, const Account* inviter) {
    // A null inviter passes this test, as it differs from the player's address, and is then
    // refused by Need as a wrong code.
    Require(inviter != &player.Account, Failure::CannotInviteFriendSelf);
    return Need(inviter, Failure::WrongFriendInviteCode);
}

AccountEnquiryResult CheckInviteCode(Player& player, const Text& code) {
    Residents(player.World);
    // Characters outside the alphabet are refused before Decode sees them.
    Require(code.Value().find_first_not_of(QuorvBase36::CharList) == std::string::npos,
            Failure::WrongFriendInviteCode);
    const auto userId = static_cast<std::int64_t>(QuorvBase36::Decode(code));
    const Account& inviter = NeedInviter(player, player.World.Accounts.FindByUser(userId));
    // Encoding the ID again accepts only the exact code of that account, not another text that
    // happens to decode to the same number.
    Require(InvitationCodeOf(inviter) == code.Value(), Failure::WrongFriendInviteCode);
    return Enquiry(inviter);
}

// Accounts cost nothing, so a guest must have played through the tutorials.
void RecommendFriend(Player& player, const AccountEnquiryResult& named) {
    Accounts& accounts = player.World.Accounts;
    Require(player.Account.Info.CurrentTutorialName.IsEmpty(), Failure::WrongFriendInviteCode);
    // Only the user ID of the sent record is used; the account itself is looked up again. This
    // comes before the flag below is set, so a wrong inviter does not use up the player's one
    // entry.
    Player inviter{player.World, accounts.Edit(NeedInviter(player, accounts.FindByUser(named.UserID)))};
    // The exchange sets the flag and returns its old value: the first call sees false and passes,
    // a later one sees true and is refused.
    Require(!std::exchange(player.Account.Info.InviteCodeEntered, true), Failure::AlreadyEnteredInviteCode);
    const auto thank = [](Player& each) {
        SendMail(each, SharedConstants::MailType_InviteEventRewardGem,
                 Enclosure::Money(MoneyTypes::Gem, gemsForAnInvitation));
    };
    thank(player);
    // The counter goes up for each guest, paid or not. The 20th invitation still pays the inviter,
    // the 21st pays only the guest.
    if (++inviter.Account.Friends.InvitationCodeEnteredCount <= mostPaidInvitations)
        thank(inviter);
}

// Now and then only: most requests change nothing, and so nothing is written for them.
void BeSeen(Player& player) {
    const UTCDateTime now = UTCDateTime::Now();
    // A player seen four minutes ago is left as is; after more than ten the time is written again.
    // LastSeen may therefore lag behind the last request by up to ten minutes.
    if (now - LastSeen(player.Account) > TimeSpan::FromMinutes(10))
        player.Account.SeenSinceLogin = now;
}

const CatchUp presence{{.NewDay = &BeGreetedByResidents, .Timers = &BeSeen}};

// EnquiryAccount stands here twice because it can be asked with a name or with a user ID; the
// handlers differ in that parameter.
const Routes friends{
    {&services::Account::EnquiryAccount, &EnquiryByName},
    {&services::Account::EnquiryAccount, &EnquiryById},
    {&services::Friend::GetFriendSystemData, &GetFriendSystemData},
    {&services::Friend::EnquiryAllFriend, &EnquiryAllFriend},
    {&services::Friend::GetRecommendFriendList, &GetRecommendFriendList},
    {&services::Friend::SendFriendRequest, &SendFriendRequest},
    {&services::Friend::SendFriendShipPoint, &SendFriendShipPoint},
    {&services::Friend::DeleteFriend, &DeleteFriend},
    {&services::Friend::CheckInviteCode, &CheckInviteCode},
    {&services::Friend::RecommendFriend, &RecommendFriend},
};

} // namespace

} // namespace inn::server
