// Glides that begin at once, from the value of this moment, whatever changes it before the next
// frame:
//
//     AdvanceAnimator::To(music, &Source::Volume, 0, 0.3f, Easing::Linear, [] { ... });
//
// For everything else there is engine/animation/Tween.h.
#pragma once

#include "engine/animation/Tween.h"
#include "engine/core/Component.h"
#include "foundation/Names.h"

#include <functional>
#include <type_traits>

namespace inn {

// --- Not used by the game yet

struct AdvanceAnimator {
    template <class T, class Owner, class Value>
    static void To(Ref<T> target, Value Owner::* property, std::type_identity_t<Value> dest, float time,
                   Easing easeType, std::function<void()> completeAction = {}) {
        Glide(target->Owner(), (*target).*property, dest, time,
              [=](const Value& value) { (*target).*property = value; })
            .Ease(easeType)
            .Then(std::move(completeAction));
    }

    // By so much more than now, or from so much more back to now.
    static void ScaleTo(Object& transform, Vec3 to, float duration) {
        Shift(transform, &Object::LocalScale, &Object::SetLocalScale, {0, 0, 0}, to, duration);
    }
    static void MoveTo(Object& transform, Vec3 to, float duration) {
        Shift(transform, &Object::LocalPosition, &Object::SetLocalPosition, {0, 0, 0}, to, duration);
    }
    static void ScaleFrom(Object& transform, Vec3 to, float duration) {
        Shift(transform, &Object::LocalScale, &Object::SetLocalScale, to, {0, 0, 0}, duration);
    }
    static void MoveFrom(Object& transform, Vec3 to, float duration) {
        Shift(transform, &Object::LocalPosition, &Object::SetLocalPosition, to, {0, 0, 0}, duration);
    }

private:
    template <class Value, class Put>
    static Tween Glide(Object& target, Value source, Value dest, float time, Put put) {
        put(source);
        return MakeTween(target, time, [=]() -> TweenWay {
            return [=](float share) { put(Between(source, dest, share)); };
        });
    }
    static void Shift(Object& transform, Vec3 (Object::*get)() const, void (Object::*set)(Vec3), Vec3 from,
                      Vec3 to, float duration) {
        const Vec3 now = (transform.*get)();
        Glide(transform, now + from, now + to, duration, [ref = Ref(transform), set](Vec3 value) {
            ((*ref).*set)(value);
        }).Ease(Easing::Linear);
    }
};

} // namespace inn
