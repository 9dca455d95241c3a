/*
 * Moves values of live objects over time and checks them after stretches of 0.1 s. The first
 * fixture tweens one bound float of a component, linearly, so that expected values can be worked
 * out by hand, and completion calls append to its list. The second gets its tweens from the
 * components of a template instead. In both, a tween moves on as Advance or Frame runs.
 */
#include "engine/animation/Tween.h"

#include "engine/animation/StatedTween.h"
#include "engine/core/Bindable.h"
#include "engine/ui/Widget.h"
#include "tests/support/EngineFixture.h"

#include <gmock/gmock.h>

#include <stdexcept>
#include <string>
#include <vector>

namespace engine {

using testing::ElementsAre;
using testing::FloatNear;
using testing::HasSubstr;
using testing::IsEmpty;

namespace {

class Gauge : public Component {
public:
    float Value = 0;
};
BINDABLE(Gauge, Component, Value);

} // namespace

class Tweening : public EngineFixture {
protected:
    Tween Fill(float end, float seconds) {
        return TweenTo(Ref(gauge), &Gauge::Value, end, seconds).Ease(Easing::Linear);
    }
    std::function<void()> Note(std::string what) {
        return [this, what] { heard.push_back(what); };
    }
    // The value after each of so many stretches of 0.1 s.
    std::vector<float> Values(int count) {
        std::vector<float> values;
        for (int i = 0; i < count; ++i) {
            Advance(0.1);
            values.push_back(gauge.Value);
        }
        return values;
    }
    static auto Near(std::vector<float> values) {
        return testing::Pointwise(testing::FloatNear(0.001f), values);
    }

