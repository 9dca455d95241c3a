// What a tap on the inn does to the hero, the prop or the part of a room that it hits.
#pragma once

#include "engine/world/Collider.h"
#include "foundation/Names.h"

#include <span>

namespace inn {

class HeroActor;
class PickingHitBox;

struct FingerProcedure {
    struct Pick {
        Ref<PickingHitBox> Box; // none where nothing can be picked
        Vec3 Position{0, 0, 0};
    };

    static void CheckInnClick(std::span<const Hit> hits);
    // The first that can be picked. Noble guests never are.
    static Pick GetPickingType(std::span<const Hit> hits);
    static void PickingByCase(PickingHitBox& targetBox, Vec3 hitPosition);

    static void ShowPickingOutline(HeroActor& actor);
    static void PickingHeroActorBehavior(HeroActor& actor); // it is heard, flinches and says something
    static void CreatePickingSound(const HeroActor& target);
};

} // namespace inn
