// What a fight does to the camera of the dungeon.
#pragma once

#include "engine/animation/Tween.h"
#include "engine/core/Object.h"
#include "engine/core/Routine.h"
#include "foundation/Names.h"

namespace inn {

void ShakeDungeonCamera(float seconds, float strength); // nothing for no time

// Draws the camera back when the party falls, and brings it forward when it rises. Asked while it moves, it
// turns back. The dungeon's camera controller owns it.
class DeathRebirthCameraMover {
public:
    explicit DeathRebirthCameraMover(Ref<Object> camHolder) : camHolder(camHolder) {}

    bool IsMoving() const { return curTween.IsAlive(); }
    void MoveForDeath();
    void MoveForRebirth();
    void StopCurrentMovingAndSetDefault();

private:
    Ref<Object> camHolder;
    Vec3 originalPos{0, 0, 0}; // where the last move for a death began
    Tween curTween;
};

// --- Not used by the game yet

// Glides a camera from a close-up back to where it was, in a slight arc and on real time.
class SkillCameraRestoreMover {
public:
    explicit SkillCameraRestoreMover(Ref<Object> camera) : skillCamera(camera) {}

    Vec3 targetHeroPos{0, 0, 0}; // the chest of the skill's user

    void Init(Vec3 pos, Quat rot, Vec3 tarHeroPos);
    Routine Restore() const;

private:
    Ref<Object> skillCamera;
    Vec3 savedCameraPos{0, 0, 0};
    Quat savedCameraAngle{1, 0, 0, 0};
};

} // namespace inn
