// How far the program has come, for whoever waits for it: a person's `--until title`, or a test.
//
//     ReachState("title");
//     GiveUp("The server is closed for maintenance"); // what is waited for won't come by itself
//
// Where nobody waits, nothing happens.
#pragma once

#include <functional>
#include <string_view>

namespace engine {

void ReachState(std::string_view name);
void GiveUp(std::string_view reason);

struct ProgressListener {
    std::function<void(std::string_view name)> OnState;
    std::function<void(std::string_view reason)> OnGiveUp;
};
// One listener at a time; an empty one for none.
void SetProgressListener(ProgressListener listener);

} // namespace engine
