#include "engine/records/Enum.h"

#include <gtest/gtest.h>

namespace records_test { // away from the layer, as the game's enumerations are

NAMED_ENUM(Rarity, None = -1, Common, Fine, Hidden = 0x10, Odd);
NAMED_ENUM(Immunity, None, Stun = 1 << 0, Burn = 1 << 1, Bleed = 1 << 2);
struct Quest {
    NAMED_MEMBER_ENUM(Types, Daily, Weekly);
};

TEST(Enum, NamesAndNumbersGoBothWays) {
    struct Case {
        const char* Text;
        int Value;
    };
    for (const auto& [text, value] :
         {Case{"None", -1}, {"Common", 0}, {"Fine", 1}, {"Hidden", 16}, {"Odd", 17}, {"5", 5}}) {
        EXPECT_EQ(engine::ToText(Rarity(value)), text);
        EXPECT_EQ(engine::FromText<Rarity>(text), Rarity(value)) << text;
    }
    EXPECT_EQ(engine::ToText(Quest::Types::Weekly), "Weekly");
    for (const char* unknown : {"", "fine", "Fine ore", "1x", "99999999999"})
        EXPECT_EQ(engine::FromText<Rarity>(unknown), std::nullopt) << unknown;
}

TEST(Enum, FlagsCombine) {
    const auto both = Immunity::Stun | Immunity::Bleed;
    EXPECT_EQ(both & Immunity::Bleed, Immunity::Bleed);
    EXPECT_FALSE(engine::HasFlag(both, Immunity::Burn));
    EXPECT_EQ(engine::FromText<Immunity>("Stun, Bleed"), both);
    EXPECT_EQ(engine::ToText(both), "5");
}

} // namespace records_test
