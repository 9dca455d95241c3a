#include "ui/controls/ClickOnDragViewHandler.h"

#include "app/sound/UiSoundManager.h"
#include "engine/core/Bindable.h"
#include "engine/core/Time.h"

#include <glm/geometric.hpp>

namespace inn {

BINDABLE(ClickOnDragViewHandler, Component, OnPressedEvent);

namespace {

constexpr double longPress = 0.3;
constexpr float sqrDragLimit = 100; // 10 screen pixels

} // namespace

void ClickOnDragViewHandler::OnPress(bool down) {
    if (down) {
        pressedAt = Time().RealNow();
        dragged = {0, 0};
    } else if (isPressed) {
        InvokeClick(false);
    }
    isPressed = down;
    OnPressedEvent(isPressed);
}

void ClickOnDragViewHandler::OnUpdate() {
    if (isPressed && Time().RealNow() - pressedAt > longPress)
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
    if (glm::dot(dragged, dragged) < sqrDragLimit)
        return;
    isPressed = false;
    (std::abs(dragged.x) >= std::abs(dragged.y) ? OnDragHorizontalEvent : OnDragVertialEvent)(screenPixels);
}

} // namespace inn
