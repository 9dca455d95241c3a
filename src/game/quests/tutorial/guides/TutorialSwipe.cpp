#include "quests/tutorial/guides/TutorialSwipe.h"

#include "engine/core/Bindable.h"
#include "engine/ui/Root.h"

namespace inn {

BINDABLE(TutorialDragHandler, PanelDragHandler);
BINDABLE(TutorialSwipeUiController, Component, LeftSwipeSprite, RightSwipeSprite, FingerSprite,
         ClickShieldFader, LeftSwipeStartPosition, LeftSwipeEndPosition, RightSwipeStartPosition,
         RightSwipeEndPosition);

void TutorialDragHandler::OnCreate() {
    constexpr float shareOfWidth = 0.05f;
    if (const Ref<Root> root = Owner().GetInParents<Root>())
        HorizontalDragDeltaLimitOfViewChange = Root::Width * shareOfWidth * root->PixelsInUnit();
    OnPressEvent += Bind(this, [this](bool) { way = 0; });
    OnDragHorizontalEvent += Bind(this, &TutorialDragHandler::OnHorizontalDrag);
    OnClickedEvent += Bind(this, &TutorialDragHandler::OnTapped);
}

// Both call a copy, since an action may replace itself.
void TutorialDragHandler::OnHorizontalDrag(float value) {
    constexpr float slowSwipe = 5; // times as long as a quick movement: a quarter of the screen
    way += value;
    const bool isQuick = std::abs(value) >= HorizontalDragDeltaLimitOfViewChange;
    if (!isQuick && std::abs(way) < HorizontalDragDeltaLimitOfViewChange * slowSwipe)
        return;
    const bool isLeftward = (isQuick ? value : way) < 0;
    way = 0;
    if (const auto action = isLeftward ? OnLeftSwipeEventAction : OnRightSwipeEventAction)
        action();
}

void TutorialDragHandler::OnTapped(Vec2 position) {
    if (const auto action = OnClickedEventAction)
        action(position);
}

void TutorialSwipeUiController::Show(Sprite& hint, const Object& start, const Object& end) {
    Hide();
    ClickShieldFader->Visible = true;
    hint.Alpha = FingerSprite->Alpha = 1;
    FingerSprite->Owner().SetPosition(start.Position());
    CurrentTween = MoveTo(FingerSprite->Owner(), end.Position(), 0.6f).Ease(Easing::QuadIn).Loop(-1);
}

void TutorialSwipeUiController::Hide() {
    ClickShieldFader->Visible = false;
    LeftSwipeSprite->Alpha = RightSwipeSprite->Alpha = FingerSprite->Alpha = 0;
    CurrentTween.Kill();
}

} // namespace inn
