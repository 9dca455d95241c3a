/*
 * Keeps one table from path to Route, filled by the constructors of Routes objects and read
 * through Find. It also holds the check that a route makes on a request's content before its
 * handler runs, and the client that lets a route learn its path. Nothing is taken out of the
 * table, so a pointer from Find stays good until the program exits.
 */
#include "server/game/Routes.h"

#include "net/RawClient.h"

#include <map>
#include <stdexcept>

namespace inn::server {

namespace {

// Areas register before main() begins, in any order.
std::map<std::string_view, Route>& ByPath() {
    // Built on first use, since a Routes object in another file may be constructed before the
    // statics of this one.
    static std::map<std::string_view, Route> byPath;
    return byPath;
}

struct NoHttp : Http {
    std::uint64_t Send(HttpRequest, Callback) override { throw std::logic_error("This client never sends."); }
    void Cancel(std::uint64_t) override {}
    void Poll() override {}
    int Outstanding() const override { return 0; }
};

} // namespace

void Refuse(ServerFailureType reason) { throw GameServerException(reason); }

// Follows the value along its type description, so that an enumeration is found at whatever depth:
// a list of records is checked item by item and field by field. Map keys are checked too.
void Route::CheckEnums(const TypeInfo& type, const void* value) {
    switch (type.Kind) {
    case TypeKind::Enum:
        if (const int number = *static_cast<const int*>(value); !type.Enum().NameOf(number))
            throw JsonError(std::to_string(number) + " is no " + type.Name() + ".");
        break;
    case TypeKind::Record:
        for (const FieldInfo& field : type.Record().Fields())
            CheckEnums(*field.Type, field.In(value));
        break;
    case TypeKind::Shared:
        if (!type.IsMissing(value))
            CheckEnums(*type.Item, type.Get(value));
        break;
    case TypeKind::List:
        for (std::size_t index = 0; index < type.List->Count(value); ++index)
            CheckEnums(*type.Item, type.List->At(value, index));
        break;
    case TypeKind::Map:
        type.Map->Each(value, [&](const void* key, const void* item) {
            CheckEnums(*type.Key, key);
            CheckEnums(*type.Item, item);
        });
        break;
    default: break;
    }
}

RawClient& Route::Unconnected() {
    static NoHttp http;
    static RawClient client("", {}, http, {});
    return client;
}

Routes::Routes(std::initializer_list<Route> routes) {
    for (const Route& route : routes) {
        // emplace leaves an existing entry alone and returns false, so a doubled path stops the
        // program's start instead of hiding a handler.
        if (!ByPath().emplace(route.Path, route).second)
            throw std::logic_error("Two handlers for " + std::string(route.Path));
    }
}

const Route* Routes::Find(std::string_view path) {
    const auto found = ByPath().find(path);
    return found == ByPath().end() ? nullptr : &found->second;
}

std::vector<std::string_view> Routes::Paths() {
    std::vector<std::string_view> paths;
    for (const auto& [path, route] : ByPath())
        paths.push_back(path);
    return paths;
}

} // namespace inn::server
