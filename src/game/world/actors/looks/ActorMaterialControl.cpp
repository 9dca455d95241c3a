/*
 * Changes the tint, outline and rim light of an actor by writing shader properties on its
 * renderers. ActorMaterialControl::Init hands the same actor to three independent parts, and each
 * looks up the fitting renderers anew on every call, so one that appears later is included from
 * the next call on. The outline has two layers of memory: the original, read from the model at
 * Init, and the current one, which a picking outline covers without replacing.
 */
#include "world/actors/looks/ActorMaterialControl.h"

#include "engine/world/Renderer.h"
#include "world/actors/Actor.h"

namespace inn {

namespace {

// Those of its active renderers whose material has the property.
std::vector<Ref<Renderer>> RenderersWith(Ref<Actor> actor, std::string_view property) {
    // Before Init there is no actor, and the empty list turns the callers' loops into no-ops.
    if (!actor)
        return {};
    std::vector<Ref<Renderer>> renderers = actor->Owner().GetAllInChildren<Renderer>();
    std::erase_if(renderers, [property](const Ref<Renderer>& renderer) {
        // A renderer without the property is left out, so the setters do not touch materials whose
        // shader has no use for it.
        return !renderer->SharedMaterial || !renderer->SharedMaterial->Has(property);
    });
    return renderers;
}

} // namespace

void ActorMaterialControl::Init(Actor& actor) {
    MainColorControl.Init(actor);
    OutlineControl.Init(actor);
    RimControl.Init(actor);
}

// --- Tint

void ActorMaterialMainColorControl::Init(Actor& owner) { actor = owner; }

void ActorMaterialMainColorControl::ShowMainColor(Colour mainColor) {
    for (const Ref<Renderer>& renderer : RenderersWith(actor, "_Color"))
        renderer->Material().Set("_Color", mainColor);
}

// --- Outline

void ActorMaterialOutlineControl::Init(Actor& owner) {
    actor = owner;
    // If several renderers have an outline, the last one's values are kept; if none has, the
    // default of 0 stays.
    for (const Ref<Renderer>& renderer : RenderersWith(actor, "_Outline"))
        original.Thickness = renderer->SharedMaterial->Number("_Outline");
    for (const Ref<Renderer>& renderer : RenderersWith(actor, "_OutlineColor"))
        original.Colour = renderer->SharedMaterial->Colour("_OutlineColor");
    // Gives HidePickingOutline something to return to before ShowOutLine has ever been called.
    current = original;
}

// Goes through HideOutline so that the new original is also worn at once and becomes the current
// one.
void ActorMaterialOutlineControl::SetOwnOutline(Colour outlineColor, float thickness) {
    original = {outlineColor, thickness};
    HideOutline();
}

void ActorMaterialOutlineControl::ShowOutLine(Colour outlineColor, float thickness) {
    // With an original of 0.02, a thickness of 0 gives 0.02 and one of 0.05 gives 0.05. The result
    // is stored, so a later picking outline falls back on it.
    current = {outlineColor, thickness > 0 ? thickness : original.Thickness};
    SetOutLine(current.Colour, current.Thickness);
}

void ActorMaterialOutlineControl::ShowOutlineWithDuration(Colour outlineColor, float duration,
                                                          float thickness) {
    ShowOutLine(outlineColor, thickness);
    // When the time is up the original returns, not the outline worn before this call.
    After(duration, &ActorMaterialOutlineControl::HideOutline);
}

void ActorMaterialOutlineControl::HideOutline() { ShowOutLine(original.Colour, original.Thickness); }

// Leaves current alone, which is how HidePickingOutline can bring back the worn outline. Over one
// of 0.05, a thickness of 0 keeps 0.05 and changes only the colour.
void ActorMaterialOutlineControl::ShowPickingOutline(Colour outlineColor, float thickness) {
    SetOutLine(outlineColor, thickness > 0 ? thickness : current.Thickness);
}

void ActorMaterialOutlineControl::ShowPickingOutlineWithDuration(Colour outlineColor, float duration,
                                                                 float thickness) {
    ShowPickingOutline(outlineColor, thickness);
    After(duration, &ActorMaterialOutlineControl::HidePickingOutline);
}

void ActorMaterialOutlineControl::SetOutLine(Colour outlineColor, float thickness) {
    for (const Ref<Renderer>& renderer : RenderersWith(actor, "_OutlineColor")) {
        renderer->Material().Set("_OutlineColor", outlineColor);
        renderer->Material().Set("_Outline", thickness);
    }
}

// The routine ends with the actor, and so with this part of it.
void ActorMaterialOutlineControl::After(float seconds, void (ActorMaterialOutlineControl::*hide)()) {
    if (actor)
        actor->Start([this, seconds, hide]() -> Routine {
            co_await Seconds(seconds);
            (this->*hide)();
        });
}

// --- Rim

void ActorMaterialRimControl::Init(Actor& owner) { actor = owner; }

void ActorMaterialRimControl::ShowRimLight(Colour rimColor, float rimPower) {
    for (const Ref<Renderer>& renderer : RenderersWith(actor, "_RimColor")) {
        renderer->Material().Set("_RimColor", rimColor);
        renderer->Material().Set("_RimPower", rimPower);
    }
}

// Black adds no light, so _RimPower can stay as it is; ShowRimLight sets both again.
void ActorMaterialRimControl::HideRimLight() {
    for (const Ref<Renderer>& renderer : RenderersWith(actor, "_RimColor"))
        renderer->Material().Set("_RimColor", Colour{0, 0, 0});
}

} // namespace inn
