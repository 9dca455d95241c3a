// Fingers for the windows in which heroes are put to work.
#pragma once

#include "app/GlobalObjectHolder.h"
#include "app/account/PlayerData.h"
#include "facilities/labor/windows/WorkerSelectionWindow.h"
#include "heroes/HeroData.h"
#include "heroes/HeroDataManager.h"
#include "items/ItemInventoryData.h"
#include "items/lists/HeroPicker.h"
#include "shell/menu/MenuControl.h"
#include "shell/menu/MenuItemAction.h"
#include "tests/game/support/ListTouches.h"
#include "ui/windows/MainUiConnector.h"
#include "world/cameras/MainSceneCameraDragHandler.h"
#include "world/levels/LevelDataManager.h"

namespace inn {

class WorkFixture : public ListTouches {
protected:
    static constexpr int wheat = 7001, meat = 7002, timber = 7005, stone = 7006;

    static const std::shared_ptr<HeroData>& Hero(int place) {
        return Player().HeroManager->AllHiredHeroes.at(place);
    }
    static int Owned(int item) { return Player().InventoryData->GetMiscItemTotalCount(item); }
    static bool IsIdle(int place) { return Hero(place)->ActionType.IsActionType(HeroActionType::DoNothing); }
    static bool IsMarked(MenuItemType room) { return SceneObjects().InnBottomMenu->HasNewEvent(room); }

    void Open(MenuItemType room) {
        OpenFromMenu(room);
        Settle();
    }
    void Choose(std::initializer_list<int> heroes) {
        for (const int place : heroes)
            TapEntry(*Top<WorkerSelectionWindow>().Picker->Candidates, Hero(place));
    }
    void LookAt(LevelType floor) {
        MainUiConnector::Instance->CameraDragHandler->TriggerViewChangeToLevel(
            Player().LevelManager->FindLevel(floor), [] {});
        Advance(1);
    }
    // It runs already, and its people have spoken.
    void SeedMainQuest(int number, int progress = 0) {
        Seed([=](server::Account& account) {
            MainQuestInfo& story = account.Info.MainQuestInfo.Edit();
            story.CurrentQuestIndex = number;
            story.CurrentInstanceID = 1;
            story.CurrentProgress = progress;
            story.DialogShown = {true, true, true, true, true};
        });
    }
};

} // namespace inn
