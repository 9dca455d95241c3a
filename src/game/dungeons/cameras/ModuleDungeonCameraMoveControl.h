// Directs the dungeon's camera for one controller: which move plays, and when it may follow the party.
// Each routine ends with its move.
#pragma once

#include "engine/core/Ref.h"
#include "engine/core/Routine.h"
#include "foundation/Names.h"

#include <optional>
#include <string>
#include <vector>

namespace inn {

class HeroActor;
class StageData;

class ModuleDungeonCameraMoveControl {
public:
    enum class PlayingCamType { None, Enter, Clear, ActiveSkill, Death };

    void Reset(); // and the camera is back where a run begins

    // --- It follows after these,
    Routine PlayDungeonEnterCamera() { return PlayEnterCamera("DungeonEnterCam"); }
    Routine PlayRaidDungeonEnterCamera() { return PlayEnterCamera("RaidDungeonEnterCam"); }
    void SkipEnterCamera() { canAutoMoveCamera = true; }                 // nobody watches
    Routine PlayDungeonUseActiveSkillCamera(Ref<HeroActor> targetActor); // three times in four
    Routine PlayRebirthCamera();
    void RestoreCamera();
    // --- and stands still after these.
    Routine PlayDungeonClearCamera();
    Routine PlayDeathCamera();

    bool IsPlayingActiveSkillCamera() const { return currentPlayingCamType == PlayingCamType::ActiveSkill; }
    void StopPlayingCamAndRestoreState();

    // One frame's step. The rearmost hero stays as far ahead as it was at the first, or further where the
    // picture would lose one of the party, a boss or an arena's opponent.
    void UpdateCameraPosition(const StageData* section);
    // Of the living, or of all where nobody lives.
    static Ref<HeroActor> FindEndmostHeroFromCamera(const std::vector<Ref<HeroActor>>& heroes);

private:
    void BeginMove(PlayingCamType type);
    void Follow();
    Routine PlayEnterCamera(std::string clip);

    PlayingCamType currentPlayingCamType = PlayingCamType::None;
    bool canAutoMoveCamera = false;
    std::optional<float> distZ; // none before the first step
    RoutineHandle deathOrRebirthCamRoutine;
};

} // namespace inn
