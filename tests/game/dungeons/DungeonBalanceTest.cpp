// The heroes with whom every player begins, grown to a stage's level, win it; far below it they lose.
#include "data/SpecManagers.h"
#include "data/quests/AdventSpecManager.h"
#include "data/stages/StageSpecManagers.h"
#include "dungeons/progress/DungeonCalendars.h"
#include "engine/core/Time.h"
#include "foundation/time/TimeManager.h"
#include "tests/game/support/RunFixture.h"
#include "world/levels/LevelData.h"

#include <cstdlib>

namespace inn {
namespace {

// Lets beginners' heroes of a given level fight whole stages and reports who wins. Each fight sets
// the party's level, enters, fights to the end and leaves the stage again, so that a test can run
// many of them in one session. Nothing is collected, so the client and the server are expected to
// differ in the matters named in the constructor.
class BalanceFixture : public RunFixture {
protected:
    BalanceFixture() { // the heroes are the client's alone, and no reward is collected
        for (const char* const unclaimed : {"heroes", "level", "experience", "stamina", "main quest",
                                            "commissions", "advent quest", "guerrilla dungeons"})
            ExpectToDiffer(unclaimed);
    }

    bool Wins(const StageSpec& stage, int level) {
        // Before the entry, because the party goes into the stage with the level it has then.
        MakeBeginners(level);
        ModuleDungeonControllerBase& run = Enter(stage);
        const double opened = Time().Now();
        Advance(0.5);
        Screenshot(Format("{0}", stage.UniqueName));
        const bool isWon = Fight(run);
        // Adds the duration and the survivors to the test report, under a key such as
        // "<stage>_at_20", so that a close victory can be told from an easy one.
        RecordProperty(
            Format("{0}_at_{1}", stage.UniqueName, level),
            Format("{0:0} s, {1} alive", Time().Now() - opened, run.LevelData().LiveFriendCount()));
        // Both outcomes have to be closed here, each in its own way, or the stage would still be
        // open at the next call.
        if (isWon)
            run.LevelData().OnDungeonCleared();
        else
            run.SendReturnToInnInfo();
        Settle();
        return isWon;
    }
};

class DungeonBalance : public BalanceFixture, public testing::WithParamInterface<int> {};

TEST_P(DungeonBalance, FirstMiddleAndLastStage) {
    EnterInn();
    SpeedUp(4);
    for (const int number : {1, 23, 45}) {
        // The numbers are padded to two digits: chapter 2 and stage 1 give "Scenario02_01".
        const StageSpec& stage =
            Stage(StageType::Scenario, Format("Scenario{0:00}_{1:00}", GetParam(), number));
        // A stage of level 20 must be lost at level 5. Stages of level 1 are left out, as there is
        // nothing below them to try.
        if (stage.StageLevel > 1)
            EXPECT_FALSE(Wins(stage, stage.StageLevel / 4)) << stage.UniqueName;
        EXPECT_TRUE(Wins(stage, stage.StageLevel)) << stage.UniqueName;
    }
}

INSTANTIATE_TEST_SUITE_P(Dungeon, DungeonBalance, testing::Values(1, 2, 3));

class SideModeBalance : public BalanceFixture {
protected:
    // The days pass one by one until the condition holds, and only then does the client log in
    // again. There is no limit, so the condition must come true on some day.
    void EnterOn(const std::function<bool()>& isTheDay) {
        EnterInn();
        while (!isTheDay())
            PassHours(24);
        LogInAgain();
        SpeedUp(4);
    }
    // INN_ALL_STAGES=1 plays all of them, not only every third from the hardest down.
    template <class Stages> void ExpectToWin(const Stages& stages) {
        // Only the variable's presence counts, not its value.
        const int step = std::getenv("INN_ALL_STAGES") ? 1 : 3;
        // Ten stages give the places 9, 6, 3 and 0. The index is signed, so that it can fall below
        // 0 and end the loop.
        for (int place = std::ssize(stages) - 1; place >= 0; place -= step)
            EXPECT_TRUE(Wins(*stages[place], stages[place]->StageLevel)) << stages[place]->UniqueName;
    }
};

TEST_F(SideModeBalance, TheDailyStagesOfAWeek) {
    EnterOn([] { return true; });
    // The stages are asked for again each day, since they change with the weekday.
    for (int day = 0; day < 7; ++day, PassHours(24))
        ExpectToWin(WeeklyDungeonDataManager::GetStageSpecsOfTheDay());
    LogInAgain();
}

TEST_F(SideModeBalance, GuerrillaDungeons) {
    Seed([](server::Account& account) {
        // Each dungeon is opened once on the server before the client enters, or there would be
        // none to fight in.
        for (const StageSpec* const stage : Specs().GuerrillaDungeonStageSpec->AllSpecs())
            account.Info.GuerrillaDungeonOpenInfo.Set(stage->UniqueName, {stage->UniqueName, 1});
    });
    EnterOn([] { return TimeManager::Today() == DayOfWeek::Friday; });
    ExpectToWin(Specs().GuerrillaDungeonStageSpec->AllSpecs());
}

TEST_F(SideModeBalance, TheAdvent) {
    EnterOn([] { return Specs().AdventSpecManager->AdventDungeonStatus() == AdventStatus::Dungeon; });
    // Asked only after the days have passed, because the current advent depends on the date.
    const auto stages = Specs().AdventDungeonStageSpec->CurrentAdventAllStageSpecs();
    Seed([&](server::Account& account) {
        // The stages are played from the hardest down, so all are marked as cleared beforehand and
        // none waits for an earlier one.
        for (const StageSpec* const stage : stages)
            account.Info.ClearedAdventDungeonStageNames.Add(stage->UniqueName);
    });
    ExpectToWin(stages);
    LogInAgain();
}

} // namespace
} // namespace inn
