#include "engine/world/Drawing.h"

#include "engine/core/Engine.h"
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
    if (screen.Draws())
        DrawWorld(screen);
    interface.Draw(screen);
    screen.Present();
}

void Drawing::DrawWorld(Screen& screen) {
    screen.SetTarget(nullptr);
    screen.Clear({0, 0, 0, 1});
    for (const Ref<Camera>& camera : EnabledCameras())
        camera->Draw(screen);
    screen.SetTarget(nullptr); // the last one may have drawn into a picture of its own
}

} // namespace engine
