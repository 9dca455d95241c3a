// How the areas of the game answer requests.
//
// A handler is a small function: it checks, does, and returns the answer, or refuses with the failure
// that clients know. The table at the end of its file names its path, and nothing else has to know
// the file:
//
//     void ChangeUserName(Player& player, const Text& name) {
//         if (player.World.Accounts.FindByName(name))
//             Refuse(ServerFailureType::UserNameExist);
//         player.Account.Info.name = name;
//     }
//
//     const Routes names{
//         {"/account/changeusername", &ChangeUserName},
//     };
//
// Specs() and the game's formulas go by the server's own tables here.
//
// One that takes a Player is only asked by players who have signed in; one that takes the World, by
// anybody. What a refused request had changed is undone; all else is on the disk before the answer
// leaves.
#pragma once

#include "data/SpecManagers.h"
#include "engine/records/JsonValue.h"
#include "server/game/World.h"
#include "wire/Envelopes.h"

#include <functional>
#include <initializer_list>
#include <string>
#include <string_view>
#include <type_traits>

namespace inn::server {

[[noreturn]] void Refuse(ServerFailureType reason);

// A manager of design tables, Need(Specs().PlayerLevelSpec). Refuses where its tables are missing.
template <class Manager> const Manager& Need(const std::shared_ptr<Manager>& manager) {
    if (!manager)
        Refuse(ServerFailureType::NoSpec);
    return *manager;
}

class Handler {
public:
    template <class Asker, class Answer, class... Content>
    Handler(std::string_view path, Answer (*answer)(Asker&, Content...))
        : Path(path), IsForPlayers(std::is_same_v<Asker, Player>) {
        static_assert(sizeof...(Content) <= 1, "A request has one content, or none.");
        run = [answer](World& world, Account* account, const JsonValue& content) {
            const auto ask = [&](Asker& asker) {
                if constexpr (std::is_void_v<Answer>) {
                    answer(asker, content.As<std::remove_cvref_t<Content>>()...);
                    return std::string("null");
                } else
                    return engine::WriteJson(answer(asker, content.As<std::remove_cvref_t<Content>>()...));
            };
            if constexpr (std::is_same_v<Asker, Player>) {
                Player player{world, *account};
                return ask(player);
            } else
                return ask(world);
        };
    }

    // The answer as JSON. The account is null for those who have not signed in.
    std::string Run(World& world, Account* account, const JsonValue& content) const {
        return run(world, account, content);
    }

    std::string_view Path;
    bool IsForPlayers;

private:
    std::function<std::string(World&, Account*, const JsonValue&)> run;
};

// The handlers of one area. They are known from the program's start to its end.
class Routes {
public:
    Routes(std::initializer_list<Handler> handlers);
    // Null for a path that nobody answers yet.
    static const Handler* Find(std::string_view path);
    static std::vector<std::string_view> Paths();
};

} // namespace inn::server
