// Lists of heroes ask for each one's battle power, and nothing of it is cached. For a hero with two passive
// skills and four options in every slot it has to stay under 2 µs.
#include "data/SpecOrder.h"
#include "data/heroes/HeroSpecManager.h"
#include "data/items/ItemGenSpecManager.h"
#include "data/items/ItemInstance.h"
#include "engine/core/Engine.h"
#include "engine/platform/Headless.h"
#include "heroes/HeroData.h"
#include "heroes/HeroDataManager.h"

#include <benchmark/benchmark.h>

namespace inn {

namespace {

void BattlePowerOfAnEquippedHero(benchmark::State& state) {
    const Engine engine(MakeHeadlessPlatform(), {.Seed = 1});
    SpecManagers specs;
    for (int group = SpecStep::BeforeDownload; group <= SpecStep::LastGroup; ++group)
        CreateSpecManagers(specs, group);
    const auto hero = HeroDataManager::CreateDummyHeroData(specs.HeroSpec->FindByName("78_NoNameYet5"), 47);
    hero->ReinforceLevel = 30;
    int slot = 0, option = 0;
    for (const int index : {1103, 2102, 3102, 4102, 4202, 4302, 5102, 5202, 5302}) {
        const auto item = hero->Equipments[slot++] = specs.ItemGenSpec->GenerateItemFromIndex(index);
        for (int place = 0; place < item->Options.Count(); ++place)
            ItemGenSpecManager::SetOption(*item, place, *specs.ItemGenSpec->FindOption(++option));
    }
    for (auto _ : state)
        benchmark::DoNotOptimize(hero->Parameters.BattlePower());
}
BENCHMARK(BattlePowerOfAnEquippedHero)->Unit(benchmark::kMicrosecond);

} // namespace

} // namespace inn