    Gauge& gauge = Object::Make("gauge").Add<Gauge>();
    std::vector<std::string> heard;
};

TEST_F(Tweening, EndsExactlyAndOnTimeBeforeItsCompletionCall) {
    // At such distances start + (end - start) rounds off, so equality holds just if the last step
    // sets the end itself.
    const Vec3 end{0.1f, 1e7f / 3, -0.3f};
    gauge.Owner().SetLocalPosition({12345.678f, 3, 0});
    Vec3 atCall{0, 0, 0};
    const Tween tween =
        MoveLocalTo(gauge.Owner(), end, 0.5f).Then([&] { atCall = gauge.Owner().LocalPosition(); });
    Advance(0.5 - 1.0 / 60);
    EXPECT_FALSE(tween.HasCompleted());
    Frame();
    EXPECT_TRUE(tween.HasCompleted());
    EXPECT_EQ(atCall, end);
}

TEST_F(Tweening, TakesItsStartValueWhenItsDelayIsOver) {
    Fill(1, 0.2f).Delay(0.2f);
    gauge.Value = 5;
    // The run goes from the 5 set after the call, not from the 0 of that moment: after 0.3 s it is
    // halfway between 5 and 1, at 3.
    EXPECT_THAT(Values(4), Near({5, 5, 3, 1}));
}

TEST_F(Tweening, LoopsAndGoesBackAndForth) {
    const auto restarting = Fill(1, 0.2f).Loop(2).Then(Note("done"));
    EXPECT_THAT(Values(2), Near({0.5f, 0})); // the end of one run is the start of the next
    EXPECT_THAT(Values(2), Near({0.5f, 1}));
    EXPECT_THAT(heard, ElementsAre("done"));

    gauge.Value = 0;
    Tween endless = Fill(1, 0.2f).Loop(-1, TweenLoop::BackAndForth);
    // 0.5 s are two and a half runs of 0.2 s: the third leads forward, so Complete ends at 1.
    EXPECT_THAT(Values(5), Near({0.5f, 1, 0.5f, 0, 0.5f}));
    endless.Complete(); // at the end of the run that it is in
    EXPECT_EQ(gauge.Value, 1);
    EXPECT_TRUE(endless.HasCompleted());
}

TEST_F(Tweening, AtTimeScaleZeroOnlyRealTimeGoesOn) {
    Time().SetScale(0);
    Fill(1, 0.1f).Then(Note("scaled"));
    Fill(2, 0.1f).RealTime().Then(Note("real"));
    Advance(0.2);
    EXPECT_THAT(heard, ElementsAre("real"));
    Time().SetScale(1);
    Advance(0.2);
    EXPECT_THAT(heard, ElementsAre("real", "scaled"));
}

TEST_F(Tweening, EndsSilentlyWithItsTarget) {
    Object& other = Object::Make("other");
    Tween alone = Fill(1, 0.2f).Then(Note("alone"));
    // The first part moves another object that lives on, yet the whole sequence goes when the
    // target of its second part does.
    Tween row = Sequence().Add(MoveTo(other, {1, 1, 1}, 0.2f)).Add(Fill(1, 0.2f)).Then(Note("sequence"));
    // Its own step destroys it.
    Fill(1, 0.2f).EachStep([this] { gauge.Owner().DestroyNow(); });
    Advance(1);
    EXPECT_FALSE(alone.IsAlive());
    EXPECT_FALSE(row.IsAlive());
    EXPECT_THAT(heard, IsEmpty());
}

TEST_F(Tweening, RestartsFromItsOwnCompletionCall) {
    Tween tween = Fill(1, 0.1f);
    // The call holds the handle by reference, so tween must outlive it. With one entry per run, it
    // restarts after the first and second and lets the third stand.
    tween.Then([&] {
        heard.push_back("end");
        if (heard.size() < 3)
            tween.Restart();
    });
    EXPECT_THAT(Values(2), Near({0, 0})); // back at its start as soon as it ends
    Advance(1);
    EXPECT_THAT(heard, ElementsAre("end", "end", "end"));
    EXPECT_EQ(gauge.Value, 1);
    tween.Restart(); // too late
    EXPECT_FALSE(tween.IsAlive());
}

TEST_F(Tweening, TurnsAround) {
    Tween tween = Fill(1, 0.4f).Then(Note("end"));
    Advance(0.2);
    tween.Reverse(Note("start"));
    EXPECT_THAT(Values(1), Near({0.25f}));
    tween.Reverse();
    tween.Reverse(Note("start again"));
    // From 0.25 the way back takes 0.1 s more. The last Reverse decides which call is made, so the
    // first note is not heard, and arriving at the start ends the tween without completing it.
    EXPECT_THAT(Values(2), Near({0, 0}));
    EXPECT_THAT(heard, ElementsAre("start again"));
    EXPECT_FALSE(tween.IsAlive());
    EXPECT_FALSE(tween.HasCompleted());
}

TEST_F(Tweening, SequencesRunTheirPartsInTurnAndLoopFromTheStart) {
    gauge.Value = 1;
    Tween pulse = Sequence()
                      .Add(Fill(2, 0.1f).Then(Note("up")))
                      .Wait(0.1f)
                      .Add(Fill(1, 0.1f).Then(Note("down")))
                      .Loop(-1);
    EXPECT_THAT(Values(5), Near({2, 2, 1, 2, 2}));
    EXPECT_THAT(heard, ElementsAre("up", "down", "up"));
    pulse.Rewind();
    EXPECT_EQ(gauge.Value, 1);
    EXPECT_TRUE(pulse.IsPaused());
    EXPECT_THAT(Values(1), Near({1}));
    pulse.Restart();
    engine.Frame(0.65); // over several rounds at once
    // 0.65 s are two rounds of 0.3 s and half of the first part, so halfway from 1 to 2.
    EXPECT_NEAR(gauge.Value, 1.5f, 0.01f);
    KillTweensOf(gauge.Owner());
    EXPECT_FALSE(pulse.IsAlive());
}

TEST_F(Tweening, AnErrorEndsOnlyItsOwnTween) {
    Fill(1, 1).EachStep([] { throw std::runtime_error("no step"); });
    Fill(2, 0.1f).Then([] { throw std::runtime_error("no end"); });
    Tween other = Fill(3, 0.2f);
    Advance(0.2);
    // One report each, although more frames follow the first: a tween that has thrown takes no
    // further step.
    EXPECT_THAT(TakeReports(), ElementsAre(HasSubstr("no step"), HasSubstr("no end")));
    EXPECT_EQ(gauge.Value, 3);
}

TEST_F(Tweening, RotatesTheShorterWay) {
    gauge.Owner().SetLocalEulerAngles({0, 350, 0});
    RotateTo(gauge.Owner(), {0, 30, 0}, 0.2f).Ease(Easing::Linear);
    Advance(0.1);
    // From 350 up to 390 is 40 degrees; half of it leads to 370, which reads as 10. The long way
    // would stand at 190.
    EXPECT_NEAR(gauge.Owner().LocalEulerAngles().y, 10, 0.01f);
}

TEST_F(Tweening, EveryEasingLeadsFromStartToEnd) {
    // Runs over the enum's own list of members, so a new easing is tested as soon as it is listed.
    // The points lie just inside the ends, where a jump would show.
    for (const EnumInfo::Member& member : InfoOf<Easing>().Members()) {
        const auto easing = static_cast<Easing>(member.Value);
        EXPECT_NEAR(Eased(easing, 0.0001f), 0, 0.002f) << member.Name;
        EXPECT_NEAR(Eased(easing, 0.9999f), 1, 0.002f) << member.Name;
        if (member.Name.ends_with("InOut")) {
            EXPECT_NEAR(Eased(easing, 0.4999f), 0.5f, 0.002f) << member.Name;
        }
    }
    EXPECT_FLOAT_EQ(Eased(Easing::QuadIn, 0.5f), 0.25f);
    EXPECT_FLOAT_EQ(Eased(Easing::QuadOut, 0.5f), 0.75f);
    EXPECT_FLOAT_EQ(Eased(Easing::BounceOut, 1.5f / 2.75f), 0.75f);
}

class StatedTweens : public EngineFixture {
protected:
    StatedTweens() : EngineFixture(Play::OwnContent) {
        Content.Write("Wave.template.json", R"json({"Widget": {},
            "AlphaTween": {"From": 0.2, "To": 1, "Seconds": 0.2, "Ease": "Linear"},
            "ScaleTween": {"From": [2, 2, 1], "To": [1, 1, 1], "Waits": true}})json");
    }
};

TEST_F(StatedTweens, PlayAndRewindFromCode) {
    const Ref<Object> wave = Instantiate("Wave");
    ASSERT_TRUE(wave);
    const Ref<Widget> widget = wave->Get<Widget>();
    Advance(0.1);
    // Halfway from 0.2 to 1. The other tween waits, and until it is played its From is not applied
    // either.
    EXPECT_NEAR(widget->Alpha, 0.6f, 0.01f);
    EXPECT_EQ(wave->LocalScale(), Vec3(1, 1, 1));
    wave->Get<AlphaTween>()->Rewind();
    Advance(0.1);
    EXPECT_EQ(widget->Alpha, 0.2f);
    PlayTweensBelow(*wave);
    // Playing puts the From in place at once, before any frame; the object itself counts as below.
    EXPECT_EQ(wave->LocalScale(), Vec3(2, 2, 1));
    Advance(0.3);
    EXPECT_EQ(widget->Alpha, 1);
    EXPECT_EQ(wave->LocalScale(), Vec3(1, 1, 1));
}

} // namespace engine
