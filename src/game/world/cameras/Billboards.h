// Objects that turn towards the camera.
#pragma once

#include "engine/core/Component.h"
#include "foundation/Names.h"

namespace inn {

// --- Not used by the game yet

// Has its back to the camera of the current view.
class UpBillboard : public Component {
public:
    void OnAfterUpdate() override;
};

// Faces the image plane of the dungeon's camera.
class MeshBillboard : public Component {
public:
    void OnAfterUpdate() override;
};

} // namespace inn
