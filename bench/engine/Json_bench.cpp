// Reading an account of about two megabytes, the largest answer there is, into records: beside
// the bare parsing of its text, and beside nlohmann::json into the same records.
#include "engine/records/Derive.h"
#include "engine/records/Json.h"

#include <benchmark/benchmark.h>
#include <nlohmann/json.hpp>
#include <simdjson.h>

using namespace engine;

namespace sample {

// One made-up account is turned into JSON text once, and that text feeds the three reading
// benchmarks; the fourth writes the same account again. The records are made known twice: to the
// engine by DESCRIBE, which names just the type, and to nlohmann::json by READ_FIELDS, which lists
// each field. A new field therefore has to go into its struct and into READ_FIELDS, or the two
// readers no longer do the same work. The account is the same on each call, which keeps the sizes
// and times comparable.
NAMED_ENUM(Grade, None, Common, Fine, Rare, Epic);

struct Item {
    std::int64_t Id = 0;
    int BaseIndex = 0;
    List<int> Options;
    List<float> OptionValues;
    List<bool> OptionFixed;
    int ReinforceLevel = 0;
    int StackCount = 0;
    bool IsModifying = false;
    bool IsLocked = false;
    int ReinforcePoint = 0;
    // The type is written with its namespace because the member has the same name and hides it
    // inside the struct.
    sample::Grade Grade{};
    float MainValue = 0;
    Text Maker;
    Text AcquiredTime;
    int Attack = 0;
    int Defence = 0;
    int Health = 0;
    int Price = 0;
    int SellingPrice = 0;
    std::int64_t Owner = 0;
};

struct Hero {
    std::int64_t Id = 0;
    Text UniqueName;
    int Level = 0;
    std::int64_t Exp = 0;
    int ReinforceLevel = 0;
    int ReinforcePoint = 0;
    Text LastDungeonTime;
    int PinIndex = 0;
    Text HiredTime;
    bool IsSeen = false;
    std::int64_t PartyId = 0;
    Text UserName;
    bool IsLocked = false;
    Text AcquiredTime;
    sample::Grade Grade{};
    int SkillLevel = 0;
    List<Text> ActiveSkills;
    List<int> PassiveSkills;
    int Attack = 0;
    int Defence = 0;
    int Health = 0;
    float Critical = 0;
    float Dodge = 0;
    int Wins = 0;
    int Losses = 0;
};

struct Account {
    Text Name;
    std::int64_t Gold = 0;
    Map<Text, Hero> Heroes;
    Map<Text, Item> Items;
};

// Keys are the ids as text, and the two id ranges don't meet: heroes have 638400000000 to
// 638400001999, items 638500000000 to 638500002999. These ids and the gold need 64 bits. Values
// repeat in cycles: hero 250 is "Hero_Archer_50" with level 250 % 70 = 40. Fields that are not
// named keep their defaults, and those that are must stay in the order of the struct, as
// designated initializers demand.
Account MakeAccount() {
    Account account{.Name = "Landlord", .Gold = 1234567890123};
    for (int i = 0; i < 2000; ++i) {
        account.Heroes.Set(std::to_string(638400000000 + i),
                           {.Id = 638400000000 + i,
                            .UniqueName = "Hero_Archer_" + std::to_string(i % 200),
                            .Level = i % 70,
                            .Exp = i * 977,
                            .LastDungeonTime = "2024-03-05T14:07:09.5+09:00",
                            .HiredTime = "2024-01-15T08:30:00+09:00",
                            .AcquiredTime = "2024-01-15T08:30:00+09:00",
                            .Grade = Grade::Rare,
                            .SkillLevel = 3,
                            .ActiveSkills = {"ArrowRain", "EagleEye"},
                            .PassiveSkills = {101, 205, 307},
                            .Attack = 300 + i,
                            .Health = 4000 + i,
                            .Critical = 0.15f,
                            .Dodge = 0.05f});
    }
    for (int i = 0; i < 3000; ++i) {
        account.Items.Set(std::to_string(638500000000 + i), {.Id = 638500000000 + i,
                                                             .BaseIndex = 10000 + i % 900,
                                                             .Options = {11, 12, 13, 14},
                                                             .OptionValues = {0.5f, 1.25f, 3, 12.1f},
                                                             .OptionFixed = {true, false, false, false},
                                                             .StackCount = 1,
                                                             .Grade = Grade::Epic,
                                                             .MainValue = 1.1f,
                                                             .AcquiredTime = "2024-01-15T08:30:00+09:00",
                                                             .Attack = 55,
                                                             .Price = 1200});
    }
    return account;
}

// The text is made on the first call and kept until the program ends, so references to it stay
// valid. The reading benchmarks call this before their loops, which keeps the making of it out of
// their times.
const std::string& AccountText() {
    static const std::string text = WriteJson(MakeAccount());
    return text;
}

} // namespace sample

// --- The same records for nlohmann::json, in the way its manual shows.

