/*
 * Checks what the tables of places and of player levels turn into. A level actor is put together
 * from three tables joined by its name, while a player level has no name and is known by the
 * number of its row.
 */
#include "data/world/HeroActorSpecManager.h"
#include "data/world/LevelActorSpecManager.h"
#include "data/world/PlayerLevelSpecManagers.h"
#include "tests/data/TableFixture.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

namespace inn {

using testing::ElementsAre;

using LevelsTest = TableFixture;

TEST_F(LevelsTest, KnowWhatTheyHaveRoomForAndTheirClips) {
    Write("Levels", "SoundMain,NpcActorName,UniqueName\nMurmur,NONE,Pub_01\n,Bo,Shop_01\n");
    // Attic is in no row of Levels. Here such a row is logged and skipped, and the next one still
    // counts.
    Write("Features",
          "LevelActorName,FeatureSit,Portal,FeatureDoor\nPub_01,true,true,true\nAttic,true,,true\n"
          "Pub_01,true,false,false\n");
    Write("Clips",
          "LevelActorName,ClipName,IsLoopping\nPub_01,Open,true\nAttic,Open,true\nShop_01,Open,true\n");
    const LevelActorSpecManager levels("Levels", "Features", "Clips");
    EXPECT_THAT(TakeLog(),
                ElementsAre("Log Failed to find LevelActor:Attic", "Log Failed to find LevelActor:Attic"));

    const LevelActorSpec& pub = levels.FindByName("Pub_01");
    EXPECT_EQ(pub.NpcActorName, "");
    EXPECT_THAT(pub.SoundNames, ElementsAre("Murmur"));
    // The rows of a level add up, so Sit is there twice. Within a row the order is Door, Sit,
    // Portal, not that of the columns.
    EXPECT_THAT(pub.FeatureTypes, ElementsAre(LevelFeatureType::Door, LevelFeatureType::Sit,
                                              LevelFeatureType::Portal, LevelFeatureType::Sit));
    EXPECT_TRUE(pub.ClipData.At("Open").IsLooping);
    EXPECT_EQ(levels.FindByName("Shop_01").NpcActorName, "Bo");
    EXPECT_TRUE(levels.FindByName("Shop_01").ClipData.IsEmpty()); // an unknown level ends the clips
    EXPECT_THROW(levels.FindByName("Attic"), std::runtime_error);
}

TEST_F(LevelsTest, OfThePlayerEndWithTheTable) {
    Write("PlayerExpSpec_Data", "Exp,MaxStamina\n100,20\n250,22\n");
    const PlayerLevelSpecManager levels("PlayerExpSpec_Data");
    EXPECT_EQ(levels.Find(2)->MaxStamina, 22);
    EXPECT_EQ(levels.Find(3), nullptr);
    // Past the last row this gives the last one, where Find gives null.
    EXPECT_EQ(levels.GetPlayerLevelSpec(3).MaxStamina, 22);
    EXPECT_THROW(levels.GetPlayerLevelSpec(0), std::out_of_range);
    EXPECT_THAT(levels.LevelUpExp.ExpTable, ElementsAre(100, 250));
}

} // namespace inn
