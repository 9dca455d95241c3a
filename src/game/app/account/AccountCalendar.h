// What time does to the account of a game that stays open, beyond what each feature looks after by itself.
#pragma once

#include "foundation/time/UTCDateTime.h"

namespace inn {

struct AccountCalendar {
    // From that moment on, which may have passed. Each midnight subscriptions may end, and the events are
    // read anew, as they are when a guerrilla period or its hot time ends: the server names the next of a
    // kind once the one before is over.
    static void Follow(UTCDateTime since);
};

} // namespace inn
