// The path searches of a room of the inn: from each of its doors to every seat, around the furniture.
#include "engine/core/Engine.h"
#include "engine/platform/Headless.h"
#include "engine/world/FloorPlan.h"
#include "world/scene/LevelActor.h"
#include "world/scene/LevelActorPropMatrix.h"

#include <benchmark/benchmark.h>

namespace inn {

// Times one search in each iteration and takes the pairs of door and seat in turn, so that the
// result is an average over short and long ways.
static void PathAcrossThePub(benchmark::State& state) {
    Engine engine(MakeHeadlessPlatform({}), {});
    const Ref<LevelActor> pub = Instantiate<LevelActor>("Level/Pub_01/Pub_01_Set");
    pub->Owner().SetEulerAngles({0, 180, 0});
    pub->InitializeDummies();
    LevelActorPropMatrix& grid = *pub->PropMatrix();
    // The grid is set up first, because the positions below are turned into its cells.
    grid.Init(pub->Owner().Get<FloorPlan>()->Rows, 12);

    // Collected before the loop, so that neither the look-up of doors and seats nor the conversion
    // is timed.
    std::vector<std::pair<Point, Point>> ways;
    for (const Ref<Object>& door : pub->DoorFeature()->EventInits)
        for (const Ref<Object>& seat : pub->GetFeature(LevelFeatureType::Sit)->EventInits)
            ways.emplace_back(grid.RealPositionToUnitIndex(door->Position()),
                              grid.RealPositionToUnitIndex(seat->Position()));

    // Wraps around at the end: with 12 pairs, search 13 takes the first pair again. There must be
    // at least one pair, as the remainder is taken by their number.
    std::size_t next = 0;
    for (auto _ : state) {
        const auto& [from, to] = ways[next++ % ways.size()];
        if (!grid.pathFinder.FindPath(from, to))
            state.SkipWithError("No way was found.");
    }
}
BENCHMARK(PathAcrossThePub)->Unit(benchmark::kMicrosecond);

} // namespace inn
