#include "engine/records/Derive.h"
#include "engine/records/JsonValue.h"

#include <gtest/gtest.h>

#include <limits>

namespace records_test {

using namespace engine;

NAMED_ENUM(Cost, Gold, Gem, Medal = 7);

// A scalar with both forms: "3h" and the number 3.
struct Hours {
    int Count = 0;
};
const ScalarInfo& DescribeScalar(Tag<Hours>) {
    static const auto info = ScalarInfo::Of<Hours>(
        "Hours", [](const Hours& hours) { return std::to_string(hours.Count) + "h"; },
        [](std::string_view text) {
            return text.ends_with('h') ? std::optional(Hours{std::atoi(text.data())}) : std::nullopt;
        },
        [](ScalarNumber number) {
            const auto* whole = std::get_if<std::int64_t>(&number);
            return whole ? std::optional(Hours{static_cast<int>(*whole)}) : std::nullopt;
        });
    return info;
}

struct Party {
    std::int64_t Id = 7;
    Text Name = "";
    List<std::int64_t> Heroes = {1};
};
struct Guest {
    Text Name;
    Record<records_test::Party> Party;
    records_test::Party Home{.Id = 8};
    Map<Cost, int> Prices;
};
struct Node {
    List<Node> Children;
};

} // namespace records_test

DESCRIBE(records_test::Party);
DESCRIBE(records_test::Guest);
DESCRIBE(records_test::Node);

