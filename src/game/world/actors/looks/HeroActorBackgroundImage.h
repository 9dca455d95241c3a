// Turns the figure of the hero view into a dark, still silhouette, behind the window of that hero's story.
#pragma once

#include "engine/core/Component.h"
#include "foundation/Names.h"

#include <functional>

namespace inn {

class HeroActor;

struct HeroActorBackgroundImage {
    static constexpr Colour GrayColor{30.0f / 255, 30.0f / 255, 30.0f / 255};

    // Waits while the view is still bringing a figure in, then takes the one that it shows, if any.
    static Routine SetHeroActorAsBackgroundImgage(std::function<bool()> isBringingIn,
                                                  std::function<Ref<HeroActor>()> shownActor);
    static void ChangeShaderToUnlitColor(HeroActor& actor); // all but its shadow
};

} // namespace inn
