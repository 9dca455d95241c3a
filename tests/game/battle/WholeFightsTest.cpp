// Fights from the first step to the last blow, with everybody of the tables.
#include "app/GameInstance.h"
#include "battle/rules/BattleProcedure.h"
#include "battle/rules/HeroActorBuffControl.h"
#include "battle/skills/ActiveSkillController.h"
#include "data/SpecManagers.h"
#include "data/heroes/HeroSpecManager.h"
#include "foundation/log/LoggerYelt.h"
#include "tests/game/support/BattleFixture.h"
#include "world/actors/states/HeroActorState.h"

#include <gmock/gmock.h>

#include <future>
#include <set>

namespace inn {
namespace {

// What is written to the log while it lives.
class LogLines {
public:
    // Listens first and then sends "first", which throws away any line still on its way from
    // before. What stays is only what was written between the two marks.
    LogLines() {
        token = LoggerYelt::NewMessage() += [this](LogTypes, const std::string& line, UTCDateTime) {
            if (line == "first")
                lines.clear();
            else if (line == "last")
                done.set_value();
            else
                lines.push_back(line);
        };
        LoggerYelt::Warning("first");
    }
    // The logger goes on without this object, and the listener holds this.
    ~LogLines() { LoggerYelt::NewMessage().Remove(token); }

    // Lines may arrive later than they are written, so it sends "last" and waits until that has
    // come through; all earlier lines are then in the list. It works once per object, since a
    // promise can be fulfilled only once.
    std::vector<std::string> Take() {
        LoggerYelt::Warning("last");
        done.get_future().wait();
        return lines;
    }

private:
    LogObservers::Token token{};
    std::vector<std::string> lines;
    std::promise<void> done;
};

class WholeFights : public BattleFixture {
protected:
    using Actors = std::vector<Ref<HeroActor>>;

    // Eight numbers in a fixed order: four rates, then attack and defence for each of the two
    // types. Two lists can thus be compared as a whole.
    static std::vector<float> StatsOf(const HeroData& hero) {
        const ActorParameter& stats = hero.Parameters;
        std::vector<float> all{stats.Critical(), stats.Dodge(), stats.Block(), stats.Accuracy()};
        for (const HeroType type : {HeroType::Physical, HeroType::Magical})
            for (const int value : {stats.Attack(false, type), stats.Defence(false, type)})
                all.push_back(static_cast<float>(value));
        return all;
    }

    // Nobody dies but by a bomb of its own, so that each comes to use all that it has.
    void FightUntilAllSkillsAreUsed(const Actors& all) {
        // Kept by the names of hero and skill, so two actors of one kind share their entries and
        // either may strike one off.
        std::set<std::pair<std::string, std::string>> unused;
        // Holds the data itself, so that the values can still be compared when a bomber's actor is
        // gone.
        std::map<std::shared_ptr<HeroData>, std::vector<float>> base;
        for (const Ref<HeroActor>& actor : all) {
            base[actor->HeroData] = StatsOf(*actor->HeroData);
            actor->Status.AccumAllActiveSkillCool(6);
            // The bomb goblin's Hammer is left out, so the fight does not wait for it.
            for (const SkillSpec* const skill : actor->HeroData->HeroSkill.ActiveSkills())
                if (skill->SkillName != "Hammer" || actor->HeroData->HeroSpec->UniqueName != "BombGoblin_01")
                    unused.emplace(actor->HeroData->HeroSpec->UniqueName, skill->SkillName);
        }
        Begin();
        // Stops after 3600 frames at the latest; whatever is still in the set then fails the test
        // by name.
        for (int frame = 0; frame < 60 * 60 && !unused.empty(); ++frame) {
            FireSkills();
            for (const Ref<HeroActor>& actor : all) {
                if (!actor)
                    continue;
                Life(actor) = 1'000'000;
                // A chosen skill counts only once its owner is attacking. Death counts too, for
                // the bomber who dies by its own skill.
                if (actor->CurrentSkillSpec && (actor->actorState->IsAttacking() || !actor->AmIAlive))
                    unused.erase({actor->HeroData->HeroSpec->UniqueName, actor->CurrentSkillSpec->SkillName});
            }
            Frame();
        }
        EXPECT_THAT(unused, testing::IsEmpty());
        Advance(5); // the last of them strike
        // Once all buffs are cleared the numbers must equal the first ones exactly, so a buff that
        // takes back a little more or less than it gave is found.
        for (const auto& [hero, stats] : base) {
            if (hero->Actor)
                hero->Actor->buffControl->ClearAll();
            EXPECT_EQ(StatsOf(*hero), stats) << hero->HeroSpec->UniqueName;
        }
        ClearStage();
    }

