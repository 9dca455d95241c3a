// Every running tween, in the order in which they were made.
#pragma once

#include <functional>
#include <memory>
#include <vector>

namespace engine {

class RunningTween;

class Tweens {
public:
    Tweens();
    ~Tweens();
    Tweens(const Tweens&) = delete;
    Tweens& operator=(const Tweens&) = delete;

    void Add(std::shared_ptr<RunningTween> tween);
    void Kill(const std::function<bool(const RunningTween&)>& isMeant);
    void Step(float scaledSeconds, float realSeconds);

private:
    std::vector<std::shared_ptr<RunningTween>> all;
};

} // namespace engine
