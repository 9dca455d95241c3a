// What the rows of all rooms ask about a work that runs.
#include "data/SpecManagers.h"
#include "data/rooms/RecipeSpecManagers.h"
#include "facilities/bedroom/BedManager.h"
#include "facilities/blacksmith/modification/BlacksmithLabor.h"
#include "facilities/floors/FloorReinforce.h"
#include "facilities/gameroom/GameMachineManager.h"
#include "facilities/production/ProductionDataManager.h"
#include "heroes/training/TrainingDataManager.h"
#include "server/rules/Work.h"
#include "tests/game/facilities/labor/WorkFixture.h"

namespace inn {
namespace {

class WorkQuestions : public WorkFixture {};

TEST_F(WorkQuestions, GoByWhatIsTrueAsTheyAreAnswered) {
    const struct {
        MenuItemType Room;
        const char* Tab;
        void (*Begin)(int worker);
    } rooms[] = {
        {MenuItemType::Restaurant, "WorkingTab",
         [](int worker) {
             Player().RestaurantDataManager->AddWork(*Specs().RestaurantSpecManager->FindByIndex(1),
                                                     {Hero(worker)}, 1, {});
         }},
        {MenuItemType::AlchemyRoom, "WorkingTab",
         [](int worker) {
             Player().AlchemyDataManager->AddWork(*Specs().AlchemySpecManager->FindByIndex(1), {Hero(worker)},
                                                  1, {});
         }},
        {MenuItemType::Blacksmith, "ForwardTab",
         [](int worker) {
             Player().BlacksmithLaborManager->AddWork(Player().InventoryData->EquipItemList.front(),
                                                      {Hero(worker)}, 0, [] {});
         }},
        {MenuItemType::Library, "ReinforceTab",
         [](int worker) {
             FloorReinforce::BeginFloorReinforce(worker == 0 ? LevelType::Lobby : LevelType::Pub,
                                                 {Hero(worker)}, {});
         }},
        {MenuItemType::Bedroom, nullptr,
         [](int worker) { SceneObjects().BedManager->RequestForUsingBed(0, Hero(worker)->InstanceID, {}); }},
        {MenuItemType::GameRoom, "GuestTab",
         [](int worker) {
             SceneObjects().GameMachineManager->RequestForUsingGameMachine(0, Hero(worker)->InstanceID, {});
         }},
        {MenuItemType::TrainingRoom, "TrainingTabButton",
         [](int worker) { Player().TrainingDataManager->StartNewTraining(Hero(worker)->InstanceID, 0, {}); }},
    };
    Seed([](server::Account& account) {
        server::OwnFloor(account, LevelType::InnOwnerRoom).Level = 3;
        account.Info.gem = 0; // what is done costs none
    });
    EnterInn();
    for (const auto& room : rooms) {
        for (const auto& [button, worker] :
             {std::pair("CancelWorkButton", 0), {"InstantCompleteButton", 1}}) {
            room.Begin(worker);
            Settle();
            Open(room.Room);
            if (room.Tab)
                TapAndSettle(room.Tab);
            const Ref<UiWindow> window = TopWindow();
            TapAndSettle(button);
            PassHours(20); // it is done before the answer
            Confirm();
            EXPECT_NE(TopWindow(), window) << ToText(room.Room) << ' ' << button << ": no result";
            EXPECT_TRUE(IsIdle(worker)) << ToText(room.Room);
            MainUiConnector::Instance->WindowStack->CloseAllWindowStack();
            Settle();
        }
    }
    ExpectToDiffer("stamina"); // the client has yet to ask for that of the hours that were skipped
}

} // namespace
} // namespace inn
