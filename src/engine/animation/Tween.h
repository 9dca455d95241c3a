// Values that glide: positions, scales, colours, bars and any other number.
//
//     MoveTo(panel, {0, 200, 0}, 0.3f).Ease(Easing::BackOut).Delay(0.1f).Then(Bind(this, &UiWinPub::Opened));
//     Tween all = Sequence().Add(FadeTo(icon, 1, 0.2f)).Add(ScaleTo(icon, {1, 1, 1}, 0.2f));
//
// A tween starts by itself in the frame after it was made, runs on scaled time unless told
// otherwise, and ends silently with its target. Its end value is exact and stands before the
// completion call. The handle holds nothing alive.
#pragma once

#include "engine/core/Object.h"
#include "engine/records/Enum.h"

#include <functional>

namespace engine {

NAMED_ENUM(Easing, Linear, QuadIn, QuadOut, QuadInOut, CubicIn, CubicOut, CubicInOut, QuintIn, QuintOut,
           QuintInOut, SineIn, SineOut, SineInOut, ExpoIn, ExpoOut, ExpoInOut, BackIn, BackOut, BackInOut,
           BounceIn, BounceOut, BounceInOut);
NAMED_ENUM(TweenLoop, Restart, BackAndForth);

class Widget;

class Tween {
public:
    // --- Settings, right after making it
    Tween& Ease(Easing easing); // QuadOut unless said
    Tween& Delay(float seconds);
    Tween& RealTime();
    Tween& Loop(int times, TweenLoop kind = TweenLoop::Restart); // -1: endless
    Tween& From(float start);
    Tween& Then(std::function<void()> call);
    Tween& EachStep(std::function<void()> call);

    // --- While it runs
    bool IsAlive() const;
    bool HasCompleted() const;
    void Complete(); // the end value now, then the completion call
    void Restart();
    void Pause();
    void Resume();
    void Reverse(std::function<void()> backAtStart = {});
    void Kill(); // stops in place, without a call

private:
    friend class Tweens;
    std::uint64_t id = 0;
};

Tween MoveTo(Ref<Object> target, Vec3 world, float seconds);
Tween MoveLocalTo(Ref<Object> target, Vec3 local, float seconds);
Tween ScaleTo(Ref<Object> target, Vec3 scale, float seconds);
Tween RotateTo(Ref<Object> target, Vec3 localDegrees, float seconds);
Tween FadeTo(Ref<Widget> target, float alpha, float seconds);
Tween ColourTo(Ref<Widget> target, Colour colour, float seconds);
// Any number of a component: TweenTo(bar, &ProgressBar::Value, 1, 0.5f).
template <class T> Tween TweenTo(Ref<T> target, float T::* value, float end, float seconds);

void KillTweensOf(const Object& target);
void KillAllTweens();

} // namespace engine
