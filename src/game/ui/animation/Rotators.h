// What turns for ever.
#pragma once

#include "engine/core/Component.h"
#include "engine/ui/Sprite.h"
#include "foundation/Names.h"

namespace inn {

// --- Not used by the game yet

// Once round in so many seconds of the game's time.
class UiSpriteAutoRotator : public Component {
public:
    NAMED_MEMBER_ENUM(Direction, X, Y, Z);

    OptionalRef<Sprite> TargetSprite;
    Direction RotateDirection = Direction::Z;
    float SecondsInRotation = 1;

    void OnUpdate() override;
};

// The light behind a result: a small step in each frame.
class ResultLightRotator : public Component {
public:
    Ref<Object> Transform;
    float rotateDelta = 0.3f; // degrees

    void OnUpdate() override;

private:
    float rotateZ = 0;
};

} // namespace inn
