// What a frame costs in which a thousand routines wait: for time to pass, for a condition that is
// tested each frame, and for the next frame, in which each of them runs a little.
#include "engine/core/Bindable.h"
#include "engine/core/Engine.h"
#include "engine/core/Time.h"
#include "engine/platform/Headless.h"

#include <benchmark/benchmark.h>

namespace engine {

namespace {

class Waiter : public Component {};
BINDABLE(Waiter, Component);

Routine ForTime() { co_await Seconds(1e9); }

Routine ForACondition() {
    co_await Until([] { return Time().Now() < 0; });
}

Routine ForEachFrame() {
    for (;;)
        co_await NextFrame();
}

void FrameOfWaitingRoutines(benchmark::State& state, Routine (*wait)()) {
    Engine engine(MakeHeadlessPlatform(), {.Seed = 1});
    for (int i = 0; i < 1000; ++i)
        Object::Make("waiter").Add<Waiter>().Start(wait());
    for (auto _ : state)
        engine.Frame(1.0 / 60);
}
BENCHMARK_CAPTURE(FrameOfWaitingRoutines, ForTime, ForTime)->Unit(benchmark::kMicrosecond);
BENCHMARK_CAPTURE(FrameOfWaitingRoutines, ForACondition, ForACondition)->Unit(benchmark::kMicrosecond);
BENCHMARK_CAPTURE(FrameOfWaitingRoutines, ForEachFrame, ForEachFrame)->Unit(benchmark::kMicrosecond);

} // namespace

} // namespace engine
