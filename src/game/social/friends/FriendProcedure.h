// All that the player can do about friends, from the first check to the last message. Each change is followed
// by a synchronisation (app/account/FriendSyncronizer.h). Callbacks run after a success only.
#pragma once

#include "foundation/Names.h"
#include "wire/Account.h"
#include "wire/Social.h"

#include <cstdint>
#include <functional>

namespace inn {

struct FriendProcedure {
    using Done = std::function<void()>;
    using Found = std::function<void(const AccountEnquiryResult&)>;

    static int FriendLimit(); // by the lobby's level
    static void FindFriend(const Text& userName, Found callback);
    static void SendFriendRequest(const AccountEnquiryResult& userInfo, Done callback);
    static void DeleteFriend(const AccountEnquiryResult& deleteTargetInfo, Done callback);

    static bool IsFriendShipPointSended(std::int64_t userID); // so lately that it can't be done again
    static void SendFriendShipPoint(const List<std::int64_t>& targetUserIDList, Done callback);
    static void SendFriendShipPointToAllFriends(Done callback);

    static void CheckInviteCode(const Text& code, Found callback);
    static void RecommendFriend(const AccountEnquiryResult& info,
                                Done callback); // who has invited the player

    // --- The requests of others, which are mails
    static List<MailInfoViewOnly> WaitingRequests();
    // Where the sender can't be found any more, all mails under that name are deleted.
    static void FindSender(const MailInfoViewOnly& request, Found callback, Done whenInvalid);
    static void Accept(const MailInfoViewOnly& request, Done callback);
    static void Decline(const MailInfoViewOnly& request, Done callback);
    static void DeleteAllRequests(Done callback);
};

} // namespace inn
