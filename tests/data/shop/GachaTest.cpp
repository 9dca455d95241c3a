/*
 * Checks that heroes are drawn by their event frequencies while an event runs and by the normal
 * ones otherwise, with zeros in the tables making each draw certain.
 */
#include "data/shop/GachaSpecManager.h"

#include "tests/data/TableFixture.h"
#include "wire/Quests.h"

#include <gtest/gtest.h>

namespace inn {

using GachaTest = TableFixture;

TEST_F(GachaTest, IsDifferentDuringAnEventForHeroes) {
    Write("Heroes", "HeroGachaID,NormalGachaFrequency,EventGachaFrequency\n1,3,0\n2,0,5\n");
    // The two frequency columns are in the opposite order to the hero table, so they must be found
    // by their header.
    Write("Equipment", "EquipGachaID,EventGachaFrequency,NormalGachaFrequency\n7,0,1\n8,1,0\n");
    const GachaSpecManager draws("Heroes", "Equipment");
    const UTCDateTime now = UTCDateTime::Now();
    const Record<EventInfo> events = EventInfo{
        .HeroGachaProbEventInfo = EventTimeInfo{.EventBeginTime = now, .EventEndTime = now.AddDays(1)}};
    EXPECT_EQ(draws.SelectRandomGachaHeroSpec({}).HeroGachaID, 1);
    EXPECT_EQ(draws.SelectRandomGachaHeroSpec(events).HeroGachaID, 2);
    EXPECT_EQ(draws.SelectRandomGachaEquipSpec().EquipGachaID, 7);
    EXPECT_EQ(draws.GetHeroGachaTableList().size(), 1u);
}

} // namespace inn
