// Characters with the game's tables, templates and scripts, but without a scene, levels or a server: for
// what a character does by itself. It starts in a fraction of the time that entering the inn takes.
#pragma once

#include "data/SpecOrder.h"
#include "data/heroes/HeroSpecManager.h"
#include "data/world/HeroActorSpecManager.h"
#include "heroes/HeroData.h"
#include "heroes/HeroDataManager.h"
#include "tactics/TacticsContext.h"
#include "tactics/script/TacticsSpecManager.h"
#include "tests/support/EngineFixture.h"
#include "world/actors/HeroActor.h"
#include "world/actors/HeroActorActionControl.h"
#include "world/actors/states/HeroActorState.h"
#include "world/movement/HeroActorMoveControl.h"

namespace inn {

// Outlasts the engine, since characters point into it.
struct ActorTables {
    SpecManagers specs;
};

class ActorFixture : protected ActorTables, public EngineFixture {
protected:
    ActorFixture() {
        for (int group = SpecStep::BeforeDownload; group <= SpecStep::LastGroup; ++group)
            CreateSpecManagers(specs, group);
        specs.TacticsManager = TacticsSpecManager::Create();
    }

    // At the origin, facing +z.
    HeroActor& MakeActor(std::string_view heroName = "11_RedHood_01") {
        const auto hero = HeroDataManager::CreateDummyHeroData(specs.HeroSpec->FindByName(heroName), 1);
        const HeroActorSpec& look = *specs.HeroActorSpec->FindByName(hero->HeroSpec->ActorName);
        HeroActor& actor = *Instantiate<HeroActor>("Character/" + std::string(look.PrefabName) + "/Set");
        actor.HeroActorSpec = &look;
        actor.HeroData = hero;
        hero->Actor = actor;
        actor.Init();
        return actor;
    }

    // How many it took; it fails the test after ten seconds.
    int FramesUntil(const std::function<bool()>& holds) {
        int frames = 0;
        for (; !holds() && frames < 600; ++frames)
            Frame();
        EXPECT_TRUE(holds());
        return frames;
    }
};

} // namespace inn
