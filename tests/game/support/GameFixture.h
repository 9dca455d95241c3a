// The whole game with a local server of its own: the base of every feature's tests.
//
//     class Pub : public GameFixture {};
//     TEST_F(Pub, PaysForACommission) {
//         Seed([](server::Account& account) { account.Info.gold = 500; });
//         EnterInn();
//         TapAndSettle("MenuItem_Pub");
//         Screenshot("pub");
//         server.Refuse("/pubrequest/complete", droppedFailure);
//         ...
//     }
//
// The line loses the server's first answer to each path, which the client is to ask for again: no test may
// notice. A test that ends in the inn also proves that the client agrees with the account that the server has
// stored (AccountAgreement.h). Entering the inn takes its second or so: let one test play a whole flow.
#pragma once

#include "app/platform/PlatformServices.h"
#include "server/Server.h"
#include "server/accounts/Account.h"
#include "tests/support/EngineFixture.h"
#include "ui/windows/UiWindow.h"

#include <functional>
#include <set>
#include <stdexcept>
#include <string>
#include <string_view>

namespace inn {

// Made before the engine and gone after it.
struct GameSurroundings {
    explicit GameSurroundings(const std::string& newAccount)
        : server({.NewAccount = newAccount, .IsAudited = true}) {}

    PlatformServices services;
    server::Server server; // Refuse, Delay and Cut make the next request to a path go wrong
};

class GameFixture : protected GameSurroundings, public EngineFixture {
public:
    // For benchmarks: the next games are drawn, into a picture, while their screen is watched.
    static inline bool IsDrawn = false;

protected:
    // The player is a "veteran" with a running inn, or "new" (server/accounts.json).
    explicit GameFixture(const std::string& newAccount = "veteran");
    ~GameFixture() override;
    void TearDown() override;

    // A refusal that the client drops: it is neither sent again nor ends the session.
    static constexpr auto droppedFailure = ServerFailureType::Dungeon_WrongParty;

    // --- The server's side
    // Changes the player's account: as it is opened, or once it exists, for the next login.
    void Seed(std::function<void(server::Account&)> change);
    server::Account Stored();
    // Where client and server are meant to differ at the end: "gold", or "heroes" for all below that name.
    void ExpectToDiffer(const std::string& name) { differing.insert(name); }
    void ExpectAgreement();

    // --- The way in
    void EnterInn();
    void LogInAgain();        // restarts the game, as a player does the next day; both sides agree before
    void KillAndStartAgain(); // as if the process had been killed: nothing under way is waited for
    void ReachTitle();
    void SignInAsGuest();
    void Reach(const std::string& wantedState);

    // --- Time
    // Until every request is answered, also those that answers lead to, and new windows are open.
    void Settle();
    void TapAndSettle(const char* name);
    void Confirm(); // the top window's "OKButton", "RightButton" or "ConfirmButton"
    void ExpectNotice(std::string_view message); // and confirms it
    void PassHours(double hours);                // at once, for client and server
    // Frame by frame; throws where it does not hold within so many seconds.
    void AdvanceUntil(const std::function<bool()>& holds, double seconds = 30);
    // The same for what the chat's polls bring: the set clock does not wait for them.
    void AwaitChat(const std::function<bool()>& holds);

    // --- Fingers on what has no name of its own. Each of these settles.
    Vec2 PlaceOf(const Object& object) const; // on the screen, for Tap and Press
    void TapOn(const Object& object);
    void TapOn(const Component& part) { TapOn(part.Owner()); }
    void TapTop(std::string_view name); // in the top window, where one below has the same
    void Swipe(Vec2 from, Vec2 way);    // this one leaves it to the caller

    // --- What the player sees
    Ref<UiWindow> TopWindow() const;
    template <class T> T& Top() const;                // throws where the top window is no T
    std::string Message() const;                      // of the dialog on top
    std::string TextOf(std::string_view label) const; // the first active one of that name
    // Takes a frame. With INN_SHOTS=<folder> it writes <name>.png there, on a device of
    // INN_SIZE (720x1280) and INN_LANGUAGE (en).
    void Screenshot(std::string_view name);

    std::string state;   // the last one reached: "title", "login", or "inn" from there on
    std::string givenUp; // why the game cannot go on by itself

private:
    std::int64_t userId = 0;
    std::vector<std::function<void(server::Account&)>> seeds;
    std::set<std::string> differing;
};

template <class T> T& GameFixture::Top() const {
    const Ref<UiWindow> top = TopWindow();
    if (T* const window = top ? As<T>(*top) : nullptr)
        return *window;
    throw std::runtime_error("The top window is " + std::string(top ? top->Class().Name() : "none") +
                             ", not " + std::string(TypeName<T>()));
}

} // namespace inn
