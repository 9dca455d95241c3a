/*
 * Plays clips frame by frame and checks which methods they call and where they move a child
 * object. The fixture writes a clip set as JSON, puts a player and an Ear on one object and hands
 * the player the set; events then reach the Ear by method name. The Ear appends to a list shared
 * by the whole file, which the tests take out and empty, so each expectation covers just what came
 * since the one before.
 */
#include "engine/animation/ClipPlayer.h"

#include "engine/core/Bindable.h"
#include "tests/support/EngineFixture.h"

#include <gmock/gmock.h>

#include <string>
#include <vector>

namespace engine {

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

std::vector<std::string> heard;

class Ear : public Component {
public:
    void OnStep() { heard.emplace_back("step"); }
    void OnWord(std::string word) { heard.push_back(word); }
    void OnEnd() { heard.emplace_back("end"); }
    void OnReplay() { Owner().Get<ClipPlayer>()->Play("Replay"); }
};
BINDABLE(Ear, Component, OnStep, OnWord, OnEnd, OnReplay);

} // namespace

class ClipPlaying : public EngineFixture {
protected:
    ClipPlaying() : EngineFixture(Play::OwnContent) {
        heard.clear();
        // Walk lists its later event first, yet the tests hear step before late: time decides, not
        // the place in the list. Open calls at exactly its length and moves leaf by 2 in 0.2 s, so
        // x is ten times the seconds.
        Content.Write("Door.clips.json", R"json({
            "Walk": {"Length": 0.5, "Wrap": "Loop", "Events": [{"At": 0.4, "Call": "OnWord", "With": "late"}, {"At": 0, "Call": "OnStep"}]},
            "Open": {"Length": 0.2, "Events": [{"At": 0.2, "Call": "OnEnd"}],
                     "Tracks": [{"Object": "leaf", "Value": "Position", "Keys": [[0, 0, 0, 0], [0.2, 2, 0, 0]]}]},
            "Shut": {"Length": 1, "Tracks": [{"Object": "leaf", "Value": "Position", "Keys": [[0, 10, 0, 0]]}]},
            "Replay": {"Length": 0.1, "Events": [{"At": 0.1, "Call": "OnStep"}, {"At": 0.1, "Call": "OnReplay"}]}
        })json");
        Object& door = Object::Make("door");
        leaf = Object::Make("leaf", door);
        door.Add<Ear>();
        clips = door.Add<ClipPlayer>();
        clips->Clips = Files().Load<ClipSet>("Door");
    }
    std::vector<std::string> Heard() { return std::exchange(heard, {}); }

    Ref<Object> leaf;
    Ref<ClipPlayer> clips;
};

TEST_F(ClipPlaying, PlaysFromTheRequestToTheLastFrame) {
    clips->Play("Nothing");
    EXPECT_FALSE(clips->IsPlaying());
    clips->Play("Open");
    EXPECT_TRUE(clips->IsPlaying("Open"));
    // Shows second 0, so the 0.1 s that follow end at x = 2 * 0.1 / 0.2 = 1.
    Frame(); // its first picture
    Advance(0.1);
    EXPECT_NEAR(leaf->LocalPosition().x, 1, 0.001f);
    clips->Play("Open"); // goes on
    // Had Play begun anew, the clip would stand at 0.1 s now and still be playing.
    Advance(0.1);
    EXPECT_FALSE(clips->IsPlaying("Open"));
    EXPECT_EQ(leaf->LocalPosition().x, 2);
    EXPECT_THAT(Heard(), ElementsAre("end"));
    EXPECT_EQ(clips->Shown().Clip, "Open"); // a figure stays as it fell
    EXPECT_EQ(clips->Shown().Seconds, 0.2f);
}

TEST_F(ClipPlaying, CallsEachEventOnceHoweverLongTheFrame) {
    clips->Play("Walk");
    Advance(1 + 1.0 / 60); // two rounds, up to the start of the third
    // Rounds last 0.5 s and the first frame stands at 0: step at 0, late at 0.4, step at 0.5, late
    // at 0.9, step at 1.
    EXPECT_THAT(Heard(), ElementsAre("step", "late", "step", "late", "step"));
    engine.Frame(0.45);
    EXPECT_THAT(Heard(), ElementsAre("late"));
    engine.Frame(3.2);
    // 3.2 s cover more than six rounds, yet one frame calls an event once at the most.
    EXPECT_THAT(Heard(), ElementsAre("step", "late"));
    clips->Play("Replay");
    Frame();
    engine.Frame(5);
    EXPECT_TRUE(clips->IsPlaying("Replay")); // its own last event has started it anew
    // The 5 s far exceed the clip's 0.1 s, but what is left over does not run into the new start,
    // or step would be heard again.
    EXPECT_THAT(Heard(), ElementsAre("step"));
}

