/*
 * Loads the heroes' table and derives everything that is looked up from it: skill lists, sides,
 * the player's figure, lines of evolution and the sorted collectable heroes. The constructor and
 * Reload both end in Build, which expects user and lines to be empty. The derived lists hold
 * pointers to rows, so they have to be rebuilt whenever the table is replaced.
 */
#include "data/heroes/HeroSpecManager.h"

#include "data/tables/SpecDraws.h"
#include "foundation/text/Unicode.h"

#include <algorithm>

namespace inn {

HeroSpecManager::HeroSpecManager(std::string_view heroes, std::string_view personalities)
    : heroes(heroes), personalities(personalities) {
    Build();
}

void HeroSpecManager::Reload() {
    // Made before anything is replaced, so that a throw here leaves the manager as it was.
    SpecLoader<HeroSpec> fresh(heroes.Name());
    // The old table is kept for as long as the manager lives, because others may still hold
    // pointers to its rows. Each reload adds one more.
    replaced.push_back(std::exchange(heroes, std::move(fresh)));
    // The map was built over the old rows and has to follow the new ones.
    byName = {heroes, Repeated::Replaces};
    // Build sets this only when it meets such a row; otherwise the old figure would remain.
    user = nullptr;
    // Build does not overwrite entries, so without this the old rows would win over the new.
    lines.clear();
    Build();
}

void HeroSpecManager::Build() {
    for (HeroSpec& hero : heroes.Rows()) {
        hero.SkillSpecNames = {hero.Skill1, hero.Skill2, hero.Skill3, hero.Skill4, hero.Skill5,
                               hero.Skill6, hero.Skill7, hero.Skill8, hero.Skill9, hero.Skill10};
        hero.PassiveSkillIDs = {hero.PassiveSkill1, hero.PassiveSkill2};
        if (hero.BaseFoeType == ActorFoeType::User)
            user = &hero;
        // Where two rows share SetID and EvolutionLevel, try_emplace keeps the first.
        if (hero.IsCollectable)
            lines.try_emplace({hero.SetID, hero.EvolutionLevel}, &hero);
    }
    friends = OfSide(ActorFoeType::Friend);
    citizens = OfSide(ActorFoeType::Citizen);
    noblesse = OfSide(ActorFoeType::Noblesse);

    collectable = heroes.AllWhere(&HeroSpec::IsCollectable);
    // Stages with the same UiNameId end up side by side, from the lowest EvolutionLevel up.
    std::ranges::stable_sort(collectable, [](const HeroSpec* a, const HeroSpec* b) {
        const int order = CompareTexts(a->UiNameId, b->UiNameId);
        return order < 0 || (order == 0 && a->EvolutionLevel < b->EvolutionLevel);
    });
}

const HeroSpec& HeroSpecManager::FindByActorName(std::string_view actorName) const {
    if (const HeroSpec* const hero =
            heroes.FirstWhere([=](const HeroSpec& one) { return one.ActorName == actorName; }))
        return *hero;
    throw std::runtime_error(Format("Nobody looks like {0}.", actorName));
}

const HeroSpec* HeroSpecManager::FindEvolvedByName(const HeroSpec& hero) const {
    return InLine(hero.SetID, hero.EvolutionLevel + 1);
}

const HeroSpec* HeroSpecManager::FindBeforeEvolution(const HeroSpec& evolvedHero) const {
    return InLine(evolvedHero.SetID, evolvedHero.EvolutionLevel - 1);
}

const HeroSpec* HeroSpecManager::FindEvolution(const HeroSpec& hero, int evolutionLevel) const {
    // The hero book's stage 1 is EvolutionLevel 0 in the table, so asking for 3 looks up 2.
    return InLine(hero.SetID, evolutionLevel - 1);
}

const HeroSpec* HeroSpecManager::SelectDeliveryMan() const { return PickRandomly(citizens); }

const HeroSpec* HeroSpecManager::SelectRandomCitizen() const {
    // A copy, so that the citizens are not added to the list of friends itself.
    auto both = friends;
    both.insert(both.end(), citizens.begin(), citizens.end());
    return PickRandomly(both);
}

const HeroSpec* HeroSpecManager::SelectRandomNoblesse() const { return PickRandomly(noblesse); }

int HeroSpecManager::FindIndexOfProb(std::span<const int> list, int val, int start, int last) {
    // last is included, hence the + 1, and must be a valid index. In 0, 10, 30, 60 with start 0
    // and last 3, a val of 10 stops at 30 and gives 1, and 75 runs to the end and gives 3. A val
    // below list[start] would give start - 1, which max raises to start.
    const auto above = std::upper_bound(list.begin() + start, list.begin() + last + 1, val);
    return std::max(start, static_cast<int>(above - list.begin()) - 1);
}

std::vector<const HeroSpec*> HeroSpecManager::OfSide(ActorFoeType side) const {
    return heroes.AllWhere([side](const HeroSpec& hero) { return hero.BaseFoeType == side; });
}

const HeroSpec* HeroSpecManager::InLine(int setID, int evolutionLevel) const {
    const auto found = lines.find({setID, evolutionLevel});
    return found == lines.end() ? nullptr : found->second;
}

} // namespace inn
