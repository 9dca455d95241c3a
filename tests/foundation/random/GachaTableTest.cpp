#include "foundation/random/GachaTable.h"

#include "foundation/random/ThreadSafetyRandom.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

namespace inn {

// Hands out 0, 1, 2, … so that each item comes as often as its frequency, one after the other.
class Counting : public SharedGenerator {
public:
    int Next() override { return next++; }
    double NextDouble() override { return 0; }

private:
    int next = 0;
};

class GachaTableTest : public testing::Test {
protected:
    // One draw for each value up to the total.
    static std::string DrawAll(const GachaTable<char>& table, int total) {
        std::string drawn;
        for (int draw = 0; draw < total; ++draw)
            drawn += table.SelectRandomItem();
        return drawn;
    }

    Counting random;
    GachaTable<char> table{random};
};

TEST_F(GachaTableTest, DrawsEachItemAsOftenAsItsFrequency) {
    table.AddItem('a', 3);
    table.AddItem('b', 0);
    table.AddItem('c', 1);
    table.AddSameFrequencyItemList(std::vector{'d', 'e'}, 2);
    EXPECT_EQ(DrawAll(table, 16), "aaacddeeaaacddee");
}

TEST_F(GachaTableTest, RemovesOnlyTheFirstOfEqualItemsWithItsFrequency) {
    for (const auto& [item, frequency] : {std::pair('a', 2), {'b', 3}, {'c', 1}, {'b', 1}})
        table.AddItem(item, frequency);
    table.RemoveItem('b');
    table.RemoveItem('x');
    EXPECT_EQ(DrawAll(table, 4), "aacb");
}

TEST_F(GachaTableTest, JoinsTablesAndItself) {
    GachaTable<char> other(random);
    other.AddItem('b', 2);
    other.AddItem('c', 1);
    table.AddItem('a', 1);
    table.Concat(other);
    table.Concat(table);
    EXPECT_EQ(DrawAll(table, 8), "abbcabbc");
}

TEST_F(GachaTableTest, RefusesNegativeFrequenciesAndEmptyDraws) {
    table.AddItem('a', -1);
    table.AddSameFrequencyItemList(std::vector{'a'}, -1);
    EXPECT_TRUE(table.IsEmpty());
    EXPECT_THROW(table.SelectRandomItem(), std::logic_error);
}

} // namespace inn
