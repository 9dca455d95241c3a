/*
 * Applies one set of look settings to a whole effect. OnCreate hands scale, colours and pictures
 * to the sparks and flipbooks; OnStart sets the lifetime and, below a Root, adds an EffectWidget
 * and rescales the object for the interface.
 */
#include "engine/world/EffectLook.h"

#include "engine/core/Bindable.h"
#include "engine/ui/Root.h"
#include "engine/world/EffectWidget.h"
#include "engine/world/ParticleEffect.h"

namespace engine {

BINDABLE(EffectLook, Component, Tint, Frames, Spark, Size, Life);

namespace {

constexpr float interfaceUnitsInUnit = 60;
constexpr int depthAmongWidgets = 1000;

// Alpha stays as it was, so differences in transparency survive the tint.
void Dye(Colour& colour, Colour tint) { colour = {tint.R, tint.G, tint.B, colour.A}; }

} // namespace

void EffectLook::OnCreate() {
    Owner().SetLocalScale(Vec3(Size));
    for (const Ref<ParticleEffect>& sparks : Owner().GetAllInChildren<ParticleEffect>(Search::All)) {
        Dye(sparks->StartTint, Tint);
        Dye(sparks->EndTint, Tint);
        if (Spark && &sparks->Owner() == &Owner())
            sparks->Picture = Spark;
    }
    for (const Ref<Flipbook>& book : Owner().GetAllInChildren<Flipbook>(Search::All)) {
        if (book->Owner().Name() != "Frames")
            Dye(book->Tint, Tint);
        else if (Frames)
            book->Frames = Frames;
        else
            book->Tint.A = 0;
    }
}

void EffectLook::OnStart() {
    if (Life > 0)
        Owner().DestroyAfter(Life);
    if (!Owner().GetInParents<Root>() || Owner().Get<EffectWidget>())
        return;
    Owner().Add<EffectWidget>().Depth = depthAmongWidgets;
    // Dividing by the present world scale cancels what the parents contribute, leaving Size times
    // a fixed factor. A scale of 0 is left alone, as it cannot be divided by.
    if (const float scale = Owner().WorldScale().y; scale > 0)
        Owner().SetLocalScale(Owner().LocalScale() *
                              (Size * interfaceUnitsInUnit / Root::UnitsInWorldUnit / scale));
}

} // namespace engine
