// The whole game on the grown account. From the touch to the inn must take under 1 s of processor time, and a
// frame of the living inn under 1 ms without drawing. After an hour of play and ten restarts the process,
// which here holds the server and all pictures too, must have stayed under 400 MB.
#include "app/GameInstance.h"
#include "app/GlobalObjectHolder.h"
#include "tests/game/support/RandomPlayer.h"
#include "tests/game/support/TimedScreen.h"
#include "world/actors/HeroActor.h"
#include "world/population/InnHeroCountManager.h"

#include <benchmark/benchmark.h>

#include <sys/resource.h>

namespace inn {

namespace {

class WholeGame : public RandomPlayer {
public:
    explicit WholeGame(bool isDrawn) : RandomPlayer("veteran", 1) {
        if (isDrawn)
            engine.Platform().Screen = std::make_unique<TimedScreen>(*engine.Platform().Screen);
    }

    void Start(benchmark::State& timer) {
        ReachTitle();
        for (auto _ : timer) {
            SignInAsGuest();
            Reach("inn");
        }
    }

    void Live(benchmark::State& timer) {
        EnterInn();
        SceneObjects().InnHeroCountManager->ResumeManager();
        Advance(300); // until the inn has filled
        for (auto _ : timer)
            Frame();
        timer.counters["figures"] = static_cast<double>(engine.FindComponents<HeroActor>().size());
    }

    void PlayAnHour(benchmark::State& timer) {
        EnterInn();
        for (auto _ : timer)
            for (int restarts = 0; restarts < 10; ++restarts) {
                for (const double end = Time().RealNow() + 360; Time().RealNow() < end;)
                    Play(120);
                LogInAgain();
            }
        rusage usage{};
        getrusage(RUSAGE_SELF, &usage);
        timer.counters["peak MB"] = static_cast<double>(usage.ru_maxrss) / 1024;
    }

private:
    void TestBody() override {}
};

void TouchToInn(benchmark::State& state) { WholeGame(true).Start(state); }
BENCHMARK(TouchToInn)->Unit(benchmark::kMillisecond)->MeasureProcessCPUTime()->Iterations(1);

// With triangles: all that is left to a graphics card is to fill them.
void LivingInn(benchmark::State& state) { WholeGame(state.range(0)).Live(state); }
BENCHMARK(LivingInn)->ArgName("triangles")->Arg(0)->Arg(1)->Unit(benchmark::kMillisecond)->Iterations(7200);

void HourOfPlay(benchmark::State& state) { WholeGame(true).PlayAnHour(state); }
BENCHMARK(HourOfPlay)->Unit(benchmark::kSecond)->Iterations(1);

} // namespace

} // namespace inn
