/*
 * Lists what must happen between login and play, in order. The tables are deciphered before the
 * managers are created from them, and the account comes last. The longer steps are routines that
 * give way to the next frame, so the program keeps running meanwhile.
 */
#include "app/StartUpOrder.h"

#include "app/GameInitializer.h"
#include "app/GameInstance.h"
#include "app/GlobalObjectHolder.h"
#include "app/account/PlayerData.h"
#include "app/assets/AtlasLoader.h"
#include "app/tables/TextAssetManager.h"
#include "app/time/TimeScaleController.h"
#include "data/SpecOrder.h"
#include "foundation/timers/InGameTimeEventManager.h"
#include "foundation/timers/RealTimeEventManager.h"

namespace inn {

namespace {

GameInstance& Game() { return *GameInstance::Instance; }
const GlobalObjectHolder& Scene() { return *Game().GlobalObjects; }

void AddLoadingUnits(int units) { (void)units; }

Routine FrameGap(const AccountInfo&) {
    return []() -> Routine { co_await NextFrame(); };
}

Routine DecipherTables(const AccountInfo&) {
    return []() -> Routine {
        constexpr int units = 20;
        TextAssetManager& tables = Game().TextAssets();
        // Runs beside this routine, which merely watches its two counters.
        const RoutineHandle deciphering = Game().Start(tables.PreLoadAsset());
        int shown = 0;
        while (tables.LoadCurrentCount < tables.LoadTargetCount) {
            // Whole units, rounded down: 3 of 8 tables give 60 / 8 = 7, and 4 give 10, of which 3
            // are new. With a target of 0 the loop isn't entered, so nothing is divided by it.
            const int reached = tables.LoadCurrentCount * units / tables.LoadTargetCount;
            AddLoadingUnits(reached - std::exchange(shown, reached));
            co_await NextFrame();
        }
        // Adds what is left, so the sum is 20 even if the loop never ran.
        AddLoadingUnits(units - shown);
    };
}

Routine LoadTables(const AccountInfo&) {
    return []() -> Routine {
        // Starts after the group BeforeDownload, which is not created here. One group per frame
        // spreads the work.
        for (int group = SpecStep::BeforeDownload + 1; group <= SpecStep::LastGroup; ++group) {
            CreateSpecManagers(Specs(), group);
            AddLoadingUnits(1);
            co_await NextFrame();
        }
    };
}

} // namespace

std::span<const StartUpStep> StartUpOrder() {
    using Info = const AccountInfo&;
    static const StartUpStep order[] = {
        {"table files", DecipherTables},
        {"tables", LoadTables},
        {"account", [](Info account) { Player().AccountData.InitAccountData(account); }},
    };
    return order;
}

} // namespace inn
