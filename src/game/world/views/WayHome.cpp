#include "world/views/WayHome.h"

#include "engine/core/Bindable.h"
#include "world/views/MainViewTargetGroupController.h"

namespace inn {

BINDABLE(WayHome, Component, Place, Way);

void WayHome::OnUpdate() {
    const bool isOnRight = MainViewTargetGroupController::Instance->IsInnOnRight();
    if (Way->FlipX != isOnRight)
        return;
    Way->FlipX = !isOnRight;
    for (Object* const part : {Place.Get(), &Way->Owner()}) {
        const Vec3 place = part->LocalPosition();
        part->SetLocalPosition({-place.x, place.y, place.z});
    }
}

} // namespace inn
