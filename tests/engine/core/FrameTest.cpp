/*
 * Fixes the order in which one frame does its work, by letting a widget note its hooks, drawing
 * and destruction in a shared list. The fixture draws a small window with one such widget under a
 * root, which a touch box makes pressable. Routines and queued tasks add their own notes between
 * the hooks.
 */
#include "engine/core/Bindable.h"
#include "engine/ui/Root.h"
#include "engine/ui/TouchBox.h"
#include "engine/ui/Widget.h"
#include "tests/support/EngineFixture.h"

#include <gmock/gmock.h>

#include <string>
#include <vector>

namespace engine {

using testing::ElementsAre;

namespace {

std::vector<std::string> heard;

class Bell : public Widget {
public:
    void OnPress(bool) override { heard.emplace_back("press"); }
    void OnFixedUpdate() override { heard.emplace_back("fixed"); }
    void OnUpdate() override { heard.emplace_back("update"); }
    void OnAfterUpdate() override { heard.emplace_back("after"); }
    void OnDestroy() override { heard.emplace_back("destroy"); }
    void Draw(Brush&) const override { heard.push_back("draw " + Owner().Name()); }
};
BINDABLE(Bell, Widget);

} // namespace

class Frames : public EngineFixture {
protected:
    Frames() : EngineFixture(Play::OwnContent, {.Width = 72, .Height = 128, .IsDrawn = true}) {
        Object::Make("Root").Add<Root>();
        Make("bell");
        Find("bell").Add<TouchBox>();
    }
    Bell& Make(std::string_view name) { return Object::Make(name, Find("Root")).Add<Bell>(); }
};

TEST_F(Frames, DoEverythingInOneFixedOrder) {
    Bell& bell = *Find("bell").Get<Bell>();
    Object& old = Object::Make("old", Find("Root"));
    Frame();
    bell.Start([&]() -> Routine {
        co_await NextFrame();
        heard.emplace_back("routine");
        engine.Queue([&] {
            heard.emplace_back("task");
            // Made and destroyed within the task phase, it leaves one destroy in the list and no
            // drawing: what is to go goes before the picture.
            old.Add<Bell>().Owner().Destroy();
        });
        co_await EndOfFrame();
        heard.emplace_back("end");
        bell.Owner().Destroy(); // goes before the next drawing
    });
    heard.clear();
    Press("bell");
    EXPECT_THAT(heard, ElementsAre("press", "fixed", "update", "routine", "after", "task", "destroy",
                                   "draw bell", "end"));
    heard.clear();
    engine.Frame(0);
    // This frame of no length has no fixed update, and the bell destroyed after the last picture
    // is gone before the next.
    EXPECT_THAT(heard, ElementsAre("update", "after", "destroy"));
}

TEST_F(Frames, GoOnAtTimeScaleZero) {
    Frame();
    Time().SetScale(0);
    heard.clear();
    const double before = Time().RealNow();
    Advance(0.05);
    // 0.05 s are three frames; fixed updates follow the game's time and so stay out.
    EXPECT_THAT(heard, ElementsAre("update", "after", "draw bell", "update", "after", "draw bell", "update",
                                   "after", "draw bell"));
    EXPECT_EQ(Time().Delta(), 0);
    EXPECT_NEAR(Time().RealNow() - before, 0.05, 1e-6);
}

TEST_F(Frames, ComeSixtyTimesASecondUntilSomethingQuits) {
    Find("bell").Get<Bell>()->Start([this]() -> Routine {
        co_await RealSeconds(1);
        engine.Quit(3);
    });
    const auto first = Time().Frame();
    EXPECT_EQ(engine.Run(), 3);
    EXPECT_EQ(Time().Frame() - first, 60);
}

} // namespace engine
