// Every level of the table has the dummies, clips and effects that code asks for, and a grid on which they
// can be reached.
#include "data/SpecManagers.h"
#include "data/world/LevelActorSpecManager.h"
#include "engine/templates/Template.h"
#include "engine/world/FloorPlan.h"
#include "foundation/text/Format.h"
#include "tests/support/EngineFixture.h"
#include "world/picking/PickingHitBox.h"
#include "world/scene/LevelActorBoxConnector.h"
#include "world/scene/LevelActorEffectNames.h"
#include "world/scene/LevelActorPropMatrix.h"
#include "world/scene/rooms/InnRoomActor.h"

#include <algorithm>

namespace inn {
namespace {

using Names = std::vector<std::string>;

// What one kind of level must contain. NeedsOf gives the fixed part by level type, and ExpectNames
// adds what follows from the level itself, its doors and hit boxes, before it looks everything up.
struct Needs {
    Names Dummies, Clips; // clips without the level's name before them
};

// A type that is not listed needs nothing of its own, and most of the listed ones name only
// dummies and leave the clips empty. The two battle levels share one list.
Needs NeedsOf(const LevelActorSpec& spec) {
    switch (spec.Type) {
    case LevelType::Lobby: return {{"Eyecandy1"}};
    case LevelType::Bedroom: return {{"BedroomFire"}};
    case LevelType::Shop: return {{"smoke_01", "smoke_02"}};
    case LevelType::InnOwnerRoom: return {{"GatePoint", "effect_Smokestack_01", "EventSitMain_01"}};
    case LevelType::GameRoom: return {{"EventSitMain_03", "EventSitMain_04", "Eyecandy2", "Eyecandy3"}};
    case LevelType::Blacksmith:
        return {{"BlacksmithRoomFire", "BlacksmithRoom_01_Blower", "Eyecandy3", "Bone_Anvil",
                 "BlacksmithRoom_01_Anvil2", "BlacksmithRoom_01_Anvil3"}};
    case LevelType::TrainingRoom:
        return {{"ChairMain", "Line_04", "SpawnEnemy_01", "SpawnEnemy_02", "EventGenuineFusionInit_02",
                 "EventGenuineFusionMain_02", "EventFusionMain_01", "EventFusionLInit_08",
                 "EventFusionLMain_01", "EventFusionRInit_04", "EventFusionRMain_01"},
                {"DoorR_Upgrade_01", "PC_Upgrade_01"}};
    case LevelType::DungeonGate:
        return {{"Fire_01", "Fire_02", "DungeonGateGlow_01", "DungeonGateGlow_02", "DungeonGateGlow_03",
                 "WormHole_01", "WormHole_02", "WormHole_03", "Dummy_Portal_Com", "Portal_01",
                 "EventDoorMain_03"},
                {"Gate_OpenStart_01", "Gate_OpenEnd_01"}};
    case LevelType::ModuleDungeon:
    case LevelType::PvP:
        return {{"SpawnPC_09", "SpawnEnemy_09", "SpawnEnemyMain_01", "SpawnEnemyInit_01", "VictoryPC_05",
                 "StageCenter", "TreasureBox", "EventSectionEndInit_01", "EventSectionEndMain_01"}};
    default: return {};
    }
}

class LevelsOfTheGame : public EngineFixture {
protected:
    void ExpectNames(LevelActor& level, const LevelActorSpec& spec) {
        auto [dummies, clips] = NeedsOf(spec);
        // Every inn room has the same door, line and sign, whatever its type, so they are added
        // here and not repeated in each case above.
        if (As<InnRoomActor>(level)) {
            dummies.insert(dummies.end(), {"Door_L", "Door_R", "EventDoorMain_02", "Line_02", "Room_Sign"});
            clips.insert(clips.end(), {"DoorL_OpenStart_01", "DoorL_OpenEnd_01", "DoorR_OpenStart_01",
                                       "DoorR_OpenEnd_01", "Title_Idle_01"});
        }
        // The template itself decides here: a hit box whose type reads Eyecandy2 asks for the clip
        // HITBOX_Eyecandy2, with the level's name put before it below.
        for (const auto& box : level.Owner().GetAllInChildren<PickingHitBox>())
            if (const std::string type = ToText(box->Type); type.starts_with("Eyecandy"))
                clips.push_back("HITBOX_" + type);
        for (const std::string& name : dummies)
            EXPECT_TRUE(level.Owner().Find(name)) << name;
        for (const std::string& name : clips)
            EXPECT_TRUE(level.Animation().Has(Format("{0}_{1}", spec.AssetName, name))) << name;
        // Only asks whether the template file is there; the effect is not loaded.
        for (const std::string_view name : LevelActorEffectNames::LevelEffects(spec.Type))
            EXPECT_TRUE(Files().Has<Template>("Effects/Prefabs/" + std::string(name))) << name;
    }

