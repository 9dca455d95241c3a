#include "world/sound/LevelsSoundManager.h"

#include "app/GlobalObjectHolder.h"
#include "app/account/PlayerData.h"
#include "engine/core/Bindable.h"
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
    if (volume == 0)
        ActiveFloors.erase(level.Floor);
    else
        ActiveFloors[level.Floor] = volume;
    SetFactor(level, volume);
}

float LevelsSoundManager::GetVolumeOfFloor(int floor) const {
    const auto found = ActiveFloors.find(floor);
    return found == ActiveFloors.end() ? 0 : found->second;
}

void LevelsSoundManager::TurnOnSpecificFloor(const std::shared_ptr<LevelData>& level) {
    if (!level)
        return;
    isSeen = true;
    SetVolumes(*level, 1);
}

std::shared_ptr<LevelData> LevelsSoundManager::GetLevelDataByFloor(int floor) const {
    const auto found = Floors().find(floor);
    return found == Floors().end() ? nullptr : Player().LevelManager->FindById(found->second);
}

void LevelsSoundManager::SetInactiveActiveFloors() {
    for (const auto& [floor, volume] : std::exchange(ActiveFloors, {}))
        if (const auto level = GetLevelDataByFloor(floor))
            SetFactor(*level, 0);
}

// --- The inn

const std::map<int, std::int64_t>& InnLevelsSoundManager::Floors() const {
    return Player().LevelManager->InnLevelFloorMap;
}

void InnLevelsSoundManager::AdjustSoundsExplicitly() {
    SetInactiveActiveFloors();
    if (MainUiConnector::Instance->CurrentView != ScreenType::Inn)
        return; // a map or a dungeon does not sound like the rooms at its camera's height
    const float ear = CameraManager::Instance->InnCamera->Owner().Position().y;
    const int nearest = SceneObjects().LevelActorManager->GetFloorOfGlobalHeight(ear);
    for (const int floor : {nearest - 1, nearest, nearest + 1}) {
        const auto level = GetLevelDataByFloor(floor);
        if (!level || floor == 0)
            continue;
        const float source = level->LvRendering->Owner().Position().y + (floor > 0 ? 3.75f : 0.25f);
        const float reach = floor > 0 ? 11.25f : 12;
        if (const float distance = std::abs(source - ear); distance < reach)
            SetVolumes(*level, 1 - distance / reach);
    }
}

// --- The dungeons

const std::map<int, std::int64_t>& DungeonLevelsSoundManager::Floors() const {
    return Player().LevelManager->ScenarioDgnLevelFloorMap;
}

void DungeonLevelsSoundManager::AdjustSoundsExplicitly() {
    const LevelDataManager& levels = *Player().LevelManager;
    // TODO(dungeons): each list only where its controller's stage is ready (IsStageReady)
    for (const auto* const stages : {&levels.ScenarioDgnLevelData, &levels.BattleDgnLevelData})
        for (const std::int64_t id : *stages)
            SetVolumes(*levels.FindById(id), 1);
}

} // namespace inn
