// The veteran's inn with a player who looks after its guests, all by touch.
#pragma once

#include "app/GlobalObjectHolder.h"
#include "app/account/PlayerData.h"
#include "facilities/bedroom/BedManager.h"
#include "facilities/guests/GuestChoiceWindow.h"
#include "heroes/HeroData.h"
#include "heroes/HeroDataManager.h"
#include "shell/menu/MenuItemAction.h"
#include "tests/game/support/ListTouches.h"
#include "ui/windows/MainUiConnector.h"
#include "world/cameras/MainSceneCameraDragHandler.h"
#include "world/levels/LevelDataManager.h"

namespace inn {

class GuestsFixture : public ListTouches {
protected:
    static AccountData& Account() { return Player().AccountData; }
    static std::shared_ptr<HeroData> Hero(int place) {
        return Player().HeroManager->AllHiredHeroes.at(place);
    }
    static std::shared_ptr<LevelData> Room(LevelType type) { return Player().LevelManager->FindLevel(type); }

    void Open(MenuItemActionType window) {
        OpenFromMenu(window);
        Settle();
    }
    void LookAt(LevelType room) {
        MainUiConnector::Instance->CameraDragHandler->TriggerViewChangeToLevel(Room(room), {}, true, 0, 0);
        Settle();
    }
    void SeedRunningQuest(int number) {
        Seed([number](server::Account& account) {
            MainQuestInfo& story = account.Info.MainQuestInfo.Edit();
            story.CurrentInstanceID = 1;
            story.CurrentQuestIndex = number;
            story.DialogShown = {true, true, true, true, true};
        });
    }
    // As if from its details, which lead to other rooms.
    template <class Control> void BecomesBusyBehind(Control& list, const std::shared_ptr<HeroData>& hero) {
        HoldEntry(list, hero);
        SceneObjects().BedManager->RequestForUsingBed(3, hero->InstanceID, {});
        Settle();
        TapAndSettle("CloseButton");
    }
    // For the first bed or machine that is free.
    void Choose(const std::shared_ptr<HeroData>& hero) {
        TapAndSettle("StartButton");
        TapEntry(*Top<GuestChoiceWindow>().Candidates, hero);
    }
};

} // namespace inn
