#include "ui/controls/ClickOnDragViewHandler.h"

#include "app/sound/UiSoundManager.h"
#include "constants/Numbers.h"
#include "engine/core/Bindable.h"
#include "engine/core/Time.h"
#include "engine/ui/Touch.h"

#include <glm/geometric.hpp>

namespace inn {

BINDABLE(ClickOnDragViewHandler, Component, OnPressedEvent);

void ClickOnDragViewHandler::OnPress(bool down) {
    if (down) {
        pressedAt = Time().RealNow();
        dragged = {0, 0};
    } else if (isPressed && !Touches().IsDrag()) {
        InvokeClick(false);
    }
    isPressed = down;
    OnPressedEvent(isPressed);
}

void ClickOnDragViewHandler::OnUpdate() {
    if (isPressed && Time().RealNow() - pressedAt > ClientConstants::LongPressMinTimeInSec)
        InvokeClick(true);
}

void ClickOnDragViewHandler::InvokeClick(bool isLongPress) {
    isPressed = false;
    if (!OnClickedEvent.IsEmpty())
        UiSoundManager::PlayClick();
    OnClickedEvent(Owner(), isLongPress);
}

void ClickOnDragViewHandler::OnDrag(Vec2 screenPixels) {
    dragged += screenPixels;
    if (glm::length(dragged) < ClientConstants::PressingButtonSensitivity)
        return;
    isPressed = false;
    (std::abs(dragged.x) >= std::abs(dragged.y) ? OnDragHorizontalEvent : OnDragVertialEvent)(screenPixels);
}

} // namespace inn
