/*
 * Loads two props and finds them by name: the sound column becomes a list of names, the trash flag
 * is kept, and an unknown prop throws.
 */
#include "data/world/PropActorSpecManager.h"

#include "tests/data/TableFixture.h"

#include <gtest/gtest.h>

namespace inn {

using PropActorSpecTest = TableFixture;

TEST_F(PropActorSpecTest, KnowsThePropsByName) {
    Write("PropActorSpec_Data", "UniqueName,SoundInit,IsTrash\nMug,Clink,false\nFishbone,,true\n");
    const PropActorSpecManager props("PropActorSpec_Data");
    EXPECT_EQ(props.FindByName("Mug").SoundNames, std::vector<Text>{"Clink"});
    EXPECT_TRUE(props.FindByName("Fishbone").IsTrash);
    EXPECT_THROW(props.FindByName("Throne"), std::runtime_error);
}

} // namespace inn
