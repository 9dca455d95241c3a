/*
 * Checks how buffs, skills and passive skills are linked and summed up for display. Buffs are
 * loaded first and put into specs, because skills resolve the buff names in their rows to pointers
 * into that manager. Names that lead nowhere leave a null pointer and a line in the log. TakeLog
 * also empties the log, so each check sees just what was written since the one before.
 */
#include "data/SpecManagers.h"
#include "data/skills/BuffSpecManager.h"
#include "data/skills/PassiveSkillSpecManager.h"
#include "data/skills/SkillSpecManager.h"
#include "engine/resources/Resources.h"
#include "tests/data/TableFixture.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

namespace inn {

using testing::ElementsAre;
using testing::HasSubstr;

using SkillsTest = TableFixture;

TEST_F(SkillsTest, LeadToWhatTheyLeaveBehind) {
    // Burn and Ash point to each other, so the links cannot all be resolved while the rows are
    // still being read. The second Ash is logged and ignored: its Heal of 9 does not replace the 0
    // of the first.
    Write("Buffs",
          "UniqueName,NextBuff,RelayBuff,Heal\nBurn,Ash,None,0.5\nAsh,None,Burn,0\nLost,Nowhere,None,0\n"
          "Ash,None,None,9\n");
    SpecManagers specs;
    specs.BuffSpecManager = std::make_shared<BuffSpecManager>("Buffs");
    const BuffSpec* const burn = specs.BuffSpecManager->Find("Burn");
    const BuffSpec* const ash = specs.BuffSpecManager->Find("Ash");
    EXPECT_EQ(burn->NextBuffSpec, ash);
    EXPECT_EQ(ash->RelayBuffSpec, burn);
    EXPECT_EQ(ash->Heal, 0);
    EXPECT_EQ(burn->MulBuffs.Count(), 15);
    EXPECT_EQ(burn->MulBuffs.At(ParamType::Regeneration), 0.5f);
    EXPECT_THAT(TakeLog(), ElementsAre(HasSubstr("Ash"), HasSubstr("Nowhere"), HasSubstr("Nowhere")));

    Write("Skills", "SkillName,Level,TargetBuffName,CancelBuffName,CarpetEffect\n"
                    "Fire,1,Burn,None,Flames\nFire,2,Burn,Ash,None\nIce,1,Frost,None,Floe\n");
    Write("Carpets", "UniqueName,HitCount\nFlames,1\nFlames,2\n");
    SkillSpecManager skills("Skills", "Carpets", specs);
    // Frost is reported twice for its one row and the missing carpet once. The word None means no
    // link and is not reported.
    EXPECT_THAT(TakeLog(), ElementsAre(HasSubstr("Frost"), HasSubstr("Frost"), HasSubstr("Floe")));
    const SkillSpec* const fire = skills.FindByNameAndLevel("Fire", 1);
    EXPECT_EQ(fire->TargetBuffSpec, burn);
    EXPECT_EQ(fire->CancelBuff, nullptr);
    EXPECT_EQ(fire->CarpetEffectSpec->HitCount, 2); // the later one counts
    EXPECT_EQ(skills.FindByNameAndLevel("Fire", 2)->CancelBuff, ash);
    // A level that is missing falls back to level 1, not to the nearest one, which would be 2.
    EXPECT_EQ(skills.FindByNameAndLevel("Fire", 3), fire);
    EXPECT_EQ(skills.FindByName("Fire").size(), 2u);

    EXPECT_EQ(skills.FindByNameAndLevel("", 1), nullptr); // an empty place among a hero's skills
    EXPECT_THAT(TakeLog(), ElementsAre());
    EXPECT_EQ(skills.FindByNameAndLevel("Wind", 1), nullptr);
    EXPECT_THAT(TakeLog(), ElementsAre("Error Failed to Find from SkillNameLevelMap : Wind"));

    Write("Skills", "SkillName,Level,TargetBuffName,CancelBuffName,CarpetEffect\n"
                    "Fire,1,None,None,None\nWind,1,None,None,None\n");
    Files().ReleaseUnused();
    skills.Reload();
    // The reload must keep the existing spec objects, since others may hold pointers to them; new
    // skills such as Wind are added.
    EXPECT_EQ(skills.FindByNameAndLevel("Fire", 1), fire);
    EXPECT_NE(skills.FindByNameAndLevel("Wind", 1), nullptr);
    EXPECT_THAT(TakeLog(), ElementsAre(testing::StartsWith("Log "))) << "The server need not hear of it.";
}

TEST_F(SkillsTest, NameTheFirstValueOfABuff) {
    const auto shown = [](auto fill) {
        BuffSpec buff;
        fill(buff);
        return BuffSpecManager::FindMainValue(buff);
    };
    // The fields are tried in a fixed order and the first above 0 is shown. Heal comes before
    // Attack and is a share, so 0.05 becomes 5 percent and the 0.2 is ignored. Shield is an amount
    // and stays 300. A negative value does not count, which leaves 0.
    EXPECT_FLOAT_EQ(shown([](BuffSpec& buff) { buff.Heal = 0.05f, buff.Attack = 0.2f; }), 5);
    EXPECT_EQ(shown([](BuffSpec& buff) { buff.Shield = 300, buff.KnockBack = 1; }), 300);
    EXPECT_EQ(shown([](BuffSpec& buff) { buff.Attack = -1; }), 0);
}

TEST_F(SkillsTest, RaiseOneValueOrBothKinds) {
    const PassiveSkillSpec both{.Attack = 0.1f, .M_Attack = 0.1f}, mana{.MaxMana = 50};
    EXPECT_EQ(PassiveSkillSpecManager::GetTypeOfSpec(both), ParamType::SumAtk);
    // When both kinds of attack are raised they are shown as one type, and its value is that of
    // one kind, 0.1, not the sum of 0.2.
    EXPECT_EQ(PassiveSkillSpecManager::GetMainValueOfSpec(both, ParamType::SumAtk), 0.1f);
    EXPECT_EQ(PassiveSkillSpecManager::GetTypeOfSpec(mana), ParamType::ManaMax);
    EXPECT_EQ(PassiveSkillSpecManager::GetMainValueOfSpec(mana, ParamType::ManaMax), 50);
    EXPECT_EQ(PassiveSkillSpecManager::GetTypeOfSpec({}), ParamType::Invalid);
}

} // namespace inn
