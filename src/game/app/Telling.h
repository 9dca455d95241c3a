// A request's failure handler as a table from the server's reason to what the player is told, and to what
// follows:
//
//     network.Friend.SendFriendRequest(id, done, Telling({{AlreadyFriend, ConstString.UI_AlreadyFriend}}));
//
// Other reasons go to the default policy.
#pragma once

#include "engine/records/Text.h"
#include "foundation/Names.h"
#include "net/Operation.h"

#include <functional>
#include <vector>

namespace inn {

struct Refusal {
    ServerFailureType Reason;
    Text Message{};               // in a notice; missing where nothing is said
    std::function<void()> Then{}; // once the notice is read
};

FailoverDelegate Telling(std::vector<Refusal> refusals);

} // namespace inn
