// Two separate sources of random numbers, so that what a screen does for looks never changes what the
// game draws. Tests seed them or hand out scripted values.
#pragma once

#include <cstdint>
#include <memory>

namespace engine {

// The game's shared generator: every weighted draw, item and gacha comes from it.
class SharedGenerator {
public:
    virtual ~SharedGenerator() = default;
    virtual int Next() = 0;          // 0 to 2^31 - 2
    virtual double NextDouble() = 0; // 0 up to, never reaching, 1
    int Next(int end);               // 0 up to, without, `end`; 0 for 0; throws below 0
    int Next(int first, int end);    // `first` up to, without, `end`; throws where end < first
    static std::unique_ptr<SharedGenerator> Make(std::uint32_t seed);
};

// The engine's: for looks, sounds and idle behaviour.
class LooseGenerator {
public:
    virtual ~LooseGenerator() = default;
    virtual float Value() = 0;          // 0 to 1, both ends included
    float Range(float low, float high); // both ends included
    int Range(int low, int end);        // without `end`
    static std::unique_ptr<LooseGenerator> Make(std::uint32_t seed);
};

SharedGenerator& SharedRandom();
LooseGenerator& LooseRandom();

} // namespace engine
