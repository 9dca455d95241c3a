/*
 * Launches shots and flies them until they touch someone or are lost. Launch makes the effect
 * object, sees to a target and gives the object a ProjectileActor, whose Init fixes the skill, the
 * direction and the list of those it can touch. From then on OnUpdate moves the shot, tests that
 * list, and hands each touch to SkillLogicalHit. A shot that is done hides its body and lets its
 * particles run out before it is destroyed.
 */
#include "battle/skills/ProjectileActor.h"

#include "app/GlobalObjectHolder.h"
#include "battle/skills/HeroActorSkillHandler.h"
#include "data/skills/SkillSpecs.h"
#include "data/world/ActorSpecs.h"
#include "engine/animation/ClipPlayer.h"
#include "engine/core/Bindable.h"
#include "engine/core/Time.h"
#include "engine/world/ParticleEffect.h"
#include "foundation/log/LoggerYelt.h"
#include "heroes/HeroData.h"
#include "tactics/targets/TargetProcedure.h"
#include "world/actors/ActorActionBoxConnector.h"
#include "world/actors/HeroActor.h"
#include "world/actors/HeroActorActionControl.h"
#include "world/effects/EffectProcedure.h"
#include "world/levels/LevelData.h"
#include "world/scene/LevelActor.h"
#include "world/scene/LevelActorPropMatrix.h"

#include <algorithm>

