/*
 * Provides two independent sources of random numbers, each with its own std::mt19937, so drawing
 * from one never moves the other. The range methods are built on the virtual draws, so a scripted
 * generator goes through the same arithmetic as a seeded one. The same seed and the same order of
 * calls give the same numbers.
 */
#include "engine/core/Random.h"

#include "engine/core/Engine.h"
#include "engine/core/ThreadsOwn.h"

#include <limits>
#include <random>
#include <stdexcept>

namespace engine {

namespace {

class SeededShared : public SharedGenerator {
public:
    explicit SeededShared(std::uint32_t seed) : bits(seed) {}

    int Next() override {
        // The shift leaves 31 bits, 0 to 2^31 - 1. The largest is drawn again, to keep the
        // promised upper end of 2^31 - 2.
        for (;;)
            if (const int drawn = static_cast<int>(bits() >> 1); drawn != std::numeric_limits<int>::max())
                return drawn;
    }
    double NextDouble() override {
        const auto high = bits() >> 5, low = bits() >> 6; // 53 bits, as many as a double has
        return static_cast<double>(high * 67'108'864 + low) / 9'007'199'254'740'992;
    }

private:
    std::mt19937 bits;
};

class SeededLoose : public LooseGenerator {
public:
    explicit SeededLoose(std::uint32_t seed) : bits(seed) {}

    float Value() override { return static_cast<float>(bits() / static_cast<double>(bits.max())); }

private:
    std::mt19937 bits;
};

} // namespace

int SharedGenerator::Next(int end) {
    if (end < 0)
        throw std::invalid_argument("A random number below " + std::to_string(end) + " was asked for.");
    const int drawn = Next(); // also where there is nothing to choose: each call takes one number
    // With end 5, a drawn 17 gives 2.
    return end == 0 ? 0 : drawn % end;
}

int SharedGenerator::Next(int first, int end) {
    if (end < first)
        throw std::invalid_argument("No number stands between " + std::to_string(first) + " and " +
                                    std::to_string(end) + ".");
    // Counted in 64 bits, as the distance between two ints may not fit an int.
    const std::int64_t count = std::int64_t{end} - first;
    // Equal ends give a count of 0: the answer is first, and one number is still used up.
    if (count <= std::numeric_limits<int>::max())
        return first + Next(static_cast<int>(count));
    // For wide ranges: from -2000000000 to 2000000000 the count is 4000000000, and a draw of 0.5
    // gives 0.
    return static_cast<int>(first + static_cast<std::int64_t>(NextDouble() * static_cast<double>(count)));
}

std::unique_ptr<SharedGenerator> SharedGenerator::Make(std::uint32_t seed) {
    return std::make_unique<SeededShared>(seed);
}

float LooseGenerator::Range(float low, float high) { return low + (high - low) * Value(); }

int LooseGenerator::Range(int low, int end) {
    // An empty or reversed range answers low and draws nothing, unlike the shared generator.
    if (end <= low)
        return low;
    const auto count = static_cast<double>(std::int64_t{end} - low);
    const auto drawn = static_cast<int>(low + static_cast<std::int64_t>(Value() * count));
    // Range(0, 3) with a value of 1 gives 3, which becomes 2.
    return drawn < end ? drawn : end - 1; // the value may be 1
}

std::unique_ptr<LooseGenerator> LooseGenerator::Make(std::uint32_t seed) {
    return std::make_unique<SeededLoose>(seed);
}

SharedGenerator& SharedRandom() {
    // A generator set for this thread goes before the engine's.
    SharedGenerator* const own = ThreadsOwn<SharedGenerator>::Find();
    return own ? *own : Engine::Current().SharedRandom();
}

LooseGenerator& LooseRandom() { return Engine::Current().LooseRandom(); }

} // namespace engine
