// The dust in the air of a stage, which can be made to sway. Its level's scene object owns it.
#pragma once

#include "engine/animation/Tween.h"
#include "foundation/Names.h"

namespace inn {

class LevelActor;

class DustControl {
public:
    explicit DustControl(LevelActor& level);

    void BeginShaking();
    void StopShaking() { tweener.Kill(); } // where it is

private:
    Ref<Object> dust;
    Tween tweener;
};

} // namespace inn
