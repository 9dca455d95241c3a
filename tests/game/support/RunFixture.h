// Runs through dungeons without their windows: the veteran's five best heroes are his recent party, every
// stage of the campaign is open to him, and he has stamina enough.
#pragma once

#include "dungeons/run/ModuleDungeonControllerBase.h"
#include "tests/game/support/GameFixture.h"

namespace inn {

class RunFixture : public GameFixture {
protected:
    RunFixture();

    void Give(int item, int count); // before the login
    static const StageSpec& Stage(StageType type, std::string_view name);
    // Asks the server as the party selection does. The run is being built when it returns.
    ModuleDungeonControllerBase& Request(const StageSpec& stage, int helpItem = 0, bool useTicket = false);
    // The same, up to the start of its first battle.
    ModuleDungeonControllerBase& Enter(const StageSpec& stage, int helpItem = 0, bool useTicket = false);

    // Dialogues are skipped meanwhile.
    void PlayUntil(const std::function<bool()>& holds, double seconds = 60);
    // To the end, with each skill fired as soon as it may be. Says whether the party has won.
    bool Fight(ModuleDungeonControllerBase& run);
    void SpeedUp(float times); // fewer and longer frames
    // The monsters of each wave fall as they arrive.
    void WinAtOnce(ModuleDungeonControllerBase& run);
    static void Strike(Ref<HeroActor> actor); // dead
    void Wipe(ModuleDungeonControllerBase& run);
    // Opens the result window, and leaves it at once.
    void TakeReward(ModuleDungeonControllerBase& run);

    static HeroDataList RecentParty();
    // On the client only: they become the five with whom every player begins, as far as they come by that
    // level.
    static void MakeBeginners(int level);
};

} // namespace inn
