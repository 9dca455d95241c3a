// A short game by chance on each kind of account. tools/shake plays many long ones, with INN_SEED and
// INN_MOVE_COUNT.
#include "app/GlobalObjectHolder.h"
#include "app/account/PlayerData.h"
#include "server/guilds/Guilds.h"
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

// Who can pay for everything, and leads a guild.
class AnyFingerInARichInn : public AnyFingerInAGrownInn {
protected:
    AnyFingerInARichInn() {
        EnterInn();
        Transact([](server::World& world) {
            server::Account& own =
                world.Accounts.Edit(*world.Accounts.FindByUser(Player().AccountData.UserID));
            AccountInfo& info = own.Info;
            info.gem = info.mileage = info.gameroommedal = info.infiniteCoin = 100'000;
            info.gold = 50'000'000;
            info.SummonPoint = 2'000;
            server::Guild& guild =
                server::FoundGuild(world, own, {.Name = "Night Owls", .CountryCode = "int"});
            guild.Level = 5;
            guild.Points = 100'000;
        });
        KillAndStartAgain();
    }
};

TEST_F(AnyFingerInAGrownInn, BreaksNothing) { Play(Setting("INN_MOVE_COUNT", 400)); }
TEST_F(AnyFingerInANewInn, BreaksNothing) { Play(Setting("INN_MOVE_COUNT", 400)); }
TEST_F(AnyFingerInARichInn, BreaksNothing) { Play(Setting("INN_MOVE_COUNT", 400)); }

} // namespace
} // namespace inn
