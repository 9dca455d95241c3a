/*
 * Takes an effect from the cache of a level, a character or the game, and sets its parent, place
 * and rotation in one chain of calls. The local class Effect carries the object through that chain
 * and skips the steps when there is none, so most functions need no test of their own. The order
 * in a chain matters: a parent is set first, since that resets the position, and the exact place
 * follows. Level and character effects must have been loaded by their EffectManager; the two touch
 * effects are made straight from their paths.
 */
#include "world/effects/EffectProcedure.h"

#include "app/GameInstance.h"
#include "app/effects/EffectParts.h"
#include "app/time/TimeScaleIgrnoringEffect.h"
#include "data/skills/SkillSpecs.h"
#include "data/tables/SpecItemStringNullChecker.h"
#include "data/world/ActorSpecs.h"
#include "engine/core/Engine.h"
#include "engine/core/Random.h"
#include "foundation/log/DebugQuorv.h"
#include "foundation/log/LoggerYelt.h"
#include "world/actors/ActorActionBoxConnector.h"
#include "world/actors/HeroActor.h"
#include "world/actors/HeroActorActionControl.h"
#include "world/actors/looks/HeroActorEffectNames.h"
#include "world/effects/ActorEffectManagers.h"
#include "world/effects/CommonEffectManager.h"
#include "world/effects/UiEffectCameraManager.h"
#include "world/levels/LevelData.h"
#include "world/scene/LevelActor.h"
#include "world/scene/LevelActorBoxConnector.h"
#include "world/scene/LevelActorEffectNames.h"

namespace inn {

namespace {

namespace Common = CommonEffectNames;
namespace Hero = HeroActorEffectNames;
namespace Level = LevelActorEffectNames;

// An effect on its way to its place. Each operation below is one row: cache, path, placement. Where the
// cache gave none, no step does anything.
class Effect {
public:
    explicit Effect(Ref<Object> made) : made(made) {}
    explicit Effect(std::string_view path) : Effect(Game().CommonEffectManager->GetEffect(path)) {}
    Effect(const LevelActor& level, std::string_view path) : Effect(level.EffectManager->GetEffect(path)) {}
    // A character without an EffectManager gives no effect, just like a path that is not loaded.
    Effect(const HeroActor& hero, std::string_view path)
        : Effect(hero.EffectManager ? hero.EffectManager->GetEffect(path) : nullptr) {}

    // Runs the step at once, so steps may capture local variables by reference. It returns the
    // same Effect, often a temporary, so a chain has to be finished within one statement.
    template <class Step> Effect& Then(const Step& step) {
        if (made)
            step(*made);
        return *this;
    }
    Effect& Under(Ref<Object> parent, Attach attach = Attach::ZeroPositionAndRotation) {
        return Then([&](Object& effect) { effect.SetParent(parent, attach); });
    }
    Effect& InWorld(Attach attach = Attach::ZeroPosition) {
        // Wrapped in Then although Under tests as well: this way EffectBase is looked up only when
        // there is an effect to put there.
        return Then([&](Object&) { Under(Game().EffectBase, attach); });
    }
    // Clears the rotation as well, where InWorld zeroes just the position.
    Effect& UprightInWorld() { return InWorld(Attach::ZeroPositionAndRotation); }
    // A world position, so it belongs after Under or InWorld, which would zero it again.
    Effect& At(Vec3 pos) {
        return Then([&](Object& effect) { effect.SetPosition(pos); });
    }
    Effect& Turned(Vec3 degrees) {
        return Then([&](Object& effect) { effect.SetLocalEulerAngles(degrees); });
    }
    Effect& OnInterface(Vec3 uiPos) {
        return Then([&](Object& effect) {
            // The layer is reached only when there is an effect, so a missing one needs no
            // Instance. uiPos is converted to the layer's own coordinates first.
            UiEffectCameraManager& layer = *UiEffectCameraManager::Instance;
            layer.AddEffect(layer.UiPosToUiEffectPos(uiPos), effect);
        });
    }
    Effect& OnInterface(Vec3 uiPos, Object& parent) {
        // The layer places the effect first; the change of parent then keeps its pose in the
        // world, so it does not jump.
        return OnInterface(uiPos).Under(parent, Attach::KeepWorldPose);
    }

