// The part of SortingTypeExtentions that is about heroes.
#include "data/SpecManagers.h"
#include "data/texts/LangSpecManager.h"
#include "foundation/text/Unicode.h"
#include "heroes/HeroData.h"
#include "heroes/icons/HeroSpriteNames.h"
#include "heroes/stats/StatProcedure.h"
#include "items/sorting/SortKeys.h"
#include "items/sorting/SortingTypeExtentions.h"

#include <array>
#include <map>

namespace inn {

namespace {

using Messages = InterfaceMessages;
using enum HeroSortingType;

// Name is null for a key that has no text of its own, and Stat stays Invalid where the key is not
// a stat.
struct HeroKey {
    HeroSortingType Type;
    MessageKey Name;
    ParamType Stat = ParamType::Invalid;
};

constexpr HeroKey heroKeys[] = {
    {Grade, &Messages::UI_Sorting_Grade},
    {Honor, &Messages::UI_Sorting_Honor},
    {EvolutionLevel, &Messages::UI_Sorting_Evolution},
    {Reinforcement, &Messages::UI_Sorting_Reinforcement},
    {Level, &Messages::UI_Sorting_Level},
    {HeroName, &Messages::UI_Sorting_HeroName},
    {Class, &Messages::UI_Sorting_Class},
    {PhysicalAtk, &Messages::UI_Sorting_PhysicalAttack, ParamType::PhysicalAtk},
    {MagicalAtk, &Messages::UI_Sorting_MagicalAttack, ParamType::MagicalAtk},
    {PhysicalAC, &Messages::UI_Sorting_PhysicalDefence, ParamType::PhysicalAC},
    {MagicalAC, &Messages::UI_Sorting_MagicalDefence, ParamType::MagicalAC},
    {HP, &Messages::UI_Sorting_HP, ParamType::HP},
    {MasteryAlchemy, nullptr, ParamType::AlchemyPoint},
    {MasteryBlacksmith, nullptr, ParamType::BlacksmithPoint},
    {MasteryCook, nullptr, ParamType::CookPoint},
    {MasteryBuild, nullptr, ParamType::BuildPoint},
    {MasteryExploration, nullptr, ParamType::ExplorationPoint},
};

// Relies on the mastery types standing together in the enum, from MasteryAlchemy to
// MasteryExploration.
bool IsMastery(HeroSortingType type) { return type >= MasteryAlchemy && type <= MasteryExploration; }

ParamType StatOf(HeroSortingType type) {
    const auto key = std::ranges::find(heroKeys, type, &HeroKey::Type);
    return key == std::end(heroKeys) ? ParamType::Invalid : key->Stat;
}

// The greater value is the one to come first; SortHeroList negates it for that.
std::int64_t ValueOf(HeroSortingType type, const HeroData& hero) {
    const HeroSpec& spec = *hero.HeroSpec;
    // The power has a fraction that a plain cast would lose. Times 10000 about four decimals
    // survive, so 1.25 becomes 12500 and 1.5 becomes 15000. This stands before the switch, which
    // has no case for masteries.
    if (IsMastery(type))
        return static_cast<std::int64_t>(hero.ProductionPower(StatProcedure::ToMasteryType(StatOf(type))) *
                                         10000);
    switch (type) {
    case Grade: return static_cast<int>(spec.Grade);
    case Honor: return HonorHeroDataProcedure::IsHonorHero(spec);
    case EvolutionLevel: return spec.EvolutionLevel;
    case Reinforcement: return hero.ReinforceLevel;
    case Level: return hero.CurrentLevel;
    case Class: return static_cast<int>(spec.HeroClassType);
    case PhysicalAtk: return hero.Parameters.Attack(false, HeroType::Physical);
    case MagicalAtk: return hero.Parameters.Attack(false, HeroType::Magical);
    case PhysicalAC: return hero.Parameters.Defence(false, HeroType::Physical);
    case MagicalAC: return hero.Parameters.Defence(false, HeroType::Magical);
    case HP: return hero.Parameters.MaxHP(false);
    // Idle heroes get 1 and so come before the busy ones.
    case ActionType: return hero.ActionType.IsActionType(HeroActionType::DoNothing);
    // Turned round, so that heroes who are not locked get 1 and come first.
    case IsLocked: return !hero.IsLocked;
    // HeroName ends here with 0, as a name has no number by itself; SortHeroList puts its rank in
    // instead.
    default: return 0;
    }
}

// Without a title in brackets before it.
std::string SortedName(std::string_view nameId) {
    const std::string name = Specs().HeroNameLangSpec->FindByName(nameId);
    // Cuts after the last closing bracket: "[A][B]Name" becomes "Name". If no bracket closes,
    // rfind gives npos, adding 1 wraps it to 0, and the name stays whole.
    return name.starts_with('[') ? name.substr(name.rfind(']') + 1) : name;
}

// The place of each name in the dictionary, by its id. Equal names share one.
std::map<std::string_view, int> RankNames(const HeroDataList& heroes) {
    // The keys are views of the ids and not copies, so the map may be used only while those ids
    // live. The pointers kept in names stay good because a std::map does not move its entries on
    // insertion.
    std::map<std::string_view, int> ranks;
    std::vector<std::pair<std::string, int*>> names;
    // Heroes that share a name id share one entry, so its text is looked up once.
    for (const auto& hero : heroes)
        if (const auto [rank, isNew] = ranks.try_emplace(hero->HeroSpec->UiNameId.Value()); isNew)
            names.emplace_back(SortedName(rank->first), &rank->second);
    std::ranges::sort(names, [](const auto& a, const auto& b) { return CompareTexts(a.first, b.first) < 0; });
    // The first name keeps the 0 it was made with, and a rank rises by one only where the text
    // changes: Anna, Anna, Bert get 0, 0, 1.
    for (std::size_t at = 1; at < names.size(); ++at)
        *names[at].second = *names[at - 1].second + (CompareTexts(names[at - 1].first, names[at].first) != 0);
    return ranks;
}

} // namespace

std::string SortingTypeExtentions::ToString(HeroSortingType type) { return DisplayNameIn(heroKeys, type); }

// The chosen key leads and the others settle ties in the order listed. Both extra keys go to the
// very front, and IsLocked is inserted last, so with both the order is IsLocked, ActionType, then
// the chosen key.
std::vector<HeroSortingType>
SortingTypeExtentions::SortingMethodPhases(HeroSortingType type, bool actionTypeFirst, bool usingLocked) {
    auto phases = WithFirst(type, {Grade, Honor, EvolutionLevel, Reinforcement, Level, HeroName, Class,
                                   PhysicalAtk, MagicalAtk, PhysicalAC, MagicalAC, HP});
    if (actionTypeFirst || IsMastery(type))
        phases.insert(phases.begin(), ActionType);
    if (usingLocked)
        phases.insert(phases.begin(), IsLocked);
    return phases;
}

// ActionType and IsLocked keep their sign, so idle and unlocked heroes stay in front in either
// direction.
std::int64_t SortingTypeExtentions::GetComparisonValue(HeroSortingType type, const HeroData& hero,
                                                       bool isAscending) {
    return isAscending && type != ActionType && type != IsLocked ? -ValueOf(type, hero) : ValueOf(type, hero);
}

ParamType SortingTypeExtentions::ShownStatOf(HeroSortingType type) {
    return IsMastery(type) ? ParamType::Invalid : StatOf(type); // only a window for that work asks for those
}

HeroSortingType SortingTypeExtentions::HeroKeyShowing(ParamType stat) {
    // Many rows hold Invalid as their stat, and the search would stop at Grade; the test below
    // turns that into Invalid. A mastery's stat does find its key.
    const auto key = std::ranges::find(heroKeys, stat, &HeroKey::Stat);
    return key == std::end(heroKeys) || stat == ParamType::Invalid ? Invalid : key->Type;
}

void SortHeroList(HeroDataList& heroes, HeroSortingType type, bool actionTypeFirst, bool usingLocked) {
    const auto phases = SortingTypeExtentions::SortingMethodPhases(type, actionTypeFirst, usingLocked);
    // Ranks hold for this list alone, so they are made from it before sorting, and the lookup
    // below finds every hero's name id.
    const auto nameRanks = RankNames(heroes);
    SortByKey(heroes, [&](const std::shared_ptr<HeroData>& hero) {
        // Room for the twelve usual phases, a mastery, ActionType and IsLocked. Unused places stay
        // 0 for all heroes and decide nothing; at() throws if the phases outgrow it. Ranks are not
        // negated, unlike the other values, so names run from first to last.
        std::array<std::int64_t, 15> values{};
        for (std::size_t phase = 0; phase < phases.size(); ++phase)
            values.at(phase) = phases[phase] == HeroName ? nameRanks.at(hero->HeroSpec->UiNameId.Value())
                                                         : -ValueOf(phases[phase], *hero);
        return values;
    });
}

} // namespace inn
