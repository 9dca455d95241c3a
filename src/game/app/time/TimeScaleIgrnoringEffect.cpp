#include "app/time/TimeScaleIgrnoringEffect.h"

#include "engine/animation/ClipPlayer.h"
#include "engine/core/Bindable.h"
#include "engine/world/Flipbook.h"
#include "engine/world/ParticleEffect.h"

namespace inn {

BINDABLE(TimeScaleIgrnoringEffect, Component);

void TimeScaleIgrnoringEffect::OnCreate() {
    for (const Ref<ClipPlayer>& clips : Owner().GetAllInChildren<ClipPlayer>(Search::All))
        clips->IgnoresTimeScale = true;
    for (const Ref<ParticleEffect>& sparks : Owner().GetAllInChildren<ParticleEffect>(Search::All))
        sparks->IsRealTime = true;
    for (const Ref<Flipbook>& frames : Owner().GetAllInChildren<Flipbook>(Search::All))
        frames->IsRealTime = true;
}

} // namespace inn
