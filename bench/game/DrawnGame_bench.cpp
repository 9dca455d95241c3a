// What frames of the whole game cost without a graphics card, at 720 x 1280: the grown inn, also
// behind a question, a fight with effects, and a list of 400 items, each as it is left alone and while a
// finger drags it.
#include "app/GlobalObjectHolder.h"
#include "engine/platform/Screen.h"
#include "engine/ui/Panel.h"
#include "items/lists/ItemLists.h"
#include "server/rules/Rewards.h"
#include "tests/game/support/BattleFixture.h"
#include "world/population/InnHeroCountManager.h"

#include <benchmark/benchmark.h>

namespace inn {

namespace {

// Scenes of the running game are borrowed from the test fixtures, with an empty TestBody so that
// they can be made without a test runner. DrawnFrame switches drawing on, makes a scene, calls its
// Run and switches drawing off once the scene is gone. Each Run first builds what is to be seen
// and then starts watching the screen, so neither is timed. The still and dragged scenes share
// Measure, while the fight has a loop of its own.
template <class Fixture> class Drawn : public Fixture {
protected:
    void Watch() {
        this->engine.Platform().Screen->SetWatched(true);
        this->Advance(1); // pictures are loaded when they are first seen
    }
    // Left alone, or dragged up and down by so many pixels a frame.
    void Measure(benchmark::State& state, float pixels, int framesEachWay) {
        Watch();
        const bool isDragged = state.range(0);
        if (isDragged)
            this->Press(Vec2(0, 0));
        int frame = 0;
        for (auto _ : state) {
            // The direction changes after each framesEachWay frames. With 14 pixels and 40 frames,
            // frames 0 to 39 drag by -14 each, 560 in all, and frames 40 to 79 bring it back.
            if (isDragged)
                this->Drag({0, frame++ / framesEachWay % 2 ? pixels : -pixels});
            else
                this->Frame();
        }
    }
    void TestBody() override {}
};

class DrawnInn : public Drawn<GameFixture> {
public:
    void Run(benchmark::State& state) {
        Fill();
        Measure(state, 14, 40);
    }

protected:
    void Fill() {
        EnterInn();
        // Resumed before the time is advanced, so that the manager is at work during it.
        SceneObjects().InnHeroCountManager->ResumeManager();
        Advance(300);
    }
};

class DrawnQuestion : public DrawnInn {
public:
    void Run(benchmark::State& state) {
        Fill();
        Type({Key::Back});
        // Just the still case is registered, so the distance plays no part.
        Measure(state, 0, 1);
    }
};

class DrawnList : public Drawn<GameFixture> {
public:
    void Run(benchmark::State& state) {
        // The account is filled before the inn is entered. The first item it owns serves as the
        // pattern for the others, so there has to be one; items is a reference, so Count sees each
        // grant.
        Seed([](server::Account& account) {
            const auto& items = account.Info.EquipItemInventory;
            while (items.Count() < 400)
                server::Grant(account, server::NewItem(items.begin()->second.BaseItemIndex));
        });
        EnterInn();
        const Ref<Object> window = Instantiate("UI2/Parts/Window", Find("MainUi"));
        window->Get<Panel>()->Depth = 60; // above the inn's own
        Instantiate<InventoryControllerEquip>("UI2/Item/EquipList", window->Find("Contents"))
            ->CreateListContents(nullptr, true, false, true);
        // The negative distance turns the order round: the first 150 frames drag by +12 each, 1800
        // pixels, and the next 150 go back.
        Measure(state, -12, 150);
    }
};

class DrawnFight : public Drawn<BattleFixture> {
public:
    void Run(benchmark::State& state) {
        // The number already in the list gives the place, so the five friends stand at 0, 2, 4, 6
        // and 8.
        for (const char* const name :
             {"22_Grumm_05", "13_Rumpel_05", "31_Wren_05", "44_TheLittleMatchGirl_05", "51_PiedPiper_05"})
            all.push_back(Friend(name, 2 * static_cast<int>(all.size())));
        constexpr const char* enemies[] = {"Wolf_01",   "Skeleton_01",   "OrcGrunt_01",
                                           "Ghoul_01",  "Mudcrawler_01", "Bat_01",
                                           "Spider_01", "Lich_01",       "OrcArcher_01"};
        // Twenty enemies share nine places: 0 and 1 get three each, the others two. Kinds repeat
        // in the same cycle, so those at one place are alike.
        for (int i = 0; i < 20; ++i)
            all.push_back(Enemy(enemies[i % std::size(enemies)], i % 9));
        WatchStage();
        Begin();
        for (int frame = 0; frame < 120; ++frame)
            Step();
        Watch();
        for (auto _ : state)
            Step();
        TearDown();
    }

private:
    void Step() {
        // Life is filled up on both sides before each frame, so that nobody dies and the fight
        // stays equally large to the end.
        for (const Ref<HeroActor>& actor : all)
            Life(actor) = 1'000'000;
        FireSkills();
        Frame();
    }

    std::vector<Ref<HeroActor>> all;
};

template <class Game> void DrawnFrame(benchmark::State& state) {
    GameFixture::IsDrawn = true;
    Game().Run(state);
    GameFixture::IsDrawn = false;
}
// The fixed number of iterations keeps the library from calling the function several times to find
// one, which would build the whole scene anew each time.
BENCHMARK(DrawnFrame<DrawnInn>)
    ->ArgName("scrolling")
    ->Arg(0)
    ->Arg(1)
    ->Unit(benchmark::kMillisecond)
    ->Iterations(600);
BENCHMARK(DrawnFrame<DrawnQuestion>)->Arg(0)->Unit(benchmark::kMillisecond)->Iterations(600);
BENCHMARK(DrawnFrame<DrawnList>)
    ->ArgName("scrolling")
    ->Arg(0)
    ->Arg(1)
    ->Unit(benchmark::kMillisecond)
    ->Iterations(600);
BENCHMARK(DrawnFrame<DrawnFight>)->Unit(benchmark::kMillisecond)->Iterations(600);

} // namespace

} // namespace inn
