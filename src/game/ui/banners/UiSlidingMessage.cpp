#include "ui/banners/UiSlidingMessage.h"

#include "engine/animation/Tween.h"
#include "engine/core/Bindable.h"

namespace inn {

BINDABLE(UiSlidingMessage, UiSystemMessageBase, hidingPos, Board, Line);

static constexpr float slideSeconds = 0.2f;

void UiSlidingMessage::Show() {
    Owner().SetLocalPosition(hidingPos);
    MoveLocalTo(Owner(), {0, 0, 0}, slideSeconds).RealTime();
}

void UiSlidingMessage::OnUpdate() { ShowBoardOrLine(*Board, *Line); }

void UiSlidingMessage::Hide() {
    MoveLocalTo(Owner(), hidingPos, slideSeconds).RealTime().Then(Bind(this, &UiSlidingMessage::OnHidden));
}

} // namespace inn
