// A player who touches whatever a finger reaches, on a line that is sometimes slow, loses answers or dies,
// and on a server that sometimes refuses or starts again. Now and then it sets out for a room or a battle, or
// leaves a window or a question open until a day, an event or a work has ended, and only then goes on.
// The same seed plays the same game.
//
// With INN_PROGRAM it plays on the real server program, which has luck of its own.
//
// It fails the test where the game reports an error, gives up or starts again without cause, where a screen
// has no way out, where more is paid than a question has named, and where the client, at rest, differs from
// the server. The failure lists its last moves.
#pragma once

#include "tests/game/support/GameFixture.h"
#include "tests/server/support/ServerProgram.h"
#include "ui/windows/MainUiConnector.h"

#include <deque>
#include <functional>
#include <map>
#include <random>
#include <set>

namespace inn {

class RandomPlayer : public GameFixture {
protected:
    RandomPlayer(const std::string& newAccount, unsigned seed);
    void TearDown() override {} // Play has compared already

    void Play(int moves);
    void Move(); // one, without the checks
    // On what the server keeps, which forgets its sessions over that.
    void Transact(const std::function<void(server::World&)>& work);

private:
    class UnreliableLine;

    bool Chance(double share) { return std::bernoulli_distribution(share)(dice); }
    float Between(float low, float high) { return std::uniform_real_distribution(low, high)(dice); }

    bool TouchSomething(std::string_view named = ""); // false where nothing of that name is in reach
    void Touch(Object& object, Vec2 pixel);
    void DragSomewhere();
    void DragBy(Vec2 from, Vec2 step);
    void PressBack();
    void StayAway(double hours, double secondsBack = 1.5);
    void Wait(double seconds);
    std::string NameOf(const Object& object) const;

    void HearOfEnds(std::string_view answer);
    UTCDateTime SomeEnd();
    void WaitFor(UTCDateTime end);
    void OutlastAnEnd();
    void Agree();

    bool IsChatOpen() const;
    void SwipeOn();
    void GoTo(ScreenType view);
    void Follow(std::initializer_list<std::string_view> way);
    void SetOutForARoom();
    void SetOutForBattle();
    void Linger();
    bool IsAsked() const;
    std::string NameOfTop() const;

    void ComeToRest();
    void FindRest();
    std::string WhatGoesOn();
    void StepTowardsRest(bool mayGiveUp);
    void StayInTheGame();
    void Check();
    void CheckAgreement();
    server::Account StoredAccount();
    void RestartServer();

    void Note(std::string move);
    [[noreturn]] void Fail(const std::string& what);

    std::mt19937 dice;
    std::size_t nextWay;
    std::map<std::string, int> touches; // what it has touched seldom draws it most
    std::deque<std::string> lastMoves;
    std::set<UTCDateTime> ends;            // that the server has named
    std::vector<std::string_view> lagging; // what may differ until the next login
    int raidSeason = 0;
    UnreliableLine* line = nullptr;                 // the engine's
    std::unique_ptr<server::ServerProgram> program; // in place of the fixture's own server, where asked for
    bool mayRestart = false;         // it was killed, refused something in a tutorial, or got no answer
    bool hasServerRestarted = false; // and knows no session, which leads back to the title
};

} // namespace inn
