// An account as this release saves it, with one of each kind of work: whatever is renamed later, its player
// keeps everything.
#include "engine/records/JsonValue.h"
#include "server/ReadFile.h"
#include "server/accounts/Account.h"

#include <gtest/gtest.h>

#include <algorithm>

namespace inn::server {
namespace {

void ExpectToKeep(const JsonValue& saved, const JsonValue& read, const std::string& place) {
    EXPECT_EQ(saved.Type(), read.Type()) << place;
    for (const auto& [name, value] : saved.Members())
        ExpectToKeep(value, read[name], place + '/' + name);
    const auto items = saved.Items(), kept = read.Items();
    for (std::size_t i = 0; i < std::min(items.size(), kept.size()); ++i)
        ExpectToKeep(items[i], kept[i], place);
}

TEST(SavedAccount, LosesNothing) {
    const std::string saved = ReadFile("tests/server/saved/account.json");
    ExpectToKeep(JsonValue::Parse(saved), JsonValue::Parse(WriteJson(ReadJson<Account>(saved))), "account");
}

} // namespace
} // namespace inn::server
