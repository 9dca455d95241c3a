/*
 * Runs a tween whose share of the way each kind turns into a position, scale or alpha between From
 * and To. Play goes through Rewind first, which ends the tween before it, so that no two of them
 * move the value at once.
 */
#include "engine/animation/StatedTween.h"

#include "engine/core/Bindable.h"
#include "engine/ui/Widget.h"

namespace engine {

BINDABLE(StatedTween, Component, Seconds, Delay, Ease, Loop, LoopKind, RealTime, Waits, Finished, Play,
         Rewind);
BINDABLE(MoveTween, StatedTween, From, To);
BINDABLE(ScaleTween, StatedTween, From, To);
BINDABLE(AlphaTween, StatedTween, From, To);

void StatedTween::OnCreate() {
    if (!Waits)
        Play();
}

void StatedTween::Play() {
    Rewind();
    // It ends with this object, and so do its calls.
    tween =
        MakeTween(Owner(), Seconds, [this]() -> TweenWay { return [this](float share) { Show(share); }; });
    tween.Ease(Ease).Delay(Delay).Loop(Loop, LoopKind).Then([this] { Finished(); });
    if (RealTime)
        tween.RealTime();
}

void StatedTween::Rewind() {
    tween.Kill();
    // Shown at once, so that the start value already stands during the delay.
    Show(0);
}

void MoveTween::Show(float share) { Owner().SetLocalPosition(At(share)); }
void ScaleTween::Show(float share) { Owner().SetLocalScale(At(share)); }
void AlphaTween::Show(float share) { Owner().Get<Widget>()->Alpha = At(share); }

void PlayTweensBelow(const Object& tree) {
    // Waits isn't asked here, and one that runs already starts over.
    for (const Ref<StatedTween>& tween : tree.GetAllInChildren<StatedTween>(Search::All))
        tween->Play();
}

} // namespace engine
