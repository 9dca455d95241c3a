/*
 * Moves the roof after each update to the room with the last key in the floor map, so it follows
 * when rooms are added or moved.
 */
#include "world/scene/InnRoof.h"

#include "app/GameInstance.h"
#include "app/account/PlayerData.h"
#include "engine/core/Bindable.h"
#include "world/levels/LevelDataManager.h"
#include "world/scene/LevelActor.h"

namespace inn {

BINDABLE(InnRoof, Component, Offset);

void InnRoof::OnAfterUpdate() {
    if (!GameInstance::Instance)
        return;
    const LevelDataManager& levels = *Player().LevelManager;
    if (levels.InnLevelFloorMap.empty())
        return;
    // The room's world position is converted, as the roof is placed relative to its parent.
    // Without a drawn room the roof stays where it was.
    if (const Ref<LevelActor> top = levels.FindById(levels.InnLevelFloorMap.rbegin()->second)->LvRendering)
        Owner().SetLocalPosition(Owner().Parent()->ToLocal(top->Owner().Position()) + Offset);
}

} // namespace inn
