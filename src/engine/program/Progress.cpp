/*
 * Passes each report straight to the current listener, on the caller's thread, and drops it where
 * the matching function is not set.
 */
#include "engine/program/Progress.h"

#include <utility>

namespace engine {

namespace {

ProgressListener listening;

} // namespace

void ReachState(std::string_view name) {
    if (listening.OnState)
        listening.OnState(name);
}

void GiveUp(std::string_view reason) {
    if (listening.OnGiveUp)
        listening.OnGiveUp(reason);
}

void SetProgressListener(ProgressListener listener) { listening = std::move(listener); }

} // namespace engine
