#include "tests/stage/HeadlessPlatform.h"

#include "engine/platform/Http.h"
#include "engine/platform/Input.h"
#include "engine/platform/Screens.h"

namespace engine {

namespace {

class StillClock : public Clock {
public:
    std::int64_t UniversalTicks() const override { return static_cast<std::int64_t>(passed * 1e7); }
    int ZoneOffset(std::int64_t) const override { return 0; }
    double RealSeconds() const override { return passed; }
    void Sleep(double seconds) override { passed += seconds; }
    std::uint64_t After(double, std::function<void()>) override { return 0; }
    void Cancel(std::uint64_t) override {}

private:
    double passed = 0;
};

class NoInput : public Input {
public:
    void Read(InputState& state) override { state = {}; }
};

class NoHttp : public Http {
public:
    std::uint64_t Send(HttpRequest, Callback) override { return 0; }
    void Cancel(std::uint64_t) override {}
    void Poll() override {}
    int Outstanding() const override { return 0; }
};

} // namespace

Platform MakeTestPlatform() {
    Platform platform;
    platform.Clock = std::make_unique<StillClock>();
    platform.Screen = MakeBlankScreen(720, 1280);
    platform.Input = std::make_unique<NoInput>();
    platform.Http = std::make_unique<NoHttp>();
    return platform;
}

} // namespace engine
