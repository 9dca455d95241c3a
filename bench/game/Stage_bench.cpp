// A whole stage, from its request to its removal and without drawing, must run at least 100 times as fast as
// the clock. It runs in the whole game, beside the inn; times_the_clock counts processor time.
#include "data/stages/StageSpecs.h"
#include "engine/core/Time.h"
#include "tests/game/support/RunFixture.h"
#include "world/levels/LevelData.h"

#include <benchmark/benchmark.h>

namespace inn {

namespace {

class PlayedStage : public RunFixture {
public:
    void Measure(benchmark::State& state) {
        EnterInn();
        const StageSpec& stage = Stage(StageType::Scenario, "Scenario02_23");
        MakeBeginners(stage.StageLevel);
        Play(stage); // which loads its pictures
        const double begun = Time().Now();
        for (auto _ : state)
            Play(stage);
        state.counters["times_the_clock"] =
            benchmark::Counter(Time().Now() - begun, benchmark::Counter::kIsRate);
    }

private:
    void Play(const StageSpec& stage) {
        ModuleDungeonControllerBase& run = Enter(stage);
        Fight(run);
        run.LevelData().OnDungeonCleared();
    }
    void TestBody() override {}
};

void WholeStage(benchmark::State& state) { PlayedStage().Measure(state); }
BENCHMARK(WholeStage)->Unit(benchmark::kMillisecond)->Iterations(5);

} // namespace

} // namespace inn
