#include "app/effects/EffectParts.h"

#include "engine/core/Bindable.h"

namespace inn {

BINDABLE(ParticleManager, Component, MaxSizeRadius, TargetActor, PosOffset);
BINDABLE(ParticleSelfDestroyer, Component, TargetParticle);
BINDABLE(Destroy, Component, destroyTime);
BINDABLE(MotionBlurManager, Component, Blur, BlurValue);
BINDABLE(OutlineManager, Component);
BINDABLE(BannerRecognizer, Component, isAdjustedByBanner);

void ParticleManager::OnUpdate() {
    if (TargetActor)
        Owner().SetPosition(TargetActor->Position() + PosOffset);
}

void ParticleSelfDestroyer::OnUpdate() {
    if (TargetParticle && !TargetParticle->IsAlive())
        Owner().DestroyNow();
}

} // namespace inn
