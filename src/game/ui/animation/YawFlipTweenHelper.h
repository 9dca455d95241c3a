// Turns a card over, or shakes it. One of these runs at a time; a new one stops it without its
// calls.
#pragma once

#include "engine/animation/Tween.h"
#include "engine/core/Component.h"
#include "foundation/Names.h"

#include <functional>

namespace inn {

class YawFlipTweenHelper : public Component {
public:
    using CardCall = std::function<void(Object&)>;

    // The first call comes while the card is seen from its edge, and may give it another face.
    void FlipUpdateFrom(float turnTime, float delayToShow, CardCall onHideCallback,
                        CardCall onCompleteCallback);
    void Shake(std::function<void()> onCompleteCallback);
    void Clear(); // its angle stays

    void OnDestroy() override { Clear(); }

private:
    Tween current;
};

} // namespace inn
