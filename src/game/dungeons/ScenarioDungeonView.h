// The view of the main screen from which the dungeons are entered.
#pragma once

#include "wire/types/Levels.h"
#include "world/views/WorldView.h"

namespace inn {

class UiScenarioWorldMap;

class ScenarioDungeonView : public WorldView {
public:
    Ref<UiScenarioWorldMap> WorldMap; // covers it between runs

    void Init(); // once, when the account is there
    void ShowWorldMap();
    void HideWorldMap();

    // The screens of its runs, below DungeonPlayingUI.
    Ref<Object> DungeonPlayingUI;
    Ref<Component> ScreenFor(StageType type) const;

    void TurnOnView() override;
    void TurnOffView() override;

    // For as long as a run has a stage.
    void TurnOnCamera();
    void TurnOffCamera();

    void DestroyAllDamageText();

protected:
    ScreenType Screen() const override { return ScreenType::ScenarioDungeon; }
};

} // namespace inn
