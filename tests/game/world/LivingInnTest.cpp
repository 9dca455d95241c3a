// Heroes come and go by themselves. With INN_HOURS=8, the first test watches them for so long.
#include "heroes/HeroProcedure.h"
#include "tests/foundation/LogLines.h"
#include "tests/game/tactics/ScriptedInnFixture.h"
#include "world/population/HeroSpawnManager.h"
#include "world/population/HiredHeroCounter.h"
#include "world/population/InnHeroCountManager.h"

#include <cstdlib>
#include <malloc.h>
#include <map>

namespace inn {
namespace {

class LivingInn : public ScriptedInnFixture {
protected:
    LivingInn() { EnterInn(); }

    static InnHeroCountManager& Count() { return *SceneObjects().InnHeroCountManager; }
    static const HeroDataList& Heroes() { return Player().HeroManager->AllHiredHeroes; }

    static int People() {
        int people = 0;
        Player().LevelManager->ForEachLevelData(
            [&](LevelData& room) { people += room.CurrentPeopleCount(); });
        return people;
    }

    // In frames of a slow device.
    void WatchASecond() {
        for (int frame = 0; frame < 10; ++frame) {
            Clock().Advance(0.1);
            engine.Frame(0.1);
        }
        for (const auto& hero : Heroes())
            if (hero->Actor && hero->Actor->ContainingLevel)
                Observe(*hero->Actor, watched[hero.get()]);
        Player().LevelManager->ForEachLevelData([](LevelData& room) {
            EXPECT_LE(room.CurrentPeopleCount(), room.Spec->MaxPeopleCount) << room.Name;
        });
    }

    std::map<std::string, int> seen; // seconds of each state and script, and changes of room

private:
    struct Watched {
        Ref<HeroActor> Actor;
        const LevelData* Room = nullptr;
        std::weak_ptr<TacticsActionProcessor> Action;
        int SecondsInAction = 0;
    };

    void Observe(HeroActor& actor, Watched& last) {
        const TacticsContext& runner = *actor.Tactics;
        ++seen[actor.actorState->DevGetStateString()];
        ++seen[std::string(runner.TacticsName())];
        seen["another room"] += last.Actor == &actor && last.Room != actor.ContainingLevel.get();
        const int seconds = last.Action.lock() == runner.ActiveAction ? last.SecondsInAction + 1 : 0;
        EXPECT_NE(seconds, 30) << "stuck in statement " << runner.Index << " of " << runner.TacticsName();
        const Vec3 place = actor.Position() - actor.ContainingLevel->LvRendering->Owner().Position();
        EXPECT_TRUE(std::abs(place.x) < 8.1f && std::abs(place.y) < 0.5f && place.z > 0 && place.z < 6);
        last = {actor, actor.ContainingLevel.get(), runner.ActiveAction, seconds};
    }

    std::map<const HeroData*, Watched> watched;
};

TEST_F(LivingInn, HeroesWalkInWanderSitDrinkAndLeave) {
    const char* const hours = std::getenv("INN_HOURS");
    TestLog log;
    Count().ResumeManager();
    for (int second = 1; second <= (hours ? std::atof(hours) * 3600 : 150) && !HasFailure(); ++second) {
        WatchASecond();
        if (second % 50 == 0 && second <= 150)
            Screenshot("inn-" + std::to_string(second));
        if (second % 3600 == 0)
            std::printf("hour %d: %zu kB in use\n", second / 3600, mallinfo2().uordblks / 1024);
    }
    EXPECT_GE(People(), 5);

    Count().StopManager();
    for (int second = 0; second < 330 && People() > 0; ++second)
        WatchASecond();
    EXPECT_EQ(People(), 0); // and so no reservation is left either
    for (const char* const thing : {"Walk", "Stand", "Idle", "Sit", "Drinking", "another room", "InnLeaving"})
        EXPECT_GT(seen[thing], 0) << thing;
    EXPECT_EQ(log.Take(), std::vector<std::string>());
}

TEST_F(LivingInn, KeepsToItsSizeAndForgetsWhoNeverCame) {
    InnHeroCountManager& count = Count();
    const int rooms = Player().LevelManager->InnLevelCount() - 2; // it has a training room
    EXPECT_EQ(count.MaxInnHeroesCount, 3 * rooms);
    count.SetMaxInnHeroesCount("Emulated GPU");
    count.AdjustMaxInnHeroesCount();
    EXPECT_EQ(count.MaxInnHeroesCount, 5 * rooms);

    // A walk-in that ends before its hero is in the room.
    const auto hero = Heroes().front();
    HeroSpawnManager& spawner = *SceneObjects().HeroSpawnManager;
    RoutineHandle walkIn =
        spawner.Start(spawner.SpawnHeroFromRandomFloorRandomDoorByInnHeroCountManager(hero));
    EXPECT_TRUE(hero->IsCreatingByInnHeroCountManager);
    walkIn.Stop();
    Frame();
    HeroProcedure::RemoveHeroActorOnly(*hero);
    EXPECT_FALSE(hero->IsCreatingByInnHeroCountManager);
    EXPECT_EQ(People(), 0);

    Draws.Numbers = {0, 1};
    spawner.Start(spawner.SpawnHeroFromRandomFloorRandomDoorByInnHeroCountManager(hero));
    EXPECT_EQ(People(), 1); // at once
    AdvanceUntil([&] { return !count.InnWanderingHeroes.empty(); });
    EXPECT_EQ(hero->Actor->Tactics->TacticsName(), "NewlyActivatedHeroFromLeft");

    count.MaxInnHeroesCount = 1;
    count.SetHeroMustStay(hero);
    const auto other = BringTo(*Room(LevelType::Pub));
    count.AddHero(other->HeroData);
    count.InGameTimeEventCallBack();
    EXPECT_EQ(count.InnWanderingHeroes, WanderingQueue{hero});
    AdvanceUntil([&] { return !other; });

    Object& debugLabel = Object::Make("HeroCount", Find("MainBaseUiPanel"));
    debugLabel.Add<HiredHeroCounter>().HeroCountLabel = debugLabel.Add<Label>();
    Frame();
    EXPECT_EQ(TextOf("HeroCount"), "Hired:1/1");
    HeroProcedure::RemoveHeroActorOnly(*hero);
    EXPECT_TRUE(count.InnWanderingHeroes.empty());
    Frame();
    EXPECT_EQ(TextOf("HeroCount"), "Hired:0/1");
}

} // namespace
} // namespace inn
