/*
 * Shows and hides the arrow; both go through SetShown, which ends the running movement before Show
 * starts a new one from the remembered rest position.
 */
#include "quests/tutorial/TutorialArrow.h"

#include "engine/core/Bindable.h"

namespace inn {

BINDABLE(TutorialArrow, Component, ArrowObject, ArrowSpriteObject, HighlightObject, HighlightSprite,
         MoveDownDuration, MoveUpDuration, MoveDistance);

void TutorialArrow::OnCreate() {
    // Remembered before anything moves, since a movement may be killed halfway.
    moveOriPos = ArrowSpriteObject->LocalPosition();
    if (HighlightSprite)
        highlightOriAlpha = HighlightSprite->Alpha;
    Hide();
}

void TutorialArrow::Show() {
    SetShown(true);
    ArrowSpriteObject->SetLocalPosition(moveOriPos);
    // With the default values a round goes 38.5 down in 0.7 seconds and back in 0.3, and repeats
    // until killed.
    sequence =
        Sequence()
            .Add(MoveLocalTo(ArrowSpriteObject, moveOriPos - Vec3{0, MoveDistance, 0}, MoveDownDuration))
            .Add(MoveLocalTo(ArrowSpriteObject, moveOriPos, MoveUpDuration))
            .Loop(-1)
            .RealTime();
    if (HighlightSprite) {
        HighlightSprite->Alpha = 0;
        FadeTo(HighlightSprite, highlightOriAlpha, MoveDownDuration).RealTime();
    }
}

void TutorialArrow::Hide() { SetShown(false); }

void TutorialArrow::SetShown(bool isShown) {
    KillTweener();
    ArrowObject->SetActive(isShown);
    if (HighlightObject)
        HighlightObject->SetActive(isShown);
}

} // namespace inn
