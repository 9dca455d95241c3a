/*
 * Frames part of the screen with a box that shrinks into place, then pulses if useStayingAnimation
 * is set. ShowWithDescription adds the words when the box has closed in, and a tap then hides
 * everything and completes the step; ShowOnlyBox and HideBox leave the tutorial's progress alone.
 * Init must come before ShowWithDescription, as the tap is listened for through tutoManager.
 */
#include "quests/tutorial/guides/TutorialSimpleBoxDescUiController.h"

#include "engine/core/Bindable.h"
#include "engine/ui/Root.h"
#include "engine/ui/TouchBox.h"
#include "quests/tutorial/TutorialManager.h"
#include "quests/tutorial/guides/TutorialSwipe.h"

namespace inn {

BINDABLE(TutorialSimpleBoxDescUiController, Component, Box, DescBg, TouchIcon, Description,
         useStayingAnimation);

using BoxGuide = TutorialSimpleBoxDescUiController;

static void MoveToHeight(const Widget& widget, float y) {
    const Vec3 place = widget.Owner().LocalPosition();
    widget.Owner().SetLocalPosition({place.x, y, place.z});
}

void BoxGuide::Init(TutorialManager& tutorialManager) {
    tutoManager = tutorialManager;
    Hide();
}

void BoxGuide::Hide() {
    Box->Alpha = DescBg->Alpha = TouchIcon->Alpha = 0;
    Description->Text = "";
    isStayingAnimation = false;
}

Tween BoxGuide::CloseIn(const Object& boxParent, Vec2 boxSize, Vec2 boxAddPos) {
    // The pulse is off while the tween runs, since OnUpdate would set the same scale.
    isStayingAnimation = false;
    stayingScale = 1;
    stayingScaleDelta = 0.1f;
    Box->Size = boxSize;
    Box->Owner().SetPosition(boxParent.Position() + Vec3(boxAddPos / Root::UnitsInWorldUnit, 0));
    Box->Owner().SetLocalScale({3, 3, 1});
    return ScaleTo(Box->Owner(), Vec3(1), 0.3f);
}

void BoxGuide::ShowWithDescription(const Object& boxParent, Vec2 boxSize, std::string descriptionText,
                                   float descriptionPosY, Vec2 boxAddPos) {
    Box->Alpha = 1;
    CloseIn(boxParent, boxSize, boxAddPos)
        .Then(Bind(this, [this, text = std::move(descriptionText), descriptionPosY] {
            Describe(text, descriptionPosY);
        }));
}

void BoxGuide::Describe(const std::string& text, float y) {
    constexpr float padding = 60, iconGap = 10;
    DescBg->Alpha = TouchIcon->Alpha = 1;
    // The text is set first because its height sizes the background: 100 high with the padding
    // gives 160, and at y 0 the icon lands at -90.
    Description->Text = text;
    DescBg->Size.y = Description->ShownSize().y + padding;
    MoveToHeight(*Description, y);
    MoveToHeight(*DescBg, y);
    MoveToHeight(*TouchIcon, y - std::floor(DescBg->Size.y / 2) - iconGap);
    listening = tutoManager->DragHandler->OnClickedEvent += Bind(this, &BoxGuide::Clicked);
    isStayingAnimation = useStayingAnimation;
}

void BoxGuide::Clicked(Vec2) {
    Hide();
    // Done before the step completes, since a next step that shows words again would overwrite
    // listening.
    tutoManager->DragHandler->OnClickedEvent.Remove(listening);
    tutoManager->CurrentSequenceActionCompleted();
}

void BoxGuide::ShowOnlyBox(const Object& boxParent, Vec2 boxSize, Vec2 boxAddPos, bool needCollider) {
    if (const Ref<TouchBox> collider = Box->Owner().Get<TouchBox>(); collider && needCollider)
        collider->Size = boxSize;
    Box->Alpha = 0;
    FadeTo(Box, 1, 0.2f).RealTime();
    CloseIn(boxParent, boxSize, boxAddPos).RealTime().Then(Bind(this, [this] {
        isStayingAnimation = useStayingAnimation;
    }));
}

void BoxGuide::HideBox() {
    isStayingAnimation = false;
    FadeTo(Box, 0, 0.1f).RealTime();
}

void BoxGuide::OnUpdate() {
    constexpr float largest = 1.3f, slowStep = 0.01f;
    if (!isStayingAnimation)
        return;
    // From 1 the first swing grows by 0.1 a frame until past 1.3; then the scale moves by 0.01 a
    // frame, turning once it is beyond 1.3 or below 1.
    if (stayingScale > largest)
        stayingScaleDelta = -slowStep;
    else if (stayingScale < 1)
        stayingScaleDelta = slowStep;
    stayingScale += stayingScaleDelta;
    Box->Owner().SetLocalScale(Vec3(stayingScale));
}

} // namespace inn
