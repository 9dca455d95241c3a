// Takes the inn into an emergency and out of it, and lets its monsters in.
#pragma once

#include "facilities/pub/emergency/EmergencyRequestController.h"

#include <string>

namespace inn {

struct EmergencyRequestProcedure {
    // With its monsters, where it has any. The caller has closed the windows.
    static void Begin(const PubRequestSpec& spec, EmergencyRequestController::QuestType type);

    // The panel takes the place of the menus, and the player cannot leave the inn's view.
    static void SetForEmergencyRequest();
    static void ClearEmergencyRequest();

    // One after the other through the doors of the rooms, until the time is up or they are killed. Seconds.
    static Routine SpawnMonster(std::string actorName, float intervalMin, float intervalMax,
                                int durationTime);
    static void KillAllMonsters();
};

} // namespace inn
