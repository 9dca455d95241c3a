/*
 * Guides the player to one control and takes the tap in its place. A ColliderTransform says where
 * the target can be touched, and Cover lays a touch box over it. UiWinTutorialIndicator keeps the
 * target and the callback, and its TutorialSpotlight draws frame, shades and arrow, which follow
 * the target until a tap hides them. The manager's converters are plainer: copies of Sample that
 * are placed once, stay for repeated taps and are destroyed by Clear.
 */
#include "quests/tutorial/guides/TutorialIndicator.h"

#include "engine/core/Bindable.h"
#include "engine/core/Engine.h"
#include "engine/ui/Button.h"
#include "engine/ui/Label.h"
#include "engine/ui/Layout.h"
#include "engine/ui/Root.h"
#include "quests/tutorial/TutorialArrow.h"
#include "ui/controls/ClickOnDragViewHandler.h"
#include "ui/windows/UiWindow.h"

#include <algorithm>
#include <array>

namespace inn {

BINDABLE(TutorialSpotlight, Component, ButtonCollider, TutorialArrow, Frame, ShadeAbove, ShadeBelow,
         ShadeLeft, ShadeRight);
BINDABLE(UiWinTutorialIndicator, Component, Indicator);
BINDABLE(UiWinTutorialClickConverter, Component, ButtonCollider, OnButtonClicked);
BINDABLE(UiWinTutorialClickConverterManager, Component, Sample);

// The two objects may differ in scale, so the size is converted: Size 100 on an object of scale 2
// gives 400 for a box of scale 0.5. ColliderObject must be set.
void ColliderTransform::Cover(TouchBox& box) const {
    box.Owner().SetPosition(ColliderObject->ToWorld(Center));
    box.Size = Vec2(Size) * Vec2(ColliderObject->WorldScale()) / Vec2(box.Owner().WorldScale());
}

// --- The spotlight

namespace {

constexpr float margin = 8, frameWidth = 14;                       // around the target
constexpr float arrowGap = 74, arrowLength = 112, arrowWidth = 72; // beyond them

Rect WordsOf(const Label& label, const Object& space) {
    const Rect area = label.Area();
    // Text counts no further than the label's area, and ShareOf gives the part of the spare room
    // before it: in an area 200 wide, text 80 wide with a share of 0.5 begins 60 from the edge.
    const Vec2 size = glm::min(label.TextSize(), area.Size());
    const Vec2 corner = area.Min + (area.Size() - size) * ShareOf(label.Align);
    const auto seen = [&](Vec2 point) { return Vec2(space.ToLocal(label.Owner().ToWorld({point, 0}))); };
    return {seen(corner), seen(corner + size)};
}

// Which is to be read or admired, and stands out by its own shield.
bool IsInDialog(const Object& object) {
    const Ref<UiWindow> window = object.GetInParents<UiWindow>();
    return window && !window->PanelContents->Get<Fill>();
}

float Overlap(const Rect& one, const Rect& other) {
    const Vec2 common = glm::min(one.Max, other.Max) - glm::max(one.Min, other.Min);
    // Each side is cut off at 0 before multiplying; otherwise rectangles apart on both axes, with
    // -10 and -5 in common, would seem to share an area of 50.
    return std::max(common.x, 0.0f) * std::max(common.y, 0.0f);
}

} // namespace

void TutorialSpotlight::Show(const ColliderTransform& area) {
    target = area;
    Owner().SetActive(true);
    TutorialArrow->Show();
    // Comes before SideWithFewestWords, which works from the size set here. The side is chosen
    // once per Show, so the arrow does not change sides while it follows the target.
    target.Cover(*ButtonCollider);
    arrowSide = SideWithFewestWords();
    for (const Ref<Sprite>& shade : {ShadeAbove, ShadeBelow, ShadeLeft, ShadeRight})
        shade->Visible = !IsInDialog(*target.ColliderObject);
    OnAfterUpdate();
}

// Of its own window, or of the main screen.
Vec2 TutorialSpotlight::SideWithFewestWords() const {
    const Ref<UiWindow> window = target.ColliderObject->GetInParents<UiWindow>();
    const auto labels =
        window ? window->Owner().GetAllInChildren<Label>() : Engine::Current().FindComponents<Label>();
    const Root& root = *Owner().GetInParents<Root>();
    const Vec2 place = Vec2(root.Owner().ToLocal(Owner().Position()));
    const Vec2 screen = Vec2{Root::Width, root.Height()} / 2.0f;

    const auto hidden = [&](Vec2 side) {
        const Vec2 half =
            glm::abs(side) * arrowLength / 2.0f + glm::abs(Vec2{side.y, side.x}) * arrowWidth / 2.0f;
        const Vec2 centre = side * (ButtonCollider->Size / 2.0f + margin + arrowLength / 2.0f);
        const Rect arrow{centre - half, centre + half};
        const Rect seen{-screen - place, screen - place};
        // Parts of the arrow beyond the screen count like covered words: a side wholly outside
        // costs 112 * 72 = 8064 before any label is added.
        float words = 4 * half.x * half.y - Overlap(arrow, seen);
        for (const Ref<Label>& label : labels)
            words += Overlap(arrow, WordsOf(*label, Owner()));
        return words;
    };
    // min_element takes the first of equals, so a tie goes to below, then above, left and right.
    constexpr std::array sides{Vec2{0, -1}, Vec2{0, 1}, Vec2{-1, 0}, Vec2{1, 0}};
    return *std::ranges::min_element(sides, {}, hidden);
}

void TutorialSpotlight::OnAfterUpdate() {
    if (!target.ColliderObject)
        return;
    target.Cover(*ButtonCollider);
    // A target of 100 by 60 gives a half of 58 by 38 with the margin, and a Frame of 144 by 104.
    const Vec2 half = ButtonCollider->Size / 2.0f + margin;
    Frame->Size = 2.0f * (half + frameWidth);
    ShadeAbove->Owner().SetLocalPosition({0, half.y, 0});
    ShadeBelow->Owner().SetLocalPosition({0, -half.y, 0});
    ShadeLeft->Owner().SetLocalPosition({-half.x, 0, 0});
    ShadeRight->Owner().SetLocalPosition({half.x, 0, 0});
    ShadeLeft->Size.y = ShadeRight->Size.y = 2 * half.y;

    TutorialArrow->Owner().SetLocalPosition({arrowSide * (half + arrowGap), 0});
    // Gives 0 above the target, 180 below, 90 on its left and -90 on its right, so the arrow
    // points at it from each side.
    const float turn = arrowSide.y != 0 ? 90 - 90 * arrowSide.y : -90 * arrowSide.x; // from pointing down
    TutorialArrow->Owner().SetLocalEulerAngles({0, 0, turn});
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
    // Hidden before the callback runs, as that may call Init for the next target, which must stay
    // shown.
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
    // Scales whatever is there now, so press and release must come in pairs: with 0.9, a scale of
    // 1 goes to 0.9 and back. PressedScale must not be 0.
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
    // Only the copies are destroyed; Sample is not in the list and can be copied again.
    for (const auto& converter : std::exchange(ConverterList, {}))
        converter->Owner().Destroy();
}

} // namespace inn
