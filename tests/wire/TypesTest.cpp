/*
 * Checks a table of enumeration names and numbers in both directions, from text to number and
 * back. Each row carries its own EnumInfo, so one loop can serve unrelated types. Some names recur
 * on purpose with different numbers: Thorn is 2048 in one type and 256 in another, and Gold is 2
 * or 1 depending on which RewardType is asked.
 */
#include "wire/types/Arcade.h"
#include "wire/types/Battle.h"
#include "wire/types/Failures.h"
#include "wire/types/Items.h"
#include "wire/types/Shops.h"

#include <gtest/gtest.h>

namespace inn {

// The server knows these numbers. Most enumerations count from 0; these do not, or are long
// enough for a name to get lost.
TEST(Types, HaveTheServersNumbers) {
    struct {
        const EnumInfo& Type;
        const char* Name;
        int Number;
    } const cases[] = {
        {InfoOf<Rarity>(), "None", -1},
        {InfoOf<Rarity>(), "Grade1", 0},
        {InfoOf<ItemSubCategory>(), "Accessory", 4},
        {InfoOf<ItemSubCategory>(), "ExplorationConsumable", 11},
        {InfoOf<ItemSubCategory>(), "Catalyst", 176},
        {InfoOf<ItemSubCategory>(), "Random", 2575},
        {InfoOf<ImmuneType>(), "Thorn", 2048},
        {InfoOf<UnusualCondition>(), "Thorn", 256},
        {InfoOf<RewardType>(), "Gold", 2},
        {InfoOf<arcade::RewardType>(), "Gold", 1},
        {InfoOf<ServerFailureType>(), "BinaryVersionVerification", 130},
        {InfoOf<ServerFailureType>(), "SessionExpired", 215},
        {InfoOf<ServerFailureType>(), "TimeOut", 295},
        {InfoOf<ServerFailureType>(), "EmptyString", 439},
    };
    for (const auto& [type, name, number] : cases) {
        EXPECT_EQ(type.FromText(name), number) << type.Name() << ' ' << name;
        // The way back must give this very name, so another name answering for the same number
        // would fail.
        EXPECT_EQ(type.ToText(number), name) << type.Name();
    }
    // Case matters: TimeOut is 295 above, but its lower-case spelling finds nothing.
    EXPECT_FALSE(FromText<ServerFailureType>("timeout"));
}

} // namespace inn
