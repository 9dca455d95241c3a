#include "world/sound/LevelsSoundManager.h"

#include "app/GlobalObjectHolder.h"
#include "app/account/PlayerData.h"
#include "battle/IDungeonController.h"
#include "engine/core/Bindable.h"
#include "ui/windows/MainUiConnector.h"
#include "world/cameras/CameraManager.h"
#include "world/levels/LevelDataManager.h"
#include "world/scene/LevelActor.h"
#include "world/scene/LevelActorManager.h"
#include "world/sound/LevelActorSoundVolumeControl.h"

#include <cmath>

namespace inn {

BINDABLE(LevelsSoundManager, Component, isSeen);
BINDABLE(InnLevelsSoundManager, LevelsSoundManager);
BINDABLE(DungeonLevelsSoundManager, LevelsSoundManager);

static void SetFactor(const LevelData& level, float volume) {
    for (const LevelData* const each : {&level, static_cast<const LevelData*>(level.LinkedLevelData.get())})
        if (each && each->LvRendering)
            each->LvRendering->soundControl->SetVolume(volume);
}

void LevelsSoundManager::TurnOff() {
    isSeen = false;
    SetInactiveActiveFloors();
}

void LevelsSoundManager::SetVolumes(const LevelData& level, float volume) {
    std::erase_if(ActiveFloors,
                  [&](const auto& each) { return each.expired() || each.lock().get() == &level; });
    if (volume != 0)
        ActiveFloors.push_back(level.weak_from_this());
    SetFactor(level, volume);
}

float LevelsSoundManager::GetVolumeOfFloor(int floor) const {
    for (const auto& each : ActiveFloors)
        if (const auto level = each.lock(); level && level->Floor == floor && level->LvRendering)
            return level->LvRendering->soundControl->soundVolume();
    return 0;
}

void LevelsSoundManager::TurnOnSpecificFloor(const std::shared_ptr<LevelData>& level) {
    if (!level)
        return;
    isSeen = true;
    SetVolumes(*level, 1);
}

void LevelsSoundManager::SetInactiveActiveFloors() {
    for (const auto& each : std::exchange(ActiveFloors, {}))
        if (const auto level = each.lock())
            SetFactor(*level, 0);
}

// --- The inn

void InnLevelsSoundManager::AdjustSoundsExplicitly() {
    SetInactiveActiveFloors();
    if (MainUiConnector::Instance->CurrentView != ScreenType::Inn)
        return; // a map or a dungeon does not sound like the rooms at its camera's height
    const LevelDataManager& levels = *Player().LevelManager;
    const float ear = SceneObjects().CameraManager->InnCamera->Owner().Position().y;
    const int nearest = SceneObjects().LevelActorManager->GetFloorOfGlobalHeight(ear);
    for (const int floor : {nearest - 1, nearest, nearest + 1}) {
        if (floor == 0 || !levels.InnLevelFloorMap.contains(floor))
            continue;
        const auto level = levels.FindById(levels.InnLevelFloorMap.at(floor));
        const float source = level->LvRendering->Owner().Position().y + (floor > 0 ? 3.75f : 0.25f);
        const float reach = floor > 0 ? 11.25f : 12;
        if (const float distance = std::abs(source - ear); distance < reach)
            SetVolumes(*level, 1 - distance / reach);
    }
}

// --- The dungeons

void DungeonLevelsSoundManager::AdjustSoundsExplicitly() {
    if (MainUiConnector::Instance->CurrentView != ScreenType::ScenarioDungeon)
        return SetInactiveActiveFloors();
    const LevelDataManager& levels = *Player().LevelManager;
    for (const auto* const stages : {&levels.ScenarioDgnLevelData, &levels.BattleDgnLevelData})
        for (const std::int64_t id : *stages) {
            const LevelData& level = *levels.FindById(id);
            const IDungeonController* const run = ModuleDungeonControllerProcedure::Find(*level.TypeOfStage);
            if (run && run->IsPlaying()) // also one that began while the player looked elsewhere
                SetVolumes(level, 1);
        }
}

} // namespace inn
