// A player who touches whatever a finger reaches, on a line that is sometimes slow and a server that
// sometimes refuses. The same seed plays the same game.
//
// It fails the test where the game reports an error or gives up, where a screen has no way out, and where
// the client, at rest, differs from the server. The failure lists its last moves.
#pragma once

#include "tests/game/support/GameFixture.h"

#include <deque>
#include <map>
#include <random>

namespace inn {

class RandomPlayer : public GameFixture {
protected:
    RandomPlayer(const std::string& newAccount, unsigned seed);

    void Play(int moves);
    void Move(); // one, without the checks

private:
    class UnreliableLine;

    bool Chance(double share) { return std::bernoulli_distribution(share)(dice); }
    float Between(float low, float high) { return std::uniform_real_distribution(low, high)(dice); }

    void TouchSomething();
    void Touch(Object& object, Vec2 pixel);
    void DragSomewhere();
    void DragBy(Vec2 from, Vec2 step);
    void PressBack();
    void StayAway(double hours);
    void Wait(double seconds);
    std::string NameOf(const Object& object) const;

    void ComeToRest();
    std::string WhatGoesOn();
    void StepTowardsRest();
    void StayInTheGame();
    void Check();

    void Note(std::string move);
    [[noreturn]] void Fail(const std::string& what);

    std::mt19937 dice;
    std::map<std::string, int> touches; // what it has touched seldom draws it most
    std::deque<std::string> lastMoves;
    bool mayDiffer = false; // until the next login
};

} // namespace inn
