// The heroes with whom every player begins, grown to a stage's level, win it; far below it they lose.
#include "data/stages/StageSpecs.h"
#include "engine/core/Time.h"
#include "tests/game/support/RunFixture.h"
#include "world/levels/LevelData.h"

namespace inn {
namespace {

class DungeonBalance : public RunFixture, public testing::WithParamInterface<int> {
protected:
    bool Wins(const StageSpec& stage, int level) {
        MakeBeginners(level);
        ModuleDungeonControllerBase& run = Enter(stage);
        const double opened = Time().Now();
        Advance(0.5);
        Screenshot(Format("{0}", stage.UniqueName));
        const bool isWon = Fight(run);
        RecordProperty(
            Format("{0}_at_{1}", stage.UniqueName, level),
            Format("{0:0} s, {1} alive", Time().Now() - opened, run.LevelData().LiveFriendCount()));
        if (isWon)
            run.LevelData().OnDungeonCleared();
        else
            run.SendReturnToInnInfo();
        Settle();
        return isWon;
    }
};

TEST_P(DungeonBalance, FirstMiddleAndLastStage) {
    for (const char* const unclaimed : {"heroes", "level", "experience", "stamina", "main quest",
                                        "commissions", "advent quest", "guerrilla dungeons"})
        ExpectToDiffer(unclaimed);
    EnterInn();
    SpeedUp(4);
    for (const int number : {1, 23, 45}) {
        const StageSpec& stage =
            Stage(StageType::Scenario, Format("Scenario{0:00}_{1:00}", GetParam(), number));
        if (stage.StageLevel > 1)
            EXPECT_FALSE(Wins(stage, stage.StageLevel / 4)) << stage.UniqueName;
        EXPECT_TRUE(Wins(stage, stage.StageLevel)) << stage.UniqueName;
    }
}

INSTANTIATE_TEST_SUITE_P(Dungeon, DungeonBalance, testing::Values(1, 2, 3));

} // namespace
} // namespace inn
