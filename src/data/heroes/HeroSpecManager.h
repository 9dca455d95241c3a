// Everyone who fights or walks in the game: by name, by side, and by their lines of evolution.
#pragma once

#include "data/heroes/HeroGrowthSpecs.h"
#include "data/heroes/HeroSpec.h"
#include "data/tables/SpecMap.h"

#include <map>
#include <span>
#include <string_view>
#include <utility>
#include <vector>

namespace inn {

class HeroSpecManager {
public:
    HeroSpecManager(std::string_view heroes, std::string_view personalities);

    // Throws where there is nobody of that name.
    const HeroSpec& FindByName(std::string_view uniqueName) const {
        return byName.Need("Failed to find HeroSpecName : {0}", uniqueName);
    }
    bool ContainsHeroSpecByName(std::string_view uniqueName) const { return byName.Find(uniqueName); }
    // A character, or null.
    const HeroPersonalitySpec* Find(std::string_view personality) const {
        return personalitiesByName.Find(personality);
    }

    std::span<const HeroSpec> HeroList() const { return heroes.Rows(); }
    const std::vector<const HeroSpec*>& FriendList() const { return friends; }
    // The player's own figure; null where the table has none.
    const HeroSpec* UserSpec() const { return user; }
    // Those that the player can own, line by line.
    const std::vector<const HeroSpec*>& CollectableHeroSpecs() const { return collectable; }

    // Steps along the line of a hero that the player can own; null past its ends.
    const HeroSpec* FindEvolvedByName(const HeroSpec& hero) const;
    const HeroSpec* FindEvolvedByName(std::string_view uniqueName) const {
        return FindEvolvedByName(FindByName(uniqueName));
    }
    // Counts as the hero book does: the line begins at 1, and not at 0.
    const HeroSpec* FindEvolution(const HeroSpec& hero, int evolutionLevel) const;

    // In ascending running sums, the place i between start and last with list[i] <= val < list[i + 1].
    static int FindIndexOfProb(std::span<const int> list, int val, int start, int last);

    // Reads the heroes' table again. Rows from before stay valid for those who hold them.
    void Reload();

    // --- Not used by the game yet
    // The first one who looks like that. Throws where nobody does.
    const HeroSpec& FindByActorName(std::string_view actorName) const;
    const std::vector<const HeroSpec*>& CitizenList() const { return citizens; }
    const std::vector<const HeroSpec*>& NoblesseList() const { return noblesse; }
    const HeroSpec* FindBeforeEvolution(const HeroSpec& evolvedHero) const;

    // Anyone of them, from the game's shared generator; null where there is nobody.
    const HeroSpec* SelectDeliveryMan() const;
    const HeroSpec* SelectRandomCitizen() const; // or a hero
    const HeroSpec* SelectRandomNoblesse() const;

private:
    void Build();
    std::vector<const HeroSpec*> OfSide(ActorFoeType side) const;
    const HeroSpec* InLine(int setID, int evolutionLevel) const;

    SpecLoader<HeroSpec> heroes;
    std::vector<SpecLoader<HeroSpec>> replaced;
    SpecMap<HeroSpec, &HeroSpec::UniqueName> byName{heroes, Repeated::Replaces};
    std::vector<const HeroSpec*> friends, citizens, noblesse, collectable;
    const HeroSpec* user = nullptr;
    std::map<std::pair<int, int>, const HeroSpec*> lines; // by SetID and EvolutionLevel
    SpecLoader<HeroPersonalitySpec> personalities;
    SpecMap<HeroPersonalitySpec, &HeroPersonalitySpec::UniqueName> personalitiesByName{personalities,
                                                                                       Repeated::IsIgnored};
};

} // namespace inn
