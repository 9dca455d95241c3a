// The veteran in front of the training room's window.
#pragma once

#include "app/account/PlayerData.h"
#include "heroes/HeroData.h"
#include "heroes/HeroDataManager.h"
#include "heroes/training/windows/UiWinTrainingRoom.h"
#include "tests/game/support/ListTouches.h"

namespace inn {

class TrainingRoomFixture : public ListTouches {
protected:
    using HeroPtr = std::shared_ptr<HeroData>;

    // The veteran has two tailors, of levels 8 and 1.
    static HeroPtr Hired(std::string_view kind, int level = 0) {
        for (const HeroPtr& hero : Player().HeroManager->AllHiredHeroes)
            if (hero->HeroSpec->UniqueName == kind && (level == 0 || hero->CurrentLevel == level))
                return hero;
        throw std::runtime_error("The veteran has no such hero.");
    }
    UiWinTrainingRoom& OpenTab(const char* tabButton) {
        UiWinTrainingRoom::Create();
        Settle();
        TapAndSettle(tabButton);
        return Top<UiWinTrainingRoom>();
    }
    template <class T> T& AwaitWindow() {
        AdvanceUntil([this] { return TopWindow() && As<T>(*TopWindow()); });
        Advance(0.5);
        return Top<T>();
    }
};

} // namespace inn
