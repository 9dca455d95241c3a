// A request's failure handler as a table from the server's reason to what the player is told.
//
//     network.Friend.SendFriendRequest(id, done, Telling({{AlreadyFriend, ConstString.UI_AlreadyFriend}}));
#pragma once

#include "engine/records/Text.h"
#include "foundation/Names.h"
#include "net/Operation.h"

#include <map>

namespace inn {

// Other reasons get the last message or, without one, go to the default policy.
FailoverDelegate Telling(std::map<ServerFailureType, Text> messages, Text otherwise = {});

} // namespace inn
