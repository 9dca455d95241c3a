/*
 * Tests the fixture that other tests lean on: touches fail with the name of what is in the way,
 * and chance and time go as the test sets them.
 */
#include "tests/support/EngineFixture.h"
#include "engine/ui/Label.h"
#include "engine/ui/Root.h"
#include "engine/world/Camera.h"
#include "engine/world/Collider.h"

#include <gmock/gmock.h>

namespace engine {

using testing::HasSubstr;
using testing::ThrowsMessage;

class EngineFixtureTest : public EngineFixture {};

// A test that taps something must not pass where a player's finger would meet something else.
TEST_F(EngineFixtureTest, TouchesOnlyWhatAFingerReaches) {
    Object& root = Object::Make("Root");
    root.Add<Root>();
    Instantiate("UI2/Parts/Question", root);
    Frame();
    EXPECT_TRUE(IsInReach("OKButton"));
    // Renamed so that the message can be seen to name this very shield.
    Instantiate("UI2/Parts/Dialog", root)->Find("ClickShield")->SetName("Veil");
    Frame();
    EXPECT_FALSE(IsInReach("OKButton"));
    EXPECT_THAT([this] { Tap("OKButton"); },
                ThrowsMessage<std::runtime_error>(HasSubstr("Veil lies over it")));
    EXPECT_THAT([this] { Tap("Door"); }, ThrowsMessage<std::runtime_error>(HasSubstr("there is none")));
    // The interface is switched off so that it cannot cover the world.
    Find("Root").SetActive(false);

    Object::Make("Camera").Add<Camera>();
    Object& coin = Object::Make("Coin");
    coin.Add<SphereCollider>();
    coin.SetPosition({0.5f, 1, 10});
    EXPECT_TRUE(IsInReach("Coin"));
    Object& wall = Object::Make("Wall");
    wall.Add<BoxCollider>().Size = {10, 10, 1};
    // The way from the origin to the coin crosses z = 5 at (0.25, 0.5), well inside the wall.
    wall.SetPosition({0, 0, 5});
    EXPECT_THAT([this] { Press("Coin"); },
                ThrowsMessage<std::runtime_error>(HasSubstr("Wall stands before it")));
}

TEST_F(EngineFixtureTest, LinesUpChanceAndMovesEveryClock) {
    // Brought into range by remainder: 17 % 10 = 7, and 2 + 4 % 5 = 6.
    Draws.Numbers = {17, 4};
    EXPECT_EQ(SharedRandom().Next(10), 7);
    EXPECT_EQ(SharedRandom().Next(2, 7), 6);
    const auto before = Clock().UniversalTicks();
    Advance(2);
    // Two seconds are 2e7 ticks of 100 nanoseconds. The margin allows for rounding.
    EXPECT_NEAR(static_cast<double>(Clock().UniversalTicks() - before), 2e7, 10);
    EXPECT_NEAR(Time().Now(), 2, 1e-9);
}

} // namespace engine
