// The ways into the dungeons, by touch.
#pragma once

#include "dungeons/map/UiScenarioWorldMap.h"
#include "dungeons/selection/StageSelection.h"
#include "tests/game/support/RunFixture.h"
#include "ui/lists/AdvenceListContent.h"
#include "world/views/MainViewTargetGroupController.h"
#include "world/views/ScenarioDungeonView.h"

namespace inn {

class MapFixture : public RunFixture {
protected:
    static UiScenarioWorldMap& WorldMap() {
        return *MainViewTargetGroupController::Instance->ScenarioDungeonView->WorldMap;
    }
    void SwipeToTheMap() {
        Press({250, 0});
        for (int step = 0; step < 6; ++step)
            Drag({-80, 0});
        Release();
        Advance(1);
    }
    void TapOn(const Object& object) {
        Tap(Vec2(Find("MainBaseUiPanel").ToLocal(object.Position())));
        Settle();
    }
    void TapRow(AdvenceListContent& list, int index) {
        list.SetIndex(index);
        Advance(0.1);
        TapOn(list.FindRow<BaseListItem>([=](BaseListItem& row) { return row.itemIndex == index; })->Owner());
    }
    void ExpectNotice(std::string_view message) {
        EXPECT_EQ(Message(), message);
        TapAndSettle("OKButton");
    }
    // Of the top window, where one below has the same.
    void TapTop(std::string_view name) {
        for (const Ref<Object>& each : FindAll(name))
            if (each->IsActive() && each->GetInParents<UiWindow>() == TopWindow())
                return TapOn(*each);
        FAIL() << "The top window has no " << name;
    }
};

} // namespace inn
