#include "battle/kick/FingerKickProcedure.h"

#include "app/GameInstance.h"
#include "app/GlobalObjectHolder.h"
#include "app/sound/SoundControl.h"
#include "battle/BattleScreen.h"
#include "battle/kick/BombGoblinActorControl.h"
#include "battle/kick/FingerKickGauge.h"
#include "battle/rules/BattleProcedure.h"
#include "battle/skills/HeroActorSkillHandler.h"
#include "engine/world/Camera.h"
#include "heroes/HeroData.h"
#include "world/actors/HeroActor.h"
#include "world/cameras/CameraManager.h"
#include "world/levels/LevelData.h"
#include "world/picking/PickingHitBox.h"
#include "world/scene/LevelActor.h"

namespace inn {

namespace {

Ref<HeroActor> PickedActor(const Hit& hit) {
    const Ref<PickingHitBox> box = hit.Object() ? hit.Object()->Get<PickingHitBox>() : nullptr;
    if (!box || box->Type != PickingObjectType::HeroActor || !box->AttachedActor)
        return nullptr;
    return box->AttachedActor->Status.IsPickable() ? box->AttachedActor : nullptr;
}

// For the length of a kick, the innkeeper stands on the target's floor below the camera.
class Kicker {
public:
    Kicker(HeroActor& target, Vec3 hitPoint) {
        const Vec3 eye = SceneObjects().CameraManager->GetCurrentViewCamera()->Owner().Position();
        user->TargetChange(target);
        user->SetContainingLevel(target.ContainingLevel);
        user->SetPosition({eye.x, target.ContainingLevel->LvRendering->Owner().Position().y, eye.z});
        user->skillHandler->SetFingerKickHitPosition(hitPoint);
    }
    Kicker(const Kicker&) = delete;
    Kicker& operator=(const Kicker&) = delete;
    ~Kicker() {
        user->TargetChange({});
        user->RemoveContainingLevel();
    }

    void Kick() const { user->skillHandler->HeroActor_SkillHandler(); }

    // It is seen and heard, and does not hurt.
    void Poke(HeroActor& target) const {
        const SkillSpec& kick = *user->CurrentSkillSpec;
        user->skillHandler->CreateHitEffect(target, kick);
        user->skillHandler->CreateHitSound(SceneObjects().SoundControl->Owner().Position(), kick, false);
    }

private:
    const Ref<HeroActor> user = Game().User->Actor;
};

} // namespace

void FingerKickProcedure::CheckFingerKick(std::span<const Hit> hits) {
    for (const Hit& hit : hits) {
        const Ref<HeroActor> actor = PickedActor(hit);
        if (!actor)
            continue;
        if (!actor->ContainingLevel || !actor->ContainingLevel->IsLevelForCombat())
            return;
        if (actor->HeroData->FoeType != ActorFoeType::Enemy || !actor->AmIAlive)
            continue;
        if (!IsFingerBlockedByDungeonType(*actor))
            FingerKick(*actor, hit.Point);
        return;
    }
}

bool FingerKickProcedure::IsFingerBlockedByDungeonType(const HeroActor& target) {
    if (!target.ContainingLevel)
        return true;
    const BattleScreen* const screen = BattleScreen::Of(target);
    return target.ContainingLevel->TypeOfStage == StageType::Pvp && screen && screen->IsAutoBattle();
}

void FingerKickProcedure::FingerKick(HeroActor& target, Vec3 hitPoint) {
    const BattleScreen* const screen = BattleScreen::Of(target);
    const Ref<FingerKickGaugeControl> gauge = screen ? screen->FingerKickGauge : nullptr;
    if (!gauge || !gauge->CanUse())
        return;
    target.Pick();
    const bool hasBomb = target.HeroData->HeroSpec->UniqueName == "BombGoblin_01";
    if (hasBomb ? !target.HasPickingNotiControl() : !BattleProcedure::IsDefenderInBattle(*target.HeroData))
        return;
    const Kicker innkeeper(target, hitPoint);
    gauge->Use();
    if (!hasBomb)
        return innkeeper.Kick();
    innkeeper.Poke(target);
    BombGoblinActorControl::CheckFingerCancel(target);
}

} // namespace inn
