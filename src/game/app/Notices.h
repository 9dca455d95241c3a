// Tells the player something, in a notice with the usual title and one button. The windows implement it.
#pragma once

#include "foundation/Names.h"

#include <string>

namespace inn {

class Notices {
public:
    // Each closes the notice; two of them do more. Restart does it whoever closes the notice, and closes the
    // session at once. During a tutorial Close restarts the game too, with the session open until then.
    enum class Button { Close, Restart, OpenStore };

    virtual ~Notices() = default;
    virtual void ShowNotice(const std::string& message, Button button) = 0;
};

} // namespace inn