namespace records_test {

// Reads the text and writes it again, or says what was wrong with it.
template <class T> std::string Convert(std::string_view text) {
    try {
        return WriteJson(ReadJson<T>(text));
    } catch (const JsonError& error) {
        return error.what();
    }
}

TEST(Json, ConvertsEachKindOfValue) {
    struct Case {
        std::string (*Convert)(std::string_view);
        const char* In;
        const char* Out;
    };
    const Case cases[] = {
        {Convert<int>, "-12", "-12"},
        {Convert<int>, R"("12")", "12"},
        {Convert<int>, "12.0", "Can't assign value '12.0' (type double) to type int"},
        {Convert<int>, "2147483648", "Can't assign value '2147483648' (type int64) to type int"},
        {Convert<int>, "true", "Can't assign value 'true' (type bool) to type int"},
        {Convert<int>, R"("12a")", "Can't assign value '12a' (type string) to type int"},
        {Convert<int>, "null", "Can't assign null to an instance of type int"},
        {Convert<int>, "[1]", "Type int can't act as an array"},
        {Convert<std::int64_t>, "9223372036854775807", "9223372036854775807"},
        {Convert<std::int64_t>, R"("-9223372036854775808")", "-9223372036854775808"},
        {Convert<std::int64_t>, "9223372036854775808",
         "Can't assign value '9223372036854775808' (type uint64) to type int64"},
        {Convert<float>, "1.5", "1.5"},
        {Convert<float>, "0.1", "0.10000000149011612"},
        {Convert<float>, "true", "1.0"},
        {Convert<float>, "5000000000", "5000000000.0"},
        {Convert<float>, R"("nan")", "Can't assign value 'nan' (type string) to type float"},
        {Convert<double>, "3", "3.0"},
        {Convert<double>, "0.1", "0.1"},
        {Convert<double>, "0.30000000000000004", "0.30000000000000004"},
        {Convert<double>, "1e15", "1E+15"},
        {Convert<double>, "0.00001", "1E-05"},
        {Convert<double>, "123456789012345.0", "123456789012345.0"},
        {Convert<double>, R"("2.5")", "2.5"},
        {Convert<double>, "2147483648", "Can't assign value '2147483648' (type int64) to type double"},
        {Convert<double>, "true", "Can't assign value 'true' (type bool) to type double"},
        {Convert<bool>, "true", "true"},
        {Convert<bool>, "1", "Can't assign value '1' (type int) to type bool"},
        {Convert<Text>, "null", "null"},
        {Convert<Text>, R"("")", R"("")"},
        {Convert<Text>, R"("\"\\\/\b\f\n\r\t\u0001\u007f")", R"("\"\\/\b\f\n\r\t\u0001\u007F")"},
        {Convert<Text>, "\"\u00fc\ud55c\U0001F600\"", R"("\u00FC\uD55C\uD83D\uDE00")"},
        {Convert<Text>, R"("cut\uD83D, \uD83D\uDE00 \uDE00 \\uD83D")",
         R"("cut\uFFFD, \uD83D\uDE00 \uFFFD \\uD83D")"},
        {Convert<Text>, "5", "Can't assign value '5' (type int) to type string"},
        {Convert<std::string>, "null", R"("")"},
        {Convert<Cost>, R"("Medal")", R"("Medal")"},
        {Convert<Cost>, "7", R"("Medal")"},
        {Convert<Cost>, R"("12")", R"("12")"},
        {Convert<Cost>, R"("gold")", "Can't assign value 'gold' (type string) to type Cost"},
        {Convert<Hours>, R"("3h")", R"("3h")"},
        {Convert<Hours>, "3", R"("3h")"},
        {Convert<Hours>, "3.5", "Can't assign value '3.5' (type double) to type Hours"},
        {Convert<Hours>, "null", "Can't assign null to an instance of type Hours"},
        {Convert<List<std::int64_t>>, " [ 1 , 2 ] ", "[1,2]"},
        {Convert<List<bool>>, "[true,false]", "[true,false]"},
        {Convert<List<int>>, "null", "null"},
        {Convert<List<int>>, "[]", "[]"},
        {Convert<List<int>>, "{}", "Type List<int> can't act as an object"},
        {Convert<std::vector<Text>>, R"(["a",null])", R"(["a",null])"},
        {Convert<Map<Cost, int>>, R"({"Gold":5,"Medal":1})", R"({"Gold":5,"Medal":1})"},
        {Convert<Map<Cost, int>>, R"({"Silver":5})",
         "Can't assign value 'Silver' (type string) to type Cost"},
        {Convert<Map<std::int64_t, int>>, R"({"5000000000":1,"-1":2})", R"({"5000000000":1,"-1":2})"},
        {Convert<Map<int, int>>, R"({"5000000000":1})",
         "Can't assign value '5000000000' (type string) to type int"},
        {Convert<Map<Text, int>>, R"({"b":1,"a":2,"b":3})", R"({"b":3,"a":2})"},
        {Convert<Map<std::string, int>>, "{}", "{}"},
        {Convert<Map<Text, int>>, "null", "null"},
    };
    for (const Case& one : cases)
        EXPECT_EQ(one.Convert(one.In), one.Out) << one.In;
}

TEST(Json, RecordsKeepTheirDefaultsAndSkipWhatTheyDoNotKnow) {
    const auto guest =
        ReadJson<Guest>(R"({"Party":{"Heroes":[3],"heroes":[4],"New":{"Id":[{}]}},"Home":{"Name":null}})");
    EXPECT_EQ(WriteJson(guest), R"({"Name":null,"Party":{"Id":7,"Name":"","Heroes":[3]},)"
                                R"("Home":{"Id":8,"Name":null,"Heroes":[1]},"Prices":null})");
    EXPECT_TRUE(ReadJson<Guest>(R"({"Party":{},"Party":null})").Party.IsMissing());
}

TEST(Json, ReadingReplacesWhatIsSharedWithOthers) {
    Party party;
    const List<std::int64_t> before = party.Heroes;
    ReadJson(TypeOf<Party>(), &party, R"({"Heroes":[5,6]})");
    EXPECT_EQ(before.Count(), 1);
    EXPECT_EQ(party.Heroes.Count(), 2);
}

TEST(Json, DepthIsBoundedBothWays) {
    const auto nested = [](int levels) {
        Node node;
        for (int i = 0; i < levels; ++i)
            node = Node{.Children = {node}};
        return node;
    };
    const std::string deepest = WriteJson(nested(49));
    EXPECT_EQ(Convert<Node>(deepest), deepest);
    EXPECT_THROW(WriteJson(nested(50)), JsonError);
    EXPECT_EQ(Convert<Node>(R"({"Children":[)" + deepest + "]}"),
              "Max allowed object depth reached while trying to import to type List<Node>");
    EXPECT_THROW(ReadJson<Node>(R"({"Unknown":)" + std::string(1'000'000, '[')), JsonError);
}

TEST(Json, DamagedTextIsRefused) {
    const std::string text =
        WriteJson(Guest{.Name = "\u00fc\"", .Party = Party{}, .Prices = {{Cost::Gem, 3}}});
    for (std::size_t length = 0; length < text.size(); ++length)
        EXPECT_THROW(ReadJson<Guest>(text.substr(0, length)), JsonError) << length;
    for (const char* damaged : {"{} {}", "{'Name':\"a\"}", "{\"Unknown\":tru}", "{\"Name\":\"\xFF\"}",
                                "{\"Name\":\"\\x\"}", "[n[[]]]"})
        EXPECT_THROW(ReadJson<Guest>(damaged), JsonError) << damaged;
}

TEST(Json, NumbersWithoutAJsonFormAreNotWritten) {
    EXPECT_THROW(WriteJson(std::numeric_limits<double>::quiet_NaN()), JsonError);
    EXPECT_THROW(WriteJson(std::numeric_limits<float>::infinity()), JsonError);
    EXPECT_EQ(WriteJson(Text("\xC3(")), R"("\uFFFD(")");
}

TEST(Json, TheReadableLayoutReadsBack) {
    const Party party{.Name = "\ud55c", .Heroes = Empty};
    const std::string text = WriteJson(party, JsonLayout::Readable);
    EXPECT_EQ(text, "{\n  \"Id\": 7,\n  \"Name\": \"\ud55c\",\n  \"Heroes\": []\n}");
    EXPECT_EQ(Convert<Party>(text), WriteJson(party));
}

TEST(JsonValue, GivesWhatATemplateSays) {
    const auto json = JsonValue::Parse(R"({"width":720,"b":{"cost":"Gem"},"a":["x",null]})");
    EXPECT_EQ(json["width"].As(1.0f), 720);
    EXPECT_EQ(json["height"]["min"].As(5), 5);
    EXPECT_EQ(json["b"]["cost"].As(Cost::Gold), Cost::Gem);
    EXPECT_EQ(json["a"].Items().at(0).As<std::string>(), "x");
    EXPECT_EQ(json["a"].Items().at(1).Type(), JsonValue::Kind::Null);
    EXPECT_EQ(json.Members().at(1).first, "b");
    EXPECT_TRUE(json["width"].Items().empty());
    EXPECT_THROW(json["a"].As(0), JsonError);
}

TEST(JsonValue, SaysWhereATextIsWrong) {
    try {
        JsonValue::Parse("{\n  \"width\": 720,\n  \"height\" 80\n}");
        FAIL();
    } catch (const JsonError& error) {
        EXPECT_TRUE(std::string_view(error.what()).ends_with("(line 3, column 12)")) << error.what();
    }
}

} // namespace records_test
