// A signed-in player without a server, who hires heroes as a test asks.
#pragma once

#include "data/heroes/HeroSpecManager.h"
#include "heroes/HeroData.h"
#include "heroes/HeroDataManager.h"
#include "heroes/HeroProcedure.h"
#include "heroes/parties/FormationDataManager.h"
#include "tests/game/items/ItemTablesFixture.h"

namespace inn {

class HeroTablesFixture : public ItemTablesFixture {
protected:
    using Hero = std::shared_ptr<HeroData>;

    HeroInfo InfoOf(std::string_view name, int level = 1) {
        // Ids count up from 101, so two infos never share one, and the negative ids that tests
        // choose for copies stay free.
        HeroInfo info{.InstanceID = ++lastHeroId, .UniqueName = name, .CurrentLevel = level};
        // Nine empty slots, so a test can fill one by its index.
        info.EquipmentsPacked.Edit().resize(9);
        return info;
    }
    Hero Hire(std::string_view name, int level = 1) {
        return roster.CreateHeroDataFromHeroInfo(InfoOf(name, level), true);
    }
    HeroSpec& HeroRow(std::string_view name) {
        // This is the row of the table itself, not a copy: a change shows in every hero that uses
        // it.
        return const_cast<HeroSpec&>(specs.HeroSpec->FindByName(name));
    }

    HeroDataManager& roster = *player.HeroManager;
    FormationDataManager& saved = *player.FormationDataManager;

private:
    std::int64_t lastHeroId = 100;
};

} // namespace inn