    // Who struck whom for how much, and when.
    std::string PartyAgainstTheLich(std::uint32_t seed, const std::function<void(int)>& eachFrame = {}) {
        // Names and places go in step: the first hero stands at 1, the second at 3, the last at 7.
        int place = 0, frame = 0;
        for (const char* const name :
             {"22_Grumm_02", "13_Rumpel_02", "31_Wren_02", "41_SnowQueen_02", "54_Alice_02"})
            Friend(name, std::array{1, 3, 6, 8, 7}[place++], 12)->Status.AccumAllActiveSkillCool(8);
        Enemy("Lich_01", 7, 14)->Status.AccumAllActiveSkillCool(10);
        Enemy("Skeleton_01", 0, 14);
        Enemy("Spider_01", 5, 14);
        // Seeded after everybody is placed, so numbers drawn during the setup do not shift the
        // fight. Both generators need it, or the story would differ from run to run.
        engine.SetRandom(SharedGenerator::Make(seed));
        engine.SetRandom(LooseGenerator::Make(seed));

        std::string story;
        const auto listener = BattleProcedure::Damage +=
            [&](HeroData& attacker, HeroData& defender, int value) {
                story += Format("{0}: {1} {2} {3}\n", frame, attacker.HeroSpec->UniqueName,
                                defender.HeroSpec->UniqueName, value);
            };
        Begin();
        // Ends with the last enemy or after 5400 frames, and the check below tells which.
        for (; frame < 90 * 60 && stage->GetLiveEnemyInBattleCount() > 0; ++frame) {
            FireSkills();
            // The callback replaces the frame, so it has to advance the game itself.
            eachFrame ? eachFrame(frame) : Frame();
        }
        // The listener refers to local variables and must be gone before they are. Blows in the 3
        // seconds that follow are not part of the story.
        BattleProcedure::Damage.Remove(listener);
        EXPECT_EQ(stage->GetLiveEnemyInBattleCount(), 0);
        Advance(3);
        ClearStage();
        return story;
    }
};

TEST_F(WholeFights, EverybodyUsesEverySkillWithoutALogLineAndKeepsNoBuff) {
    std::vector<std::string> heroes, monsters;
    for (const HeroSpec& row : Specs().HeroSpec->HeroList()) {
        if (row.IsCollectable &&
            row.EvolutionLevel == 4) // the earlier stages have the same, and fewer passives
            heroes.emplace_back(row.UniqueName);
        else if (row.BaseFoeType == ActorFoeType::Enemy)
            monsters.emplace_back(row.UniqueName);
    }
    // Guards against a table that was read only in part, and keeps the remainders below from
    // dividing by zero.
    ASSERT_GE(heroes.size(), 20u);
    ASSERT_GE(monsters.size(), 16u);
    LogLines log;
    // Goes on until both lists are used up, and the shorter one starts over. With 21 heroes there
    // are five fights, and the last takes number 20 and then 0 to 3 again.
    for (std::size_t fight = 0; fight * 5 < heroes.size() || fight * 4 < monsters.size(); ++fight) {
        Actors all;
        for (int place = 0; place < 5; ++place)
            all.push_back(Friend(heroes[(fight * 5 + place) % heroes.size()], place * 2));
        for (int place = 0; place < 4; ++place)
            all.push_back(Enemy(monsters[(fight * 4 + place) % monsters.size()], place * 2 + 1));
        FightUntilAllSkillsAreUsed(all);
    }
    EXPECT_THAT(log.Take(), testing::IsEmpty());
}

// Each in a game of its own, since the people of the inn draw from the same generators.
class FreshGame : public WholeFights {
public:
    std::string Fight(std::uint32_t seed) {
        const std::string story = PartyAgainstTheLich(seed);
        // This object is made by hand and not run by the test framework, so nobody else would call
        // it.
        TearDown();
        return story;
    }
    // The framework's base class leaves this abstract; without a body no object could be made.
    void TestBody() override {}
};

TEST(RepeatedFights, TheSameSeedsGiveTheSameFight) {
    const std::string first = FreshGame().Fight(7);
    // Compared as a bool, so that a failure does not print two whole fights.
    EXPECT_TRUE(FreshGame().Fight(7) == first);
    // Without this the test would also pass if the seed had no effect at all.
    EXPECT_FALSE(FreshGame().Fight(8) == first);
}

TEST_F(WholeFights, APartyThatIsWatchedBeatsABoss) {
    WatchStage();
    PartyAgainstTheLich(7, [this](int frame) {
        // Takes a picture at frames 49, 99 and so on up to 799, named fight-10 to fight-25. Two
        // digits throughout keep them in order.
        frame % 50 == 49 && frame < 800 ? Screenshot(Format("fight-{0}", 10 + frame / 50)) : Frame();
    });
    EXPECT_GT(screen->Flashes, 0);
    EXPECT_GE(screen->Mana.size(), 5u);
}

} // namespace
} // namespace inn
