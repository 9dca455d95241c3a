// An arrow that bobs over what the player is to tap, also while the game's time stands still.
#pragma once

#include "engine/animation/Tween.h"
#include "engine/ui/Sprite.h"
#include "foundation/Names.h"

namespace inn {

class TutorialArrow : public Component {
public:
    Ref<Object> ArrowObject;
    Ref<Object> ArrowSpriteObject; // what moves
    Ref<Object> HighlightObject;   // both may be left out
    Ref<Sprite> HighlightSprite;
    float MoveDownDuration = 0.7f;
    float MoveUpDuration = 0.3f;
    float MoveDistance = 38.5f;

    void Show();
    void Hide();
    void KillTweener() { sequence.Kill(); }

    void OnCreate() override;

private:
    void SetShown(bool isShown);

    Vec3 moveOriPos{0, 0, 0};
    float highlightOriAlpha = 1;
    Tween sequence;
};

} // namespace inn
