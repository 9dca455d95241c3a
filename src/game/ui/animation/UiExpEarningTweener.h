// The experience that a hero has gained, over its icon: it pops in, rises and fades.
#pragma once

#include "engine/animation/Tween.h"
#include "engine/ui/Label.h"
#include "foundation/Names.h"

namespace inn {

class UiExpEarningTweener : public Component {
public:
    Ref<Label> ExpLabel; // at this object's origin

    void StartAnimation(int exp); // none shows nothing
    void Hide() { ExpLabel->Owner().SetActive(false); }

    void OnCreate() override { Hide(); }

private:
    void BeginTween();
    void MoveUp();

    Tween pop, rise, fade;
};

} // namespace inn
