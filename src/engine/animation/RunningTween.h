// What a Tween steers: its settings, and where on its way it is.
#pragma once

#include "engine/animation/Tween.h"

#include <cstdint>
#include <functional>
#include <vector>

namespace engine {

class RunningTween {
public:
    virtual ~RunningTween() = default;

    Easing Ease = Easing::QuadOut;
    double Delay = 0;
    int Times = 1; // below 0: endless
    TweenLoop Loop = TweenLoop::Restart;
    std::function<void()> Then;
    std::function<void()> EachStep;
    std::function<void()> BackAtStart;
    bool IsRealTime = false;

    bool IsPaused = false;
    bool IsReversed = false;
    bool IsPart = false; // of a sequence, which moves it
    bool HasEnded = false;
    bool HasCompleted = false;
    std::int64_t Since = 0; // the frame in which it was made or restarted

    // From the start of its delay to the end of its last run; infinite for an endless one.
    double Length() const;
    void Step(double seconds);
    // Goes there from where it is, forwards or back.
    void MoveTo(double place);
    void Undo(); // as if it had never begun, but for the start value that it remembers
    void Complete();
    void Restart(std::int64_t frame);

    virtual bool IsOf(const Object& target) const = 0;
    virtual bool HasLostTarget() const = 0;
    // Once it has ended: lets go of its calls, which may own what must not live on with a handle.
    virtual void Release();

protected:
    virtual double RunLength() const = 0;
    virtual void ShowRun(double place) = 0; // 0 up to, with, the run's length

private:
    void Show(double sinceDelay);
    void End(bool isComplete, const std::function<void()>& call);

    double place = -1; // before its first step
    double run = 0;    // the one that was shown last
    bool isEnding = false;
};

// One value on its way.
class Glide : public RunningTween {
public:
    Glide(Ref<Object> target, double seconds, std::function<TweenWay()> begin)
        : target(target), seconds(seconds), begin(std::move(begin)) {}

    bool IsOf(const Object& object) const override { return target == &object; }
    bool HasLostTarget() const override { return target.IsLost(); }
    void Release() override;

protected:
    double RunLength() const override { return seconds; }
    void ShowRun(double place) override;

private:
    Ref<Object> target;
    double seconds;
    std::function<TweenWay()> begin;
    TweenWay way; // once it has begun
};

class TweenRow : public RunningTween {
public:
    void Add(std::shared_ptr<RunningTween> part) { parts.push_back(std::move(part)); }

    bool IsOf(const Object& target) const override;
    bool HasLostTarget() const override;
    void Release() override;

protected:
    double RunLength() const override;
    void ShowRun(double place) override;

private:
    std::vector<std::shared_ptr<RunningTween>> parts;
    double shown = 0;
};

} // namespace engine
