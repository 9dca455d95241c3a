/*
 * Checks positions, angles and scales of objects under parents that are moved, turned and scaled.
 * World values are set and read back through the parents, exactly where that is promised and
 * within 1e-4 otherwise; a turned, unevenly scaled parent makes the conversion lose digits.
 */
#include "tests/support/EngineFixture.h"

#include <gmock/gmock.h>

#include <cmath>

namespace engine {

class Pose : public EngineFixture {
protected:
    static void ExpectNear(Vec3 actual, Vec3 expected) {
        for (int axis = 0; axis < 3; ++axis)
            EXPECT_NEAR(actual[axis], expected[axis], 1e-4f) << "axis " << axis;
    }

    Object& MakeTurnedParent() {
        Object& parent = Object::Make("parent");
        parent.SetPosition({0.1f, -3.7f, 11.3f});
        parent.SetEulerAngles({13, 57, 5});
        parent.SetLocalScale({1.3f, 0.7f, 2.1f});
        return parent;
    }
};

// Walkers compare where they are with where they were sent.
TEST_F(Pose, AWorldPositionReadsBackExactlyUntilAParentMoves) {
    Object& parent = MakeTurnedParent();
    Object& child = Object::Make("child", parent);
    Object& grandchild = Object::Make("grandchild", child);
    for (int i = 1; i < 50; ++i) {
        const Vec3 goal(1.0f / static_cast<float>(i), 0.1f * static_cast<float>(i), -7.3f);
        child.SetPosition(goal);
        child.SetEulerAngles({0, static_cast<float>(i), 0});
        grandchild.SetPosition(goal);
        // Worked out from the local pose under this parent, the position could come back rounded;
        // equality asks for the value as it was set, also after the turn that follows.
        EXPECT_EQ(child.Position(), goal);
        EXPECT_EQ(grandchild.Position(), goal);
    }
    const Vec3 before = child.Position();
    parent.SetPosition(parent.Position() + Vec3(1, 2, 3));
    ExpectNear(child.Position(), before + Vec3(1, 2, 3));
    ExpectNear(grandchild.Position(), before + Vec3(1, 2, 3));
}

TEST_F(Pose, ANewParentChangesWhatItIsAskedTo) {
    struct {
        Attach Way;
        Vec3 Position, Euler;
    } const cases[] = {
        {Attach::KeepWorldPose, {4, 5, 6}, {0, 30, 0}},
        {Attach::ZeroPosition, {1, 0, 0}, {0, 120, 0}},
        {Attach::ZeroPositionAndRotation, {1, 0, 0}, {0, 90, 0}},
    };
    Object& parent = Object::Make("parent");
    parent.SetPosition({1, 0, 0});
    parent.SetEulerAngles({0, 90, 0});
    // World yaw is the parent's 90 plus the local one. Keeping the local 30 gives 120, and a zero
    // local rotation gives 90; a zero local position is the parent's place.
    for (const auto& [way, position, euler] : cases) {
        Object& child = Object::Make("child");
        child.SetPosition({4, 5, 6});
        child.SetEulerAngles({0, 30, 0});
        child.SetLocalScale({2, 2, 2});
        child.SetParent(parent, way);
        ExpectNear(child.Position(), position);
        ExpectNear(child.EulerAngles(), euler);
        EXPECT_EQ(child.LocalScale(), Vec3(2));
    }
    // A child as parent of its own parent would close a ring, so it is refused.
    EXPECT_THROW(parent.SetParent(*parent.Children()[0]), std::logic_error);
}

TEST_F(Pose, YawTurnsFromForwardToTheRight) {
    Object& object = Object::Make("object");
    object.SetEulerAngles({0, 90, 0});
    ExpectNear(object.Forward(), {1, 0, 0});
    object.SetEulerAngles({0, -30, 0});
    // Angles read back from 0 up to 360, so -30 comes as 330.
    ExpectNear(object.EulerAngles(), {0, 330, 0});
    EXPECT_FLOAT_EQ(YawOf({-1, 0, 0}), 270);
    object.LookAt({3, 0, 3});
    ExpectNear(object.EulerAngles(), {0, 45, 0});
}

TEST_F(Pose, NothingIsUndefinedForAVectorOfNoLength) {
    EXPECT_EQ(Normalised({0, 0, 0}), Vec3(0));
    EXPECT_TRUE(std::isfinite(AngleBetween({0, 0, 0}, {1, 0, 0})));
    Object& flat = Object::Make("flat");
    flat.SetLocalScale({1, 0, 1});
    Object& child = Object::Make("child", flat);
    child.SetPosition({1, 2, 3});
    // A scale of 0 cannot be divided out; that axis reads 0 instead of infinity or not a number.
    ExpectNear(child.LocalPosition(), {1, 0, 3});
}

} // namespace engine
