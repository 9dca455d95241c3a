/*
 * Finds the pixel at the middle of an object and tells whether a touch there would land on it.
 * ReachOf prefers a touch box among the shown layers and turns to the collider only without one;
 * either way a failure carries its reason in Obstacle.
 */
#include "engine/world/Reach.h"

#include "engine/world/Collider.h"
#include "engine/world/ShownCamera.h"

#include <algorithm>

namespace engine {

namespace {

Reach ReachOfBox(const Layers& layers, const ShownBox& box) {
    const Vec2 middle = box.Plane.At(box.Box->Area().Centre());
    // The answer is compared by address, so box has to be the very entry that BoxAt hands out, not
    // a copy.
    const ShownBox* const first = layers.BoxAt(middle);
    if (first == &box)
        return {true, middle, {}};
    return {false, middle,
            first ? first->Box->Owner().Name() + " lies over it" : "it is outside the screen or clipped"};
}

Reach ReachOfCollider(const Layers& layers, const Collider& collider) {
    const Vec3 middle = collider.Owner().ToWorld(collider.Centre);
    const auto cameras = ShownCameras(layers);
    // The first camera whose pixels hold the middle decides; later ones are not tried, even if the
    // view of this one is blocked.
    const auto shown = std::ranges::find_if(
        cameras, [&](const ShownCamera& camera) { return camera.Pixels.Contains(camera.PixelOf(middle)); });
    if (shown == cameras.end())
        return {false, {}, "no camera sees it"};
    const Vec2 pixel = shown->PixelOf(middle);
    // A box in the panel of the picture, or below it, is how that picture is touched.
    const ShownBox* const box = layers.BoxAt(pixel);
    if (box && (!shown->Place || box->Place.PanelDepth > shown->Place->PanelDepth))
        return {false, pixel, box->Box->Owner().Name() + " lies over it"};
    const auto hits = HitsAtScreen(pixel);
    // Only the nearest hit counts, and it must belong to the collider's own object: a child in
    // front is an obstacle.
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
