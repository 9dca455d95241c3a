// A mark that bobs on a button once it is ready to go, also while the game's time stands still. Without it
// the button is grey.
#pragma once

#include "engine/animation/Tween.h"
#include "engine/core/Component.h"
#include "foundation/Names.h"

#include <optional>

namespace inn {

class ReadyMarkTweener : public Component {
public:
    Ref<Object> ReadyText; // what moves
    float MoveUpDuration = 0.16667f;
    float MoveDownDuration = 0.43333f;
    float WaitDuration = 0.15f;
    float MoveDistance = 8;

    void Show();
    void Hide();
    void KillTweener() { sequence.Kill(); }

private:
    std::optional<Vec3> rest; // where it stood before the first time
    Tween sequence;
};

} // namespace inn
