#include "engine/records/List.h"
#include "engine/records/Map.h"
#include "engine/records/Record.h"
#include "engine/records/Text.h"

#include <gmock/gmock.h>

using namespace engine;
using testing::ElementsAre;
using testing::Pair;

TEST(Text, AMissingOneReadsAsEmpty) {
    Text text;
    EXPECT_TRUE(text.IsMissing());
    EXPECT_EQ(text, "");
    text += "inn";
    EXPECT_FALSE(text.IsMissing());
    EXPECT_FALSE(Text("").IsMissing());
}

TEST(List, IsSharedUntilCopied) {
    List<int> list{1, 2};
    List<int> shared = list;
    List<int> copy = list.Copy();
    shared.Add(3);
    EXPECT_THAT(list, ElementsAre(1, 2, 3));
    EXPECT_THAT(copy, ElementsAre(1, 2));
    EXPECT_THROW(list[3], std::out_of_range);
    EXPECT_THROW(list[-1], std::out_of_range);
}

TEST(List, AMissingOneBecomesPresentForItsOwnHandleOnly) {
    List<int> list;
    List<int> other = list;
    EXPECT_TRUE(list.begin() == list.end());
    other.Add(1);
    EXPECT_TRUE(list.IsMissing());
    EXPECT_EQ(other.Count(), 1);
}

TEST(List, BoolsCanBeWrittenInPlace) {
    List<bool> list{true, false};
    list[1] = true;
    for (bool& item : list)
        item = !item;
    list.Add(true);
    EXPECT_THAT(list, ElementsAre(false, false, true));
}

TEST(Map, KeepsTheOrderOfItsKeysWhateverHappens) {
    Map<int, std::string> map;
    for (int i = 0; i < 1000; ++i)
        map[i * 64 % 1009] = std::to_string(i);
    for (int i = 3; i < 1000; ++i)
        EXPECT_TRUE(map.Remove(i * 64 % 1009));
    EXPECT_FALSE(map.Remove(1));
    EXPECT_FALSE(map.Add(64, "kept"));
    map.Set(0, "changed");
    map.Remove(64);
    map.Add(64, "back");
    EXPECT_THAT(map, ElementsAre(Pair(0, "changed"), Pair(128, "2"), Pair(64, "back")));
}

TEST(Map, IsSharedAndItsLoopsWrite) {
    Map<Text, int> map{{"a", 1}, {"b", 2}};
    const Map<Text, int> shared = map;
    const Map<Text, int> copy = map.Copy();
    for (auto& [key, value] : map)
        value *= 10;
    EXPECT_EQ(shared.At("b"), 20);
    EXPECT_EQ(copy.At("b"), 2);
    EXPECT_EQ(shared.Find("c"), nullptr);
    EXPECT_THROW(shared.At("c"), std::out_of_range);
    EXPECT_TRUE((Map<Text, int>{}.IsMissing()));
}

TEST(Record, AMissingOneReadsWithItsDefaults) {
    struct Room {
        int Level = 1;
    };
    Record<Room> room;
    EXPECT_EQ(room->Level, 1);
    EXPECT_TRUE(room.IsMissing());
    Record<Room> shared = Room{.Level = 2};
    room = shared;
    room.Edit().Level = 3;
    EXPECT_EQ(shared->Level, 3);
}
