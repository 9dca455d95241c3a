// Makes the game's effects: takes each from the cache that has loaded it, and puts it in its place.
//
// An effect ends by itself, or its caller keeps and destroys it. What was not loaded gives none. Nothing
// here plays a sound.
#pragma once

#include "engine/core/Object.h"
#include "foundation/Names.h"

#include <string_view>

namespace engine {
class ParticleEffect;
}

namespace inn {

class HeroActor;
class LevelActor;
struct CarpetEffectSpec;

struct EffectProcedure {
    // --- What belongs to a level, below one of its objects
    static Ref<ParticleEffect> CreateWormHole(LevelActor& actor, Object& parent);
    static Ref<ParticleEffect> CreateDungeonGateFire(LevelActor& actor, Object& parent);
    static Ref<ParticleEffect> CreateDungeonGateFloorGlow(LevelActor& actor, Object& parent,
                                                          int index); // 0-2
    static Ref<ParticleEffect> CreateBedroomFire(LevelActor& actor, Object& parent);
    static Ref<ParticleEffect> CreateInnOwnerRoomSmoke(LevelActor& actor, Object& parent);
    static Ref<ParticleEffect> CreateBlacksmithRoomFire01(LevelActor& actor, Object& parent);
    static void CreateBlacksmithAnvilHit(LevelActor& actor, Object& parent);
    static Ref<Object> CreateShopSmokeEffect(LevelActor& actor, Object& parent);
    static Ref<Object> CreateDungeonDustEffect(LevelActor& actor);
    static Ref<Object> CreateFireworkEffect(LevelActor& actor);
    static void CreateHeroMonsterAura(LevelActor& actor, HeroActor& hero); // as its AuraEffect

    // --- What happens in a level, at a place of the world
    static Ref<Object> CreateGameRoomEffectObject(LevelActor& actor, std::string_view name); // to be placed
    static void CreateTouchLeafEffect(LevelActor& actor, Vec3 pos);
    static void CreateTouchPianoEffect(LevelActor& actor, Vec3 pos);
    static void CreateBlacksmithRoomFireSmokeEffect(LevelActor& actor, Vec3 pos);
    static void CreatePcChangeEffect(LevelActor& actor, Vec3 pos);
    static void CreateRebirthEffect(LevelActor& actor, Vec3 pos);
    static void CreateGenuineFusionTeleportEffect(LevelActor& actor, Vec3 pos);
    static void CreateFusionTeleportEffect(LevelActor& actor, Vec3 pos);
    static void CreateMonsterSpawnEffect(LevelActor& actor, Vec3 pos);
    static Ref<ParticleEffect> CreateGenuineFusionMainEffect(LevelActor& actor, Vec3 pos);
    static Ref<Object> CreateEvolutionEffect(LevelActor& actor, Vec3 pos);
    static void CreateEvolutionFinalEffect(LevelActor& actor, Vec3 pos);
    static void CreateReinforceFinalEffect(LevelActor& actor, Vec3 pos);
    static void CreateDisappearEffect(Vec3 pos);
    static void CreateRevealEffect(Vec3 pos) { CreateDisappearEffect(pos); }

    // --- A character's own
    static void CreateDyingEffect(HeroActor& actor);
    static void CreateDownEffect(HeroActor& hero);
    static void CreateEngBurstEffect(HeroActor& actor);
    static void CreateSleepEffect(HeroActor& actor, std::string_view sleepName); // replaces its SleepEffect
    // The caller places these three.
    static Ref<Object> CreateBreathMainEffect(HeroActor& actor);
    static Ref<Object> CreateBreathLoopEffect(HeroActor& actor);
    static Ref<Object> CreateSuicideBombSparkEffect(HeroActor& actor);

    // --- Skills. The caller places the projectile and the hit, which are those of the current skill.
    static Ref<Object> CreateSkillCastingEffect(HeroActor& actor, Vec3 pos, std::string_view effectName);
    static Ref<Object> CreateProjectileEffectObject(HeroActor& actor);
    static Ref<Object> CreateSkillHitEffectObject(HeroActor& actor);
    static Ref<Object> CreateCarpetEffect(Ref<HeroActor> actor, Vec3 pos, const CarpetEffectSpec& spec);
    // Puts it there, or so much higher that it stays out of the floor.
    static void AdjustEffectHeight(const HeroActor& actor, Object& effect, Vec3 pos);

    // --- Over the interface, at the world position of one of its objects. They end with `parent`.
    static void CreateHeroGachaGrade6Effect(Vec3 uiPos, Object& parent);
    static void CreateHeroGachaGrade5Effect(Vec3 uiPos, Object& parent);
    static void CreateFireworkEffect(Vec3 uiPos, Object& parent);
    static void CreateLevelUpEffect(Vec3 uiPos);
    // These two also play while the game stands still.
    static void CreateTouchEffect(Vec3 uiPos);

    // --- Not used by the game yet
    static Ref<ParticleEffect> CreateBlacksmithRoomFire02(LevelActor& actor, Object& parent);
    static Ref<Object> CreateTouchTrailEffect(Vec3 uiPos);
};

} // namespace inn
