// How the areas of the game answer requests.
//
// A handler is a small function: it checks, does, and returns the answer, or refuses (Refuse.h). The
// table at the end of its file ties it to the client's operation in src/net/services, which says its
// path, what it takes and what it returns. Nothing else has to know the file:
//
//     void SetHeroLock(Player& player, const HeroLockInfo& request) {
//         OwnHero(player.Account, request.HeroID).IsLocked = request.IsLock;
//     }
//
//     const Routes heroes{
//         {&services::Hero::SetHeroLock, &SetHeroLock},
//     };
//
// Only players who have signed in are answered, unless the route says `Public`; its handler then takes
// the World. One that may answer null returns a Record of the operation's answer.
//
// A request is one transaction: it is saved before the answer leaves, or has changed nothing.
// Before the handler runs, the request's enumerations are checked and the account has caught up with
// the clock (CatchUp.h). Specs() and SharedRandom() are the server's own here, and server/rules has the
// checks and changes that handlers share.
#pragma once

#include "data/SpecManagers.h"
#include "engine/records/JsonValue.h"
#include "net/NetworkAPI.h"
#include "server/game/Refuse.h"
#include "server/game/World.h"
#include "wire/Envelopes.h"

#include <functional>
#include <initializer_list>
#include <string>
#include <string_view>
#include <type_traits>

namespace inn::server {

inline constexpr struct PublicTag {
} Public;

class Route {
public:
    template <class Service, class Declared, class Answer, class... Content>
    Route(Declared Service::* operation, Answer (*handler)(Player&, Content...))
        : Path(PathOf<Answer, Content...>(operation)),
          ForPlayer([handler](Player& player, const JsonValue& json) { return Run(handler, player, json); }) {
    }

    template <class Service, class Declared, class Answer, class... Content>
    Route(Declared Service::* operation, Answer (*handler)(World&, Content...), PublicTag)
        : Path(PathOf<Answer, Content...>(operation)),
          ForAnybody([handler](World& world, const JsonValue& json) { return Run(handler, world, json); }) {}

    std::string_view Path;
    // One of the two is set. They take the request's content and return the answer as JSON.
    std::function<std::string(Player&, const JsonValue&)> ForPlayer;
    std::function<std::string(World&, const JsonValue&)> ForAnybody;

private:
    template <class T> struct OnWire : std::type_identity<T> {};
    template <class T> struct OnWire<Record<T>> : std::type_identity<T> {};

    template <class Answer, class... Content, class Service, class Declared>
    static std::string_view PathOf(Declared Service::* operation) {
        using Handled = Operation<typename OnWire<Answer>::type(std::remove_cvref_t<Content>...)>;
        static_assert(std::is_base_of_v<Handled, Declared>,
                      "The handler takes or returns something else than the operation declares.");
        const Service service{Unconnected()};
        return static_cast<const Handled&>(service.*operation).Path();
    }

    template <class Asker, class Answer, class... Content>
    static std::string Run(Answer (*handler)(Asker&, Content...), Asker& asker, const JsonValue& json) {
        if constexpr (std::is_void_v<Answer>) {
            handler(asker, Read<std::remove_cvref_t<Content>>(json)...);
            return "null";
        } else
            return WriteJson(handler(asker, Read<std::remove_cvref_t<Content>>(json)...));
    }

    template <class T> static T Read(const JsonValue& json) {
        T content = json.As<T>();
        CheckEnums(TypeOf<T>(), &content);
        return content;
    }

    // Throws JsonError for a number that is no member of its enumeration.
    static void CheckEnums(const TypeInfo& type, const void* value);
    // Services are made for a client. This one lets them tell their paths, and never sends.
    static RawClient& Unconnected();
};

// The routes of one area. They are known from the program's start to its end.
class Routes {
public:
    Routes(std::initializer_list<Route> routes);
    // Null for a path without a handler.
    static const Route* Find(std::string_view path);
    static std::vector<std::string_view> Paths();
};

} // namespace inn::server
