/*
 * Keeps friendships as one list per user id in the store, with each friendship entered in both
 * lists. Reads go through FindFriendships and writes through FriendshipsOf, and both rebuild an
 * unreadable record from the lists of the others. Because a friendship stands on both sides,
 * asking one side is enough, and MakeFriends has to write both.
 */
#include "server/rules/Friends.h"

#include "data/SpecManagers.h"
#include "data/world/PlayerLevelSpecManagers.h"
#include "engine/records/Derive.h"
#include "server/accounts/Residents.h"
#include "server/game/Refuse.h"
#include "server/rules/Work.h"

#include <algorithm>

DESCRIBE(inn::server::Friendships);

namespace inn::server {

namespace {

bool HasRoom(World& world, const Account& account) {
    if (IsResident(account))
        return true;
    // An account without a lobby floor gets the limit of level 1.
    const LevelInfo* const lobby = FindFloor(account, LevelType::Lobby);
    const LobbySpec& spec = Need(Need(Specs().LobbySpecManager).GetSpecOfLevel(lobby ? lobby->Level : 1));
    // Only friends whose accounts still exist count. With a limit of 30, 29 friends leave room and
    // 30 do not.
    return std::ssize(FriendsOf(world, account)) < spec.AddFriendsLimit;
}

} // namespace

Friendships& FriendshipsOf(World& world, std::int64_t userId) {
    Store& store = world.Store;
    // Present but not readable. This is asked before Edit, which hands out a record to be changed
    // and would hide the damage.
    const bool isDamaged = store.Has<Friendships>(userId) && !store.Find<Friendships>(userId);
    Friendships& own = store.Edit<Friendships>(userId);
    // Whoever still lists this user is entered as a friend again. The key's name is the other's
    // user id.
    if (isDamaged)
        for (const Store::Key& key : store.Keys<Friendships>())
            if (const Friendships* const other = store.Find<Friendships>(key);
                other && other->Friends.Contains(userId))
                own.Friends.Add(std::stoll(key.Name));
    return own;
}

// Null for who has never had any.
static const Friendships* FindFriendships(World& world, const Account& account) {
    const std::int64_t userId = account.Info.userId;
    const Friendships* const known = world.Store.Find<Friendships>(userId);
    // Null is returned only if no record exists. One that exists but can't be read is rebuilt on
    // the way, so even a plain question may change the store.
    return known || !world.Store.Has<Friendships>(userId) ? known : &FriendshipsOf(world, userId);
}

std::vector<const Account*> FriendsOf(World& world, const Account& account) {
    std::vector<const Account*> friends;
    if (const Friendships* const known = FindFriendships(world, account))
        for (const std::int64_t userId : known->Friends)
            if (const Account* const other = world.Accounts.FindByUser(userId))
                friends.push_back(other);
    return friends;
}

bool AreFriends(World& world, const Account& one, const Account& other) {
    const Friendships* const known = FindFriendships(world, one);
    return known && known->Friends.Contains(other.Info.userId);
}

void MakeFriends(World& world, const Account& one, const Account& other) {
    if (AreFriends(world, one, other)) // each had asked the other
        return;
    Require(HasRoom(world, one) && HasRoom(world, other), ServerFailureType::MaxFriendCountOverFlow);
    // Both records are fetched before either changes. If the second were rebuilt after the first
    // had gained its new entry, the rebuild would already find that entry, and the Add below would
    // enter it twice.
    Friendships& ofOne = FriendshipsOf(world, one.Info.userId);
    Friendships& ofOther = FriendshipsOf(world, other.Info.userId);
    ofOne.Friends.Add(other.Info.userId);
    ofOther.Friends.Add(one.Info.userId);
}

// Without the account's id: that is the digest of its key, and nobody else's business.
AccountEnquiryResult Enquiry(const Account& account) {
    const AccountInfo& info = account.Info;
    return {.AccountID = "",
            .UserID = info.userId,
            .UserName = info.name,
            .AccountLevel = info.level,
            .LastLoginTime = LastSeen(account),
            .Mascot = *info.AccountMascot};
}

} // namespace inn::server
