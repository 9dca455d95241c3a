// From nothing through the tutorials and the story. It stops after the first page of the guest book, unless
// INN_LAST_QUEST names another quest: 40 is the end, and takes about three minutes. INN_DAYS=14 plays two
// weeks more, which shows how the economy holds up. With INN_THOROUGH the player also raises formations and
// skills; INN_SEED=2 brings other drops and offers.
#include "app/account/PlayerData.h"
#include "data/quests/MainQuestSpecs.h"
#include "data/stages/StageSpecs.h"
#include "foundation/time/TimeManager.h"
#include "heroes/HeroData.h"
#include "tests/game/journeys/player/Innkeeper.h"

#include <cstdlib>
#include <ctime>
#include <iostream>

namespace inn {
namespace {

constexpr int explorationQuest = 12, finalQuest = 40, essence = 7106;
constexpr int supplyCrate = 6405, catalysts = 7300,
              weaponRecipes = 7400; // the last two in front of their stars

int Wanted(const char* name, int usually) {
    const char* const wanted = std::getenv(name);
    return wanted ? std::stoi(wanted) : usually;
}

int LastQuest() { return Wanted("INN_LAST_QUEST", 16); }

class MainQuestLine : public Innkeeper {
protected:
    MainQuestLine() {
        Seed([](server::Account& account) { account.DiceSeed = Wanted("INN_SEED", 1); });
        ExpectToDiffer("MaxLevelHeroSet"); // the order of two who reach theirs in the same battle
    }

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

    void Report(const std::string& time) {
        const auto listed = [](const std::vector<Hero>& heroes) {
            std::string list;
            for (const Hero& hero : heroes)
                list += Format(" {0} {1}*{2}+{3}", hero->HeroSpec->UniqueName,
                               static_cast<int>(hero->HeroSpec->Grade) + 1, hero->CurrentLevel,
                               hero->ReinforceLevel);
            return list;
        };
        const auto ownedByStars = [](int kind) {
            std::string list;
            for (int stars = 1; stars <= 5; ++stars)
                list += Format(stars == 1 ? " {0}" : "/{0}", Owned(kind + stars));
            return list;
        };
        const AccountData& account = Player().AccountData;
        std::cout << Format("{0}: {1:0.0} h, {2} battles ({3} lost, {4} repeated), heroes{5}, heirs{6}, ",
                            time, Hours(), battles, defeats, repeats, listed(Fighters()), listed(Heirs()))
                  << Format("inn {0}, {1} gold, {2} gems, {3} stamina, {4} honor, {5} essence, next {6}; ",
                            account.AccountLevel, account.GoldCount, account.GemCount, account.Stamina,
                            account.Mileage, Owned(essence),
                            NextStage() ? std::string(NextStage()->WaveGroupName) : "nothing")
                  << Format("unused: recipes{0}, catalysts{1}, {2} crates; ", ownedByStars(weaponRecipes),
                            ownedByStars(catalysts), Owned(supplyCrate))
                  << Format("{0} s of processor time", std::clock() / CLOCKS_PER_SEC);
        for (const auto& [purpose, gold] : std::exchange(spent, {}))
            std::cout << Format("; {0} gold for {1}", gold, purpose);
        std::cout << Format("; {0} postponed for want of gold\n", std::exchange(postponed, 0)) << std::flush;
    }
    void ReportChapters() const {
        for (const auto& [chapter, tally] : chapters)
            std::cout << Format("{0} dungeon {1}: {2} battles, {3} lost\n", ToText(chapter.first),
                                chapter.second, tally.Fought, tally.Lost);
    }

    const UTCDateTime begun = UTCDateTime::Now();
};

TEST_F(MainQuestLine, IsPlayedWithWhatTheGameHandsOut) {
    isThorough = Wanted("INN_THOROUGH", 0) != 0;
    EnterInn();
    FollowTutorials();
    for (int quest = 1; quest <= LastQuest() && !HasFailure(); ++quest) {
        SCOPED_TRACE(Format("Quest {0}", quest));
        ASSERT_TRUE(CurrentQuest());
        Play(quest);
        Report(Format("Quest {0}", quest));
    }
    for (int day = 1; day <= Wanted("INN_DAYS", 0) && NextStage() && !HasFailure(); ++day) {
        PlayDay();
        Report(Format("Day {0}", day));
    }
    ReportChapters();
    LogInAgain();
    const AccountInfo info = Stored().Info;
    EXPECT_TRUE(LastQuest() < explorationQuest || (info.IsShopTutoCleared && info.IsExplorationTutoCleared))
        << "The story leads through the two late tutorials.";
    EXPECT_EQ(!CurrentQuest(), LastQuest() == finalQuest) << "It ends where this test says that it does.";
}

} // namespace
} // namespace inn
