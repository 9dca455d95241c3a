// The view of the main screen from which the dungeons are entered.
#pragma once

#include "world/views/WorldView.h"

namespace inn {

class ScenarioDungeonView : public WorldView {
public:
    // For as long as a run has a stage.
    void TurnOnCamera();
    void TurnOffCamera();

protected:
    ScreenType Screen() const override { return ScreenType::ScenarioDungeon; }
};

} // namespace inn
