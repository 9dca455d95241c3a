// The only thing in the scene that a restart passes through: leaves nothing of the old game in memory
// and opens the main scene anew.
#pragma once

#include "engine/core/Component.h"
#include "foundation/Names.h"

namespace inn {

class MainSceneLoader : public Component {
public:
    void OnStart() override;
};

} // namespace inn
