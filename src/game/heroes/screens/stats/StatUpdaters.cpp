/*
 * Writes a hero's stats into lines of name and value labels. Fill in the base class makes the
 * lines and walks a list of stat types, while a function from the caller turns each type into
 * text. CurrentBaseStatUpdater shows the hero as it is now, with the list chosen by type.
 * BaseStatUpdater previews another reinforcement level by changing a temporary copy of the hero,
 * and formats some values differently.
 */
#include "heroes/screens/stats/StatUpdaters.h"

#include "app/GlobalObjectHolder.h"
#include "app/account/PlayerData.h"
#include "constants/ClientConstants.h"
#include "data/SpecManagers.h"
#include "data/texts/ConstString.h"
#include "data/texts/StatNameLangSpecManager.h"
#include "engine/core/Bindable.h"
#include "engine/core/Engine.h"
#include "engine/ui/Layout.h"
#include "facilities/bedroom/BedManager.h"
#include "foundation/Rounding.h"
#include "foundation/text/Format.h"
#include "heroes/HeroData.h"
#include "heroes/HeroDataManager.h"
#include "heroes/icons/HeroSpriteNames.h"
#include "wire/Heroes.h"

namespace inn {

BINDABLE(StatLineList, Component, LineCount);
BINDABLE(CurrentBaseStatUpdater, StatLineList, AbbreviationDescLabel);
BINDABLE(BaseStatUpdater, StatLineList, bbCode);

namespace {

using enum ParamType;

// The order in these arrays is the order of the lines on screen. This one also decides which stats
// PreviewValue can show, and the preview's longer list begins with it.
constexpr ParamType SummaryParamTypes[]{
    SumAtk,    PhysicalAC,   MagicalAC,  HP,       ExplorationPoint, BlacksmithPoint,
    CookPoint, AlchemyPoint, BuildPoint, Critical, CriticalDmg,      ManaMax,
    ManaGain,  Hit,          Dodge,      Block,    BlockDmg};
constexpr ParamType BattleParamTypes[]{SumAtk, PhysicalAC, MagicalAC, HP,       ManaMax,  ManaGain,
                                       Hit,    Dodge,      Block,     BlockDmg, Critical, CriticalDmg};
constexpr ParamType ResistParamTypes[]{ResistBurn,    ResistPoison,    ResistBleed,
                                       ResistPetrify, ResistStun,      ResistKnockback,
                                       ResistFreeze,  ResistConfusion, ResistSilence};
constexpr ParamType BattleSupportParamTypes[]{EnemyPAtkReduction,
                                              EnemyMAtkReduction,
                                              EnemyPDefDown,
                                              EnemyMDefDown,
                                              EnemyHitChanceReduction,
                                              EnemyBlockDown,
                                              EnemyBlockShieldReduction,
                                              EnemyDodgeDown,
                                              EnemyCriticalReduction,
                                              EnemyCriticalDmgReduction,
                                              AggroReduction,
                                              AggroBonus,
                                              RegenerationBonus};
// Besides being a list of its own, this tells PreviewValue which stats are work points.
constexpr ParamType LivingParamTypes[]{ExplorationPoint, BlacksmithPoint, CookPoint, AlchemyPoint,
                                       BuildPoint};

bool IsIn(std::span<const ParamType> group, ParamType type) {
    return std::ranges::find(group, type) != group.end();
}

// Always three digits.
std::string Percent(float share) {
    const float value = share * 100;
    // A share of 0.0523 gives 5.23%, 0.5 gives 50.0% and 1.25 gives 125%.
    return Format(value >= 100 ? "{0:000}%" : value >= 10 ? "{0:00.0}%" : "{0:0.00}%", value);
}

// The fraction is dropped before formatting, so 1234.9 counts as 1234 and is not rounded up.
std::string Whole(float value) { return Format("{0:n0}", Truncated<std::int64_t>(value)); }

std::string WorkPower(double power) { return Format("{0:0.0}", power); }

// Mana gain is worked out for a particular skill, here the hero's first active one. Without it the
// result is 0.
float ManaGainOf(const HeroData& hero) {
    const auto& skills = hero.HeroSkill.ActiveSkills();
    return skills.empty() || !skills[0] ? 0 : hero.Parameters.ManaGain(*skills[0]);
}

// Takes the text from the hero's computed parameters, or from its production power for the five
// kinds of work. Resistances and support stats share one path, as percentages, and a type in none
// of the groups gives a plain 0.
std::string PresentValue(const HeroData& hero, ParamType type) {
    const ActorParameter& stats = hero.Parameters;
    switch (type) {
    case SumAtk: return Format("{0:n0}", stats.Attack(false, hero.HeroType));
    case PhysicalAC: return Format("{0:n0}", stats.Defence(false, HeroType::Physical));
    case MagicalAC: return Format("{0:n0}", stats.Defence(false, HeroType::Magical));
    case HP: return Whole(static_cast<float>(stats.MaxHP()));
    case ManaMax: return std::to_string(stats.MaxMana());
    case ManaGain: return Format("{0}", ManaGainOf(hero));
    case Hit: return Percent(stats.Accuracy());
    case Dodge: return Percent(stats.Dodge());
    case Critical: return Percent(stats.Critical());
    case CriticalDmg: return Percent(stats.CriticalDamage());
    case Block: return Percent(stats.Block());
    case BlockDmg: return Percent(stats.BlockReduceDamage());
    case ExplorationPoint: return WorkPower(hero.ExplorationProductionPower());
    case BlacksmithPoint: return WorkPower(hero.BlacksmithProductionPower());
    case CookPoint: return WorkPower(hero.CookProductionPower());
    case AlchemyPoint: return WorkPower(hero.AlchemyProductionPower());
    case BuildPoint: return WorkPower(hero.BuildProductionPower());
    default:
        return IsIn(ResistParamTypes, type) || IsIn(BattleSupportParamTypes, type)
                   ? Percent(stats.GetAbsoluteValueCommon(false, type))
                   : "0";
    }
}

// It knows the summary only, and shows plain points for the five kinds of work.
std::string PreviewValue(const HeroData& hero, ParamType type) {
    // Support stats and resistances are in the preview's list but not in the summary, so their
    // lines read 0.00%.
    if (!IsIn(SummaryParamTypes, type))
        return Percent(0);
    // Has to come before the call of PresentValue, which would give the production power with one
    // decimal instead of the points.
    if (IsIn(LivingParamTypes, type))
        return Whole(hero.Parameters.GetAbsoluteValueCommon(false, type));
    // A mana gain of 7.5 is shown as 7 here, but with its fraction by PresentValue.
    return type == ManaGain ? Whole(ManaGainOf(hero)) : PresentValue(hero, type);
}

// SumAtk stands for whichever attack the hero uses, so its line is named after magical attack for
// a magical hero and physical attack for the others.
const Text& StatName(const HeroData& hero, ParamType type) {
    const ParamType attack = hero.HeroType == HeroType::Magical ? MagicalAtk : PhysicalAtk;
    return Specs().StatNameSpec->FindByType(type == SumAtk ? attack : type);
}

} // namespace

// BattlePower has no case and gets an empty list; Fill then writes just the battle power line. The
// spans point to constant arrays, so they stay valid.
std::span<const ParamType> CurrentBaseStatTypeProcedure::GetTypeList(CurrentBaseStatType type) {
    switch (type) {
    case CurrentBaseStatType::Summary: return SummaryParamTypes;
    case CurrentBaseStatType::Battle: return BattleParamTypes;
    case CurrentBaseStatType::Resist: return ResistParamTypes;
    case CurrentBaseStatType::BattleSupport: return BattleSupportParamTypes;
    case CurrentBaseStatType::Living: return LivingParamTypes;
    default: return {};
    }
}

// --- Lines

void StatLineList::MakeLines() {
    // Makes only the lines still lacking, so repeated calls add nothing. Both label lists grow
    // together, and one index finds the name and the value of a line.
    while (std::ssize(NameLabelList) < LineCount) {
        Widget& line = *Instantiate<Widget>("UI2/Hero/StatLine", Owner());
        // The new line takes the size of a grid cell, so the owner must have a Grid.
        line.Size = Owner().Get<Grid>()->Cell;
        NameLabelList.push_back(line.Owner().Find("StatName")->Get<Label>());
        ValueLabelList.push_back(line.Owner().Find("StatValue")->Get<Label>());
    }
}

void StatLineList::SetLine(std::size_t line, std::string name, std::string value) {
    NameLabelList.at(line)->Text = std::move(name);
    ValueLabelList.at(line)->Text = std::move(value);
}

void StatLineList::Fill(const HeroData& hero, bool withBattlePower, std::span<const ParamType> types,
                        const ValueText& valueOf) {
    MakeLines();
    std::size_t line = 0;
    if (withBattlePower)
        SetLine(line++, ConstString.UI_BattlePower,
                BattlePowerTextProcedure::BattlePowerText(hero.Parameters.BattlePower()));
    for (const ParamType type : types) {
        // Types beyond the last line are dropped without an error, and MAX ends a list early.
        // Lines that are not reached keep the text they had.
        if (line == NameLabelList.size() || type == MAX)
            return;
        // Invalid works as a spacer: it uses up a line and leaves it blank.
        if (type == Invalid)
            SetLine(line++, "", "");
        else
            SetLine(line++, StatName(hero, type), valueOf(type));
    }
}

void StatLineList::Clear() {
    for (std::size_t line = 1; line < NameLabelList.size(); ++line)
        SetLine(line, "", "");
}

// --- Now

void CurrentBaseStatUpdater::UpdateForm(const HeroData& heroData, CurrentBaseStatType type) {
    // The label is optional in the template, and is shown only when the game's language is
    // English.
    if (AbbreviationDescLabel)
        AbbreviationDescLabel->Owner().SetActive(Specs().Reader.Language == LanguageType::English);
    const bool withBattlePower =
        type == CurrentBaseStatType::Summary || type == CurrentBaseStatType::BattlePower;
    Fill(heroData, withBattlePower, CurrentBaseStatTypeProcedure::GetTypeList(type),
         [&](ParamType stat) { return PresentValue(heroData, stat); });
}

void CurrentBaseStatUpdater::Clear() {
    StatLineList::Clear();
    if (AbbreviationDescLabel)
        AbbreviationDescLabel->Text.clear();
}

// --- The preview

const std::vector<ParamType> BaseStatUpdater::BattleParamTypes = [] {
    // The 17 summary stats come first, then 13 support stats in an order of their own, then 9
    // resistances. With the battle power line, 40 lines are needed to show them all.
    std::vector<ParamType> types(std::begin(SummaryParamTypes), std::end(SummaryParamTypes));
    types.insert(types.end(),
                 {EnemyPDefDown, EnemyMDefDown, EnemyDodgeDown, EnemyBlockDown, EnemyBlockShieldReduction,
                  AggroReduction, EnemyPAtkReduction, EnemyMAtkReduction, EnemyCriticalReduction,
                  EnemyCriticalDmgReduction, EnemyHitChanceReduction, AggroBonus, RegenerationBonus});
    types.insert(types.end(), std::begin(ResistParamTypes), std::end(ResistParamTypes));
    return types;
}();

// Works on a copy under a temporary id, so the real hero keeps its level. The new level and the
// bedroom buff are both put on the copy before any value is read from it.
void BaseStatUpdater::UpdateFrom(const HeroData& curHeroData, int reinforceLevel) {
    const auto copy =
        Player().HeroManager->CopyHeroDataWithoutActor(curHeroData, ClientConstants::GenerateTempID());
    copy->ReinforceLevel = reinforceLevel;
    // The buff is carried over from the real hero in a step of its own; without a BedManager in
    // the scene it is left out.
    if (const Ref<BedManager> beds = SceneObjects().BedManager)
        beds->CopyHeroBedroomBuff(curHeroData, *copy);
    Fill(*copy, true, BattleParamTypes, [&](ParamType stat) {
        const std::string value = PreviewValue(*copy, stat);
        return bbCode.empty() ? value : Format("[{0}]{1}[-]", bbCode, value);
    });
}

} // namespace inn
