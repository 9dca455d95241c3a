#include "engine/world/Drawing.h"

#include "engine/core/Engine.h"
#include "engine/pictures/ArtMap.h"
#include "engine/ui/drawing/Sight.h"
#include "engine/world/Camera.h"
#include "engine/world/Painter.h"
#include "engine/world/Renderer.h"

namespace engine {

LivingWorld& World() { return Engine::Current().Drawing().World(); }

const PlainShapes& Drawing::Shapes() {
    if (!shapes)
        shapes.emplace(*Engine::Current().Platform().Screen, pages);
    return *shapes;
}

void Drawing::Draw(Screen& screen) {
    interface.LayOut();
    if (screen.Draws()) {
        if (!art)
            art = Art();
        const Layers layers;
        const Sight sight(layers, {screen.Width(), screen.Height()});
        DrawWorld(screen, sight);
        interface.Draw(screen, layers, sight);
    }
    loader.Step(std::chrono::steady_clock::now() - frameStart);
    screen.Present();
}

void Drawing::DrawWorld(Screen& screen, const Sight& sight) {
    screen.SetTarget(nullptr);
    if (!sight.CoversScreen())
        screen.Clear({0, 0, 0, 1});
    for (const Ref<Camera>& camera : EnabledCameras()) {
        const bool isHidden = camera->Target ? sight.Hides(*camera->Target) : sight.CoversScreen();
        if (!isHidden || camera->Blur > 0) // a blurred picture is one that will be kept
            camera->Draw(screen);
    }
    screen.SetTarget(nullptr); // the last one may have drawn into a picture of its own
}

} // namespace engine
