#include "ui/banners/UiSlidingMessage.h"

#include "engine/animation/Tween.h"
#include "engine/core/Bindable.h"
#include "ui/windows/MainUiConnector.h"
#include "ui/windows/UiWindowStack.h"

namespace inn {

BINDABLE(UiSlidingMessage, UiSystemMessageBase, hidingPos, Board);

static constexpr float slideSeconds = 0.2f;

void UiSlidingMessage::Show() {
    Owner().SetLocalPosition(hidingPos);
    MoveLocalTo(Owner(), {0, 0, 0}, slideSeconds).RealTime();
}

// Below the top bar, or over the title of an open window, whose tabs and lists are in use.
void UiSlidingMessage::OnUpdate() {
    constexpr float titleHeight = 120;
    const bool isWindowOpen = MainUiConnector::Instance->WindowStack->Count() > 0;
    Board->SetLocalPosition({0, isWindowOpen ? titleHeight : 0, 0});
}

void UiSlidingMessage::Hide() {
    MoveLocalTo(Owner(), hidingPos, slideSeconds).RealTime().Then(Bind(this, &UiSlidingMessage::OnHidden));
}

} // namespace inn