TEST_F(ClipPlaying, CrossFadesWhileTheOtherPlaysOn) {
    clips->Play("Shut");
    Frame();
    clips->CrossFade("Open", 0.1f);
    Frame();
    EXPECT_TRUE(clips->IsPlaying("Shut"));
    EXPECT_GT(leaf->LocalPosition().x, 5);
    Advance(0.1);
    EXPECT_FALSE(clips->IsPlaying("Shut"));
    EXPECT_NEAR(leaf->LocalPosition().x, 1, 0.1f);
    EXPECT_EQ(clips->Shown().Clip, "Open");
}

TEST_F(ClipPlaying, KeepsItsOwnTime) {
    clips->SetSpeed("Open", 0.5f);
    clips->SetWrap("Open", ClipWrap::Loop);
    clips->Play("Open");
    Frame();
    Advance(0.2);
    EXPECT_NEAR(clips->Seconds("Open"), 0.1f, 0.001f);
    Time().SetScale(0);
    Advance(1);
    Time().SetScale(1);
    clips->Owner().SetActive(false);
    Advance(1);
    clips->Owner().SetActive(true);
    EXPECT_NEAR(clips->Seconds("Open"), 0.1f, 0.001f);
    EXPECT_THAT(Heard(), IsEmpty());
    Advance(0.3);
    // 0.1 + 0.3 * 0.5 = 0.25 s is past the length of 0.2 s; only the loop set above keeps it
    // playing.
    EXPECT_TRUE(clips->IsPlaying("Open"));

    clips->Sample("Open", 0.15f);
    EXPECT_NEAR(leaf->LocalPosition().x, 1.5f, 0.001f);
    clips->Remove("Open");
    EXPECT_FALSE(clips->IsPlaying());
    EXPECT_FALSE(clips->Has("Open"));
    EXPECT_EQ(clips->Length("Walk"), 0.5f);
}

TEST_F(ClipPlaying, CopiesKnowClipsThatCameLater) {
    clips->Add("Slam", clips->Get("Open"));
    clips->Remove("Shut");
    clips->SetSpeed("Slam", 2);
    const auto copy = Instantiate(clips->Owner())->Get<ClipPlayer>();
    EXPECT_FALSE(copy->Has("Shut"));
    copy->Play("Slam");
    Frame();
    Advance(0.1);
    // At double speed 0.1 s reaches the end at 0.2 s. The track finds leaf below the copy's own
    // owner, so the original's stays at 0.
    EXPECT_FALSE(copy->IsPlaying());
    EXPECT_EQ(copy->Owner().Find("leaf")->LocalPosition().x, 2);
    EXPECT_EQ(leaf->LocalPosition().x, 0);
}

TEST_F(ClipPlaying, InRealTimeGoesOnWhileTheGameHoldsAndReportsItsEndOnce) {
    for (const float scale : {0.0f, 1.0f, 4.0f}) {
        engine.Time().SetScale(scale);
        clips->PlayInRealTime("Open", 0.1f, [] { heard.emplace_back("over"); });
        // On the game's time, scale 4 would make 0.6 s of this and finish the clip, and scale 0
        // would never finish it.
        Advance(0.15);
        EXPECT_THAT(Heard(), IsEmpty()) << scale;
        Advance(0.3);
        EXPECT_THAT(Heard(), ElementsAre("end", "over")) << scale;
        EXPECT_FLOAT_EQ(leaf->LocalPosition().x, 2);
    }
    engine.Time().SetScale(0);
    clips->PlayInRealTime("Open", 0, [] { heard.emplace_back("over"); });
    // Stopping it early still reports the end; the later Stop adds no second report.
    clips->Stop();
    clips->Play("Open"); // on the game's time again
    Advance(1);
    EXPECT_TRUE(clips->IsPlaying("Open"));
    clips->Stop();
    Frame();
    EXPECT_THAT(Heard(), ElementsAre("over"));
}

TEST_F(ClipPlaying, BuildsOnAnotherSetUnderItsOwnPrefixAndCallsWithoutAValue) {
    Content.Write("Gate.clips.json",
                  R"({"From": "Door", "Open": {"Length": 3, "Events": [{"At": 0, "Call": "OnWord"}]}})");
    Object& gate = Object::Make("gate");
    gate.Add<Ear>();
    ClipPlayer& own = gate.Add<ClipPlayer>();
    own.Prefix = "Gate_";
    own.Clips = Files().Load<ClipSet>("Gate");
    // Gate takes Shut over from Door, puts its own Open in place of Door's, and the player puts
    // the prefix before both names.
    EXPECT_EQ(own.Length("Gate_Shut"), 1);
    EXPECT_EQ(own.Length("Gate_Open"), 3);
    own.Play("Gate_Open");
    Frame();
    EXPECT_THAT(Heard(), ElementsAre(""));
}

} // namespace engine
