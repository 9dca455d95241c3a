// The client's operations against the server's routes. The services also declare paths of the protocol that
// the game has no use for; whoever begins to send one of those learns here that it needs a handler.
#include "server/game/Routes.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <filesystem>
#include <fstream>
#include <regex>
#include <sstream>

namespace inn::server {
namespace {

struct Source {
    std::string Path, Text;
};

std::vector<Source> SourcesBelow(const std::filesystem::path& folder) {
    std::vector<Source> sources;
    for (const auto& file : std::filesystem::recursive_directory_iterator(folder)) {
        if (!file.is_regular_file())
            continue;
        std::ostringstream text;
        text << std::ifstream(file.path()).rdbuf();
        sources.push_back({file.path().string(), text.str()});
    }
    return sources;
}

struct Declared {
    std::string Service, Name, Path;
};

// `struct Hero {` opens a service, `SetHeroLock{client, "/hero/lock"` is an operation, and a further path
// without a name is an overload of it. "RemoveOperation" is called through the function `Remove`.
std::vector<Declared> DeclaredOperations() {
    const std::regex piece(R"re(struct (\w+) \{|(?:(\w+?)(?:Operation)?\{\s*)?\{?client,\s*"(/[^"]*)")re");
    std::vector<Declared> operations;
    for (const Source& header : SourcesBelow("src/net/services")) {
        Declared current;
        for (std::sregex_iterator found(header.Text.begin(), header.Text.end(), piece), end; found != end;
             ++found) {
            const std::smatch& match = *found;
            if (match[1].matched) {
                current.Service = match[1];
                continue;
            }
            if (match[2].matched)
                current.Name = match[2];
            current.Path = match[3];
            operations.push_back(current);
        }
    }
    return operations;
}

// As `x.Name` or `X::Name`.
bool NamesMember(const std::string& text, const std::string& name) {
    for (auto at = text.find(name, 1); at != std::string::npos; at = text.find(name, at + 1)) {
        const char before = text[at - 1], after = text[at + name.size()];
        if ((before == '.' || before == ':') && !std::isalnum(static_cast<unsigned char>(after)) &&
            after != '_')
            return true;
    }
    return false;
}

// The first source that names both the service and the operation, or null.
const Source* FindSender(const std::vector<Source>& game, const Declared& operation) {
    const auto sender = std::ranges::find_if(game, [&](const Source& source) {
        return NamesMember(source.Text, operation.Service) && NamesMember(source.Text, operation.Name);
    });
    return sender == game.end() ? nullptr : &*sender;
}

} // namespace

TEST(RoutesOfTheServer, AnswerEveryOperationThatTheGameSends) {
    const std::vector<Declared> operations = DeclaredOperations();
    const std::vector<Source> game = SourcesBelow("src/game");
    for (const Declared& operation : operations)
        if (const Source* const sender = Routes::Find(operation.Path) ? nullptr : FindSender(game, operation))
            ADD_FAILURE() << sender->Path << " sends " << operation.Path << ", which has no route.";

    // Neither the operations nor their senders may go unseen, or the above would pass for nothing.
    for (const std::string_view path : Routes::Paths())
        EXPECT_TRUE(path.starts_with("/test/") || std::ranges::count(operations, path, &Declared::Path))
            << path << " was not found.";
    for (const std::string_view path : {"/hero/lock", "/party/remove", "/guild/getinfo"}) {
        const auto operation = std::ranges::find(operations, path, &Declared::Path);
        EXPECT_TRUE(operation != operations.end() && FindSender(game, *operation)) << path;
    }
}

} // namespace inn::server
