/*
 * Each draw is passed on to one private generator while a mutex is held, so that threads take
 * turns in changing its state.
 */
#include "foundation/random/ThreadSafetyRandom.h"

#include "engine/platform/DeviceClock.h"

namespace inn {

ThreadSafetyRandom::ThreadSafetyRandom()
    : ThreadSafetyRandom(static_cast<std::uint32_t>(DeviceClock().UniversalTicks())) {}

ThreadSafetyRandom::ThreadSafetyRandom(std::uint32_t seed) : source(SharedGenerator::Make(seed)) {}

int ThreadSafetyRandom::Next() {
    std::lock_guard guard(lock);
    return source->Next();
}

double ThreadSafetyRandom::NextDouble() {
    std::lock_guard guard(lock);
    return source->NextDouble();
}

void ThreadSafetyRandom::NextBytes(std::span<std::byte> buffer) {
    // The lock is held for the whole buffer, so no other draw falls between its bytes.
    std::lock_guard guard(lock);
    for (std::byte& byte : buffer)
        byte = static_cast<std::byte>(source->Next());
}

} // namespace inn
