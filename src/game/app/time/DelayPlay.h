// Holds back the sparks below its object, and lets them fly after so many seconds.
#pragma once

#include "engine/core/Component.h"
#include "foundation/Names.h"

namespace inn {

// --- Not used by the game yet

class DelayPlay : public Component {
public:
    float DelayTime = 0;

    void OnCreate() override;
    void OnStart() override { Start(PlayLater()); }

private:
    Routine PlayLater();
};

} // namespace inn
