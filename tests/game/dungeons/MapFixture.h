// The ways into the dungeons, by touch.
#pragma once

#include "dungeons/ScenarioDungeonView.h"
#include "dungeons/map/UiScenarioWorldMap.h"
#include "dungeons/selection/StageSelection.h"
#include "tests/game/support/RunFixture.h"
#include "ui/lists/AdvenceListContent.h"
#include "world/views/MainViewTargetGroupController.h"

namespace inn {

class MapFixture : public RunFixture {
protected:
    static UiScenarioWorldMap& WorldMap() {
        return *MainViewTargetGroupController::Instance->ScenarioDungeonView->WorldMap;
    }
    void SwipeToTheMap() {
        Swipe({250, 0}, {-480, 0});
        Advance(1);
    }
    void TapRow(AdvenceListContent& list, int index) {
        list.SetIndex(index);
        Advance(0.1);
        TapOn(list.FindRow<BaseListItem>([=](BaseListItem& row) { return row.itemIndex == index; })->Owner());
    }
};

} // namespace inn
