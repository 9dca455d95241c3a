/*
 * Lists the enabled cameras with the pixels each one fills, so that a point on the screen can be
 * matched to a camera. A camera with a target appears once for each widget that shows that
 * picture, and not at all without one.
 */
#include "engine/world/ShownCamera.h"

#include "engine/ui/PictureWidget.h"

namespace engine {

std::vector<ShownCamera> ShownCameras(const Layers& layers) {
    const auto cameras = EnabledCameras();
    std::vector<ShownCamera> shown;
    for (const Ref<Camera>& camera : cameras)
        if (!camera->Target)
            shown.push_back({camera, {{0, 0}, camera->Size()}, std::nullopt});
    for (const ShownWidget& widget : layers.Widgets())
        if (const PictureWidget* const view = dynamic_cast<const PictureWidget*>(widget.Widget);
            view && view->Picture)
            for (const Ref<Camera>& camera : cameras)
                if (camera->Target == view->Picture)
                    shown.push_back({camera, widget.Plane.BoundsOf(view->Area()), widget.Place});
    // Cameras without a target went in first, so after turning the list round they stand behind
    // those in widgets, and the last widget comes first.
    std::ranges::reverse(shown);
    return shown;
}

} // namespace engine
