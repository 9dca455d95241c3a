/*
 * Calls an event whose handlers change it from within: they remove themselves and others, add one,
 * throw, and at last destroy the event, while the rest must still be called.
 */
#include "engine/core/Bind.h"

#include <gmock/gmock.h>

#include <memory>
#include <stdexcept>
#include <string>
#include <vector>

namespace engine {

using testing::ElementsAre;

TEST(Event, HandlersMayAddRemoveFailAndDestroyTheOwner) {
    auto event = std::make_unique<Event<>>();
    std::vector<std::string> heard;
    const auto note = [&](std::string text) { return [&heard, text] { heard.push_back(text); }; };

    Event<>::Token itself = 0, later = 0;
    itself = *event += [&] {
        heard.push_back("once");
        event->Remove(itself);
        event->Remove(later);
        *event += note("new");
    };
    *event += [] { throw std::runtime_error("one handler fails"); };
    later = *event += note("removed in time");
    *event += note("last");

    (*event)();
    // What a handler removes is skipped in the same call; what it adds, new, waits for the next.
    EXPECT_THAT(heard, ElementsAre("once", "last"));
    heard.clear();

    *event += [&] { event.reset(); };
    *event += note("after the owner");
    (*event)();
    EXPECT_THAT(heard, ElementsAre("last", "new", "after the owner"));
}

} // namespace engine
