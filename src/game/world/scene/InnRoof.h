// The roof of the inn, which lies on its uppermost room wherever that goes.
#pragma once

#include "engine/core/Component.h"
#include "foundation/Names.h"

namespace inn {

class InnRoof : public Component {
public:
    Vec3 Offset{0, 0, 0}; // from that room's object

    void OnAfterUpdate() override;
};

} // namespace inn
