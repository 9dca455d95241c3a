#pragma once

#include "engine/records/Enum.h"
#include "foundation/Names.h"

namespace inn {

// The three pictures that the main screen swipes between.
NAMED_ENUM(ScreenType, Exploration, Inn, ScenarioDungeon);

} // namespace inn
