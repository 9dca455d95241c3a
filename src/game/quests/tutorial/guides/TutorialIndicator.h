// Guides that let one tap through the tutorial's shield. Each lays a touch box of its own over its target,
// and reports the tap in place of the control below. They are parts of UI2/TutorialManager.
#pragma once

#include "engine/ui/Sprite.h"
#include "engine/ui/TouchBox.h"
#include "foundation/Names.h"

#include <functional>
#include <vector>

namespace inn {

class TutorialArrow;

// Where a target can be touched, in the units of the object that says so.
struct ColliderTransform {
    Vec3 Center{0, 0, 0};
    Vec3 Size{0, 0, 0};
    Ref<Object> ColliderObject;

    // Moves a touch box's object there, and makes the box as large as that is seen.
    void Cover(TouchBox& box) const;
};

// Darkens all but one control or the dialog around it, frames the control and bobs an arrow at it:
// UI2/Tutorial/Spotlight.
class TutorialSpotlight : public Component {
public:
    Ref<TouchBox> ButtonCollider;
    Ref<inn::TutorialArrow> TutorialArrow;

    void Show(const ColliderTransform& area); // and follows it
    void Hide() { Owner().SetActive(false); }

    void OnAfterUpdate() override;

private:
    Vec2 SideWithFewestWords() const;

    Ref<Sprite> Frame, ShadeAbove, ShadeBelow, ShadeLeft, ShadeRight;
    ColliderTransform target;
    Vec2 arrowSide{0, -1}; // of the target, where the arrow stands
};

// There is one: a new target takes the place of the one before.
class UiWinTutorialIndicator : public Component {
public:
    Ref<TutorialSpotlight> Indicator;
    OptionalRef<Object> TargetButtonObject; // none once it was tapped

    void Init(Object& targetObject, const ColliderTransform& colliderTransform,
              std::function<void(bool isLongPress)> callback);

    void OnCreate() override;

private:
    void OnClicked(Object& touched, bool isLongPress);

    std::function<void(bool)> ClickCallback;
};

// An unseen button over a target, which stays for any number of taps.
class UiWinTutorialClickConverter : public Component {
public:
    Ref<TouchBox> ButtonCollider;

    void Init(Object& targetObject, const ColliderTransform& colliderTransform,
              std::function<void()> callback);
    void OnButtonClicked(); // nothing while the target is inactive
    void OnPress(bool down) override;

private:
    Ref<Object> TargetButtonObject;
    inn::ColliderTransform ColliderTransform;
    std::function<void()> ClickCallback;
};

class UiWinTutorialClickConverterManager : public Component {
public:
    Ref<UiWinTutorialClickConverter> Sample;

    void Clear();

    // --- Not used by the game yet
    void AddClickConverter(Object& targetObject, const ColliderTransform& colliderTransform,
                           std::function<void()> callback);

private:
    std::vector<Ref<UiWinTutorialClickConverter>> ConverterList;
};

} // namespace inn
