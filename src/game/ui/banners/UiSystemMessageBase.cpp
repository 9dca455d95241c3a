#include "ui/banners/UiSystemMessageBase.h"

#include "engine/animation/Tween.h"
#include "engine/core/Bindable.h"
#include "ui/windows/MainUiConnector.h"

namespace inn {

BINDABLE(UiSystemMessageBase, Component, MessageType, ShowingDurationSec);

static constexpr float animationTime = 0.15f;

void UiSystemMessageBase::Grow(Object& object) {
    object.SetLocalScale({0.3f, 0.3f, 1});
    ScaleTo(object, {1, 1, 1}, animationTime).RealTime();
}

void UiSystemMessageBase::PutClear(Object& board, float belowTopBar, float overTitle) {
    const bool isWindowOpen = MainUiConnector::Instance->WindowStack->Count() > 0;
    board.SetLocalPosition({0, isWindowOpen ? overTitle : belowTopBar, 0});
}

void UiSystemMessageBase::Hide() {
    ScaleTo(Owner(), {0, 0, 0}, animationTime).RealTime().Then(Bind(this, &UiSystemMessageBase::OnHidden));
}

void UiSystemMessageBase::OnHidden() {
    if (HideEventHandler)
        HideEventHandler();
    Owner().Destroy();
}

} // namespace inn
