// Tweens that a template states, on the object that they move:
//
//     {"Name": "Wave", "AlphaTween": {"To": 1, "Seconds": 0.3}, "ScaleTween": {"From": [2, 2, 1], "To": [1,
//     1, 1]}}
//
// They run when their object first comes to life, unless told to wait, and are played and rewound
// from code or by events.
#pragma once

#include "engine/animation/Tween.h"
#include "engine/core/Bind.h"
#include "engine/core/Component.h"

namespace engine {

class StatedTween : public Component {
public:
    float Seconds = 0.3f;
    float Delay = 0;
    Easing Ease = Easing::QuadOut;
    int Loop = 1; // -1: endless
    TweenLoop LoopKind = TweenLoop::Restart;
    bool RealTime = false;
    bool Waits = false; // for Play
    Event<> Finished;

    void Play();   // from its start
    void Rewind(); // stands at its start
    bool IsPlaying() const { return tween.IsAlive(); }

    void OnCreate() override;

protected:
    virtual void Show(float share) = 0;

private:
    Tween tween;
};

template <class Value> class TweenBetween : public StatedTween {
public:
    Value From{};
    Value To{};

protected:
    Value At(float share) const { return Between(From, To, share); }
};

class MoveTween : public TweenBetween<Vec3> { // the local position
    void Show(float share) override;
};
class ScaleTween : public TweenBetween<Vec3> {
    void Show(float share) override;
};
class AlphaTween : public TweenBetween<float> { // of the object's widget
    void Show(float share) override;
};

// Those of an object and all below it, from their start.
void PlayTweensBelow(const Object& tree);

} // namespace engine
