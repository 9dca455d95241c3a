// A short game by chance on each kind of account. tools/shake plays many long ones, with INN_SEED and
// INN_MOVE_COUNT.
#include "tests/game/support/RandomPlayer.h"

#include <cstdlib>

namespace inn {
namespace {

int Setting(const char* name, int usual) {
    const char* const value = std::getenv(name);
    return value ? std::atoi(value) : usual;
}

class AnyFingerInAGrownInn : public RandomPlayer {
protected:
    AnyFingerInAGrownInn() : RandomPlayer("veteran", Setting("INN_SEED", 1)) {}
};

class AnyFingerInANewInn : public RandomPlayer {
protected:
    AnyFingerInANewInn() : RandomPlayer("new", Setting("INN_SEED", 1)) {}
};

TEST_F(AnyFingerInAGrownInn, BreaksNothing) { Play(Setting("INN_MOVE_COUNT", 400)); }
TEST_F(AnyFingerInANewInn, BreaksNothing) { Play(Setting("INN_MOVE_COUNT", 400)); }

} // namespace
} // namespace inn
