// Who is whose friend, and what one player sees of another.
#pragma once

#include "server/game/World.h"
#include "wire/Account.h"

#include <vector>

namespace inn::server {

// Both of two friends name each other.
struct Friendships {
    static constexpr std::string_view Collection = "friendships"; // by user id
    List<std::int64_t> Friends = Empty;
};

// To be changed. One that can't be read is made again of the others'.
Friendships& FriendshipsOf(World& world, std::int64_t userId);
// Without those whose accounts were closed.
std::vector<const Account*> FriendsOf(World& world, const Account& account);
bool AreFriends(World& world, const Account& one, const Account& other);
// Refuses where one of them has as many friends as the lobby allows. Residents always have room.
void MakeFriends(World& world, const Account& one, const Account& other);

AccountEnquiryResult Enquiry(const Account& account);

} // namespace inn::server
