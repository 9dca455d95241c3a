/*
 * Waits until no figure is being brought in, then flattens the shown one to a single colour, puts
 * it in Stand and freezes it a frame later. The callbacks are asked late, so the figure is the one
 * on show after the wait.
 */
#include "world/actors/looks/HeroActorBackgroundImage.h"

#include "engine/world/Renderer.h"
#include "world/actors/HeroActor.h"
#include "world/actors/HeroActorActionControl.h"

namespace inn {

Routine HeroActorBackgroundImage::SetHeroActorAsBackgroundImgage(std::function<bool()> isBringingIn,
                                                                 std::function<Ref<HeroActor>()> shownActor) {
    co_await Until(std::not_fn(std::move(isBringingIn)));
    const Ref<HeroActor> actor = shownActor();
    if (!actor)
        co_return;
    ChangeShaderToUnlitColor(*actor);
    actor->ChangeState(HeroActorStateType::Stand);
    // Gives the Stand state a frame to take effect before the animations stop. The actor may
    // vanish meanwhile, hence the second check.
    co_await NextFrame();
    if (actor)
        actor->actionControl->PauseAllAnimation();
}

void HeroActorBackgroundImage::ChangeShaderToUnlitColor(HeroActor& actor) {
    for (const Ref<Renderer>& renderer : actor.Owner().GetAllInChildren<Renderer>(Search::All)) {
        if (!renderer->SharedMaterial || renderer->Owner().Name() == "Shadow")
            continue;
        // A copy keeps the change from reaching other renderers that share the material.
        const auto flat = std::make_shared<Material>(*renderer->SharedMaterial);
        flat->Shader = "Unlit/Color";
        if (flat->Has("_Color"))
            flat->Set("_Color", GrayColor);
        renderer->SharedMaterial = flat;
    }
}

} // namespace inn
