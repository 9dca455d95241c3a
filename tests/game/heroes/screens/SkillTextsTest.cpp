// What the descriptions of skills promise, compared with the rows behind them.
#include "battle/skills/HeroActorSkillHandler.h"
#include "data/skills/BuffSpec.h"
#include "data/skills/PassiveSkillSpecManager.h"
#include "data/skills/SkillSpecManager.h"
#include "heroes/screens/skills/UiWinPopUpSkillDetail.h"
#include "tests/game/heroes/HeroTablesFixture.h"

#include <gmock/gmock.h>

#include <regex>

namespace inn {
namespace {

using Numbers = std::vector<double>;

class SkillTexts : public HeroTablesFixture {
protected:
    static Numbers NumbersIn(const std::string& text) {
        static const std::regex number(R"(\d+(\.\d+)?)");
        Numbers found;
        for (std::sregex_iterator at(text.begin(), text.end(), number), end; at != end; ++at)
            found.push_back(std::stod(at->str()));
        return found;
    }
    static auto AreAbout(const Numbers& numbers) {
        return testing::Pointwise(testing::DoubleNear(0.51), numbers); // some are rounded
    }
};

constexpr struct {
    const char* Words;
    float BuffColumns::* Value;
} promises[]{{"attack is", &BuffColumns::Attack},
             {"defense is", &BuffColumns::Defence},
             {"healed", &BuffColumns::Heal},
             {"bounce back", &BuffColumns::ReflectDamage}};

TEST_F(SkillTexts, ActiveSkillsDoWhatTheySayAndMoreOfItAtEachLevel) {
    std::map<std::string, double> levelBefore;
    const SpecLoader<SkillSpec> rows("SkillSpec_Data");
    for (const SkillSpec& row : rows.Rows()) {
        const SkillSpec& skill = *specs.SkillSpec->FindByNameAndLevel(row.SkillName, row.Level);
        const std::string text = DescribeSkill(skill);
        const Numbers shown = NumbersIn(text);
        if (shown.empty())
            continue;
        SCOPED_TRACE(Format("{0} {1}: {2}", skill.SkillName, skill.Level, text));

        Numbers done;
        if (const CarpetEffectSpec* const carpet = skill.CarpetEffectSpec)
            done = {100.0 * carpet->DamageValue * carpet->HitCount};
        else if (skill.SkillDamageValue > 0)
            done = {100.0 * skill.SkillDamageValue * skill.HitCount};
        if (const BuffSpec* const buff = skill.TargetBuffSpec; buff && IsForOwnSide(skill)) {
            done.push_back(buff->Duration);
            for (const auto& [words, value] : promises) {
                const bool isPromised = text.find(words) != std::string::npos;
                EXPECT_EQ(isPromised, buff->*value > 0) << words;
                if (isPromised && done.size() < shown.size())
                    done.push_back(100.0 * buff->*value);
            }
        }
        EXPECT_THAT(shown, AreAbout(done));
        EXPECT_GT(shown.back(), std::exchange(levelBefore[skill.SkillName], shown.back()));
    }
}

TEST_F(SkillTexts, PassiveSkillsRaiseWhatTheySay) {
    using Skill = PassiveSkillSpec;
    const SpecLoader<Skill> rows("SkillSpec_PassiveSkill");
    for (const Skill& skill : rows.Rows()) {
        Numbers raised;
        for (float Skill::* const value :
             {&Skill::Attack, &Skill::M_Attack, &Skill::Defense, &Skill::M_Defense, &Skill::CriticalRatio,
              &Skill::CriticalDamageRatio, &Skill::CreateMana, &Skill::Accuracy, &Skill::EvadeChance,
              &Skill::MaxHP, &Skill::BlockChance, &Skill::DrainLife, &Skill::HeroExp, &Skill::FindBonusRate})
            if (skill.*value > 0)
                raised.push_back(100.0 * skill.*value);
        const std::string text = DescribeSkill(skill);
        SCOPED_TRACE(Format("{0} {1}: {2}", skill.ID, skill.Level, text));
        ASSERT_THAT(NumbersIn(text), testing::SizeIs(1));
        EXPECT_THAT(raised, testing::Each(testing::DoubleNear(NumbersIn(text).front(), 0.01)));
    }
}

TEST_F(SkillTexts, DecimalsHaveTheMarkOfTheLanguage) {
    specs.Reader.Language = LanguageType::Indonesian;
    specs.ConstStringDataSpecManager->Reload(LanguageType::Indonesian);
    const auto expectMark = [](const std::string& text) {
        EXPECT_FALSE(std::regex_search(text, std::regex(R"(\d\.\d)"))) << text;
    };
    const SpecLoader<SkillSpec> active("SkillSpec_Data");
    for (const SkillSpec& row : active.Rows())
        expectMark(DescribeSkill(*specs.SkillSpec->FindByNameAndLevel(row.SkillName, row.Level)));
    const SpecLoader<PassiveSkillSpec> passive("SkillSpec_PassiveSkill");
    for (const PassiveSkillSpec& skill : passive.Rows())
        expectMark(DescribeSkill(skill));
}

TEST_F(SkillTexts, TheWholePartyHasItsOwnerAndItsMages) {
    const auto worth = [](const Hero& hero, bool isHealth) {
        return isHealth ? static_cast<double>(hero->Parameters.MaxHP(false))
                        : hero->Parameters.Attack(false, hero->HeroType);
    };
    int tried = 0;
    for (const HeroSpec* const owner : specs.HeroSpec->CollectableHeroSpecs())
        for (const int id : owner->PassiveSkillIDs) {
            const PassiveSkillSpec* const skill = specs.PassiveSkillSpec->GetSpecByIdAndLevel(id, 1);
            const std::string text = skill ? DescribeSkill(*skill) : "";
            if (text.find("whole party") == std::string::npos)
                continue;
            ++tried;
            SCOPED_TRACE(Format("{0}: {1}", owner->UniqueName, text));
            const bool isHealth = text.find("health") != std::string::npos;
            const HeroDataList party{Hire(owner->UniqueName, 20), Hire("11_RedHood_01", 20),
                                     Hire("43_BroomApprentice_01", 20)};
            for (const Hero& hero : party) {
                party.front()->HeroSkill.ResetSkill({.SkillLevel = 1});
                hero->Parameters.InitBuffs();
                const double before = worth(hero, isHealth);
                party.front()->HeroSkill.ResetSkill({.SkillLevel = 1, .PassiveSkillIDs = {id}});
                hero->Parameters.SetPartyBuffPassiveSkillValue(party);
                EXPECT_NEAR(worth(hero, isHealth) / before, 1 + NumbersIn(text).front() / 100, 0.003)
                    << hero->HeroSpec->UniqueName;
            }
        }
    EXPECT_GT(tried, 0);
}

} // namespace
} // namespace inn
