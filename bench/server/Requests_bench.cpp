// One request of a player with 300 heroes and 1,000 items, over HTTP and with a save folder. The processor
// time is that of client and server together. A change has to stay under 5.5 ms, a look under 1.6 ms.
#include "server/rules/Rewards.h"
#include "tests/server/support/TestClient.h"
#include "tests/support/TempFolder.h"

#include <benchmark/benchmark.h>

namespace inn::server {

namespace {

void Enlarge(Account& account) {
    AccountInfo& info = account.Info;
    while (info.HeroInventory.Count() < 300)
        Grant(account, info.HeroInventory.begin()->second);
    while (info.EquipItemInventory.Count() < 1000)
        Grant(account, NewItem(info.EquipItemInventory.begin()->second.BaseItemIndex));
}

void RequestOfARichPlayer(benchmark::State& state, bool changes) {
    const TempFolder save;
    Server server({.Save = save.Path()});
    server.OnNewAccount(&Enlarge);
    TestClient client(server);
    client.Login("ella");
    bool wish = false;
    for (auto _ : state) {
        wish = wish != changes;
        client.Value("/account/updatemidnightpush", WriteJson(wish));
    }
}
BENCHMARK_CAPTURE(RequestOfARichPlayer, SavedChange, true)
    ->MeasureProcessCPUTime()
    ->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(RequestOfARichPlayer, NoChange, false)
    ->MeasureProcessCPUTime()
    ->Unit(benchmark::kMillisecond);

// Every test of the game pays for it.
void StartAndEnd(benchmark::State& state) {
    Server{}; // the process reads the tables once
    for (auto _ : state)
        TestClient(Server()).Login("ella");
}
BENCHMARK(StartAndEnd)->MeasureProcessCPUTime()->Unit(benchmark::kMillisecond);

} // namespace

} // namespace inn::server
