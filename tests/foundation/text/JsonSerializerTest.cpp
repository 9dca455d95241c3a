#include "foundation/text/JsonSerializer.h"

#include "foundation/Extension.h"

#include <gtest/gtest.h>

#include <sstream>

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

TEST(JsonSerializer, ReadsStreamsInTheEncodingOfTheirMark) {
    using namespace std::string_literals;
    for (const std::string& bytes : {"[7]"s, "\xEF\xBB\xBF[7]"s,
                                     "\xFF\xFE[\0"
                                     "7\0]\0"s,
                                     "\xFE\xFF\0[\0"
                                     "7\0]"s}) {
        std::istringstream stream(bytes);
        EXPECT_EQ(JsonSerializer::Deserialize<List<int>>(stream)[0], 7);
    }
    std::ostringstream written;
    JsonSerializer::Serialize(List<int>{7}, written);
    EXPECT_EQ(written.str(), "[7]");
    EXPECT_EQ(RecordJsonSerializer::Serialize(List<int>()), "null");
}

TEST(TypeNames, CountTheirArgumentsOnRequest) {
    using Type = Map<Text, List<int>>;
    EXPECT_EQ(TypeNameStringExtensions::GetGenericTypeText<Type>(false), "Map`2<string, List`1<int>>");
}

} // namespace inn
