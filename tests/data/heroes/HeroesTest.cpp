/*
 * Checks how heroes are found, ordered, drawn and reloaded, and what raising them costs and
 * brings. Most heroes come from Read, which writes the given table beside a fixed one of
 * characters and builds the manager from both. The tests compare addresses rather than contents,
 * since the manager hands out references and pointers to its own specs, so it has to stay alive
 * while they are used. The growth, formation and cost tables have managers of their own, built
 * inside the tests.
 */
#include "data/heroes/FormationSpecManager.h"
#include "data/heroes/HeroGrowthSpecManagers.h"
#include "data/heroes/HeroSpecManager.h"
#include "engine/resources/Resources.h"
#include "tests/data/TableFixture.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

namespace inn {

using testing::ElementsAre;

class HeroSpecsTest : public TableFixture {
protected:
    HeroSpecManager Read(std::string_view heroes) {
        Write("Heroes", heroes);
        Write("Characters", "UniqueName,GamblingGold\nMiser,1\n");
        return HeroSpecManager("Heroes", "Characters");
    }
};

TEST_F(HeroSpecsTest, LeadAlongTheirLines) {
    const auto heroes = Read("UniqueName,SetID,EvolutionLevel,IsCollectable,UiNameId,Skill1\n"
                             "Squire_02,7,1,true,b,Stab\n"
                             "Squire_01,7,0,true,b,Stab\n"
                             "Copy,7,0,true,A,Stab\n"
                             "Tutorial,7,2,false,a,Stab\n");
    const HeroSpec& first = heroes.FindByName("Squire_01");
    const HeroSpec& second = heroes.FindByName("Squire_02");
    EXPECT_EQ(heroes.FindEvolvedByName("Squire_01"), &second);
    EXPECT_EQ(heroes.FindEvolvedByName(second), nullptr); // the next one cannot be owned
    // Copy has the same set and the same level 0, but Squire_01 stands earlier in the table.
    EXPECT_EQ(heroes.FindBeforeEvolution(second), &first);
    // The number asked for is not the EvolutionLevel of the table: 1 leads to the row with level
    // 0, and 0 leads to none.
    EXPECT_EQ(heroes.FindEvolution(second, 1), &first);
    EXPECT_EQ(heroes.FindEvolution(second, 0), nullptr);
    // The order goes by UiNameId, and the two that share b come with the lower level first, though
    // the table has them the other way round. Tutorial cannot be collected and is left out.
    EXPECT_THAT(heroes.CollectableHeroSpecs(), ElementsAre(&heroes.FindByName("Copy"), &first, &second));
    // The list has ten places even though the table names a single skill.
    EXPECT_EQ(first.SkillSpecNames.size(), 10u);
}

TEST_F(HeroSpecsTest, AreReadAgainWhileSomebodyHoldsOne) {
    auto heroes = Read("UniqueName,BaseFoeType,SetID\nAnn,Friend,1\n");
    // This reference is held across Reload and read afterwards, so the manager must neither
    // destroy nor overwrite the specs it has handed out.
    const HeroSpec& before = heroes.FindByName("Ann");
    Write("Heroes", "UniqueName,BaseFoeType,SetID\nAnn,Friend,2\n");
    // Reload has to meet the new text, so the table is rewritten and unused files are let go
    // before it is called.
    Files().ReleaseUnused();
    heroes.Reload();
    EXPECT_EQ(before.SetID, 1);
    EXPECT_EQ(heroes.FindByName("Ann").SetID, 2);
    EXPECT_THAT(heroes.FriendList(), ElementsAre(&heroes.FindByName("Ann")));
}

TEST_F(HeroSpecsTest, FindTheShareThatADrawFallsInto) {
    // Share i runs from sums[i] up to, but not including, sums[i + 1]. Share 1 runs from 10 to 10
    // and is empty, so a draw of 10 falls into share 2.
    const int sums[] = {0, 10, 10, 30, 100};
    for (const auto& [drawn, index] : {std::pair{0, 0}, {9, 0}, {10, 2}, {99, 3}})
        EXPECT_EQ(HeroSpecManager::FindIndexOfProb(sums, drawn, 0, 4), index) << drawn;
}

TEST_F(HeroSpecsTest, AreFoundByNameSideAndLooks) {
    const auto heroes = Read("UniqueName,BaseFoeType,ActorName\n"
                             "Ann,Friend,Girl\nBen,Citizen,Boy\nCat,Citizen,Girl\nDuke,Noblesse,Lord\n"
                             "Me,User,Keeper\n");
    // Cat has the same actor; the earlier row wins.
    EXPECT_EQ(&heroes.FindByActorName("Girl"), &heroes.FindByName("Ann"));
    EXPECT_EQ(heroes.UserSpec(), &heroes.FindByName("Me"));
    // Miser stands only in the table of characters, so Find covers both tables.
    EXPECT_EQ(heroes.Find("Miser")->GamblingGold, 1);
    EXPECT_THROW(heroes.FindByActorName("Dragon"), std::runtime_error);
    try {
        heroes.FindByName("Eve");
        // Reached only if nothing was thrown, which would otherwise pass unnoticed.
        FAIL();
    } catch (const std::runtime_error& error) {
        EXPECT_STREQ(error.what(), "Failed to find HeroSpecName : Eve");
    }

    // The draws are laid down in advance. The first number, 1, picks Cat, the second of the two
    // citizens when counted from 0.
    Draws.Numbers = {1, 4, 5};
    EXPECT_EQ(heroes.SelectDeliveryMan()->UniqueName, "Cat");
    EXPECT_EQ(heroes.SelectRandomCitizen()->UniqueName, "Ben"); // the heroes come before them
    EXPECT_EQ(heroes.SelectRandomNoblesse()->UniqueName, "Duke");
}

TEST_F(HeroSpecsTest, SayWhatRaisingAHeroCosts) {
    Write("Evolution", "HeroGrade,EvolutionLevel,HeroClassType,Material1,Quantity1,GoldCost\n"
                       "Grade2,1,Dealer,5,3,900\n");
    const HeroEvolutionSpecManager evolution("Evolution");
    const HeroEvolutionSpec* const step = evolution.GetSpec(HeroGrade::Grade2, ClassType::Dealer, 1);
    ASSERT_TRUE(step);
    // The list keeps five places, with 0 where the table names no material.
    EXPECT_THAT(step->Materials, ElementsAre(5, 0, 0, 0, 0));
    EXPECT_EQ(evolution.GetSpec(HeroGrade::Grade2, ClassType::Archer, 1), nullptr);

    Write("Reinforcement", "HeroGrade,HeroClassType,ReinforceLvMin,ReinforceLvMax,Material1,Quantity1\n"
                           "Grade1,Archer,1,9,5,1\nGrade1,Archer,10,99,5,2\n");
    const HeroReinforceSpecManager reinforcement("Reinforcement");
    // Both ends of a level range belong to it, so 9 and 10 fall into different rows and 100 into
    // none.
    EXPECT_EQ(reinforcement.GetSpec(ClassType::Archer, HeroGrade::Grade1, 9)->Quantity1, 1);
    EXPECT_EQ(reinforcement.GetSpec(ClassType::Archer, HeroGrade::Grade1, 10)->Quantity1, 2);
    EXPECT_EQ(reinforcement.GetSpec(ClassType::Archer, HeroGrade::Grade1, 100), nullptr);

    Write("Skills", "HeroGrade,SkillLevel,GoldCost\nGrade1,2,700\n");
    const SkillLevelUpSpecManager skills("Skills");
    EXPECT_EQ(skills.GetSkillLevelUpCost(HeroGrade::Grade1, 2), 700);
    // A missing row gives -1, which cannot be mistaken for a cost of 0.
    EXPECT_EQ(skills.GetSkillLevelUpCost(HeroGrade::Grade1, 3), -1);
}

TEST_F(HeroSpecsTest, GrowStrongerByReinforcement) {
    HeroSpec hero;
    hero.ReinforceCurveType = 2;
    hero.ReinforceGrowthBonus = 0.5f;
    // With curve type 2 the bonus grows with the square of level / 99, so level 9 brings about
    // 0.004 of the 0.5.
    EXPECT_DOUBLE_EQ(HeroReinforceSpecManager::GetBonusIncrementRatioByReinforceLevel(hero, 9),
                     0.5 * (9 / 99.0) * (9 / 99.0));
    hero.ReinforcementLevelMod = 90;
    // The mod is added to the level before the division: 9 + 90 is 99, which brings the whole
    // bonus.
    EXPECT_EQ(HeroReinforceSpecManager::GetBonusIncrementRatioByReinforceLevel(hero, 9), 0.5);
}

TEST_F(HeroSpecsTest, StandInFormations) {
    Write("Formations", "UniqueID,Lv,PositionNumber1,PositionNumber5,Passive2\n10,1,4,9,31\n11,2,4,9,31\n"
                        "20,1,1,2,32\n");
    const FormationSpecManager formations("Formations");
    const FormationSpec& line = *formations.FindByIndex(10);
    // Places count from 0 and the columns from 1, so place 4 reads PositionNumber5. Places outside
    // 0 to 4 give -1.
    EXPECT_EQ(formations.GetFormationPosition(line, 0), 4);
    EXPECT_EQ(formations.GetFormationPosition(line, 4), 9);
    EXPECT_EQ(formations.GetFormationPosition(line, 5), -1);
    EXPECT_EQ(formations.GetFormationPosition(line, -1), -1);
    // An absent first passive leaves a 0, so the second keeps its place.
    EXPECT_THAT(line.PassiveSkillIDs, ElementsAre(0, 31));
    // Row 11 is level 2 of a formation and is not listed; only the rows of level 1 are.
    EXPECT_THAT(formations.GetAllFirstFormationID(), ElementsAre(10, 20));
}

} // namespace inn
