// The sign that leads from a map to the inn: UI2/WorldMap/WayHome. It points back to where the player came
// from, although the inn can be reached either way round.
#pragma once

#include "engine/core/Component.h"
#include "engine/ui/Sprite.h"

namespace inn {

class WayHome : public Component {
public:
    Ref<Object> Place;
    Ref<Sprite> Way; // an arrow beside it

    void OnUpdate() override;
};

} // namespace inn
