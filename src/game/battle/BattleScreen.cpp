/*
 * Finds the battle screen through the dungeon controllers, either by the stage an actor stands in
 * or by what is playing now. Null means that there is no screen to tell.
 */
#include "battle/BattleScreen.h"

#include "battle/IDungeonController.h"
#include "world/actors/HeroActor.h"
#include "world/levels/LevelData.h"

namespace inn {

namespace {

BattleScreen* ScreenOf(IDungeonController* controller) {
    return controller ? controller->GetBattleScreen() : nullptr;
}

} // namespace

BattleScreen* BattleScreen::Of(const HeroActor& actor) {
    const LevelData* const level = actor.ContainingLevel.get();
    // TypeOfStage is optional, and is tested before it is read.
    if (!level || !level->TypeOfStage)
        return nullptr;
    return ScreenOf(ModuleDungeonControllerProcedure::Find(*level->TypeOfStage));
}

BattleScreen* BattleScreen::Playing() {
    return ScreenOf(ModuleDungeonControllerProcedure::DungeonControllerByPlayingStatus());
}

} // namespace inn
