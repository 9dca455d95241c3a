// The switch by which a stage of the campaign is entered again and again. It lives in the main scene, and is
// off when the game starts.
#pragma once

#include "engine/core/Component.h"
#include "foundation/Names.h"

namespace inn {

// TODO(dungeons): its mark, notice and touch blocker, with Init, Show, Hide and OnScenarioDungeonEntering
class AutoRetryScenarioDungeonManager : public Component {
public:
    bool IsPlayingAutoRetryInScenarioDungeon() const { return isPlayingAutoRetryInScenarioDungeon; }

    void Activate();
    void Deactivate();
    void HideAndDeactivate() { Deactivate(); }

private:
    bool isPlayingAutoRetryInScenarioDungeon = false;
};

} // namespace inn
