// The luck of one request: while it lives, SharedRandom() draws from the account's own seed.
//
// The seed moves on as part of the request's transaction. So a request that is refused and comes again
// meets the same luck, and a test that sets Account::DiceSeed knows what it gets.
#pragma once

#include "engine/core/Random.h"
#include "engine/core/ThreadsOwn.h"

#include <memory>

namespace inn::server {

class Dice : engine::SharedGenerator {
public:
    explicit Dice(int& seed) : seed(seed) {}

private:
    int Next() override { return Source().Next(); }
    double NextDouble() override { return Source().NextDouble(); }

    // A request that draws nothing leaves the seed alone, and may have nothing to save.
    SharedGenerator& Source() {
        if (!source) {
            source = Make(static_cast<std::uint32_t>(seed));
            // Counted, not drawn: a chain of drawn seeds would run into a short circle.
            constexpr std::uint32_t stride = 0x9E3779B9;
            seed = static_cast<int>(static_cast<std::uint32_t>(seed) + stride);
        }
        return *source;
    }

    int& seed;
    std::unique_ptr<SharedGenerator> source;
    engine::ThreadsOwn<SharedGenerator> here{*this};
};

} // namespace inn::server
