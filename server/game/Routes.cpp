#include "server/game/Routes.h"

#include <map>
#include <stdexcept>

namespace inn::server {

namespace {

// Areas register before main() begins, in any order.
std::map<std::string_view, Handler>& ByPath() {
    static std::map<std::string_view, Handler> byPath;
    return byPath;
}

} // namespace

void Refuse(ServerFailureType reason) { throw GameServerException(reason); }

Routes::Routes(std::initializer_list<Handler> handlers) {
    for (const Handler& handler : handlers) {
        if (!ByPath().emplace(handler.Path, handler).second)
            throw std::logic_error("Two handlers for " + std::string(handler.Path));
    }
}

const Handler* Routes::Find(std::string_view path) {
    const auto found = ByPath().find(path);
    return found == ByPath().end() ? nullptr : &found->second;
}

std::vector<std::string_view> Routes::Paths() {
    std::vector<std::string_view> paths;
    for (const auto& [path, handler] : ByPath())
        paths.push_back(path);
    return paths;
}

} // namespace inn::server
