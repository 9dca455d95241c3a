// Tells the player something, in a notice with the usual title and one button. The windows implement it.
#pragma once

#include "foundation/Names.h"

#include <string>

namespace inn {

class Notices {
public:
    // Each closes the notice; two of them do more. The game restarts whoever closes it, and asks the server
    // for nothing until then.
    enum class Button { Close, Restart, OpenStore };

    virtual ~Notices() = default;
    virtual void ShowNotice(const std::string& message, Button button) = 0;
};

} // namespace inn
