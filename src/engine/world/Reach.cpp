#include "engine/world/Reach.h"

#include "engine/ui/drawing/Layers.h"
#include "engine/world/Camera.h"
#include "engine/world/Collider.h"

#include <algorithm>

namespace engine {

namespace {

Reach ReachOfBox(const Layers& layers, const ShownBox& box) {
    const Vec2 middle = box.Plane.At(box.Box->Area().Centre());
    const ShownBox* const first = layers.BoxAt(middle);
    if (first == &box)
        return {true, middle, {}};
    return {false, middle,
            first ? first->Box->Owner().Name() + " lies over it" : "it is outside the screen or clipped"};
}

Reach ReachOfCollider(const Layers& layers, const Collider& collider) {
    const auto cameras = EnabledCameras();
    if (cameras.empty())
        return {false, {}, "no camera sees it"};
    const Vec2 pixel = cameras.back()->ToScreen(collider.Owner().ToWorld(collider.Centre));
    if (const ShownBox* const box = layers.BoxAt(pixel))
        return {false, pixel, box->Box->Owner().Name() + " lies over it"};
    const auto hits = HitsAtScreen(pixel);
    if (!hits.empty() && hits.front().Object() == &collider.Owner())
        return {true, pixel, {}};
    return {false, pixel,
            hits.empty() ? "the camera does not see it"
                         : hits.front().Object()->Name() + " stands before it"};
}

} // namespace

Reach ReachOf(const Object& object) {
    if (!object.IsActive())
        return {false, {}, "it is inactive"};
    const Layers layers;
    const auto boxes = layers.Boxes();
    const auto box =
        std::ranges::find(boxes, &object, [](const ShownBox& shown) { return &shown.Box->Owner(); });
    if (box != boxes.end())
        return ReachOfBox(layers, *box);
    const Ref<Collider> collider = object.Get<Collider>();
    return collider ? ReachOfCollider(layers, *collider)
                    : Reach{false, {}, "it has neither touch box nor collider"};
}

} // namespace engine