namespace inn {

BINDABLE(ProjectileActor, Component);

namespace {

// In real seconds, so slowing or speeding up the game's time does not change it.
constexpr double longestLife = 5;

Vec3 Level(Vec3 way) { return {way.x, 0, way.z}; }

// With a target, the list is the side that target is on. Without one, it is the side opposite the
// caster, or the caster's own if it is confused: a confused friend with no target gets
// FriendActors. If the caster may not hit its target the list is empty, and the shot flies on
// without touching anybody.
LevelData::Actors SideToHit(const HeroActor& caster, Ref<HeroActor> target, const SkillSpec& skill) {
    const HeroActor& known = target ? *target : caster;
    if (!known.ContainingLevel || (target && !SkillLogicalHit::MayHit(caster, *target, skill)))
        return {};
    const bool isItsOwnSide = target || caster.Is(UnusualCondition::Confusion);
    const bool hitsEnemies = (known.HeroData->FoeType == ActorFoeType::Enemy) == isItsOwnSide;
    LevelData::Actors side =
        hitsEnemies ? known.ContainingLevel->EnemyActors : known.ContainingLevel->FriendActors;
    // A confused one aims at its own side, and the shot starts inside its own body.
    std::erase_if(side, [&](const Ref<HeroActor>& other) { return other && &*other == &caster; });
    return side;
}

void Launch(HeroActor& actor, bool pierces) {
    const Ref<Object> shot = EffectProcedure::CreateProjectileEffectObject(actor);
    if (!shot)
        return LoggerYelt::Error("null bullet object");
    shot->SetName((pierces ? "StraightPiercingProjectile_" : "StraightProjectile_") +
                  std::to_string(actor.instanceID));
    // This must come before Init, which takes the target and its last known position once and does
    // not look again.
    if (!actor.ActionTargetActor())
        actor.TargetChange(
            TargetProcedure::FindAliveTarget(actor, TargetingPriority::Nearest, TargetingGroup::Enemy, 0));
    shot->Add<ProjectileActor>().Init(actor, actor.ActionTargetActor(),
                                      actor.LastKnownActionTargetActorPosition, pierces);
}

} // namespace

bool IsProjectile(const SkillSpec& skill) {
    return skill.SkillHandler == SkillHandler::StraightProjectile ||
           skill.SkillHandler == SkillHandler::StraightPiercingProjectile;
}

void SkillProjectile::ProcessStraightProjectile(HeroActor& actor) { Launch(actor, false); }
void SkillProjectile::ProcessStraightPiercingProjectile(HeroActor& actor) { Launch(actor, true); }

// --- The launch

void ProjectileActor::Init(HeroActor& actor, Ref<HeroActor> target, Vec3 lastKnownTargetPos, bool pierces) {
    ownerActor = actor;
    // The skill is kept from the launch, so the caster may turn to another one while the shot is
    // in the air.
    skillSpec = actor.CurrentSkillSpec;
    isPiercing = pierces;
    // It is set before the early return below, so that even a shot without a starting point runs
    // out of time and is removed.
    creationTime = Time().RealNow();
    if (!actor.projectile)
        return LoggerYelt::Error("No Projectile on Actor : {0}", actor.HeroActorSpec->ActorUniqueName);
    Owner().SetPosition(actor.projectile->Position());
    SetRotationOnInit(lastKnownTargetPos);
    targetList = SideToHit(actor, target, *skillSpec);
}

void ProjectileActor::SetRotationOnInit(Vec3 flyTargetPosition) {
    // The height difference is dropped and only the yaw is set, so the shot flies level. From the
    // origin to (3, 2, 4), the way is (3, 0, 4).
    Owner().SetEulerAngles({0, YawOf(Level(flyTargetPosition - ownerActor->Position())), 0});
}

// --- The flight

void ProjectileActor::OnUpdate() {
    // This has to be the first question, as the branches below use the owner and its level without
    // checking them. It also ends a shot that is already disappearing.
    if (IsLost()) {
        Owner().Destroy();
    } else if (isDisappearing) {
        TryDestroyByDisappearing();
    } else if (!hasTouched || (isPiercing && !IsInTrainingRoom())) {
        Fly(Time().Delta());
        CheckAllCollision();
    } else {
        StartToDisappear();
    }
}

bool ProjectileActor::IsInTrainingRoom() const { return ownerActor->ContainingLevel->IsTrainingRoomLevel(); }

bool ProjectileActor::IsLost() const {
    if (Time().RealNow() - creationTime > longestLife || !ownerActor || !ownerActor->AmIAlive ||
        !ownerActor->ContainingLevel || !ownerActor->ContainingLevel->LvRendering)
        return true;
    const LevelActor& level = *ownerActor->ContainingLevel->LvRendering;
    const Vec3 position = Owner().Position();
    // A shot is lost at or below the height of the level's own object. Outside the training room
    // it must also stay on valid ground of the prop matrix.
    return position.y <= level.Owner().Position().y ||
           (!IsInTrainingRoom() && !level.PropMatrix()->IsValidPosition(position));
}

void ProjectileActor::Fly(float deltaTime) {
    // At 16 units a second, a frame of 0.05 seconds moves it by 0.8.
    Owner().SetPosition(Owner().Position() + Owner().Forward() * flyDistancePerSec * deltaTime);
}

void ProjectileActor::CheckAllCollision() {
    for (std::size_t index = 0; index < targetList.size() && ownerActor;) {
        // A copy is needed, because the entry is erased before the hit is dealt.
        const Ref<HeroActor> other = targetList[index];
        const bool fights = other && other->AmIAlive && other->Status.IsInBattle();
        // The index moves on only past those who stay in the list. Whoever is gone, dead or out of
        // battle is dropped for good, even if it would fight again later.
        if (fights && !CheckAttackCollision(*other)) {
            ++index;
            continue;
        }
        // Erasing comes before OnHit, which may clear the whole list and leave this index pointing
        // at nothing. It also ensures that a piercing shot strikes each target once.
        targetList.erase(targetList.begin() + static_cast<std::ptrdiff_t>(index));
        if (fights)
            OnHit(*other);
    }
}

bool ProjectileActor::CheckAttackCollision(const HeroActor& defender) const {
    const Ref<ActorHitBox> body = defender.actionControl->boxConnector->Body();
    const Vec3 place = body ? body->Owner().Position() : defender.Position();
    // Distance is measured on the ground, ignoring height. With radii of 0.3 and 0.5, a shot 0.7
    // away touches and one 0.8 away does not. In the training room everyone in the list counts as
    // touched at once.
    return IsInTrainingRoom() ||
           glm::length(Level(place - Owner().Position())) <
               SceneObjects().ProjectileCollisonRadius + defender.HeroActorSpec->CollisionRadius;
}

void ProjectileActor::OnHit(HeroActor& enemy) {
    // The touch counts even if the blow is then evaded. For a shot that does not pierce, the
    // emptied list also ends the loop in CheckAllCollision.
    hasTouched = true;
    if (!isPiercing)
        targetList.clear();
    SkillLogicalHit::LogicalHitOnTarget(*ownerActor, enemy, *skillSpec, false, false);
}

// --- Its end: the missile vanishes, and the sparks of its trail burn out

void ProjectileActor::StartToDisappear() {
    for (const Ref<ClipPlayer>& clips : Owner().GetAllInChildren<ClipPlayer>())
        clips->SetEnabled(false);
    // Particles are only told to stop, so those already in the air live on, while other renderers
    // are hidden at once.
    for (const Ref<Renderer>& part : Owner().GetAllInChildren<Renderer>()) {
        if (ParticleEffect* const sparks = As<ParticleEffect>(*part))
            sparks->Stop();
        else
            part->SetEnabled(false);
    }
    isDisappearing = true;
}

void ProjectileActor::TryDestroyByDisappearing() {
    const Ref<ParticleEffect> sparks = Owner().Get<ParticleEffect>();
    // A shot without particles on its own object is destroyed at the first update after it began
    // to disappear.
    if (!sparks || !sparks->IsAlive())
        Owner().Destroy();
}

} // namespace inn
