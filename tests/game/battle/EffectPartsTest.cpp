// Effects without a fight: who loads which, and the small components that move and end them.
#include "data/skills/SkillSpecs.h"
#include "engine/core/Time.h"
#include "tests/game/support/ActorFixture.h"
#include "world/effects/ActorEffectManagers.h"
#include "world/effects/EffectComponents.h"
#include "world/effects/EffectProcedure.h"
#include "world/effects/HitEffectHandler.h"

namespace inn {
namespace {

// Loads the effects of single characters and checks where the created objects hang, and then times
// the small components that carry, spawn and destroy effects. Loading is a routine that runs over
// several frames, so Load has to finish before a character can show its skill, breath or aura
// effects. The second fixture works on bare objects without actors and steps the clock by hand.
class EffectsOfACharacter : public ActorFixture {
protected:
    // Starts the loading on the actor itself and runs frames until it has ended, so callers can
    // create effects right afterwards.
    void Load(HeroActor& actor) {
        const RoutineHandle loading = actor.Start(actor.EffectManager->LoadEffects());
        FramesUntil([&] { return !loading.IsRunning(); });
    }
};

TEST_F(EffectsOfACharacter, AreThoseOfItsSkillsAndItsKind) {
    HeroActor &dragon = MakeActor("Dragon_01"), &hood = MakeActor();
    // Before loading there is nothing to create, and the answer is an empty reference, not an
    // error. After loading, the dragon has its breath and the hood still has none.
    EXPECT_FALSE(EffectProcedure::CreateBreathMainEffect(dragon));
    Load(dragon);
    Load(hood);
    EXPECT_TRUE(EffectProcedure::CreateBreathMainEffect(dragon));
    EXPECT_FALSE(EffectProcedure::CreateBreathMainEffect(hood));

    const Text& hit = hood.HeroData->FindMainAttackSkill()->EffectHit;
    hood.Owner().SetEulerAngles({0, 90, 0});
    const Ref<Object> casting = EffectProcedure::CreateSkillCastingEffect(hood, {1, 2, 3}, hit);
    ASSERT_TRUE(casting);
    EXPECT_EQ(casting->Parent(), &hood.Owner());
    EXPECT_EQ(casting->Position(), Vec3(1, 2, 3));
    // The effect takes on the turn of its actor, although its position is given in world
    // coordinates. The name "None" creates nothing, even for a loaded character.
    EXPECT_NEAR(casting->EulerAngles().y, 90, 0.01);
    EXPECT_FALSE(EffectProcedure::CreateSkillCastingEffect(hood, {}, "None"));
}

TEST_F(EffectsOfACharacter, AurasHangAtTheirPointsAndHideTogether) {
    HeroActor& actor = MakeActor();
    // The actor keeps a pointer to this spec and outlives the test body, so the spec is static. It
    // is filled anew from the actor's own before the two names are changed.
    static HeroActorSpec glowing;
    glowing = *actor.HeroActorSpec;
    glowing.AuraEffectName = "Wishing_01";
    glowing.WeaponAuraEffectName = "None";
    actor.HeroActorSpec = &glowing;
    // Four points but two auras: resembling names do not all count, and the weapon's aura is
    // "None". The points have to exist before the auras are added.
    for (const char* const point : {"Aura_Left", "aura_right", "my_aura_", "weaponaura_1"})
        Object::Make(point, actor.Owner());
    Load(actor);
    actor.EffectManager->AdditionalEffectManager.AddAuraEffect();
    const auto shown = [&] {
        // Counts active objects alone, so auras that are merely switched off count as gone.
        return actor.Owner().FindAll("Wishing", Match::Part, Search::ActiveOnly).size();
    };
    EXPECT_EQ(shown(), 2u);
    actor.TurnOffAdditionalEffects();
    EXPECT_EQ(shown(), 0u);
}

TEST_F(EffectsOfACharacter, AHitOnTheColliderFacesTheAttacker) {
    HeroActor &attacker = MakeActor(), &target = MakeActor();
    attacker.SetPosition({5, 0, 0});
    SkillSpec skill;
    attacker.CurrentSkillSpec = &skill;
    skill.EffectHitType = SkillHitEffectType::FixedOnCollider;
    // The attacker stands at x = 5 and the target at the origin, so the point lies one body radius
    // along x, on the attacker's side. With FixedCenter the attacker's place no longer matters.
    EXPECT_EQ(HitEffectHandler(attacker).GetHitPosition(target),
              Vec3(target.HeroActorSpec->BodyRadius, 0, 0));
    skill.EffectHitType = SkillHitEffectType::FixedCenter;
    EXPECT_EQ(HitEffectHandler(attacker).GetHitPosition(target), target.Owner().Find("HitBox")->Position());
}

class SmallEffectParts : public EngineFixture {};

TEST_F(SmallEffectParts, ACarriedEffectBulgesAndArrives) {
    Object& home = Object::Make("Home");
    Object& spark = Object::Make("Spark", home);
    spark.SetPosition({0, 1, 0});
    // A zero vector gives the bulge no direction and is refused.
    EXPECT_THROW(ObjectCurveCarrier::EffectCurve(spark, {}, {4, 0, 0}, 1, Vec3(0)), std::invalid_argument);
    ObjectCurveCarrier::EffectCurve(spark, {}, {4, 0, 0}, 0.2f, {0, 1, 0});
    float widest = 0;
    for (int frame = 0; frame < 30; ++frame) {
        Frame();
        widest = std::max(widest, spark.Position().z);
    }
    // The way runs along x and the given axis is y, so the bulge goes sideways along z. The spark
    // keeps its own height of 1 on the way, and ends at (4, 1, 0).
    EXPECT_NEAR(widest, 3, 0.01);
    EXPECT_NEAR(glm::distance(spark.Position(), Vec3(4, 1, 0)), 0, 0.001);
    // One child means that whatever carried the spark is gone and the spark is back under its old
    // parent.
    EXPECT_EQ(home.Children().size(), 1u);
    EXPECT_EQ(spark.Parent(), &home);
}

TEST_F(SmallEffectParts, KeepTheirTimes) {
    const Ref<EffectSelfDestroyer> timed = Object::Make("Timed").Add<EffectSelfDestroyer>();
    const Ref<EffectSelfDestroyer> endless = Object::Make("Endless").Add<EffectSelfDestroyer>();
    timed->timer = 1;
    auto& sky = Object::Make("Sky").Add<MeteoGenerator>();
    sky.meteo = Object::Make("Meteor");
    sky.spawnCount = 3;
    Advance(1.9);
    // After 1.9 seconds the timer of 1 has run out, the destroyer without a timer lives on, and no
    // meteor has come yet. All three are there by 2.9.
    EXPECT_TRUE(!timed && endless && !Has("Meteor(Clone)"));
    endless->IsAlive = false;
    Advance(1);
    EXPECT_FALSE(endless);
    EXPECT_EQ(FindAll("Meteor(Clone)").size(), 3u);

    // The finger has to keep switching while the game's time stands still: up after half a second,
    // down after one and a half.
    Time().SetScale(0);
    auto& finger = Object::Make("Finger").Add<TouchFinger>();
    finger.Sprite1 = Object::Make("Up");
    finger.Sprite2 = Object::Make("Down");
    Advance(0.5);
    EXPECT_TRUE(finger.Sprite1->IsActive() && !finger.Sprite2->IsActive());
    Advance(1);
    EXPECT_TRUE(!finger.Sprite1->IsActive() && finger.Sprite2->IsActive());
}

} // namespace
} // namespace inn
