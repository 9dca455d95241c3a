#include "ui/banners/UiSystemMessageBase.h"

#include "engine/animation/Tween.h"
#include "engine/core/Bindable.h"

namespace inn {

BINDABLE(UiSystemMessageBase, Component, MessageType, ShowingDurationSec);

static constexpr float animationTime = 0.15f;

void UiSystemMessageBase::Grow(Object& object) {
    object.SetLocalScale({0.3f, 0.3f, 1});
    ScaleTo(object, {1, 1, 1}, animationTime).RealTime();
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
