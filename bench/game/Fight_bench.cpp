// Five heroes against nine monsters, with skills, shots and buffs and without drawing, must take under 0.2 ms
// of a frame. The fight runs in the whole game: the same frames without it are measured beside it.
#include "tests/game/support/BattleFixture.h"

#include <benchmark/benchmark.h>

namespace inn {

namespace {

class EndlessFight : public BattleFixture {
public:
    void Measure(benchmark::State& state) {
        if (state.range(0) > 0)
            BringBothSides();
        for (int frame = 0; frame < 600; ++frame)
            Step();
        for (auto _ : state)
            Step();
        TearDown();
    }

private:
    void BringBothSides() {
        int place = 0;
        for (const char* const name :
             {"22_Grumm_05", "13_Rumpel_05", "31_Wren_05", "44_TheLittleMatchGirl_05", "51_PiedPiper_05"})
            all.push_back(Friend(name, 2 * place++));
        place = 0;
        for (const char* const name : {"Wolf_01", "Skeleton_01", "OrcGrunt_01", "Ghoul_01", "Mudcrawler_01",
                                       "Bat_01", "Spider_01", "Lich_01", "OrcArcher_01"})
            all.push_back(Enemy(name, place++));
        Begin();
    }
    void Step() {
        for (const Ref<HeroActor>& actor : all)
            Life(actor) = 1'000'000;
        FireSkills();
        Frame();
    }
    void TestBody() override {}

    std::vector<Ref<HeroActor>> all;
};

void Fight(benchmark::State& state) { EndlessFight().Measure(state); }
BENCHMARK(Fight)->ArgName("fighters")->Arg(0)->Arg(14)->Unit(benchmark::kMillisecond)->Iterations(3600);

} // namespace

} // namespace inn
