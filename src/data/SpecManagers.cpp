/*
 * Decides which set of design tables a caller gets: the thread's own if it has one, else the
 * running game's.
 */
#include "data/SpecManagers.h"

#include "engine/core/ThreadsOwn.h"

#include <stdexcept>

namespace inn {

static SpecManagers* running = nullptr;

SpecManagers::SpecManagers(Reach reach) {
    if (reach == Reach::Game)
        running = this;
}

SpecManagers::~SpecManagers() {
    // A set for threads, or one that a later game set has replaced, must leave the pointer alone.
    if (running == this)
        running = nullptr;
}

SpecManagers& Specs() {
    if (SpecManagers* const own = ThreadsOwn<SpecManagers>::Find())
        return *own;
    if (!running)
        throw std::logic_error("The design tables were asked before the game has any.");
    return *running;
}

} // namespace inn
