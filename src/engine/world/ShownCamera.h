// Where on the screen a camera's view is: all over it, or in the widget that shows its picture.
#pragma once

#include "engine/ui/drawing/Layers.h"
#include "engine/world/Camera.h"

namespace engine {

struct ShownCamera {
    Ref<engine::Camera> Camera;
    Rect Pixels;
    std::optional<LayerPlace> Place; // of the widget

    Vec2 PixelOf(Vec3 world) const { return Pixels.Min + Vec2(Camera->ToViewport(world)) * Pixels.Size(); }
    Ray RayThrough(Vec2 pixel) const { return Camera->RayThrough((pixel - Pixels.Min) / Pixels.Size()); }
};

// The enabled ones, the uppermost first.
std::vector<ShownCamera> ShownCameras(const Layers& layers);

} // namespace engine
