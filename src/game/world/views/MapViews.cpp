#include "engine/core/Bindable.h"
#include "world/views/ExplorationView.h"
#include "world/views/ScenarioDungeonView.h"

namespace inn {

BINDABLE(ExplorationView, ViewBase);
BINDABLE(ScenarioDungeonView, WorldView);

} // namespace inn
