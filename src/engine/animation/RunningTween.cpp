/*
 * Moves tweens along a time line of a delay and then runs of equal length. Step, Complete and Undo
 * all go through MoveTo, which has Show display the new moment and ends the tween once it reaches
 * its length. Show splits the moment into a run and a place within it for ShowRun, where a Glide
 * sets its value and a TweenRow moves its parts, again by MoveTo.
 */
#include "engine/animation/RunningTween.h"

#include "engine/core/Log.h"
#include "engine/core/Time.h"

#include <algorithm>
#include <cmath>
#include <limits>

namespace engine {

double RunningTween::Length() const {
    return Times < 0 ? std::numeric_limits<double>::infinity() : Delay + RunLength() * Times;
}

void RunningTween::Step(double seconds) {
    if (IsReversed) {
        MoveTo(std::max(place - seconds, 0.0));
        if (!HasEnded && place <= Delay)
            End(false, BackAtStart);
    } else {
        const double next = std::max(place, 0.0) + seconds;
        MoveTo(next + FrameTime::Rounding < Length() ? next : Length());
    }
}

void RunningTween::MoveTo(double next) {
    const double last = std::exchange(place, next);
    if (last == next)
        return;
    // Nothing is shown during the delay, but a step back into it still shows the start once.
    if (next >= Delay || last > Delay) {
        Show(std::max(next - Delay, 0.0));
        if (EachStep)
            EachStep();
    }
    if (!HasEnded && last < Length() && place >= Length())
        End(true, Then);
}

void RunningTween::Show(double sinceDelay) {
    const double length = RunLength();
    const bool isAtEnd = place >= Length();
    // At the very end this is one too many: two runs of 1 second give 2 after 2 seconds, while the
    // last run is 1.
    double next = length > 0 ? std::floor(sinceDelay / length) : 0;
    if (Times > 0)
        next = isAtEnd ? Times - 1 : std::min(next, Times - 1.0);
    const auto show = [&](double ofRun, double inRun) {
        const bool isWayBack = Loop == TweenLoop::BackAndForth && std::fmod(ofRun, 2) == 1;
        ShowRun(isWayBack ? length - inRun : inRun);
    };
    // A frame may pass the end of a run, and parts of a sequence must not miss it.
    if (next != run) {
        const bool isForward = next > run;
        show(run, isForward ? length : 0);
        show(next, isForward ? 0 : length);
        run = next;
    }
    show(run, isAtEnd ? length : std::clamp(sinceDelay - run * length, 0.0, length));
}

void RunningTween::End(bool isComplete, const std::function<void()>& call) {
    if (!IsPart) { // a part may come round again
        HasEnded = true;
        HasCompleted = isComplete;
    }
    if (!call)
        return;
    // Lets the call restart this tween, which Restart otherwise refuses once it has ended.
    isEnding = true;
    Guarded("A tween's last call", std::function(call)); // which may set another
    isEnding = false;
}

void RunningTween::Complete() {
    // An endless tween finishes the run it is in: with run at 3, Times becomes 4 and the length
    // finite.
    if (Times < 0)
        Times = static_cast<int>(run) + 1;
    MoveTo(Length());
}

void RunningTween::Restart(std::int64_t frame) {
    if (HasEnded && !isEnding)
        return;
    HasEnded = HasCompleted = IsPaused = IsReversed = false;
    Since = frame;
    Undo();
}

void RunningTween::Undo() {
    if (place > 0)
        MoveTo(0);
    // Differs from 0, so that without a delay the next MoveTo(0) counts as a move and shows the
    // start.
    place = -1;
}

void RunningTween::Release() { Then = EachStep = BackAtStart = nullptr; }

// --- One value

void Glide::ShowRun(double place) {
    // Made when first shown, so after the delay, and kept by Undo, so that later runs use the same
    // one.
    if (!way)
        way = begin();
    way(Eased(Ease, seconds > 0 ? static_cast<float>(place / seconds) : 1));
}

void Glide::Release() {
    RunningTween::Release();
    begin = nullptr;
    way = nullptr;
}

// --- Sequences

double TweenRow::RunLength() const {
    double length = 0;
    for (const auto& part : parts)
        length += part->Length();
    return length;
}

// Forwards, a part begins where the one before it has ended; backwards they are undone from the last.
void TweenRow::ShowRun(double place) {
    const bool isForward = place >= std::exchange(shown, place);
    if (isForward) {
        double start = 0;
        for (const auto& part : parts) {
            // Parts already passed go to their full length: with parts of 1 and 2 seconds, 1.5
            // puts the first at 1 and the second at 0.5.
            if (start <= place)
                part->MoveTo(std::min(place - start, part->Length()));
            start += part->Length();
        }
        return;
    }
    double start = RunLength();
    for (auto part = parts.rbegin(); part != parts.rend(); ++part) {
        start -= (*part)->Length();
        if (start >= place)
            (*part)->Undo();
        else
            (*part)->MoveTo(std::min(place - start, (*part)->Length()));
    }
}

bool TweenRow::IsOf(const Object& target) const {
    return std::ranges::any_of(parts, [&](const auto& part) { return part->IsOf(target); });
}

bool TweenRow::HasLostTarget() const {
    return std::ranges::any_of(parts, [](const auto& part) { return part->HasLostTarget(); });
}

void TweenRow::Release() {
    RunningTween::Release();
    for (const auto& part : parts)
        part->Release();
}

} // namespace engine
