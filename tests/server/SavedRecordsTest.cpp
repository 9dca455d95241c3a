// What the server keeps of players holds the names of records' fields and of enumerations' members, and is
// found by those of collections and counters. saved.txt lists them: whatever is renamed later, players keep
// everything.
#include "engine/records/Describe.h"
#include "foundation/text/Format.h"
#include "server/ReadFile.h"
#include "server/tables/TableFiles.h"
#include "wire/types/Accounts.h"
#include "wire/types/Quests.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <filesystem>
#include <regex>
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

// What only the server's sources say: where the store keeps a record, "Guild.Collection guilds", and by which
// name it counts ids, "Next users".
Lines NamesInStore() {
    const std::regex names(
        R"re(//.*|struct (\w+) |string_view (Collection|Key) = "(.*?)"|Next\("(.*?)"\))re");
    Lines lines;
    for (const auto& source : std::filesystem::recursive_directory_iterator("server")) {
        const std::string text = source.is_regular_file() ? ReadFile(source.path()) : "";
        std::string record;
        for (std::sregex_iterator found(text.begin(), text.end(), names), end; found != end; ++found) {
            const std::smatch& name = *found;
            if (name[1].matched)
                record = name[1];
            else if (name[2].matched)
                lines.insert(Format("{0}.{1} {2}", record, name[2].str(), name[3].str()));
            else if (name[4].matched)
                lines.insert("Next " + name[4].str());
        }
    }
    return lines;
}

TEST(SavedRecords, KeepTheirNames) {
    Lines listed, known = NamesInStore();
    std::istringstream text(ReadFile(file));
    for (std::string line; std::getline(text, line);)
        listed.insert(line);
    for (const auto kind : kinds)
        AddFields(kind(), known);
    // These are kept as texts: a mission's counter goes by its type, an account's id names the platform.
    for (const TypeInfo* const type : {&TypeOf<QuestMissionTypes>(), &TypeOf<PlatformTypes>()})
        AddNamesOf(*type, known);
    for (const std::string& line : listed)
        EXPECT_TRUE(known.contains(line))
            << line
            << " is gone, and with it what all players have saved as that. Give it its old name and type "
            << "back. Where nothing is lost (int64 reads int, and the name of a struct is not saved) or is "
            << "meant to be, change that line of " << file << '.';
    if (HasFailure())
        return;
    for (const std::string& line : known)
        EXPECT_TRUE(listed.contains(line))
            << line << " is new in what is saved. Add the line to " << file << '.';
}

TEST(SavedRecords, AreAllThatTheStoreHas) {
    for (const std::string& line : NamesInStore())
        if (const auto end = line.find(".Collection "); end != line.npos)
            EXPECT_TRUE(std::ranges::any_of(
                kinds, [&](const auto kind) { return kind().Name() == line.substr(0, end); }))
                << line.substr(0, end) << " is a new kind of record. Add it to the list above.";
}

} // namespace
} // namespace inn::server
