/*
 * Small parts for effect objects: one keeps its object at an offset from a target, one destroys
 * its object when a particle is dead, and one lifts its object above the menus.
 */
#include "app/effects/EffectParts.h"

#include "engine/core/Bindable.h"
#include "engine/ui/Panel.h"
#include "engine/world/EffectWidget.h"
#include "shell/menu/MenuPanel.h"

namespace inn {

BINDABLE(ParticleManager, Component, MaxSizeRadius, TargetActor, PosOffset);
BINDABLE(ParticleSelfDestroyer, Component, TargetParticle);
BINDABLE(Destroy, Component, destroyTime);
BINDABLE(MotionBlurManager, Component, Blur, BlurValue);
BINDABLE(RenderOrderModifier, Component);
BINDABLE(OutlineManager, Component);
BINDABLE(BannerRecognizer, Component, isAdjustedByBanner);

void ParticleManager::OnUpdate() {
    // Without a target the effect stays where it is.
    if (TargetActor)
        Owner().SetPosition(TargetActor->Position() + PosOffset);
}

void ParticleSelfDestroyer::OnUpdate() {
    if (TargetParticle && !TargetParticle->IsAlive())
        Owner().DestroyNow();
}

void RenderOrderModifier::OnCreate() {
    constexpr int aboveMenus = 1000;
    const Ref<MenuPanel> menus = MenuPanel::Instance;
    const Ref<Panel> panel = Owner().Get<Panel>() ? Owner().Get<Panel>() : Owner().Add<Panel>();
    // Worked out once, at creation: menus at depth 20 give 1020, no menus give 1000. The menus'
    // object must have a Panel.
    panel->Depth = (menus ? menus->Owner().Get<Panel>()->Depth : 0) + aboveMenus;
    if (!Owner().Get<EffectWidget>())
        Owner().Add<EffectWidget>();
}

} // namespace inn
