// The offers of the mercenary broker. One is always on the list; the others are drawn.
#pragma once

#include "data/rooms/MercenaryBrokerSpec.h"
#include "data/tables/SpecDraws.h"
#include "data/tables/SpecMap.h"

#include <string_view>

namespace inn {

class MercenaryBrokerSpecManager {
public:
    explicit MercenaryBrokerSpecManager(std::string_view table) : specs(table) {}

    // Throws where there is no such offer.
    const MercenaryBrokerSpec& GetSpec(int id) const { return byID.Need("No target spec. id:{0}", id); }
    const MercenaryBrokerSpec& GetAlwaysOnListSpec() const { return byID.At(1); }

    // --- Not used by the game yet
    // Any of them, also that one.
    const MercenaryBrokerSpec& GetRandomSpec() const { return *draws.SelectRandomItem(); }

private:
    SpecLoader<MercenaryBrokerSpec> specs;
    SpecMap<MercenaryBrokerSpec, &MercenaryBrokerSpec::UniqueID> byID{specs, Repeated::Fails};
    GachaTable<const MercenaryBrokerSpec*> draws =
        DrawTable(specs.GetAllSpecList(), &MercenaryBrokerSpec::Frequency);
};

} // namespace inn
