// Making all managers from the design tables of the game, in the order of its start. It has to stay
// under 300 ms.
#include "data/SpecOrder.h"
#include "engine/core/Engine.h"
#include "engine/platform/Headless.h"
#include "engine/resources/Resources.h"

#include <benchmark/benchmark.h>

namespace inn {

namespace {

void MakeAllSpecManagers(benchmark::State& state) {
    const Engine engine(MakeHeadlessPlatform(), {.Seed = 1});
    for (auto _ : state) {
        SpecManagers specs;
        for (int group = SpecStep::BeforeDownload; group <= SpecStep::LastGroup; ++group)
            CreateSpecManagers(specs, group);
        Files().ReleaseUnused(); // each time from the files
    }
}
BENCHMARK(MakeAllSpecManagers)->Unit(benchmark::kMillisecond);

} // namespace

} // namespace inn
