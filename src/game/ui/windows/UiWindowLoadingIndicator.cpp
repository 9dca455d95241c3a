#include "ui/windows/UiWindowLoadingIndicator.h"

#include "engine/core/Bindable.h"

namespace inn {

BINDABLE(UiWindowLoadingIndicator, Component, LoadingIcon);

void UiWindowLoadingIndicator::OnUpdate() {
    constexpr float step = -3; // degrees a frame
    Object& icon = LoadingIcon->Owner();
    icon.SetLocalRotation(icon.LocalRotation() * FromEuler({0, 0, step}));
}

} // namespace inn
