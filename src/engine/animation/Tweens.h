// Every running tween, in the order in which they were made.
#pragma once

namespace engine {

class Tweens {
public:
    void Step(float scaledSeconds, float realSeconds);
};

} // namespace engine
