// The props, by name.
#pragma once

#include "data/tables/SpecMap.h"
#include "data/world/ActorSpecs.h"

#include <span>
#include <string_view>

namespace inn {

class PropActorSpecManager {
public:
    explicit PropActorSpecManager(std::string_view table);

    // Throws where there is no such prop.
    const PropActorSpec& FindByName(std::string_view uniqueName) const {
        return byName.Need("Failed to find ActorSpecName : {0}", uniqueName);
    }
    std::span<const PropActorSpec> GetAllSpecs() const { return specs.Rows(); }

private:
    SpecLoader<PropActorSpec> specs;
    SpecMap<PropActorSpec, &PropActorSpec::UniqueName> byName{specs, Repeated::Fails};
};

} // namespace inn
