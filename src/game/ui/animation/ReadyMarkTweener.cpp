/*
 * Starts and stops the bobbing of a ready mark and tells the parent button, if there is one, to
 * change its look with it. Each Show begins anew from the resting place.
 */
#include "ui/animation/ReadyMarkTweener.h"

#include "engine/core/Bindable.h"
#include "ui/controls/ButtonSpriteProcedure.h"

namespace inn {

BINDABLE(ReadyMarkTweener, Component, ReadyText, MoveUpDuration, MoveDownDuration, WaitDuration,
         MoveDistance);

static void ShowReady(const ReadyMarkTweener& mark, bool isReady) {
    if (const Ref<Sprite> button = mark.Owner().GetInParents<Sprite>())
        ButtonSpriteProcedure::SetReady(*button, isReady);
}

void ReadyMarkTweener::Show() {
    KillTweener();
    ShowReady(*this, true);
    // Remembered once only. Read again during a bob, it would be a raised position, and the mark
    // would creep upwards.
    if (!rest)
        rest = ReadyText->LocalPosition();
    Owner().SetActive(true);
    ReadyText->SetLocalPosition(*rest);
    const Vec3 raised = *rest + Vec3(0, MoveDistance, 0);
    sequence = Sequence()
                   .Add(MoveLocalTo(ReadyText, raised, MoveUpDuration).Ease(Easing::SineInOut))
                   .Add(MoveLocalTo(ReadyText, *rest, MoveDownDuration).Ease(Easing::SineInOut))
                   .Wait(WaitDuration)
                   .Loop(-1)
                   .RealTime();
}

void ReadyMarkTweener::Hide() {
    KillTweener();
    ShowReady(*this, false);
    Owner().SetActive(false);
}

} // namespace inn
