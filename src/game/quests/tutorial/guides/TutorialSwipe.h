// What the tutorial's shield hears, and the hand that shows how to swipe. Parts of UI2/TutorialManager.
#pragma once

#include "engine/animation/Tween.h"
#include "engine/ui/Sprite.h"
#include "world/views/PanelDragHandler.h"

#include <functional>

namespace inn {

// Its actions stay until a step replaces them.
class TutorialDragHandler : public PanelDragHandler {
public:
    float HorizontalDragDeltaLimitOfViewChange = 10; // pixels of one quick movement; slow ones add up
    std::function<void()> OnLeftSwipeEventAction, OnRightSwipeEventAction;
    std::function<void(Vec2)> OnClickedEventAction;

    void OnCreate() override;

private:
    void OnHorizontalDrag(float value);
    void OnTapped(Vec2 position);

    float way = 0; // of the finger that is down
};

class TutorialSwipeUiController : public Component {
public:
    void ShowLeftSwipeUI() { Show(*LeftSwipeSprite, *LeftSwipeStartPosition, *LeftSwipeEndPosition); }
    void ShowRightSwipeUI() { Show(*RightSwipeSprite, *RightSwipeStartPosition, *RightSwipeEndPosition); }
    void Hide();

    Ref<Sprite> LeftSwipeSprite, RightSwipeSprite;

private:
    void Show(Sprite& hint, const Object& start, const Object& end);

    Ref<Sprite> FingerSprite, ClickShieldFader;
    Ref<Object> LeftSwipeStartPosition, LeftSwipeEndPosition, RightSwipeStartPosition, RightSwipeEndPosition;
    Tween CurrentTween;
};

} // namespace inn
