// Draws a frame around a part of the screen, and may explain it. Sizes and places are units of the interface.
#pragma once

#include "engine/animation/Tween.h"
#include "engine/core/Bind.h"
#include "engine/ui/Label.h"
#include "engine/ui/Sprite.h"
#include "foundation/Names.h"

#include <string>

namespace inn {

class TutorialManager;

class TutorialSimpleBoxDescUiController : public Component {
public:
    void Init(TutorialManager& tutorialManager);

    void Hide();

    void OnUpdate() override;

    // --- Not used by the game yet
    // The words come once the frame has closed in. A tap then hides all and completes the step.
    void ShowWithDescription(const Object& boxParent, Vec2 boxSize, std::string descriptionText,
                             float descriptionPosY, Vec2 boxAddPos = {0, 0});

    // These two go by real time, and complete nothing.
    void ShowOnlyBox(const Object& boxParent, Vec2 boxSize, Vec2 boxAddPos = {0, 0},
                     bool needCollider = false);
    void HideBox();

private:
    Tween CloseIn(const Object& boxParent, Vec2 boxSize, Vec2 boxAddPos);
    void Describe(const std::string& text, float y);
    void Clicked(Vec2 position);

    Ref<Sprite> Box, DescBg, TouchIcon;
    Ref<Label> Description;
    bool useStayingAnimation = false; // the frame pulses while it stays

    Ref<TutorialManager> tutoManager;
    Event<Vec2>::Token listening = 0;
    bool isStayingAnimation = false;
    float stayingScale = 1, stayingScaleDelta = 0.1f;
};

} // namespace inn
