/*
 * Builds the display texts for parties, formations and help items out of format strings and spec
 * tables. FormationTitle puts the level before FormationName, while formation buffs and help items
 * take their wording from passive skills looked up by id and level. Nothing is kept between calls,
 * but the tables behind Specs() must be there first.
 */
#include "heroes/parties/windows/FormationTexts.h"

#include "constants/Looks.h"
#include "data/SpecManagers.h"
#include "data/heroes/HeroGrowthSpecs.h"
#include "data/items/ItemSpecs.h"
#include "data/skills/PassiveSkillSpecManager.h"
#include "data/texts/ConstString.h"
#include "data/texts/LangSpecManager.h"
#include "data/texts/StatNameLangSpecManager.h"
#include "foundation/text/BBCodeType.h"
#include "foundation/text/Format.h"

#include <stdexcept>

namespace inn {

std::string DefaultPartyName(int index) { return Format(ConstString.UI_DefaultPartyName, index + 1); }

std::string FormationName(const FormationSpec& spec) {
    return Specs().FormationUiNameLang->FindByName(spec.UIName);
}

std::string FormationTitle(const FormationSpec& spec) {
    return Format(ClientConstants::FormationNameFormat, spec.Lv, FormationName(spec));
}

std::string FormationBuffStringMaker::GetFormationBuffStringForReinforce(const FormationSpec& spec,
                                                                         bool isBlue) {
    // Both skills are looked up at the formation's own level, so a level-up changes the text even
    // where the skill ids stay the same.
    const auto line = [&](int id) {
        return Specs().StatNameSpec->GetStringOfPassiveSkill(Specs().PassiveSkillSpec->Need(id, spec.Lv),
                                                             isBlue);
    };
    return Format("{0}\n{1}", line(spec.Passive1), line(spec.Passive2));
}

std::string HelpItemStringMaker::HelpItemDescription(const ItemGenBaseSpec* spec, bool) {
    if (!spec)
        return ConstString.UI_PotionSelectAvailable.Value();
    const StatNameLangSpecManager& names = *Specs().StatNameSpec;
    const PassiveSkillSpec& skill = Specs().PassiveSkillSpec->Need(spec->HasPassiveID, 0);
    if (spec->ItemSubCategory != ItemSubCategory::CombatConsumable)
        return names.GetStringOfPassiveSkill(skill, true);

    // The text below prints a single percentage, taken from Attack, so the other four values must
    // equal it exactly.
    for (const float value : {skill.M_Attack, skill.Defense, skill.M_Defense, skill.MaxHP})
        if (value != skill.Attack)
            throw std::runtime_error("포션 스펙 오류!");
    // Argument {4}, the colour code, stands before {3} in the text. Attack is a fraction: 0.25 is
    // shown as 25%.
    return Format("{0}, {1}, {2} [{4}]+{3}%[-]", names.FindByType(ParamType::SumAtk),
                  names.FindByType(ParamType::SumAC), names.FindByType(ParamType::HP), skill.Attack * 100,
                  GetBBCode(BBCodeType::Blue));
}

} // namespace inn
