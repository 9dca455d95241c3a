// Random numbers as a test wants them: first what it has lined up, then numbers that a seed makes, the same
// in every run.
//
//     Draws.Numbers = {0, 7}; // a draw of 7 out of 10 is 7
//     Draws.Shares = {0.99};
#pragma once

#include "engine/core/Random.h"

#include <deque>
#include <utility>

namespace engine {

template <class T> T TakeNext(std::deque<T>& lined, T otherwise) {
    if (lined.empty())
        return otherwise;
    const T next = lined.front();
    lined.pop_front();
    return next;
}

class ScriptedShared : public SharedGenerator {
public:
    std::deque<int> Numbers;
    std::deque<double> Shares; // for NextDouble

    int Next() override { return TakeNext(Numbers, seeded->Next()); }
    double NextDouble() override { return TakeNext(Shares, seeded->NextDouble()); }

private:
    const std::unique_ptr<SharedGenerator> seeded = Make(1);
};

class ScriptedLoose : public LooseGenerator {
public:
    std::deque<float> Values;

    float Value() override { return TakeNext(Values, seeded->Value()); }

private:
    const std::unique_ptr<LooseGenerator> seeded = Make(1);
};

} // namespace engine
