// The rules of an account's friend record. A shortage throws a GameServerException and changes nothing.
#pragma once

#include "foundation/Names.h"
#include "wire/Social.h"

namespace inn {

struct FriendSystemDataExtension {
    // The balance stays between 0 and its cap.
    static void AddFriendShipPoint(FriendSystemData& data, std::int64_t gainedFriendShipPoint);

    // So many friendships may be ended each day, counted from midnight.
    static void FriendDeleteCountStatusUpdate(FriendSystemData& data);
    static void UseFriendDeleteCount(FriendSystemData& data);

    // --- Not used by the game yet
    static void UseFriendShipPoint(FriendSystemData& data, int needFriendShipPoint);
};

} // namespace inn
