#include "app/time/TimeScaleIgrnoringEffect.h"

#include "engine/animation/ClipPlayer.h"
#include "engine/core/Bindable.h"
#include "engine/core/Time.h"
#include "engine/world/Flipbook.h"
#include "engine/world/ParticleEffect.h"

namespace inn {

BINDABLE(TimeScaleIgrnoringEffect, Component);

void TimeScaleIgrnoringEffect::OnUpdate() {
    // The rest of the frame passes for them by itself.
    const float missing = Time().RealDelta() - Time().Delta();
    if (missing <= 0)
        return;
    for (const Ref<ClipPlayer>& clips : Owner().GetAllInChildren<ClipPlayer>())
        if (clips && clips->IsRunning())
            clips->Step(missing, 0);
    for (const Ref<ParticleEffect>& sparks : Owner().GetAllInChildren<ParticleEffect>())
        if (sparks && sparks->IsRunning())
            sparks->Advance(missing);
    for (const Ref<Flipbook>& frames : Owner().GetAllInChildren<Flipbook>())
        frames->Advance(missing);
}

} // namespace inn
