// The topmost panel of the interface, for effects that show over every window. It needs no camera: the
// engine draws an effect where its object stands among the widgets, and nothing while there is none.
#pragma once

#include "engine/core/Component.h"
#include "foundation/Names.h"

namespace inn {

class UiEffectCameraManager : public Component {
public:
    static inline Ref<UiEffectCameraManager> Instance; // the running scene's

    // From the world position of something in the interface to a place for AddEffect.
    Vec3 UiPosToUiEffectPos(Vec3 uiPos) const { return Owner().ToLocal(uiPos); }
    void AddEffect(Vec3 pos, Object& effect);

    void OnCreate() override { Instance = this; }
};

} // namespace inn
