// Values that glide: positions, scales, colours, bars and any other field.
//
//     MoveLocalTo(panel, {0, 200, 0}, 0.3f).Ease(Easing::BackOut).Delay(0.1f).Then(Bind(this,
//     &UiWinPub::Opened)); pulse = Sequence().Add(ScaleTo(icon, {1.1f, 1.1f, 1}, 0.15f)).Add(ScaleTo(icon,
//     {1, 1, 1}, 0.15f)).Loop(-1);
//
// A tween starts by itself in the frame after it was made, from the value that it finds when its
// delay is over. It runs on scaled time unless told otherwise, also while its target is inactive,
// and ends silently when that is gone. Its end value is exact and stands before the completion call.
// The handle holds nothing alive. Once the tween has ended, steering it does nothing.
#pragma once

#include "engine/animation/Easing.h"
#include "engine/core/Object.h"

#include <functional>
#include <memory>
#include <type_traits>

namespace engine {

NAMED_ENUM(TweenLoop, Restart, BackAndForth);

class RunningTween;
class Widget;

class Tween {
public:
    Tween() = default;
    explicit Tween(std::shared_ptr<RunningTween> running) : running(std::move(running)) {}

    // --- Settings, right after making it
    Tween& Ease(Easing easing);  // QuadOut unless said
    Tween& Delay(float seconds); // before the first of several runs
    Tween& RealTime();
    // -1: endless. There and back again are two runs.
    Tween& Loop(int times, TweenLoop kind = TweenLoop::Restart);
    Tween& Then(std::function<void()> call);
    Tween& EachStep(std::function<void()> call); // after each change of the value

    // --- While it runs
    bool IsAlive() const; // also while it is paused
    bool IsPaused() const;
    bool HasCompleted() const;
    void Complete(); // the end value now, then the completion call
    void Rewind();   // back to its start, and paused
    void Restart();  // from its start; also from its own completion call
    void Pause();
    void Resume();
    // Turns around. Back at its start it ends with this call instead of the other.
    void Reverse(std::function<void()> backAtStart = {});
    void Kill(); // stops in place, without a call

private:
    friend class Sequence;
    std::shared_ptr<RunningTween> running;
};

// Tweens one after the other, as one. They are no longer steered for themselves, but keep their
// calls. It ends silently when any of their targets is gone.
class Sequence : public Tween {
public:
    Sequence();
    Sequence& Add(const Tween& part);
    Sequence& Wait(float seconds);
};

Tween MoveTo(Ref<Object> target, Vec3 world, float seconds);
Tween MoveLocalTo(Ref<Object> target, Vec3 local, float seconds);
Tween ScaleTo(Ref<Object> target, Vec3 scale, float seconds);
Tween RotateTo(Ref<Object> target, Vec3 localDegrees, float seconds); // the shorter way round each axis
Tween TurnTo(Ref<Object> target, Quat world, float seconds);
Tween FadeTo(Ref<Widget> target, float alpha, float seconds);
// Any number, vector or colour of a component: TweenTo(bar, &ProgressBar::Value, 1, 0.5f).
template <class T, class Owner, class Value>
Tween TweenTo(Ref<T> target, Value Owner::* field, std::type_identity_t<Value> end, float seconds);

void KillTweensOf(const Object& target); // and of its components

// --- For new kinds of glides

// Puts a value at a share of its way.
using TweenWay = std::function<void(float share)>;
// `begin` finds the start value as the tween begins.
Tween MakeTween(Ref<Object> target, float seconds, std::function<TweenWay()> begin);

// Exactly the ends at 0 and 1.
template <class Value> Value Between(const Value& start, const Value& end, float share) {
    return share == 1 ? end : start + (end - start) * share;
}
Colour Between(const Colour& start, const Colour& end, float share);
Quat Between(const Quat& start, const Quat& end, float share);

template <class T, class Owner, class Value>
Tween TweenTo(Ref<T> target, Value Owner::* field, std::type_identity_t<Value> end, float seconds) {
    return MakeTween(target->Owner(), seconds, [=]() -> TweenWay {
        const Value start = (*target).*field;
        return [=](float share) { (*target).*field = Between(start, end, share); };
    });
}

} // namespace engine
