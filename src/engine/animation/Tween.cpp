/*
 * Makes tweens and steers them through handles that share a RunningTween with the engine's Tweens
 * list. The glides go through MakeTween with a function that reads the start value and returns
 * another that puts the value at a share of the way. Run lists the result, and Tweens::Step moves
 * it from then on. Settings write straight into the shared state; steering is ignored once the
 * tween has become part of a Sequence.
 */
#include "engine/animation/Tween.h"

#include "engine/animation/RunningTween.h"
#include "engine/animation/Tweens.h"
#include "engine/core/Engine.h"
#include "engine/core/Time.h"
#include "engine/ui/Widget.h"

#include <cmath>
#include <stdexcept>

namespace engine {

namespace {

std::shared_ptr<RunningTween> Run(std::shared_ptr<RunningTween> tween) {
    // Tweens::Step skips a tween whose Since is the current frame, so settings chained onto the
    // new handle are in place before its first step.
    tween->Since = Time().Frame();
    Engine::Current().Tweens().Add(tween);
    return tween;
}

// One that still runs, or whose completion call does, and is steered for itself.
bool IsSteered(const std::shared_ptr<RunningTween>& tween) {
    return tween && !tween->IsPart && !tween->HasEnded;
}

// From a value that the object tells to one that it is given.
template <class Value> Tween Glides(Ref<Object> target, Value (Object::*get)() const,
                                    void (Object::*set)(Value), std::type_identity_t<Value> end,
                                    float seconds) {
    return MakeTween(target, seconds, [=]() -> TweenWay {
        // Read when the tween begins, not when it is made, so a later part of a sequence sets out
        // from where the earlier ones left the object.
        const Value start = ((*target).*get)();
        return [=](float share) { ((*target).*set)(Between(start, end, share)); };
    });
}

} // namespace

// --- Settings

Tween& Tween::Ease(Easing easing) {
    running->Ease = easing;
    return *this;
}

Tween& Tween::Delay(float seconds) {
    running->Delay = seconds;
    return *this;
}

Tween& Tween::RealTime() {
    running->IsRealTime = true;
    return *this;
}

Tween& Tween::Loop(int times, TweenLoop kind) {
    if (times == 0)
        throw std::invalid_argument("A tween runs at least once.");
    running->Times = times;
    running->Loop = kind;
    return *this;
}

Tween& Tween::Then(std::function<void()> call) {
    running->Then = std::move(call);
    return *this;
}

Tween& Tween::EachStep(std::function<void()> call) {
    running->EachStep = std::move(call);
    return *this;
}

// --- Steering

bool Tween::IsAlive() const { return IsSteered(running); }

bool Tween::IsPaused() const { return IsAlive() && running->IsPaused; }

bool Tween::HasCompleted() const { return running && running->HasCompleted; }

void Tween::Complete() {
    if (IsAlive())
        running->Complete();
}

void Tween::Rewind() {
    Restart();
    Pause();
}

void Tween::Restart() {
    // Does not ask whether the tween has ended, unlike the other steering; only an empty handle or
    // a part is refused.
    if (running && !running->IsPart)
        running->Restart(Time().Frame());
}

void Tween::Pause() {
    if (IsAlive())
        running->IsPaused = true;
}

void Tween::Resume() {
    if (IsAlive())
        running->IsPaused = false;
}

void Tween::Reverse(std::function<void()> backAtStart) {
    if (!IsAlive())
        return;
    // A second call turns it forwards again. Its argument replaces the earlier one, so leaving it
    // out clears that call.
    running->IsReversed = !running->IsReversed;
    running->BackAtStart = std::move(backAtStart);
}

void Tween::Kill() {
    if (IsAlive())
        running->HasEnded = true;
}

// --- Sequences

Sequence::Sequence() : Tween(Run(std::make_shared<TweenRow>())) {}

Sequence& Sequence::Add(const Tween& part) {
    const auto& added = part.running;
    // An endless part would never let the next one begin.
    if (!IsSteered(added) || added->Times < 0)
        throw std::invalid_argument("A part of a sequence is a new tween that ends.");
    // From here on Tweens::Step neither steps the part nor keeps it listed, so the row has to hold
    // it. The cast below relies on the constructor having made a TweenRow.
    added->IsPart = true;
    static_cast<TweenRow&>(*running).Add(added);
    return *this;
}

Sequence& Sequence::Wait(float seconds) {
    return Add(MakeTween({}, seconds, []() -> TweenWay { return [](float) {}; }));
}

// --- Kinds

Tween MakeTween(Ref<Object> target, float seconds, std::function<TweenWay()> begin) {
    return Tween(Run(std::make_shared<Glide>(target, seconds, std::move(begin))));
}

Colour Between(const Colour& start, const Colour& end, float share) {
    return {Between(start.R, end.R, share), Between(start.G, end.G, share), Between(start.B, end.B, share),
            Between(start.A, end.A, share)};
}

Quat Between(const Quat& start, const Quat& end, float share) {
    // The slerp may negate one end to take the shorter arc, and would then give -end at share 1:
    // the same rotation, but not the same numbers.
    return share == 1 ? end : glm::slerp(start, end, share);
}

Tween MoveTo(Ref<Object> target, Vec3 world, float seconds) {
    return Glides(target, &Object::Position, &Object::SetPosition, world, seconds);
}

Tween MoveLocalTo(Ref<Object> target, Vec3 local, float seconds) {
    return Glides(target, &Object::LocalPosition, &Object::SetLocalPosition, local, seconds);
}

Tween ScaleTo(Ref<Object> target, Vec3 scale, float seconds) {
    return Glides(target, &Object::LocalScale, &Object::SetLocalScale, scale, seconds);
}

Tween TurnTo(Ref<Object> target, Quat world, float seconds) {
    return Glides(target, &Object::Rotation, &Object::SetRotation, world, seconds);
}

Tween RotateTo(Ref<Object> target, Vec3 localDegrees, float seconds) {
    return MakeTween(target, seconds, [=]() -> TweenWay {
        Vec3 start = target->LocalEulerAngles();
        // Shifts the start by whole turns until it is within half a turn of the end. From 350 to
        // 10, -340 / 360 rounds to -1, so the start becomes -10 and the axis turns 20 degrees, not
        // 340. An end of 720 from 0 shifts the start to 720, so nothing turns.
        for (int axis = 0; axis < 3; ++axis)
            start[axis] += 360 * std::round((localDegrees[axis] - start[axis]) / 360);
        return [=](float share) { target->SetLocalEulerAngles(Between(start, localDegrees, share)); };
    });
}

Tween FadeTo(Ref<Widget> target, float alpha, float seconds) {
    return TweenTo(target, &Widget::Alpha, alpha, seconds);
}

void KillTweensOf(const Object& target) {
    Engine::Current().Tweens().Kill([&](const RunningTween& tween) { return tween.IsOf(target); });
}

} // namespace engine
