// The view of the main screen from which the dungeons are entered.
#pragma once

#include "world/views/WorldView.h"

namespace inn {

class UiScenarioWorldMap;

class ScenarioDungeonView : public WorldView {
public:
    Ref<UiScenarioWorldMap> WorldMap; // covers it between runs

    void Init(); // once, when the account is there
    void ShowWorldMap();
    void HideWorldMap();
    void TurnOnView() override;

    // For as long as a run has a stage.
    void TurnOnCamera();
    void TurnOffCamera();

protected:
    ScreenType Screen() const override { return ScreenType::ScenarioDungeon; }
};

} // namespace inn
