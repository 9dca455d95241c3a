/*
 * Keeps the table of dungeon controllers by stage type. Register fills it, and the other lookups
 * go through Find, which leaves out a controller whose host is gone.
 */
#include "battle/IDungeonController.h"

#include <map>
#include <stdexcept>

namespace inn {

namespace {

struct Entry {
    // Tested before Controller is used, since the plain pointer cannot tell whether its object
    // still lives.
    Ref<Component> Host;
    IDungeonController* Controller = nullptr;
};

std::map<StageType, Entry>& Controllers() {
    static std::map<StageType, Entry> controllers;
    return controllers;
}

} // namespace

void ModuleDungeonControllerProcedure::Register(StageType type, IDungeonController& controller) {
    // A later controller of the same type replaces the earlier entry.
    Controllers()[type] = {controller.GetRoutineHost(), &controller};
}

IDungeonController* ModuleDungeonControllerProcedure::Find(StageType type) {
    const auto found = Controllers().find(type);
    return found != Controllers().end() && found->second.Host ? found->second.Controller : nullptr;
}

IDungeonController& ModuleDungeonControllerProcedure::DungeonControllerByStageType(StageType type) {
    if (IDungeonController* const controller = Find(type))
        return *controller;
    throw std::invalid_argument("No dungeon controller for the stage type : " + ToText(type));
}

IDungeonController* ModuleDungeonControllerProcedure::DungeonControllerByPlayingStatus() {
    using enum StageType;
    // The order decides if several play at once: Pvp is asked first, GuildRaid last.
    for (const StageType type : {Pvp, Weekly, Guerrilla, Scenario, Advent, Infinite, GuildRaid})
        if (IDungeonController* const controller = Find(type); controller && controller->IsPlaying())
            return controller;
    return nullptr;
}

} // namespace inn
