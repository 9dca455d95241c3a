#include "ui/animation/YawFlipTweenHelper.h"

#include "engine/core/Bindable.h"

namespace inn {

BINDABLE(YawFlipTweenHelper, Component);

void YawFlipTweenHelper::FlipUpdateFrom(float turnTime, float delayToShow, CardCall onHideCallback,
                                        CardCall onCompleteCallback) {
    Clear();
    const auto callWithCard = [this](CardCall call) {
        return [this, call = std::move(call)] {
            if (call)
                call(Owner());
        };
    };
    current = Sequence()
                  .Wait(delayToShow)
                  .Add(ScaleTo(Owner(), {0, 1, 1}, turnTime).Then(callWithCard(std::move(onHideCallback))))
                  .Add(ScaleTo(Owner(), {1, 1, 1}, turnTime))
                  .Then(callWithCard(std::move(onCompleteCallback)));
}

void YawFlipTweenHelper::Shake(std::function<void()> onCompleteCallback) {
    Clear();
    Sequence shake;
    shake.Wait(0.1f);
    for (const float angle : {-30, 30, -15, 15, -5, 0})
        shake.Add(RotateTo(Owner(), {0, 0, angle}, 0.1f));
    current = shake.Then(std::move(onCompleteCallback));
}

void YawFlipTweenHelper::Clear() {
    if (current.IsAlive()) {
        current.Kill();
        Owner().SetLocalScale({1, 1, 1});
    }
}

} // namespace inn
