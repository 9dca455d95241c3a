// What a level is made of, each without the game around it.
#include "tests/support/EngineFixture.h"
#include "world/scene/LevelActor.h"
#include "world/scene/LevelActorAnimation.h"
#include "world/scene/LevelActorBoxConnector.h"
#include "world/scene/LevelActorCollisionManager.h"
#include "world/scene/LevelActorPropMatrix.h"

namespace inn {
namespace {

class LevelParts : public EngineFixture {
protected:
    LevelActor& LevelWith(std::initializer_list<const char*> dummies) {
        Object& object = Object::Make("Level");
        for (const char* const name : dummies)
            Object::Make(name, object);
        object.Add<LevelActorBoxConnector>();
        auto& level = object.Add<LevelActor>();
        level.InitializeDummies();
        return level;
    }
};

TEST_F(LevelParts, DummiesAreFiledByName) {
    LevelActor& level = LevelWith({"EventSitInit_03", "EventSitMain_01", "EventFusionLMain_01", "SpawnPC_02",
                                   "spawnpc_01", "SpawnEnemyMain_01", "Wall_BG", "Line_1", "Line_2"});
    const auto seats = level.GetFeature(LevelFeatureType::Sit);
    using Points = std::vector<Ref<Object>>;
    EXPECT_EQ(seats->EventInits, (Points{{}, {}, Find("EventSitInit_03")}));
    EXPECT_EQ(seats->EventMains, (Points{Find("EventSitMain_01"), {}, {}}));
    EXPECT_EQ(seats->EventStates.size(), 3);
    EXPECT_TRUE(level.GetFeature(LevelFeatureType::FusionL));
    EXPECT_FALSE(level.GetFeature(LevelFeatureType::Fusion) || level.DoorFeature());

    const LevelActorBoxConnector& places = *level.BoxConnector;
    EXPECT_EQ(places.PcPositions, (Points{Find("spawnpc_01"), Find("SpawnPC_02")}));
    EXPECT_FALSE(places.FindAndSelectRandomly(LevelActorConnectorType::StartingEnemy));
    EXPECT_TRUE(places.FindAndSelectRandomly(LevelActorConnectorType::SpawnEnemyMain));
    EXPECT_FALSE(places.DungeonModuleBG->IsActive());

    level.LoadReservationLineData();
    const Ref<Object> first = level.ReserverLine();
    EXPECT_TRUE(level.ReserverLine());
    level.FreeLine(level.Owner());
    EXPECT_FALSE(level.ReserverLine());
    level.FreeLine(first);
    EXPECT_EQ(level.ReserverLine(), first);

    EXPECT_THROW(LevelWith({"EventSitMain_00"}), std::runtime_error);
}

TEST_F(LevelParts, TheGridMovesWithItsLevelAndPullsTargetsOutOfWalls) {
    Object& level = Object::Make("Level");
    auto& grid = level.Add<LevelActorPropMatrix>();
    grid.Init({"#..##.", //
               "#.o##.", //
               "......"},
              3);
    level.SetPosition({10, 5, 20});
    EXPECT_EQ(grid.UnitIndexToRealPosition({1, 1}, 7), Vec3(9.25f, 7, 20.75f));
    EXPECT_FALSE(grid.IsValidPosition(Vec3(9.25f, 0, 20.3f))) << "the first row";
    EXPECT_TRUE(grid.IsValidPosition(Point{5, 2})) << "the last row and column";
    EXPECT_EQ(grid.GetRandomPropFreeUnit(), (Point{2, 1}));

    const auto at = [&](int x, int y) { return grid.UnitIndexToRealPosition({x, y}, 5); };
    EXPECT_EQ(grid.TowardInsideWall(at(1, 1), at(4, 1)), at(2, 1));
    EXPECT_EQ(grid.TowardInsideWall(at(1, 1), at(-9, 1)), at(1, 1));
    const Vec3 inWall = at(3, 1) + Vec3(0.1f, 0, 0);
    EXPECT_EQ(grid.TowardInsideWall(inWall, at(4, 2)), inWall);

    EXPECT_THROW(grid.Init({"##", "#"}, 1), std::runtime_error);
}

TEST_F(LevelParts, AMovingPartIsReplayedAfterRestsAndNeverWhileItMoves) {
    using State = LevelActorAnimation::OpenState;
    const auto hatch = LevelActorAnimation::Create(LevelWith({}), "Open", "Close", 20.f);
    const auto again = LevelActorRandomAnimationWrapper::Create(hatch, 10);
    again->Start();
    Advance(4.9);
    EXPECT_EQ(hatch->State, State::Ready);
    Advance(5.2);
    EXPECT_EQ(hatch->State, State::Started);
    for (int frame = 0; frame < 21 * 60 && hatch->State != State::Ready; ++frame)
        Frame();
    Advance(4.9);
    EXPECT_EQ(hatch->State, State::Ready);
    again->Stop();
    Advance(6);
    EXPECT_EQ(hatch->State, State::Ready);
}

TEST(FighterSeparation, PushesByMovementAndSide) {
    using Fighter = LevelActorCollisionManager::Fighter;
    const Fighter rests{.BodyRadius = 0.5f}, runs{.BodyRadius = 0.5f, .IsMoving = true};
    const Fighter monster{.BodyRadius = 0.5f, .IsEnemy = true, .IsMoving = true};
    struct Case {
        const char* Name;
        Fighter A, B;
        float Distance, OnA, OnB;
    };
    for (Case each : {Case{"both rest", rests, rests, 0.5f, -0.0015f, 0.0015f},
                      {"both run", runs, runs, 1.2f, -0.2f, 0.2f},
                      {"one runs", runs, rests, 1, -0.2f, 0.0012f},
                      {"monsters count as smaller", monster, monster, 0.6f, -1 / 7.f, 1 / 7.f},
                      {"foes who both run", runs, monster, 1.2f, -0.2f, 0.2f},
                      {"a foe who stands", rests, monster, 0.3f, 0, 0},
                      {"giants far apart", {.BodyRadius = 9}, {.BodyRadius = 9}, 5.1f, 0, 0},
                      {"no bodies on one spot", {}, {}, 0, 0, 0}}) {
        each.B.Position.x = each.Distance;
        LevelActorCollisionManager::Separate(each.A, each.B);
        EXPECT_NEAR(each.A.Push.x, each.OnA, 1e-6) << each.Name;
        EXPECT_NEAR(each.B.Push.x, each.OnB, 1e-6) << each.Name;
    }
}

} // namespace
} // namespace inn
