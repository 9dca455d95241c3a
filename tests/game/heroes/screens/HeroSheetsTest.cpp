#include "data/skills/PassiveSkillSpecManager.h"
#include "data/texts/LangSpecManager.h"
#include "heroes/screens/HeroTexts.h"
#include "heroes/screens/skills/UiWinPopUpSkillDetail.h"
#include "heroes/screens/stats/StatUpdaters.h"
#include "tests/game/heroes/HeroTablesFixture.h"

namespace inn {
namespace {

class HeroSheets : public HeroTablesFixture {
protected:
    template <class Updater> Updater& Lines(int count) {
        auto& lines = Instantiate("UI2/Hero/StatLines")->Add<Updater>();
        lines.LineCount = count;
        return lines;
    }
};

TEST_F(HeroSheets, ChancesHaveThreeDigits) {
    auto& lines = Lines<CurrentBaseStatUpdater>(12);
    const Hero hero = Hire("11_RedHood_01");
    for (const auto& [chance, text] : {std::pair(0.05f, "5.00%"), {0.155f, "15.5%"}, {1.2f, "120%"}}) {
        HeroRow("11_RedHood_01").CriticalDmgBonus = chance;
        lines.UpdateForm(*hero, CurrentBaseStatType::Battle);
        EXPECT_EQ(lines.ValueLabelList[11]->Text, text);
    }
    EXPECT_EQ(lines.NameLabelList[0]->Text, "Attack");
    lines.UpdateForm(*Hire("41_SnowQueen_01"), CurrentBaseStatType::Battle);
    EXPECT_EQ(lines.NameLabelList[0]->Text, "Magic Attack");
}

TEST_F(HeroSheets, ThePreviewReinforcesACopy) {
    auto& preview = Lines<BaseStatUpdater>(40);
    const Hero hero = Hire("11_RedHood_01", 10);
    preview.SetColor("0000FF");
    preview.UpdateFrom(*hero, 20);
    EXPECT_EQ(hero->ReinforceLevel, 0);
    EXPECT_EQ(roster.HeroCount(), 1);

    hero->ReinforceLevel = 20;
    auto& now = Lines<CurrentBaseStatUpdater>(5);
    now.UpdateForm(*hero, CurrentBaseStatType::Summary);
    EXPECT_EQ(preview.ValueLabelList[0]->Text, now.ValueLabelList[0]->Text);
    EXPECT_EQ(preview.ValueLabelList[4]->Text, "[0000FF]" + now.ValueLabelList[4]->Text + "[-]");
    EXPECT_EQ(preview.NameLabelList[39]->Text, "Silence Resistance");
}

TEST_F(HeroSheets, SkillsAreDescribedWithTheirNumbers) {
    CarpetEffectSpec carpet{.DamageValue = 0.5f, .HitCount = 3};
    SkillSpec skill;
    skill.UiDescriptionId = "Sword";
    skill.SkillDamageValue = 1.25f;
    skill.HitCount = 2;
    EXPECT_EQ(DescribeSkill(skill), "Hits an enemy for 250% of the attack.");
    skill.CarpetEffectSpec = &carpet;
    EXPECT_EQ(DescribeSkill(skill), "Hits an enemy for 150% of the attack.");

    PassiveSkillSpec passive{.UiDescriptionId = "Formation_Critical", .CriticalRatio = 0.1f};
    EXPECT_EQ(DescribeSkill(passive), "Critical chance +10%");
}

TEST_F(HeroSheets, EveryHeroHasItsStoryAndEverySkillItsNumbers) {
    const auto expectFilled = [](const std::string& text) {
        EXPECT_TRUE(!text.empty() && text.find('{') == std::string::npos) << text;
    };
    for (const HeroSpec* const spec : specs.HeroSpec->CollectableHeroSpecs()) {
        SCOPED_TRACE(std::string(spec->UniqueName));
        expectFilled(HeroTexts::Name(*spec));
        expectFilled(HeroTexts::Story(*spec));
        expectFilled(specs.HeroPersonailtyDescLangSpec->FindByName(spec->Personality));
        const HeroSkill skills(*spec, {});
        ASSERT_GE(skills.ActiveSkills().size(), 2u);
        expectFilled(DescribeSkill(*skills.ActiveSkills()[1]));
        for (const int id : spec->PassiveSkillIDs)
            if (id != 0)
                expectFilled(DescribeSkill(*specs.PassiveSkillSpec->GetSpecByIdAndLevel(id, 5)));
    }
}

} // namespace
} // namespace inn
