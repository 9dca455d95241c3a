// Heroes who run a script and wander through the pub, without drawing. 200 of them must take under 1 ms of a
// frame, and ten times as many at most 12 times as long.
#include "data/SpecOrder.h"
#include "data/heroes/HeroSpecManager.h"
#include "data/world/HeroActorSpecManager.h"
#include "data/world/LevelActorSpecManager.h"
#include "engine/core/Engine.h"
#include "engine/platform/Headless.h"
#include "engine/world/FloorPlan.h"
#include "heroes/HeroData.h"
#include "heroes/HeroDataManager.h"
#include "tactics/TacticsContext.h"
#include "tactics/script/TacticsSpecManager.h"
#include "world/actors/HeroActor.h"
#include "world/levels/LevelData.h"
#include "world/movement/HeroActorMoveControl.h"
#include "world/scene/LevelActor.h"
#include "world/scene/LevelActorPropMatrix.h"

#include <benchmark/benchmark.h>

namespace inn {

namespace {

// Builds one pub with as many heroes as the argument says, lets them spread, and then times whole
// engine frames. Everything before the last loop is setup and stays out of the result.
void WalkingHeroes(benchmark::State& state) {
    SpecManagers specs;
    Engine engine(MakeHeadlessPlatform(), {.Seed = 1});
    // The groups are created in rising order, the last one included. The look-ups by name below
    // need their managers to exist.
    for (int group = SpecStep::BeforeDownload; group <= SpecStep::LastGroup; ++group)
        CreateSpecManagers(specs, group);
    specs.TacticsManager = TacticsSpecManager::Create();

    const auto pub = LevelData::Create(1, specs.LevelSpec->FindByName("Pub_01"));
    pub->LvRendering = Instantiate<LevelActor>("Level/Pub_01/Pub_01_Set");
    pub->LvRendering->InitializeDummies();
    pub->LvRendering->PropMatrix()->Init(pub->LvRendering->Owner().Get<FloorPlan>()->Rows,
                                         static_cast<float>(pub->Spec->Width));
    pub->Status.SetIsMainCamVisible(true);

    // The argument is 200 in the first run and 2000 in the second, so the two results show how the
    // cost grows with the number of heroes.
    for (int i = 0; i < state.range(0); ++i) {
        const auto hero =
            HeroDataManager::CreateDummyHeroData(specs.HeroSpec->FindByName("11_RedHood_01"), 1);
        HeroActor& actor = *Instantiate<HeroActor>("Character/RedHood_1/Set", pub->LvRendering->Owner());
        actor.HeroActorSpec = specs.HeroActorSpec->FindByName(hero->HeroSpec->ActorName);
        actor.HeroData = hero;
        // Data and actor point at each other, and both links are set before Init runs.
        hero->Actor = actor;
        actor.Init();
        actor.SetContainingLevel(pub);
        actor.moveControl->SetPosition(pub->LvRendering->GenRandomSpawnPosition___TEMP());
        actor.PropDropped = true; // no litter
        actor.Tactics->StartTactics("NewlyActivatedHeroFromLeftForCollisionTest", false);
    }
    // Ten seconds of game time, 600 frames of a sixtieth, pass untimed, so that the start of the
    // script and the crowd at the spawn positions do not colour the result.
    for (int frame = 0; frame < 600; ++frame)
        engine.Frame(1.0 / 60);
    for (auto _ : state)
        engine.Frame(1.0 / 60);
}
// The fixed count makes both sizes cover the same stretch of game time, again ten seconds.
BENCHMARK(WalkingHeroes)->Arg(200)->Arg(2000)->Unit(benchmark::kMillisecond)->Iterations(600);

} // namespace

} // namespace inn
