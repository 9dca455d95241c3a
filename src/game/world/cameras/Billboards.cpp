/*
 * Turns its objects anew after each update, by aiming them with LookAt at a point derived from a
 * camera.
 */
#include "world/cameras/Billboards.h"

#include "app/GlobalObjectHolder.h"
#include "engine/core/Bindable.h"
#include "world/cameras/CameraManager.h"

namespace inn {

BINDABLE(UpBillboard, Component);
BINDABLE(MeshBillboard, Component);

void UpBillboard::OnAfterUpdate() {
    Owner().LookAt(SceneObjects().CameraManager->GetCurrentViewCamera()->Owner().Position());
    // LookAt points the front at the camera, and half a turn about the object's own y axis brings
    // the back there.
    Owner().SetRotation(Owner().Rotation() * FromEuler({0, 180, 0}));
}

void MeshBillboard::OnAfterUpdate() {
    // Uses the camera's direction and not its place, so such objects stay parallel wherever they
    // stand.
    Owner().LookAt(Owner().Position() - SceneObjects().CameraManager->DungeonCamera->Owner().Forward());
}

} // namespace inn
