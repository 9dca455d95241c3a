// Loads the scene objects of levels, places them by type and floor, and takes them away again. One in the
// scene; the registry of levels is its caller, and gets its update from here.
//
// Every level is turned by 180 degrees. Its object stands in the middle of its front edge.
#pragma once

#include "engine/core/Component.h"
#include "foundation/Names.h"

#include <memory>
#include <string>

namespace inn {

class LevelActor;
struct LevelData;

class LevelActorManager : public Component {
public:
    Ref<Object> InnLvBase;     // rooms, and the dungeons below them
    Ref<Object> DungeonLvBase; // stages
    Ref<Object> PvpLvBase;

    // Throws where the level has no template.
    Routine AddLevelActor(std::shared_ptr<LevelData> level, int atFloor, bool meshEnable);
    void ResetLevelActor(const LevelData& level);       // back below its base, where it belongs
    static void MoveLevelActor(const LevelData& level); // its floor has changed
    static void RemoveInnLevelActor(Ref<LevelActor> levelActor);
    static void RemoveDungeonLevelActor(Ref<LevelActor> levelActor);

    Ref<Object> LvBase(const LevelData& level) const;
    static void SetLevelDataOriginalPos(const LevelData& level);
    static float GetLevelTransformGlobalHeight(const LevelData& level);
    int GetFloorOfGlobalHeight(float height) const;

    // The frame of a room's sign, which grows finer with every third level.
    static void AddOrChangeLevelSignDeco(const LevelData& level);
    static std::string GetSignDecoName(int level);

    void OnCreate() override;
    void OnUpdate() override;

private:
    static LevelActor& LoadLevelActorTemplate(const std::shared_ptr<LevelData>& level);
    static void AddTopFrame(const LevelData& level);

    float InnLvBaseHeight = 0;
};

} // namespace inn
