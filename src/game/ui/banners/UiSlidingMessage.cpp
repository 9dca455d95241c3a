#include "ui/banners/UiSlidingMessage.h"

#include "engine/animation/Tween.h"
#include "engine/core/Bindable.h"
#include "ui/windows/MainUiConnector.h"
#include "ui/windows/UiWindowStack.h"

namespace inn {

BINDABLE(UiSlidingMessage, UiSystemMessageBase, hidingPos);

static constexpr float slideSeconds = 0.2f;

// Below the top bar, or over the title of an open window, whose tabs and lists are in use.
void UiSlidingMessage::Show() {
    constexpr float titleHeight = 120;
    hidingPos.y = MainUiConnector::Instance->WindowStack->Count() > 0 ? titleHeight : 0;
    Owner().SetLocalPosition(hidingPos);
    MoveLocalTo(Owner(), {0, hidingPos.y, 0}, slideSeconds).RealTime();
}

void UiSlidingMessage::Hide() {
    MoveLocalTo(Owner(), hidingPos, slideSeconds).RealTime().Then(Bind(this, &UiSlidingMessage::OnHidden));
}

} // namespace inn
