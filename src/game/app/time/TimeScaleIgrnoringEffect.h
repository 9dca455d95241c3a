// Keeps the clips and sparks below its object in real time, whatever the game's speed: what is seen
// over a game that stands still.
#pragma once

#include "engine/core/Component.h"
#include "foundation/Names.h"

namespace inn {

class TimeScaleIgrnoringEffect : public Component {
public:
    void OnCreate() override;
};

} // namespace inn
