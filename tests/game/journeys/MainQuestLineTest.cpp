// From nothing through the tutorials and the story. It stops after the first page of the guest book, unless
// INN_LAST_QUEST names another quest: 40 is the end, and takes about three minutes.
#include "app/account/PlayerData.h"
#include "data/quests/MainQuestSpecs.h"
#include "foundation/time/TimeManager.h"
#include "heroes/HeroData.h"
#include "tests/game/journeys/player/Innkeeper.h"

#include <cstdlib>
#include <ctime>
#include <iostream>

namespace inn {
namespace {

constexpr int explorationQuest = 12, finalQuest = 40;

int LastQuest() {
    const char* const wanted = std::getenv("INN_LAST_QUEST");
    return wanted ? std::stoi(wanted) : 16;
}

class MainQuestLine : public Innkeeper {
protected:
    double Hours() const { return (TimeManager::Now() - begun).TotalHours(); }

    void Play(int quest) {
        const int repeatsBefore = repeats;
        const double hoursBefore = Hours();
        try {
            PlayQuest();
        } catch (const std::exception& obstacle) {
            Screenshot("stuck");
            FAIL() << obstacle.what();
        }
        ExpectAgreement();
        EXPECT_EQ(Stored().Info.MainQuestInfo->CurrentQuestIndex, quest + 1);
        EXPECT_LE(repeats - repeatsBefore, 25) << "That is a grind.";
        EXPECT_LT(Hours() - hoursBefore, 8) << "That is longer than a night.";
    }

    void Report(int quest) const {
        std::string levels;
        for (const Hero& hero : Fighters())
            levels += Format(" {0}", hero->CurrentLevel);
        std::cout << Format(
                         "Quest {0}: {1:0.0} h, {2} battles ({3} lost, {4} repeated), heroes of level{5}, ",
                         quest, Hours(), battles, defeats, repeats, levels)
                  << Format("{0} gold, {1} stamina; {2} s of processor time\n",
                            Player().AccountData.GoldCount, Player().AccountData.Stamina,
                            std::clock() / CLOCKS_PER_SEC)
                  << std::flush;
    }

    const UTCDateTime begun = UTCDateTime::Now();
};

TEST_F(MainQuestLine, IsPlayedWithWhatTheGameHandsOut) {
    EnterInn();
    FollowTutorials();
    for (int quest = 1; quest <= LastQuest() && !HasFailure(); ++quest) {
        SCOPED_TRACE(Format("Quest {0}", quest));
        ASSERT_TRUE(CurrentQuest());
        Play(quest);
        Report(quest);
    }
    LogInAgain();
    const AccountInfo info = Stored().Info;
    EXPECT_TRUE(LastQuest() < explorationQuest || (info.IsShopTutoCleared && info.IsExplorationTutoCleared))
        << "The story leads through the two late tutorials.";
    EXPECT_EQ(!CurrentQuest(), LastQuest() == finalQuest) << "It ends where this test says that it does.";
}

} // namespace
} // namespace inn
