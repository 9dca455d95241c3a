#include "dungeons/modes/AutoRetryScenarioDungeonManager.h"

#include "engine/core/Bindable.h"

namespace inn {

BINDABLE(AutoRetryScenarioDungeonManager, Component);

void AutoRetryScenarioDungeonManager::Activate() { isPlayingAutoRetryInScenarioDungeon = true; }
void AutoRetryScenarioDungeonManager::Deactivate() { isPlayingAutoRetryInScenarioDungeon = false; }

} // namespace inn
