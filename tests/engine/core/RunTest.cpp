#include "engine/core/Bindable.h"
#include "tests/support/EngineFixture.h"

namespace engine {

namespace {

class FrameCounter : public Component {
public:
    int Frames = 0;
    void OnUpdate() override { ++Frames; }
};
BINDABLE(FrameCounter, Component);

class PauseListener : public Component {
public:
    std::vector<bool> Heard;
    void OnPause(bool paused) override { Heard.push_back(paused); }
};
BINDABLE(PauseListener, Component);

} // namespace

class Running : public EngineFixture {};

TEST_F(Running, TakesSixtyFramesASecondUntilSomethingQuits) {
    FrameCounter& counter = Object::Make("counter").Add<FrameCounter>();
    counter.Start([this]() -> Routine {
        co_await RealSeconds(2);
        engine.Quit(7);
    });
    EXPECT_EQ(engine.Run(), 7);
    EXPECT_NEAR(counter.Frames, 120, 1);
}

TEST_F(Running, ResumesAfterTheComputerHasSlept) {
    PauseListener& listener = Object::Make("listener").Add<PauseListener>();
    double passed = 0;
    listener.Start([&]() -> Routine {
        co_await NextFrame();
        Clock().Advance(3600);
        const double before = Time().RealNow();
        co_await NextFrame();
        passed = Time().RealNow() - before;
        static_cast<HeadlessInput&>(*engine.Platform().Input).IsAway = true; // from the next frame on
        co_await NextFrame();
        Clock().Advance(3600);
        co_await NextFrame();
        engine.Quit();
    });
    engine.Run();
    EXPECT_EQ(listener.Heard, (std::vector{true, false, true}));
    EXPECT_LE(passed, 1);
}

} // namespace engine
