#include "world/scene/rooms/DungeonLevels.h"

#include "engine/core/Bindable.h"
#include "engine/world/Renderer.h"
#include "foundation/log/DebugQuorv.h"

namespace inn {

BINDABLE(PvPMap_01_Actor, LevelActor);
BINDABLE(DungeonBossRoom_01_Actor, LevelActor);
BINDABLE(DungeonDoor_01_Actor, LevelActor, modelObjects, HeadEyeColor, TestMode, OpenComplete, CloseComplete,
         Hide);

void PvPMap_01_Actor::OnPvpInnClicked(PickingHitBox&, Vec3) { DebugQuorv::Log("PvP is disabled"); }

void DungeonBossRoom_01_Actor::PlayIdleAnimation(bool isPlay) {
    LevelActor::PlayIdleAnimation(isPlay);
    PlayCloudAnimation(isPlay, 0.02f);
}

void DungeonDoor_01_Actor::OnAssetLoaded() {
    LevelActor::OnAssetLoaded();
    CloseDoorImmediately();
}

void DungeonDoor_01_Actor::PlayDoorAnimation(std::string_view state, ClipWrap wrap) {
    Animation().SetWrap(wrap);
    PlayAnimation(state);
}

void DungeonDoor_01_Actor::OnFixedUpdate() {
    doorHeadEye->Get<Renderer>()->Material().Set("_Color", HeadEyeColor);
}

void DungeonDoor_01_Actor::Hide() {
    if (!TestMode)
        Owner().SetActive(false);
}

} // namespace inn
