// The view of the main screen from which the dungeons are entered.
#pragma once

#include "world/views/WorldView.h"

namespace inn {

class ScenarioDungeonView : public WorldView {
protected:
    ScreenType Screen() const override { return ScreenType::ScenarioDungeon; }
};

} // namespace inn
