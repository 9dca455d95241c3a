// What the controllers of the dungeons and of the arena alike do to a stage and to those who stand on it.
#pragma once

#include "dungeons/run/StageData.h"

namespace inn {

class ModuleDungeonCameraMoveControl;

namespace StageShow {

// --- Scenery. What a stage does not have is passed over.
void ShowWallBG(const StageData& stage);
void SetWallFG(const LevelData& lvData, bool isShown);
void ShakeDust(const StageData* stage, bool shakes);
// While the camera flies: no dragging, and nothing over the heads.
void SetLocked(const LevelData& lvData, bool isLocked);

// --- The end of a fight
void StrikeDown(HeroActor& actor); // whatever life it has
bool IsStillFalling(const HeroData& hero);
Routine WaitUsingActiveSkill(StageData::Actors heroes, const ModuleDungeonCameraMoveControl* camera);
void ClearHPGauges(const LevelData& lvData); // of the party
void LineUpForVictory(const LevelData& lvData);
void RemoveLevels(StageData& stage);

} // namespace StageShow

} // namespace inn