    static void ExpectFeatures(const LevelActor& level, const LevelActorSpec& spec) {
        // Goes through all feature types and not just those in the table, so a feature that only
        // the template has is found as well as one that is missing. A type listed twice counts
        // like one listed once.
        for (int slot = 0; slot < static_cast<int>(LevelFeatureType::COUNT); ++slot) {
            const auto type = static_cast<LevelFeatureType>(slot);
            EXPECT_EQ(static_cast<bool>(level.GetFeature(type)),
                      std::ranges::count(spec.FeatureTypes, type) > 0)
                << "table and template differ on " << ToText(type);
        }
    }

    // Those to which actors walk by the grid, and those on which they appear and from which they go on.
    static std::vector<Ref<Object>> WalkedPlaces(LevelActor& level) {
        // Has to come before Line is read on the next row, since it loads the data of the line.
        level.LoadReservationLineData();
        std::vector<Ref<Object>> places = level.Line;
        using enum LevelFeatureType;
        for (const LevelFeatureType type : {Door, Sit, SleepL, SleepR, Portal})
            if (const auto feature = level.GetFeature(type)) {
                // Only the EventInits are added as places to walk to. Of the EventMains it is
                // merely asked that none is empty, since actors do not come to them by the grid.
                EXPECT_EQ(std::ranges::count(feature->EventMains, nullptr), 0) << ToText(type);
                places.insert(places.end(), feature->EventInits.begin(), feature->EventInits.end());
            }
        // The battle positions count only outside the inn's rooms.
        for (const auto& list : {level.BoxConnector->PcPositions, level.BoxConnector->EnemyPositions})
            if (!As<InnRoomActor>(level))
                places.insert(places.end(), list.begin(), list.end());
        if (const Ref<Object> gate = level.Owner().Find("GatePoint"))
            places.push_back(gate);
        return places;
    }

    // Checks two things: that the grid is closed all round, and that each place can be reached
    // from one free cell. As all searches start from the same cell, a place cut off from it is
    // found even if free cells surround it.
    static void ExpectWays(LevelActor& level) {
        LevelActorPropMatrix& grid = *level.PropMatrix();
        const PathGrid& cells = grid.gridMatrix;
        std::vector<Point> free;
        for (int y = 0; y < cells.Height; ++y)
            for (int x = 0; x < cells.Width; ++x) {
                const PropColorType type = grid.TypeOf({x, y});
                const bool isEdge = x == 0 || y == 0 || x == cells.Width - 1 || y == cells.Height - 1;
                // In a grid of 10 by 8 these are the cells with x 0 or 9 or y 0 or 7. An open one
                // would let a path run along the border.
                EXPECT_TRUE(!isEdge || type == PropColorType::PROP)
                    << "the edge is open at " << x << ", " << y;
                if (type == PropColorType::PROP_FREE)
                    free.push_back({x, y});
            }
        // The search below starts from the first free cell, which an empty list does not have. The
        // assert leaves only this function, so the test goes on to the next level.
        ASSERT_FALSE(free.empty());
        // Places are objects in the world, so their positions are first turned into cells of the
        // grid.
        for (const Ref<Object>& place : WalkedPlaces(level))
            EXPECT_TRUE(
                grid.pathFinder.FindPath(free.front(), grid.RealPositionToUnitIndex(place->Position())))
                << "no way leads to " << place->Name();
    }
};

TEST_F(LevelsOfTheGame, HaveAllThatTheCodeLooksFor) {
    // Reads the tables into a manager of its own, so no running game is needed.
    const LevelActorSpecManager table("LevelActorSpec_Data", "LevelActorFeatureSpec_Data",
                                      "LevelAnimSpec_Data");
    for (const LevelActorSpec& spec : table.SpecList()) {
        SCOPED_TRACE(std::string(spec.UniqueName));
        // The asset name stands in the path twice: for an asset called X it is Level/X/X_Set.
        const Ref<LevelActor> level = Instantiate<LevelActor>(Format("Level/{0}/{0}_Set", spec.AssetName));
        ASSERT_TRUE(level);
        // Turned before the dummies and the grid are set up, because the places are later compared
        // with the grid by their position in the world.
        level->Owner().SetEulerAngles({0, 180, 0});
        level->InitializeDummies();
        ExpectNames(*level, spec);
        ExpectFeatures(*level, spec);
        // A decoration is checked for names and features but has no ways to walk.
        if (spec.Type != LevelType::Decoration) {
            // The grid is filled from the floor plan's rows and the width in the table, and has to
            // be there before any way is looked for.
            level->PropMatrix()->Init(level->Owner().Get<FloorPlan>()->Rows, static_cast<float>(spec.Width));
            ExpectWays(*level);
        }
        // Gone at once, so that the levels do not pile up while the table is worked through.
        level->Owner().DestroyNow();
    }
}

} // namespace
} // namespace inn
