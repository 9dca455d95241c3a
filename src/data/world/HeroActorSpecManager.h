// How figures look, sound and move, and which models vary which.
#pragma once

#include "data/tables/SpecMap.h"
#include "data/world/ActorSpecs.h"

#include <string_view>

namespace inn {

class HeroActorSpecManager {
public:
    explicit HeroActorSpecManager(std::string_view table);

    // Null where there is no such figure.
    const HeroActorSpec* FindByName(std::string_view uniqueName) const { return byName.Find(uniqueName); }

private:
    SpecLoader<HeroActorSpec> specs;
    SpecMap<HeroActorSpec, &HeroActorSpec::ActorUniqueName> byName{specs, Repeated::Replaces};
};

class HeroActorPrefabSpecManager {
public:
    explicit HeroActorPrefabSpecManager(std::string_view table) : specs(table) {}

    // Null where the model varies no other.
    const HeroActorPrefabSpec* FindByName(std::string_view uniqueName) const {
        return byName.Find(uniqueName);
    }

private:
    SpecLoader<HeroActorPrefabSpec> specs;
    SpecMap<HeroActorPrefabSpec, &HeroActorPrefabSpec::UniqueName> byName{specs, Repeated::Fails};
};

} // namespace inn
