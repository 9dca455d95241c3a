#include "ui/animation/ReadyMarkTweener.h"

#include "engine/core/Bindable.h"

namespace inn {

BINDABLE(ReadyMarkTweener, Component, ReadyText, MoveUpDuration, MoveDownDuration, WaitDuration,
         MoveDistance);

void ReadyMarkTweener::Show() {
    KillTweener();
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
    Owner().SetActive(false);
}

} // namespace inn
