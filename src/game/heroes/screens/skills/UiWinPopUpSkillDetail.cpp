/*
 * Opens a window for one active or passive skill and builds its description. The two DescribeSkill
 * functions fetch a text from the language table and choose which numbers go into it, using the
 * helpers above them to turn raw values into percentages. The order of the arguments to Format has
 * to match the numbered places in the table's texts.
 */
#include "heroes/screens/skills/UiWinPopUpSkillDetail.h"

#include "data/SpecManagers.h"
#include "data/formulas/Shop.h"
#include "data/skills/BuffSpecManager.h"
#include "data/skills/PassiveSkillSpecManager.h"
#include "data/texts/LangSpecManager.h"
#include "engine/core/Bindable.h"
#include "foundation/Rounding.h"
#include "foundation/text/Format.h"

namespace inn {

BINDABLE(UiWinPopUpSkillDetail, UiWindow, ActiveSkillIcon, PassiveSkillIcon, SkillNameLabel, SkillDescLabel);

namespace {

// All hits together: 1.5 damage over 2 hits gives 300.
int DamagePercent(float damageValue, int hitCount) {
    return CommonCalculator::RoundedPercentageValue(damageValue * static_cast<float>(hitCount) * 100);
}

// By how much a buff hastens or slows, or else its main value.
float ValueOfActiveBuff(const BuffSpec& buff) {
    const float speed = buff.AnimationSpeed;
    // A speed of 0 means that the buff has no speed effect; the test also keeps 0 out of the
    // divisions below.
    if (speed == 0)
        return BuffSpecManager::FindMainValue(buff);
    // Expressed as a change in duration: at speed 0.5 an animation takes 100 percent longer, at
    // speed 2 it takes 50 percent less. Both come out positive.
    return static_cast<float>(Rounded(speed < 1 ? 100 / speed - 100 : 100 - 100 / speed));
}

float ValueOfPassiveBuff(const BuffSpec& buff) {
    const float value = BuffSpecManager::FindMainValue(buff);
    // Here the main value is itself a percentage of speed: 125 gives 100 - 80 = 20. The fraction
    // is cut off, not rounded.
    return buff.AnimationSpeed > 0 ? static_cast<float>(Truncated(100 - 10000 / value)) : value;
}

bool IsResistance(ParamType type) {
    // Depends on the order of ParamType: a value declared between these two counts as a
    // resistance.
    return type >= ParamType::ResistBurn && type <= ParamType::ResistSilence;
}

bool IsShare(ParamType type) {
    using enum ParamType;
    // Block and all values ordered before it count as shares, so reordering ParamType changes
    // which numbers are multiplied by 100.
    return type <= Block || type == ManaGain || type == SumAtk || type == SumAC || type == DrainLife;
}

// A share of 0.25 becomes 25. Resistances are converted only if the caller asks for it.
float PassiveValue(const PassiveSkillSpec& skill, ParamType type, bool resistancesInPercent) {
    const float value = PassiveSkillSpecManager::GetMainValueOfSpec(skill, type);
    return IsShare(type) || (resistancesInPercent && IsResistance(type)) ? value * 100 : value;
}

} // namespace

std::string DescribeSkill(const SkillSpec& skill) {
    const std::string text = Specs().SkillDescLangSpec->FindByName(skill.UiDescriptionId);
    const bool isAttack =
        skill.SkillTarget == SkillTargetType::Enemy || skill.SkillTarget == SkillTargetType::EnemyAll;
    // A carpet's own damage and hit count replace those of the skill, and its text has a single
    // place.
    if (const CarpetEffectSpec* const carpet = skill.CarpetEffectSpec; isAttack && carpet)
        return Format(text, DamagePercent(carpet->DamageValue, carpet->HitCount));
    const BuffSpec* const buff = skill.TargetBuffSpec;
    const int percent = DamagePercent(skill.SkillDamageValue, skill.HitCount);
    if (skill.SkillHandler == SkillHandler::Heal && buff)
        return Format(text, percent, buff->Duration, ValueOfActiveBuff(*buff));
    // An attack reports its damage only, even if it also carries a buff. A heal gets here when it
    // has no buff.
    if (isAttack || skill.SkillHandler == SkillHandler::Heal)
        return Format(text, percent);
    return buff ? Format(text, buff->Duration, ValueOfActiveBuff(*buff)) : text;
}

std::string DescribeSkill(const PassiveSkillSpec& skill) {
    const std::string text = Specs().SkillDescLangSpec->FindByName(skill.UiDescriptionId);
    // Two parameters fill two places, and only the first has a resistance turned into percent.
    if (skill.SkillType == PassiveSkillType::Advanced)
        return Format(text, PassiveValue(skill, skill.FirstParameter, true),
                      PassiveValue(skill, skill.SecondParameter, false));
    if (const ParamType type = PassiveSkillSpecManager::GetTypeOfSpec(skill); type != ParamType::Invalid)
        return Format(text, PassiveValue(skill, type, true));
    // With no stat of its own, the skill is described by a buff, which is looked up under the same
    // id as the description.
    const BuffSpec* const buff = Specs().BuffSpecManager->Find(skill.UiDescriptionId);
    return buff ? Format(text, buff->Duration, ValueOfPassiveBuff(*buff)) : text;
}

Ref<UiWinPopUpSkillDetail> UiWinPopUpSkillDetail::Create(const SkillSpec* activeSkillSpec,
                                                         const PassiveSkillSpec* passiveSkillSpec,
                                                         int skillLevel, bool passiveEnabled) {
    if (!activeSkillSpec && !passiveSkillSpec)
        return {};
    const auto window = Push<UiWinPopUpSkillDetail>("UI2/Window/SkillDetail/WinPopUpSkillDetail");
    if (activeSkillSpec)
        window->ShowActive(*activeSkillSpec, skillLevel);
    else
        window->ShowPassive(*passiveSkillSpec, skillLevel, passiveEnabled);
    window->Show();
    return window;
}

void UiWinPopUpSkillDetail::ShowActive(const SkillSpec& skill, int level) {
    SkillNameLabel->Text = Specs().SkillNameLangSpec->FindByName(skill.UiNameId);
    SkillDescLabel->Text = DescribeSkill(skill);
    // No click handler, so a tap on the icon inside this window does not open another one.
    ActiveSkillIcon->Icon().UpdateFrom(&skill, level, false);
    PassiveSkillIcon->Icon().Hide();
}

void UiWinPopUpSkillDetail::ShowPassive(const PassiveSkillSpec& skill, int level, bool enabled) {
    SkillNameLabel->Text = Specs().SkillNameLangSpec->FindByName(skill.UiNameId);
    SkillDescLabel->Text = DescribeSkill(skill);
    PassiveSkillIcon->Icon().UpdateFrom(skill, level, false, enabled);
    ActiveSkillIcon->Icon().Hide();
}

} // namespace inn
