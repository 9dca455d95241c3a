// A list of 1,000 pieces of equipment, and one of 300 heroes: filtered, sorted, and shown by the frame that
// follows, which also destroys the rows from before.
#include "app/account/EventProcedure.h"
#include "app/account/PlayerData.h"
#include "data/SpecOrder.h"
#include "data/items/ItemGenSpecManager.h"
#include "data/items/ItemInstance.h"
#include "engine/core/Engine.h"
#include "engine/platform/Headless.h"
#include "engine/ui/Root.h"
#include "heroes/HeroDataManager.h"
#include "items/ItemInventoryData.h"
#include "items/lists/InventoryControllerHero.h"
#include "items/lists/ItemLists.h"
#include "net/NetworkAPI.h"
#include "net/RawClient.h"

#include <benchmark/benchmark.h>

namespace inn {

namespace {

// Stands in for a logged-in player: engine, design tables, network and player data in one object,
// with a root to hang windows on. Its members are made in the order of their declaration, which
// must stay: the root needs the engine, the client its Http, the network the client, and the
// player the network and events. Both benchmarks make one, fill the lists reached through
// Player(), put a list control into a window with Place, and time its filling together with one
// Frame.
class PlayerWithLists {
public:
    PlayerWithLists() {
        for (int group = SpecStep::BeforeDownload; group <= SpecStep::LastGroup; ++group)
            CreateSpecManagers(specs, group);
        root.Add<Root>();
        player.AccountData.EquipItemInventorySize = player.AccountData.HeroInventorySize = 500;
    }

    template <class List> List& Place(std::string_view path) {
        return *Instantiate<List>(path, Instantiate("UI2/Parts/Window", root)->Find("Contents"));
    }
    void Frame() { engine.Frame(1.0 / 60); }

private:
    Engine engine{MakeHeadlessPlatform(), {.Seed = 1}};
    SpecManagers specs;
    Object& root = Object::Make("Root");
    RawClient client{"http://server", {}, *engine.Platform().Http, {}};
    NetworkAPI network{client};
    EventProcedure events;
    PlayerData player{network, events};
};

void ListOfEquipment(benchmark::State& state) {
    PlayerWithLists inn;
    const ItemGenSpecManager& items = *Specs().ItemGenSpec;
    ItemList& owned = Player().InventoryData->EquipItemList;
    // The table is gone through as often as needed, and the second test of the size stops in the
    // middle of a pass, at exactly 1000.
    while (owned.size() < 1000)
        for (const ItemGenBaseSpec& spec : items.GetAllIItemSpecs())
            if (items.IsEquipment(spec) && owned.size() < 1000)
                owned.emplace_back(items.GenerateItemFromIndex(spec.UniqueIndex))->InstanceID =
                    std::ssize(owned);

    auto& list = inn.Place<InventoryControllerEquip>("UI2/Item/EquipList");
    using enum EquipFilteringType;
    list.SetFilteringTypes({Grade1, Grade2, Grade3, Grade4, Grade5});
    list.SetCurrentSortingType(EquipSortingType::HP);
    for (auto _ : state) {
        list.CreateListContents(nullptr, true, false, true);
        inn.Frame();
    }
    // Shows how many items passed the filters, so that a fast time from a nearly empty list is
    // noticed.
    state.counters["listed"] = static_cast<double>(list.IconDataList.size());
}
BENCHMARK(ListOfEquipment)->Unit(benchmark::kMillisecond);

void ListOfHeroes(benchmark::State& state) {
    PlayerWithLists inn;
    HeroDataManager& roster = *Player().HeroManager;
    const char* const kinds[] = {"11_RedHood_02", "31_Wren_03", "54_Alice_01", "41_SnowQueen_01",
                                 "23_BridgeTroll_02"};
    // The cycles of 5, 19 and 7 have no common factor and repeat together only after 665, so no
    // two of the 300 heroes get the same mix. Hero 47 is kinds[2], with 1 + 47 % 19 = 10 and 47 %
    // 7 = 5.
    for (int id = 1; id <= 300; ++id)
        roster.CreateHeroDataWithoutActor(kinds[id % 5], id, 1 + id % 19, 0, id % 7, {}, true, false);

    auto& list = inn.Place<InventoryControllerHero>("UI2/Item/HeroList");
    using enum HeroFilteringType;
    // Filters and sorting are set once, before the loop; what is timed is applying them to the
    // whole roster on each filling.
    list.SetFilteringTypes({Dealer, Tanker, Supporter, Archer, Magician});
    list.ShowSortTargetPoint(ParamType::HP);
    list.SetAutoStatusLabel();
    for (auto _ : state) {
        list.CreateListContents({}, true);
        inn.Frame();
    }
    state.counters["listed"] = static_cast<double>(list.IconDataList.size());
}
BENCHMARK(ListOfHeroes)->Unit(benchmark::kMillisecond);

} // namespace

} // namespace inn
