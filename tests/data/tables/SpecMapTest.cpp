/*
 * Loads one table of four beds and looks its rows up through SpecMap, through SpecLoader's own
 * searches and by random draws. A map finds rows of the loader itself, not copies, so the loader
 * has to outlive the maps built on it.
 */
#include "data/tables/SpecMap.h"

#include "data/tables/SpecDraws.h"
#include "engine/records/Derive.h"
#include "tests/data/TableFixture.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

namespace inn {

struct BedSpec {
    Text Room;
    int Level = 0;
    int Frequency = 0;
};

} // namespace inn

DESCRIBE(inn::BedSpec);

namespace inn {

using testing::ElementsAre;

class SpecMapTest : public TableFixture {
protected:
    // Initialised after the base class, whose Write it needs.
    SpecLoader<BedSpec> beds = Read();

private:
    SpecLoader<BedSpec> Read() {
        Write("Beds", "Room,Level,Frequency\nAttic,1,0\nCellar,1,5\nAttic,2,0\n,3,0\n");
        return SpecLoader<BedSpec>("Beds");
    }
};

TEST_F(SpecMapTest, TreatsRepeatedAndMissingKeysAsTheTableAsks) {
    const SpecMap<BedSpec, &BedSpec::Room> last(beds, Repeated::Replaces);
    EXPECT_EQ(last.Find("Attic")->Level, 2);
    EXPECT_EQ(last.Find("Shed"), nullptr);
    EXPECT_THAT(TakeLog(), ElementsAre("Error [Beds] Row without a key"));

    // The first Attic stays and the second is reported, with the key in place of {0}. Replacing,
    // as above, reports nothing.
    const SpecMap<BedSpec, &BedSpec::Room> first(beds, Repeated::IsLeft, "Again: '{0}'");
    EXPECT_EQ(first.Find("Attic")->Level, 1);
    EXPECT_THAT(TakeLog(), ElementsAre("Error Again: 'Attic'", "Error [Beds] Row without a key"));

    // Attic and Cellar share level 1. The extra brackets keep the macro from splitting its
    // argument at the comma of the template.
    EXPECT_THROW((SpecMap<BedSpec, &BedSpec::Level>(beds, Repeated::Fails)), std::runtime_error);
}

TEST_F(SpecMapTest, FindsByOneFieldOrSeveral) {
    // Neither field is unique, but the pair is, so Fails has nothing to refuse.
    const SpecMap<BedSpec, &BedSpec::Room, &BedSpec::Level> byBoth(beds, Repeated::Fails);
    EXPECT_EQ(byBoth.Find("Attic", 2), &beds.Rows()[2]);
    EXPECT_EQ(&byBoth.At("Cellar", 1), &beds.Rows()[1]);
    try {
        byBoth.Need("No {0} of level {1}!", "Cellar", 2);
        FAIL();
    } catch (const std::runtime_error& error) {
        EXPECT_STREQ(error.what(), "No Cellar of level 2!");
    }
}

TEST_F(SpecMapTest, FindsAndDrawsRowsWithoutAKey) {
    EXPECT_EQ(beds.OfLevel(0), nullptr);
    // The fourth row, counted from 1. Its own Level field says 3 and plays no part.
    EXPECT_EQ(beds.OfLevel(4)->Level, 3);
    EXPECT_EQ(beds.OfLevel(5), nullptr);
    EXPECT_EQ(beds.FirstWhere(&BedSpec::Frequency), &beds.Rows()[1]);
    EXPECT_EQ(beds.FirstWhere([](const BedSpec& bed) { return bed.Level > 3; }), nullptr);
    // Cellar alone has a frequency above 0, so the draw is certain.
    EXPECT_EQ(DrawTable(beds.GetAllSpecList(), &BedSpec::Frequency).SelectRandomItem()->Room, "Cellar");
    EXPECT_EQ(PickRandomly(beds.AllWhere(&BedSpec::Frequency))->Room, "Cellar");
    EXPECT_EQ(PickRandomly(std::vector<const BedSpec*>()), nullptr);
}

} // namespace inn
