// How likely heroes and equipment are to come out of the shop's draws. The server draws what the player gets;
// this is for showing.
#pragma once

#include "data/shop/GachaSpecs.h"
#include "data/tables/SpecDraws.h"
#include "data/tables/SpecLoader.h"
#include "engine/records/Record.h"

#include <string_view>
#include <vector>

namespace inn {

struct EventInfo;

class GachaSpecManager {
public:
    GachaSpecManager(std::string_view heroes, std::string_view equipment)
        : heroes(heroes), equipment(equipment) {}

    // Other groups are likely while an event for heroes is on.
    const GachaHeroSpec& SelectRandomGachaHeroSpec(const Record<EventInfo>& events) const;
    const GachaEquipSpec& SelectRandomGachaEquipSpec() const { return *normalEquipment.SelectRandomItem(); }

    // What can be drawn while there is no event.
    const std::vector<const GachaHeroSpec*>& GetHeroGachaTableList() const {
        return normalHeroes.GetItemList();
    }
    const std::vector<const GachaEquipSpec*>& GetEquipGachaTableList() const {
        return normalEquipment.GetItemList();
    }

private:
    SpecLoader<GachaHeroSpec> heroes;
    GachaTable<const GachaHeroSpec*> normalHeroes =
        DrawTable(heroes.GetAllSpecList(), &GachaHeroSpec::NormalGachaFrequency);
    GachaTable<const GachaHeroSpec*> eventHeroes =
        DrawTable(heroes.GetAllSpecList(), &GachaHeroSpec::EventGachaFrequency);
    SpecLoader<GachaEquipSpec> equipment;
    GachaTable<const GachaEquipSpec*> normalEquipment =
        DrawTable(equipment.GetAllSpecList(), &GachaEquipSpec::NormalGachaFrequency);
};

} // namespace inn
