// Starts statistics and push messages, once, when the title has found the server and its own version
// good. It outlives restarts of the game; another one that is asked to start removes itself.
#pragma once

#include "engine/core/Component.h"
#include "engine/records/Text.h"
#include "foundation/Names.h"

namespace inn {

class AnalyticsInit : public Component {
public:
    void Initialize();

    // The last that has come, under which the server reaches this device; missing before.
    static Text MessagingToken();

private:
    static inline Ref<AnalyticsInit> instance; // the started one

    Text token;
};

} // namespace inn
