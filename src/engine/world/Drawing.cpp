/*
 * Runs a frame: layout, cameras, interface, picture loading, then presenting. Where a veil lies
 * over the world, DrawFrame renders everything behind it into one surface and shows that for
 * several frames. DrawWorld serves both ways, with the screen or that surface as its canvas.
 */
#include "engine/world/Drawing.h"

#include "engine/core/Engine.h"
#include "engine/pictures/ArtMap.h"
#include "engine/platform/Rects.h"
#include "engine/ui/Touch.h"
#include "engine/ui/drawing/Sight.h"
#include "engine/world/Backdrop.h"
#include "engine/world/Camera.h"
#include "engine/world/Painter.h"
#include "engine/world/Renderer.h"

namespace engine {

namespace {

constexpr int framesBehindVeil = 4; // for each picture of what lies there

} // namespace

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
        DrawFrame(screen);
    }
    // The loader is told how much of the frame is used up, counted from StartFrame, which
    // therefore has to run before Draw.
    loader.Step(std::chrono::steady_clock::now() - frameStart);
    screen.Present();
}

void Drawing::DrawFrame(Screen& screen) {
    const Vec2 size(screen.Width(), screen.Height());
    const Layers layers;
    Touches().Hover(layers); // seen from the next frame on
    if (behindVeil && Vec2(behindVeil->Width, behindVeil->Height) != size)
        behindVeil.reset();
    // Forgetting the veil forces a new picture below. The count restarts at 0 when one is drawn,
    // so three more frames reuse it and the fourth renews it.
    if (!behindVeil || ++framesShown == framesBehindVeil)
        veil = nullptr;
    const Sight sight(layers, size, veil.Get());
    interface.StartFrame(screen);

    const SeenWidget* const seenVeil = sight.Veil();
    if (!seenVeil)
        behindVeil.reset();
    // No veil, or one whose picture is still good: the world goes straight to the screen.
    if (!seenVeil || veil == seenVeil->Shown->Widget) {
        DrawWorld(screen, sight, nullptr);
    } else {
        veil = seenVeil->Shown->Widget;
        framesShown = 0;
        if (!behindVeil)
            behindVeil = screen.MakeTarget(screen.Width(), screen.Height());
        DrawWorld(screen, sight, behindVeil.get());
        // Panels behind the veil go into the same surface, on top of the world.
        interface.Draw(layers, sight.BehindVeil());
        screen.SetTarget(nullptr);
    }
    if (seenVeil)
        for (const Rect& gap : seenVeil->Gaps) {
            // The kept picture is copied just where the veil leaves gaps.
            screen.SetClip(gap);
            DrawWhole(screen, *behindVeil, size, Blend::Solid);
        }
    interface.Draw(layers, sight.Widgets());
}

void Drawing::DrawWorld(Screen& screen, const Sight& sight, Surface* canvas) {
    screen.SetTarget(canvas);
    if (canvas || !sight.CoversScreen())
        screen.Clear({0, 0, 0, 1});
    for (const Ref<Camera>& camera : EnabledCameras()) {
        Rect seen{{0, 0}, {1, 1}};
        // A camera with its own picture draws the part of it that is seen. One for the screen
        // draws nothing when the interface covers it, and its whole view otherwise.
        if (camera->Blur == 0) // a blurred picture is one that will be kept
            seen = camera->Target ? sight.SeenPartOf(*camera->Target) : sight.CoversScreen() ? Rect() : seen;
        if (!IsEmpty(seen))
            camera->Draw(screen, canvas, seen);
    }
    screen.SetTarget(canvas); // the last one may have drawn into a picture of its own
}

} // namespace engine
