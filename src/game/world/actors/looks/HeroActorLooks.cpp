// How a character shows its conditions, and what vanishes with it when it is not drawn.
#include "world/actors/HeroActor.h"

#include "engine/world/Renderer.h"
#include "heroes/HeroData.h"
#include "world/actors/ActorActionBoxConnector.h"
#include "world/actors/HeroActorActionControl.h"
#include "world/effects/ActorEffectManagers.h"
#include "world/props/PropActor.h"

namespace inn {

namespace {

// The thickness is above 0, so ShowOutLine takes it as given instead of the model's own.
void Wear(ActorMaterialControl& looks, Colour tint, Colour outline) {
    looks.MainColorControl.ShowMainColor(tint);
    looks.OutlineControl.ShowOutLine(outline, 0.05f);
}

void Wear(ActorMaterialControl& looks, Colour colour) { Wear(looks, colour, colour); }

} // namespace

// --- Conditions

void HeroActor::WearPetrify() { Wear(MaterialControl, {0.2745f, 0.2745f, 0.2745f}, {0.4f, 0.4f, 0.4f}); }
// The conditions share one tint and one outline, so they do not mix: poison after burn shows
// poison alone.
void HeroActor::WearBurn() { Wear(MaterialControl, {1, 0.6f, 0}); }
void HeroActor::WearPoison() { Wear(MaterialControl, {0.6549f, 1, 0}); }
void HeroActor::WearFreezing() { Wear(MaterialControl, {0, 0.8745f, 1}); }
// Uses only the rim light, so it can show together with a tint from another condition.
void HeroActor::WearFury() { MaterialControl.RimControl.ShowRimLight({1, 0.76f, 0}, 1.6f); }

// Clears the tint, rim and outline together, whichever condition set them; one that still lasts
// must be worn again.
void HeroActor::RemoveUnusualCondition() {
    MaterialControl.MainColorControl.HideMainColor();
    RemoveSkillColor();
}

// Leaves the tint: after WearBurn the outline returns to the original while the body stays orange.
void HeroActor::RemoveSkillColor() {
    MaterialControl.RimControl.HideRimLight();
    MaterialControl.OutlineControl.HideOutline();
}

// --- Seen or not

void HeroActor::DisableMesh__TEST() {
    Actor::DisableMesh__TEST();
    TurnOffAdditionalEffects();
    SwitchRelic(false);
    ActorActionBoxConnector& points = *actionControl->boxConnector;
    if (IsInInnLevel()) // a fight goes on unseen
        points.TurnOffHitBox();
    if (points.ShadowObject)
        points.ShadowObject->SetActive(false);
}

void HeroActor::EnableMeshes__TEST() {
    // Comes before everything else, so not even the hit box returns while this flag is set.
    if (IsTurnOffBySectionClear__TEMP)
        return;
    ActorActionBoxConnector& points = *actionControl->boxConnector;
    points.TurnOnHitBox();
    // The dead get their hit box and relic back, but the body, effects and shadow stay hidden.
    if (!AmIAlive)
        return SwitchRelic(true);
    Actor::EnableMeshes__TEST();
    TurnOnAdditionalEffects();
    if (points.ShadowObject)
        points.ShadowObject->SetActive(true);
}

void HeroActor::SwitchRelic(bool on) {
    // A character without data or without a relic has nothing to switch.
    if (HeroData && HeroData->Relic)
        for (const Ref<Renderer>& renderer : HeroData->Relic->Owner().GetAllInChildren<Renderer>())
            renderer->SetEnabled(on);
}

void HeroActor::TurnOffAdditionalEffects() {
    if (EffectManager)
        EffectManager->AdditionalEffectManager.Hide();
}

void HeroActor::TurnOnAdditionalEffects() {
    if (EffectManager)
        EffectManager->AdditionalEffectManager.Show();
}

} // namespace inn
