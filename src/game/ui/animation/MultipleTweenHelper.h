// Tweens that are stopped together, before others move the same things.
#pragma once

#include "engine/animation/Tween.h"
#include "foundation/Names.h"

#include <utility>
#include <vector>

namespace inn {

class MultipleTweenHelper {
public:
    void AddTweener(Tween tween) { tweenerList.push_back(std::move(tween)); }
    void KillAll() {
        for (Tween& tween : std::exchange(tweenerList, {}))
            tween.Kill();
    }

private:
    std::vector<Tween> tweenerList;
};

} // namespace inn
