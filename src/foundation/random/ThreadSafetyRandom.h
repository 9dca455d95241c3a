// A random source that several threads may share.
#pragma once

#include "engine/core/Random.h"
#include "foundation/Names.h"

#include <cstddef>
#include <memory>
#include <mutex>
#include <span>

namespace inn {

class ThreadSafetyRandom : public SharedGenerator {
public:
    ThreadSafetyRandom(); // seeded by the clock
    explicit ThreadSafetyRandom(std::uint32_t seed);

    using SharedGenerator::Next;
    int Next() override;
    double NextDouble() override;

    // --- Not used by the game yet
    void NextBytes(std::span<std::byte> buffer);

private:
    std::mutex lock;
    std::unique_ptr<SharedGenerator> source;
};

} // namespace inn
