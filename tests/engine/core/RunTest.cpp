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

} // namespace engine
