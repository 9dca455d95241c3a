#include "data/SpecManagers.h"

#include <stdexcept>

namespace inn {

static SpecManagers* running = nullptr;

SpecManagers::SpecManagers() { running = this; }

SpecManagers::~SpecManagers() {
    if (running == this)
        running = nullptr;
}

SpecManagers& Specs() {
    if (!running)
        throw std::logic_error("The design tables were asked before the game has any.");
    return *running;
}

} // namespace inn
