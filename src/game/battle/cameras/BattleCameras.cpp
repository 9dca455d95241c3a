#include "battle/cameras/BattleCameras.h"

#include "app/GlobalObjectHolder.h"
#include "world/cameras/CameraManager.h"

#include <cmath>
#include <numbers>

namespace inn {

namespace {

constexpr float retreatSeconds = 1, retreatDistance = 3, restoreSeconds = 0.3f;

Vec3 RestorationMovement(Vec3 start, Vec3 end, float share) {
    const float arc = glm::length(end - start) * std::sin(share * std::numbers::pi_v<float>) / 4;
    return share == 1 ? end : Between(start, end, share) + Vec3(arc, 0, 0);
}

} // namespace

void ShakeDungeonCamera(float seconds, float strength) {
    if (seconds > 0 && SceneObjects().CameraManager)
        SceneObjects().CameraManager->SetShaking(ScreenType::ScenarioDungeon, seconds, strength);
}

// --- Death and rebirth

void DeathRebirthCameraMover::MoveForDeath() {
    if (IsMoving())
        return curTween.Reverse();
    originalPos = camHolder->Position();
    curTween = MoveTo(camHolder, originalPos - camHolder->Forward() * retreatDistance, retreatSeconds);
}

void DeathRebirthCameraMover::MoveForRebirth() {
    if (IsMoving())
        return curTween.Reverse();
    curTween = MoveTo(camHolder, originalPos, retreatSeconds);
}

void DeathRebirthCameraMover::StopCurrentMovingAndSetDefault() {
    curTween.Kill();
    camHolder->SetPosition(originalPos);
}

// --- Back from a skill

void SkillCameraRestoreMover::Init(Vec3 pos, Quat rot, Vec3 tarHeroPos) {
    savedCameraPos = pos;
    savedCameraAngle = rot;
    targetHeroPos = tarHeroPos + Vec3(0, 1.5f, 0);
}

Routine SkillCameraRestoreMover::Restore() const {
    const TweenWay way = [camera = skillCamera, start = skillCamera->Position(), end = savedCameraPos](
                             float share) { camera->SetPosition(RestorationMovement(start, end, share)); };
    TurnTo(skillCamera, savedCameraAngle, restoreSeconds).RealTime();
    MakeTween(skillCamera, restoreSeconds, [way] { return way; }).RealTime();
    co_await RealSeconds(restoreSeconds);
}

} // namespace inn