    // Lets a function that returns Ref<Object> end with the chain itself.
    operator Ref<Object>() const { return made; }
    Ref<Object> Made() const { return made; }
    // Looks on the effect's own object, not below it. Null if no effect was made.
    Ref<ParticleEffect> Sparks() const { return made ? made->Get<ParticleEffect>() : nullptr; }

private:
    Ref<Object> made;
};

// A quarter turn back about x.
constexpr Vec3 tippedOver{-90, 0, 0};

// The chain ends in a reference to a temporary, but the return type is a value, so the Effect is
// copied out before the temporary goes. TimeScaleIgrnoringEffect is added before the effect is
// placed.
Effect Touch(std::string_view path, Vec3 uiPos) {
    return Effect(Instantiate(path))
        .Then([](Object& effect) { effect.Add<TimeScaleIgrnoringEffect>(); })
        .OnInterface(uiPos);
}

} // namespace

// --- What belongs to a level

Ref<ParticleEffect> EffectProcedure::CreateWormHole(LevelActor& actor, Object& parent) {
    // The pattern for the functions below: the effect sits at the origin of its parent, moves with
    // it and is destroyed with it.
    return Effect(actor, Level::WormHole).Under(parent).Sparks();
}
Ref<ParticleEffect> EffectProcedure::CreateDungeonGateFire(LevelActor& actor, Object& parent) {
    return Effect(actor, Level::DungeonGateFire_01).Under(parent).Sparks();
}
Ref<ParticleEffect> EffectProcedure::CreateDungeonGateFloorGlow(LevelActor& actor, Object& parent,
                                                                int index) {
    constexpr Level::Name glows[] = {Level::DungeonGateFloorGlow_01, Level::DungeonGateFloorGlow_02,
                                     Level::DungeonGateFloorGlow_03};
    // Tested before the array is read: -1 and 3 give null. ssize is signed, so a negative index is
    // compared as it is and not as a huge number.
    if (index < 0 || index >= std::ssize(glows))
        return {};
    return Effect(actor, glows[index]).Under(parent).Sparks();
}
Ref<ParticleEffect> EffectProcedure::CreateBedroomFire(LevelActor& actor, Object& parent) {
    return Effect(actor, Level::BedroomFire_01).Under(parent).Sparks();
}
Ref<ParticleEffect> EffectProcedure::CreateInnOwnerRoomSmoke(LevelActor& actor, Object& parent) {
    return Effect(actor, Level::InnOwnerRoomSmokeStack).Under(parent).Sparks();
}
Ref<ParticleEffect> EffectProcedure::CreateBlacksmithRoomFire01(LevelActor& actor, Object& parent) {
    return Effect(actor, Level::BlacksmithRoomFire_01).Under(parent).Sparks();
}
Ref<ParticleEffect> EffectProcedure::CreateBlacksmithRoomFire02(LevelActor& actor, Object& parent) {
    // Both fires are the same effect, so a change to the first changes this one too.
    return CreateBlacksmithRoomFire01(actor, parent);
}
void EffectProcedure::CreateBlacksmithAnvilHit(LevelActor& actor, Object& parent) {
    // The offset is in the parent's own axes and ToWorld turns it into a world position, so the
    // sparks stay on the same side of the anvil however that is turned.
    Effect(actor, Level::BlacksmithAnvilHit_01)
        .Under(parent, Attach::ZeroPosition)
        .At(parent.ToWorld({-1.7f, 0, 0}));
}
Ref<Object> EffectProcedure::CreateShopSmokeEffect(LevelActor& actor, Object& parent) {
    return Effect(actor, Level::ShopSmoke_01).Under(parent);
}
Ref<Object> EffectProcedure::CreateDungeonDustEffect(LevelActor& actor) {
    return Effect(actor, Level::DungeonDust_01).Under(actor.BoxConnector->StageCenter);
}
Ref<Object> EffectProcedure::CreateFireworkEffect(LevelActor& actor) {
    // Five units straight up in the world: a stage centre at (2, 1, 0) gives (2, 6, 0). The parent
    // is the level's object, not the stage centre.
    const Vec3 overTheStage = actor.BoxConnector->StageCenter->Position() + Vec3(0, 5, 0);
    return Effect(actor, Level::VictoryFirework).Under(actor.Owner(), Attach::ZeroPosition).At(overTheStage);
}
void EffectProcedure::CreateHeroMonsterAura(LevelActor& actor, HeroActor& hero) {
    // Comes from the level's cache but hangs below the character. If it was not loaded, the last
    // step is skipped and AuraEffect keeps its old value.
    Effect(actor, Level::EnemyAura_01).Under(hero.Owner()).Then([&](Object& aura) {
        hero.AuraEffect = aura;
    });
}

// --- What happens in a level

Ref<Object> EffectProcedure::CreateGameRoomEffectObject(LevelActor& actor, std::string_view name) {
    // The name has to be among those the level has loaded. The effect is left at the origin of
    // EffectBase.
    return Effect(actor, name).InWorld();
}
void EffectProcedure::CreateTouchLeafEffect(LevelActor& actor, Vec3 pos) {
    Effect(actor, Level::Leaf_01).InWorld().At(pos);
}
void EffectProcedure::CreateTouchPianoEffect(LevelActor& actor, Vec3 pos) {
    // Draws from 50 up give Note_01 and the rest Note_02, so each comes about half the time.
    Effect(actor, SharedRandom().Next(0, 100) > 49 ? Level::Note_01 : Level::Note_02).InWorld().At(pos);
}
void EffectProcedure::CreateBlacksmithRoomFireSmokeEffect(LevelActor& actor, Vec3 pos) {
    Effect(actor, Level::BlacksmithFireSmoke_01).InWorld().At(pos);
}
void EffectProcedure::CreatePcChangeEffect(LevelActor& actor, Vec3 pos) {
    Effect(actor, Level::PcChangeEffect_01).InWorld().At(pos);
}
void EffectProcedure::CreateRebirthEffect(LevelActor& actor, Vec3 pos) {
    Effect(actor, Level::Rebirth_01).InWorld().At(pos);
}
void EffectProcedure::CreateGenuineFusionTeleportEffect(LevelActor& actor, Vec3 pos) {
    Effect(actor, Level::FusionTeleport_02).InWorld().At(pos);
}
void EffectProcedure::CreateFusionTeleportEffect(LevelActor& actor, Vec3 pos) {
    // The same effect as the genuine one above, but tipped over. The turn comes last, after the
    // parent is set.
    Effect(actor, Level::FusionTeleport_02).InWorld().At(pos).Turned(tippedOver);
}
void EffectProcedure::CreateMonsterSpawnEffect(LevelActor& actor, Vec3 pos) {
    Effect(actor, Level::MonsterSpawn_01).UprightInWorld().At(pos);
}
Ref<ParticleEffect> EffectProcedure::CreateGenuineFusionMainEffect(LevelActor& actor, Vec3 pos) {
    return Effect(actor, Level::FusionMain_01).UprightInWorld().At(pos).Sparks();
}
Ref<Object> EffectProcedure::CreateEvolutionEffect(LevelActor& actor, Vec3 pos) {
    return Effect(actor, Level::Evolution_01).UprightInWorld().At(pos);
}
void EffectProcedure::CreateEvolutionFinalEffect(LevelActor& actor, Vec3 pos) {
    // Evolution and reinforcement end with the same effect.
    CreateReinforceFinalEffect(actor, pos);
}
void EffectProcedure::CreateReinforceFinalEffect(LevelActor& actor, Vec3 pos) {
    Effect(actor, Level::Reinforece_01).UprightInWorld().At(pos);
}
void EffectProcedure::CreateDisappearEffect(Vec3 pos) {
    // Taken from the common cache, so no level is needed. It is raised by 1.5: (4, 0, 2) becomes
    // (4, 1.5, 2). CreateRevealEffect comes through here as well.
    Effect(Common::RevealTeleport_01).InWorld().At(pos + Vec3(0, 1.5f, 0)).Turned(tippedOver);
}

// --- A character's own

void EffectProcedure::CreateDyingEffect(HeroActor& actor) {
    // The position is read once and the parent is EffectBase, so the effect stays at this spot
    // even if the character moves or is removed.
    Effect(actor, Hero::Die).InWorld().At(actor.Position());
}
void EffectProcedure::CreateDownEffect(HeroActor& hero) {
    // The path comes from the character's spec, and EffectsOfBody had it loaded. "None" there
    // gives no effect and no line in the log.
    Effect(hero, hero.HeroActorSpec->DownStartEffect).InWorld().At(hero.Position());
}
void EffectProcedure::CreateEngBurstEffect(HeroActor& actor) {
    Effect(actor, Hero::EnergyBurst).UprightInWorld().At(actor.Position());
}
void EffectProcedure::CreateSleepEffect(HeroActor& actor, std::string_view sleepName) {
    // Has to come before the new effect is made, so that it cannot take that one away too.
    actor.DestroyAllEffects();
    const Vec3 overHead = actor.actionControl->boxConnector->IndicatorPos->Position();
    // Assigned even when nothing was made, so SleepEffect never goes on pointing to an earlier
    // effect.
    actor.SleepEffect = Effect(actor, sleepName).InWorld().At(overHead).Made();
}
Ref<Object> EffectProcedure::CreateBreathMainEffect(HeroActor& actor) {
    // EffectsOfBody adds this and the loop effect for the two dragon bodies, and the bomb's spark
    // for BombGoblin_01. A body without them loaded gets null.
    return Effect(actor, Hero::BreathEffectDragon_01).Made();
}
Ref<Object> EffectProcedure::CreateBreathLoopEffect(HeroActor& actor) {
    return Effect(actor, Hero::DragonSkillLoop_01).Made();
}
Ref<Object> EffectProcedure::CreateSuicideBombSparkEffect(HeroActor& actor) {
    return Effect(actor, Hero::SuicideBombSpark_01).Made();
}

// --- Skills

Ref<Object> EffectProcedure::CreateSkillCastingEffect(HeroActor& actor, Vec3 pos,
                                                      std::string_view effectName) {
    // A skill may well have no casting effect. Leaving here keeps such skills out of the warning
    // below, which is for paths that were named but not found.
    if (effectName.empty() || effectName == "None")
        return {};
    // Below the character but placed in world coordinates, so it starts at pos and then moves
    // along.
    const Ref<Object> effect = Effect(actor, effectName).Under(actor.Owner()).At(pos);
    if (!effect)
        LoggerYelt::Warning("Can't Find Effect! EffectName: {0}", effectName);
    return effect;
}

Ref<Object> EffectProcedure::CreateProjectileEffectObject(HeroActor& actor) {
    if (!actor.CurrentSkillSpec)
        return {};
    const std::string& path = actor.CurrentSkillSpec->ProjectileEffect;
    const Ref<Object> effect = Effect(actor, path).InWorld();
    // An empty path or "None" ends up here as well, since GetEffect gives null for both. Call this
    // for skills that do have a projectile.
    if (!effect)
        DebugQuorv::LogError("No such projectile effect : " + actor.Owner().Name() + " - " + path);
    return effect;
}

Ref<Object> EffectProcedure::CreateSkillHitEffectObject(HeroActor& actor) {
    const SkillSpec* const skill = actor.CurrentSkillSpec;
    // "None" has to be caught here, because GetCachedEffect passes each path on to the loader,
    // where "None" counts as missing.
    if (!skill || SpecItemStringNullChecker::isNone(skill->EffectHit))
        return {};
    return Effect(actor.EffectManager->GetCachedEffect(skill->EffectHit)).InWorld();
}

Ref<Object> EffectProcedure::CreateCarpetEffect(Ref<HeroActor> actor, Vec3 pos,
                                                const CarpetEffectSpec& spec) {
    // A null actor gives null, as the effect can only come from that character's cache.
    return actor ? Effect(*actor, spec.EffectName).InWorld().At(pos).Made() : nullptr;
}

void EffectProcedure::AdjustEffectHeight(const HeroActor& actor, Object& effect, Vec3 pos) {
    if (const Ref<ParticleManager> sparks = effect.Get<ParticleManager>(); sparks && actor.ContainingLevel) {
        const float floor = actor.ContainingLevel->LvRendering->Owner().Position().y;
        // The centre must be at least half of MaxSizeRadius above the floor. With a floor at 2 and
        // a MaxSizeRadius of 3 the limit is 3.5: a height of 2.5 is raised to 3.5, and 5 stays.
        // Without a ParticleManager or a level, pos is used unchanged.
        pos.y = std::max(pos.y, floor + sparks->MaxSizeRadius / 2);
    }
    effect.SetPosition(pos);
}

// --- Over the interface

void EffectProcedure::CreateHeroGachaGrade6Effect(Vec3 uiPos, Object& parent) {
    Effect(Common::UIGachaGrade_06).OnInterface(uiPos, parent);
}
void EffectProcedure::CreateHeroGachaGrade5Effect(Vec3 uiPos, Object& parent) {
    Effect(Common::UIGachaGrade_05).OnInterface(uiPos, parent);
}
void EffectProcedure::CreateFireworkEffect(Vec3 uiPos, Object& parent) {
    Effect(Common::VictoryFirework).OnInterface(uiPos, parent);
}
void EffectProcedure::CreateLevelUpEffect(Vec3 uiPos) {
    // Turned half round about y before it goes to the layer. It gets no parent from the caller, so
    // it does not end with an object of the interface.
    Effect(Common::UIInnLevelUp_01).Turned({0, 180, 0}).OnInterface(uiPos);
}

// Its own life counts the game's time, which may stand still: it goes with its last spark.
void EffectProcedure::CreateTouchEffect(Vec3 uiPos) {
    Touch("Effects/fx_touch_main/fx_touch_main", uiPos).Then([](Object& effect) {
        // The flag belongs to each ParticleEffect by itself, so the nested ones have to be set
        // too.
        for (const Ref<ParticleEffect>& sparks : effect.GetAllInChildren<ParticleEffect>())
            sparks->IsRealTime = true; // a story stops the time, and is tapped through
        effect.Add<ParticleSelfDestroyer>().TargetParticle = effect.Get<ParticleEffect>();
    });
}
Ref<Object> EffectProcedure::CreateTouchTrailEffect(Vec3 uiPos) {
    // Gets neither IsRealTime nor a ParticleSelfDestroyer here, unlike the touch effect above. The
    // caller receives the object and can move it and end it.
    return Touch("Effects/fx_touch_trail/fx_touch_trail", uiPos).Made();
}

} // namespace inn
