#include "foundation/text/JsonSerializer.h"

#include <gtest/gtest.h>

namespace inn {

TEST(JsonSerializer, ReadsFilesWithAMarkAndWritesNothingForWhatIsMissing) {
    using Counts = Map<Text, int>;
    const Counts counts{{"a", 1}};
    EXPECT_EQ(JsonSerializer::Serialize(counts), R"({"a":1})");
    EXPECT_EQ(JsonSerializer::Serialize(Counts()), "");
    EXPECT_EQ(JsonSerializer::Deserialize<Counts>("\xEF\xBB\xBF{\"b\":2}").At("b"), 2);
    const JsonValue tree = JsonSerializer::Deserialize(R"({"c":{"d":3}})");
    EXPECT_EQ(JsonSerializer::ParseJsonData<Counts>(tree["c"]).At("d"), 3);
    EXPECT_THROW(JsonSerializer::Deserialize<Counts>("{"), JsonError);
}

} // namespace inn
