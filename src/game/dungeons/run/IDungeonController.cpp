/*
 * Keeps one routine host for each stage type and casts it back to its controller when asked, so
 * that a host which is gone yields null. Callers look a controller up by its type or by what is on
 * screen.
 */
#include "dungeons/run/IDungeonController.h"

#include "battle/BattleScreen.h"
#include "dungeons/run/ModuleDungeonUIController.h"
#include "dungeons/run/StageData.h"

#include <map>
#include <stdexcept>

namespace inn {

static std::map<StageType, Ref<Component>> controllers;

BattleScreen* IDungeonController::GetBattleScreen() const {
    const ModuleDungeonUIController& holder = GetUIController();
    // The holder keeps its PlayingUI after a run, so that IsPlaying has to be asked as well.
    return holder.IsPlaying && holder.PlayingUI ? As<BattleScreen>(*holder.PlayingUI) : nullptr;
}

void ModuleDungeonControllerProcedure::Register(StageType type, IDungeonController& controller) {
    controllers[type] = controller.GetRoutineHost();
}

IDungeonController* ModuleDungeonControllerProcedure::Find(StageType type) {
    const auto found = controllers.find(type);
    return found != controllers.end() && found->second ? As<IDungeonController>(*found->second) : nullptr;
}

IDungeonController& ModuleDungeonControllerProcedure::DungeonControllerByStageType(StageType type) {
    if (IDungeonController* const controller = Find(type))
        return *controller;
    throw std::runtime_error("No dungeon controller for the stage type : " + ToText(type));
}

IDungeonController* ModuleDungeonControllerProcedure::DungeonControllerByPlayingStatus() {
    using enum StageType;
    for (const StageType type : {Pvp, Weekly, Guerrilla, Scenario, Advent, Infinite, GuildRaid}) {
        IDungeonController* const controller = Find(type);
        if (!controller || !controller->GetUIController().IsPlaying)
            continue;
        // Several modes share one screen.
        const auto shown = controller->GetUIController().Screen().CurrentStage;
        // With a Scenario stage on a shared screen, Weekly is asked earlier but does not match and
        // is passed over. GuildRaid needs no matching stage.
        if (type == GuildRaid || (shown && shown->StageSpec->Type == type))
            return controller;
    }
    return nullptr;
}

} // namespace inn
