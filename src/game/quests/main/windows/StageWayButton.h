// Leads from a quest to the stage that it asks for, in its list on the map, or to the one that has to be won
// before it. The button is grey where neither is open, and says why; for a quest that asks for something else
// there is none.
#pragma once

#include "engine/core/Component.h"

namespace inn {

struct PubRequestSpec;
struct ScenarioDungeonStageSpec;

class StageWayButton : public Component {
public:
    void LeadFrom(const PubRequestSpec* request); // null where nothing is left to do
    void OnClicked();

private:
    const ScenarioDungeonStageSpec* stage = nullptr;
};

} // namespace inn
