#include "engine/program/FastRun.h"

#include "engine/platform/Http.h"
#include "engine/platform/ManualClock.h"
#include "engine/platform/SystemClock.h"

#include <utility>

namespace engine {

namespace {

class TimedHttp : public Http {
public:
    TimedHttp(std::unique_ptr<Http> inner, const Clock& clock) : inner(std::move(inner)), clock(clock) {}

    std::uint64_t Send(HttpRequest request, Callback callback) override {
        request.Headers.emplace_back(clockHeader, std::to_string(clock.UniversalTicks()));
        return inner->Send(std::move(request), std::move(callback));
    }
    void Cancel(std::uint64_t request) override { inner->Cancel(request); }
    void Poll() override { inner->Poll(); }
    int Outstanding() const override { return inner->Outstanding(); }
    void AwaitAnswers() override { inner->AwaitAnswers(); }

private:
    std::unique_ptr<Http> inner;
    const Clock& clock;
};

} // namespace

std::unique_ptr<ManualClock> MakeClockFromNow() {
    const auto system = std::make_shared<SystemClock>();
    auto clock = std::make_unique<ManualClock>(system->UniversalTicks());
    clock->SetZone([system](std::int64_t ticks) { return system->ZoneOffset(ticks); });
    return clock;
}

void MakeFast(Platform& platform) {
    platform.Clock = MakeClockFromNow();
    platform.Http = std::make_unique<TimedHttp>(std::move(platform.Http), *platform.Clock);
}

} // namespace engine
