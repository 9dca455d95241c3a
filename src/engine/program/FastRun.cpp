/*
 * Puts a hand-moved clock into the platform and wraps its Http, so that requests carry that
 * clock's ticks and time out soon after the deadline. The other calls go straight through to the
 * wrapped Http.
 */
#include "engine/program/FastRun.h"

#include "engine/platform/Http.h"
#include "engine/platform/ManualClock.h"
#include "engine/platform/SystemClock.h"

#include <algorithm>
#include <utility>

namespace engine {

namespace {

class TimedHttp : public Http {
public:
    TimedHttp(std::unique_ptr<Http> inner, const Clock& clock, Deadline deadline)
        : inner(std::move(inner)), clock(clock), deadline(deadline) {}

    std::uint64_t Send(HttpRequest request, Callback callback) override {
        request.Headers.emplace_back(clockHeader, std::to_string(clock.UniversalTicks()));
        constexpr double beyond = 0.05; // seconds, so that the deadline has surely passed
        const std::chrono::duration<double> left = deadline - Deadline::clock::now();
        // The shorter limit wins: with 2 seconds left, a time-out of 30 becomes 2.05. Past the
        // deadline it is 0.05, never negative.
        request.TimeOut = std::min(request.TimeOut, std::max(left.count(), 0.0) + beyond);
        return inner->Send(std::move(request), std::move(callback));
    }
    void Cancel(std::uint64_t request) override { inner->Cancel(request); }
    void Poll() override { inner->Poll(); }
    int Outstanding() const override { return inner->Outstanding(); }
    void AwaitAnswers() override { inner->AwaitAnswers(); }

private:
    std::unique_ptr<Http> inner;
    const Clock& clock;
    Deadline deadline;
};

} // namespace

std::unique_ptr<ManualClock> MakeClockFromNow() {
    const auto system = std::make_shared<SystemClock>();
    auto clock = std::make_unique<ManualClock>(system->UniversalTicks());
    // The function holds a share in the system clock, which must outlive this call to answer for
    // the zone.
    clock->SetZone([system](std::int64_t ticks) { return system->ZoneOffset(ticks); });
    return clock;
}

void MakeFast(Platform& platform, Deadline deadline) {
    platform.Clock = MakeClockFromNow();
    // The clock has to be in place first: TimedHttp keeps a reference to it, so it must not be
    // replaced while this Http is in use.
    platform.Http = std::make_unique<TimedHttp>(std::move(platform.Http), *platform.Clock, deadline);
}

} // namespace engine
