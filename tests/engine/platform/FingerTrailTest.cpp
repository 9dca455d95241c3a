#include "engine/platform/FingerTrail.h"

#include <gmock/gmock.h>

namespace engine {
namespace {

std::vector<FingerPhase> PhasesOf(FingerTrail& trail, int finger, int frames) {
    std::vector<FingerPhase> phases;
    for (int i = 0; i < frames; ++i)
        for (const Finger& seen : trail.Read())
            if (seen.Id == finger)
                phases.push_back(seen.Phase);
    return phases;
}

TEST(FingerTrail, ShowsEachEdgeOfTwoTapsWithinOneFrame) {
    FingerTrail trail;
    for (int tap = 0; tap < 2; ++tap) {
        trail.Press(1, {10, 10});
        trail.Release(1, {10, 10});
    }
    using enum FingerPhase;
    EXPECT_THAT(PhasesOf(trail, 1, 6), testing::ElementsAre(Pressed, Released, Pressed, Released));
}

TEST(FingerTrail, ShowsWhereASwipeWithinOneFrameBeganAndHowFarItWent) {
    FingerTrail trail;
    trail.Press(0, {10, 10});
    trail.Move(0, {40, 10});
    trail.Release(0, {60, 10});
    EXPECT_EQ(trail.Read().at(0).Position, Vec2(10, 10));
    const Finger released = trail.Read().at(0);
    EXPECT_EQ(released.Phase, FingerPhase::Released);
    EXPECT_EQ(released.Movement, Vec2(50, 0));
}

TEST(FingerTrail, AddsUpMovementUntilTheFingerRests) {
    FingerTrail trail;
    trail.Press(0, {10, 10});
    trail.Read();
    trail.Move(0, {12, 10});
    trail.Move(0, {15, 14});
    const Finger moved = trail.Read().at(0);
    EXPECT_EQ(moved.Phase, FingerPhase::Moved);
    EXPECT_EQ(moved.Movement, Vec2(5, 4));
    const Finger resting = trail.Read().at(0);
    EXPECT_EQ(resting.Phase, FingerPhase::Resting);
    EXPECT_EQ(resting.Movement, Vec2(0, 0));
    EXPECT_EQ(resting.Position, Vec2(15, 14));
}

} // namespace
} // namespace engine
