// What the server keeps of players holds the names of records' fields and of enumerations' members.
// saved.txt lists them: whatever is renamed later, players keep everything.
#include "engine/records/Describe.h"
#include "foundation/text/Format.h"
#include "server/ReadFile.h"
#include "server/tables/TableFiles.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <filesystem>
#include <set>
#include <sstream>

namespace inn::server {

// Whatever has a collection in the store. Some are known to their own source only, and so declared here.
constexpr const RecordInfo& (*kinds[])() = {
    &RecordOf<struct Account>,         &RecordOf<struct AccountOwner>, &RecordOf<struct BestWave>,
    &RecordOf<struct Board>,           &RecordOf<struct Champion>,     &RecordOf<struct Friendships>,
    &RecordOf<struct Guild>,           &RecordOf<struct GuildCard>,    &RecordOf<struct LitterCounts>,
    &RecordOf<struct Mailbox>,         &RecordOf<struct NameBearer>,   &RecordOf<struct RaidLadder>,
    &RecordOf<struct ResidentsSeeded>, &RecordOf<struct Standing>,     &RecordOf<struct StoredCounter>,
    &RecordOf<TableFiles::TableKey>,   &RecordOf<struct Tower>,        &RecordOf<struct UnpaidClimbs>,
    &RecordOf<struct UsedCoupons>,
};

namespace {

constexpr const char* file = "tests/server/saved.txt";

using Lines = std::set<std::string>; // "GuildCard.AttendedDay int", "RaidPhase.Ready"

void AddFields(const RecordInfo& record, Lines& lines);

void AddNamesOf(const TypeInfo& type, Lines& lines) {
    for (const TypeInfo* const part : {type.Key, type.Item})
        if (part)
            AddNamesOf(*part, lines);
    if (type.Enum)
        for (const EnumInfo::Member& member : type.Enum().Members())
            lines.insert(Format("{0}.{1}", type.Enum().Name(), member.Name));
    if (type.Record)
        AddFields(type.Record(), lines);
}

void AddFields(const RecordInfo& record, Lines& lines) {
    for (const FieldInfo& field : record.Fields())
        if (lines.insert(Format("{0}.{1} {2}", record.Name(), field.Name, field.Type->Name())).second)
            AddNamesOf(*field.Type, lines);
}

TEST(SavedRecords, KeepTheirNames) {
    Lines listed, known;
    std::istringstream text(ReadFile(file));
    for (std::string line; std::getline(text, line);)
        listed.insert(line);
    for (const auto kind : kinds)
        AddFields(kind(), known);
    for (const std::string& line : listed)
        EXPECT_TRUE(known.contains(line))
            << line
            << " is gone, and with it what all players have saved as that. Give it its old name and type "
            << "back. Where nothing is lost (int64 reads int), or is meant to be, change " << file << '.';
    if (HasFailure())
        return;
    for (const std::string& line : known)
        EXPECT_TRUE(listed.contains(line))
            << line << " is new in what is saved. Add the line to " << file << '.';
}

TEST(SavedRecords, AreAllThatTheStoreHas) {
    constexpr std::string_view mark = "string_view Collection = ", before = "struct ";
    for (const auto& source : std::filesystem::recursive_directory_iterator("server")) {
        const std::string text = source.is_regular_file() ? ReadFile(source.path()) : "";
        for (auto place = text.find(mark); place != text.npos; place = text.find(mark, place + 1)) {
            const auto start = text.rfind(before, place) + before.size();
            const std::string name = text.substr(start, text.find(' ', start) - start);
            EXPECT_TRUE(std::ranges::any_of(kinds, [&](const auto kind) { return kind().Name() == name; }))
                << name << " is a new kind of record. Add it to the list above.";
        }
    }
}

} // namespace
} // namespace inn::server
