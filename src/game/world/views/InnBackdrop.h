// The inn before the inn's camera, until its rooms are built as levels that actors live in: a picture of each
// room that the player has, one upon another, between the ground and a roof.
#pragma once

#include "engine/core/Component.h"
#include "foundation/Names.h"

namespace inn {

class InnBackdrop : public Component {
public:
    Ref<Object> Rooms; // stand below it
    Ref<Object> Roof;

    void OnUpdate() override;

private:
    void Build();

    int shownCount = -1; // of rooms
};

} // namespace inn