template <NamedEnum T> struct nlohmann::adl_serializer<T> {
    // get_ref looks at the string inside the JSON value without copying it, and throws if the
    // value is no string.
    static void from_json(const json& from, T& to) { to = *FromText<T>(from.get_ref<const std::string&>()); }
};
template <> struct nlohmann::adl_serializer<Text> {
    static void from_json(const json& from, Text& to) {
        // Null has to be tested first, since get_ref would throw on it; it becomes an empty text.
        to = from.is_null() ? Text() : Text(from.get_ref<const std::string&>());
    }
};
template <class T> struct nlohmann::adl_serializer<List<T>> {
    // Items are added behind what the list already holds, so it has to start empty. It does here,
    // because get makes a new record for each reading.
    static void from_json(const json& from, List<T>& to) {
        for (const auto& item : from)
            to.Add(item.get<T>());
    }
};
template <class V> struct nlohmann::adl_serializer<Map<Text, V>> {
    static void from_json(const json& from, Map<Text, V>& to) {
        // Each value is read straight into its place in the map, with no temporary record to copy.
        // The order is that of nlohmann::json, which sorts the keys of an object.
        for (const auto& [key, item] : from.items())
            item.get_to(to[key]);
    }
};

namespace sample {

// Makes the from_json that nlohmann::json finds through the namespace of the record, which is why
// it is used inside sample. The parameter names are those that NLOHMANN_JSON_FROM expects: for
// Gold it expands to nlohmann_json_j.at("Gold").get_to(nlohmann_json_t.Gold). A listed field that
// the text lacks makes at() throw, while a field that isn't listed is passed over silently. The
// serializers for enums, texts, lists and maps must stand above, before these functions first use
// them.
#define READ_FIELDS(RecordType, ...)                                                                         \
    void from_json(const nlohmann::json& nlohmann_json_j, RecordType& nlohmann_json_t) {                     \
        NLOHMANN_JSON_EXPAND(NLOHMANN_JSON_PASTE(NLOHMANN_JSON_FROM, __VA_ARGS__))                           \
    }
READ_FIELDS(Item, Id, BaseIndex, Options, OptionValues, OptionFixed, ReinforceLevel, StackCount, IsModifying,
            IsLocked, ReinforcePoint, Grade, MainValue, Maker, AcquiredTime, Attack, Defence, Health, Price,
            SellingPrice, Owner)
READ_FIELDS(Hero, Id, UniqueName, Level, Exp, ReinforceLevel, ReinforcePoint, LastDungeonTime, PinIndex,
            HiredTime, IsSeen, PartyId, UserName, IsLocked, AcquiredTime, Grade, SkillLevel, ActiveSkills,
            PassiveSkills, Attack, Defence, Health, Critical, Dodge, Wins, Losses)
READ_FIELDS(Account, Name, Gold, Heroes, Items)

} // namespace sample

DESCRIBE(sample::Item);
DESCRIBE(sample::Hero);
DESCRIBE(sample::Account);

namespace {

// The lower bound for the readers: the whole text is parsed, but no record is filled.
void ParseOnly(benchmark::State& state) {
    // simdjson reads some bytes past the end of its input, so the text is copied once, before the
    // timing, into a buffer with padding.
    const simdjson::padded_string text(sample::AccountText());
    // The parser lives outside the loop because it keeps its buffers from one parse to the next.
    simdjson::dom::parser parser;
    for (auto _ : state)
        benchmark::DoNotOptimize(parser.parse(text).error());
    state.SetBytesProcessed(state.iterations() * static_cast<std::int64_t>(text.size()));
}
BENCHMARK(ParseOnly)->Unit(benchmark::kMillisecond);

void ReadRecords(benchmark::State& state) {
    const std::string& text = sample::AccountText();
    for (auto _ : state)
        benchmark::DoNotOptimize(ReadJson<sample::Account>(text));
    state.SetBytesProcessed(state.iterations() * static_cast<std::int64_t>(text.size()));
}
BENCHMARK(ReadRecords)->Unit(benchmark::kMillisecond);

// Parsing first builds a tree of the whole text, and get then copies from it into the records.
// Both steps are timed, and so is the freeing of the tree.
void ReadRecordsWithNlohmann(benchmark::State& state) {
    const std::string& text = sample::AccountText();
    for (auto _ : state)
        benchmark::DoNotOptimize(nlohmann::json::parse(text).get<sample::Account>());
    state.SetBytesProcessed(state.iterations() * static_cast<std::int64_t>(text.size()));
}
BENCHMARK(ReadRecordsWithNlohmann)->Unit(benchmark::kMillisecond);

void WriteRecords(benchmark::State& state) {
    const auto account = sample::MakeAccount();
    for (auto _ : state)
        benchmark::DoNotOptimize(WriteJson(account));
    // The written text isn't kept, so its size is taken from AccountText, which comes from an
    // equal account and has the same length.
    state.SetBytesProcessed(state.iterations() * static_cast<std::int64_t>(sample::AccountText().size()));
}
BENCHMARK(WriteRecords)->Unit(benchmark::kMillisecond);

} // namespace
