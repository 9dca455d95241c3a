#include "quests/tutorial/guides/TutorialIndicator.h"

#include "engine/core/Bindable.h"
#include "engine/core/Engine.h"
#include "engine/ui/Button.h"
#include "quests/tutorial/TutorialArrow.h"
#include "ui/controls/ClickOnDragViewHandler.h"

namespace inn {

BINDABLE(TutorialSpotlight, Component, ButtonCollider, TutorialArrow, Frame, ShadeAbove, ShadeBelow,
         ShadeLeft, ShadeRight);
BINDABLE(UiWinTutorialIndicator, Component, Indicator);
BINDABLE(UiWinTutorialClickConverter, Component, ButtonCollider, OnButtonClicked);
BINDABLE(UiWinTutorialClickConverterManager, Component, Sample);

void ColliderTransform::Cover(TouchBox& box) const {
    box.Owner().SetPosition(ColliderObject->ToWorld(Center));
    box.Size = Vec2(Size) * Vec2(ColliderObject->WorldScale()) / Vec2(box.Owner().WorldScale());
}

// --- The spotlight

void TutorialSpotlight::Show(const ColliderTransform& area) {
    target = area;
    Owner().SetActive(true);
    TutorialArrow->Show();
    OnAfterUpdate();
}

void TutorialSpotlight::OnAfterUpdate() {
    constexpr float margin = 8, frameWidth = 14, arrowGap = 96, lowestAboveArrow = -420;
    if (!target.ColliderObject)
        return;
    target.Cover(*ButtonCollider);
    const Vec2 half = ButtonCollider->Size / 2.0f + margin;
    Frame->Size = 2.0f * (half + frameWidth);
    ShadeAbove->Owner().SetLocalPosition({0, half.y, 0});
    ShadeBelow->Owner().SetLocalPosition({0, -half.y, 0});
    ShadeLeft->Owner().SetLocalPosition({-half.x, 0, 0});
    ShadeRight->Owner().SetLocalPosition({half.x, 0, 0});
    ShadeLeft->Size.y = ShadeRight->Size.y = 2 * half.y;

    // It points from below, where a dialog's button has no words; near the foot of the screen from above.
    const float side = Owner().LocalPosition().y > lowestAboveArrow ? -1 : 1;
    TutorialArrow->Owner().SetLocalPosition({0, side * (half.y + arrowGap), 0});
    TutorialArrow->Owner().SetLocalScale({1, side, 1});
}

// --- The pointer

void UiWinTutorialIndicator::OnCreate() {
    Owner().GetInChildren<ClickOnDragViewHandler>(Search::All)->OnClickedEvent +=
        Bind(this, &UiWinTutorialIndicator::OnClicked);
}

void UiWinTutorialIndicator::Init(Object& targetObject, const ColliderTransform& colliderTransform,
                                  std::function<void(bool)> callback) {
    TargetButtonObject = Ref(targetObject);
    ClickCallback = std::move(callback);
    Indicator->Show(colliderTransform);
}

void UiWinTutorialIndicator::OnClicked(Object&, bool isLongPress) {
    Indicator->Hide();
    TargetButtonObject = {};
    const auto tapped = ClickCallback; // it may point at the next thing
    tapped(isLongPress);
}

// --- Converters

void UiWinTutorialClickConverter::Init(Object& targetObject, const inn::ColliderTransform& colliderTransform,
                                       std::function<void()> callback) {
    TargetButtonObject = targetObject;
    ColliderTransform = colliderTransform;
    ClickCallback = std::move(callback);
    ColliderTransform.Cover(*ButtonCollider);
}

void UiWinTutorialClickConverter::OnButtonClicked() {
    if (ColliderTransform.ColliderObject && ColliderTransform.ColliderObject->IsActive())
        ClickCallback();
}

// The target gives way under the finger.
void UiWinTutorialClickConverter::OnPress(bool down) {
    const float pressed = Owner().Get<Button>()->PressedScale;
    if (TargetButtonObject)
        TargetButtonObject->SetLocalScale(TargetButtonObject->LocalScale() * (down ? pressed : 1 / pressed));
}

void UiWinTutorialClickConverterManager::AddClickConverter(Object& targetObject,
                                                           const ColliderTransform& colliderTransform,
                                                           std::function<void()> callback) {
    const Ref<Object> copy = Instantiate(Sample->Owner(), Owner());
    copy->SetName(targetObject.Name());
    copy->SetActive(true);
    ConverterList.emplace_back(copy->Get<UiWinTutorialClickConverter>())
        ->Init(targetObject, colliderTransform, std::move(callback));
}

void UiWinTutorialClickConverterManager::Clear() {
    for (const auto& converter : std::exchange(ConverterList, {}))
        converter->Owner().Destroy();
}

} // namespace inn
