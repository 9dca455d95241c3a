/*
 * Moves a hero while its attack state lasts, and lets a meteor fall until it lands.
 * TryStartMoveHandler picks the routine by the skill's handler and starts it on the actor, where
 * it runs on frame by frame. Leap fixes its whole way before it starts to move, while WhirlWind
 * asks GetNextMovePosition for a new step in each frame and so follows a target that moves.
 * MeteoMove stands apart from both: it is a component that moves its own object and destroys it on
 * landing.
 */
#include "battle/skills/SkillMoves.h"

#include "battle/skills/SkillRangeProcedure.h"
#include "data/skills/SkillSpecs.h"
#include "engine/core/Bindable.h"
#include "engine/core/Engine.h"
#include "engine/core/Time.h"
#include "heroes/HeroProcedure.h"
#include "tactics/targets/TargetProcedure.h"
#include "world/actors/HeroActor.h"
#include "world/actors/states/HeroActorState.h"
#include "world/movement/HeroActorMoveControl.h"

#include <algorithm>

namespace inn {

BINDABLE(MeteoMove, Component, speed, startHeight, boomEffect, parent);

namespace {

// It crouches first. That counts into its second, so it lands a little short.
Routine Leap(Ref<HeroActor> actor, const SkillSpec* skill) {
    // Both are in seconds. The attack's second includes the crouch, so at elapsed = 1 the value of
    // left is 1 - 0.7 = 0.3, and the leap has covered 1 - 0.027, about 97% of its way.
    constexpr float delayTime = 0.3f, duration = 1;
    const Ref<HeroActor> target = actor->ActionTargetActor();
    if (!target)
        co_return;
    const Vec3 start = actor->Position();
    const float reach = SkillRangeProcedure::GetMaxDistanceOfSkillRange(*skill);
    // Start and way are taken once. A target that walks off during the leap is not followed.
    const Vec3 way = Normalised(target->Position() - start) *
                     HeroProcedure::GetDistanceLackingToTargetEnemy(*actor, target, reach);
    actor->moveControl->ImmediateRotate(target->Position());

    float elapsed = 0;
    while ((elapsed += Time().Delta()) < delayTime)
        co_await NextFrame();
    for (;;) {
        elapsed += Time().Delta();
        const float left = 1 - (elapsed - delayTime) / duration;
        // The cube of what is left makes it fast at first and slow at the end: halfway through, at
        // left = 0.5, it has done 87.5% of the way.
        actor->moveControl->SetPosition(start + way * (1 - left * left * left));
        // Tested after the move, so the last step is still made in the frame that ends the leap.
        if (elapsed > duration)
            co_return;
        co_await NextFrame();
    }
}

// Looks for the nearest living enemy when the present target is gone or dead, and makes it the
// actor's target. If there is none, the actor stays where it is.
Vec3 GetNextMovePosition(HeroActor& actor, float deltaTime) {
    constexpr float speed = 5;
    if (!actor.ActionTargetActor() || !actor.ActionTargetActor()->AmIAlive)
        actor.TargetChange(
            TargetProcedure::FindAliveTarget(actor, TargetingPriority::Nearest, TargetingGroup::Enemy, 0));
    const Ref<HeroActor> target = actor.ActionTargetActor();
    if (!target)
        return actor.Position();
    const float lacking = HeroProcedure::GetDistanceLackingToTargetEnemy(actor, target, 0);
    // The smaller of the two keeps it from running past the target: at 0.02 seconds a frame the
    // step is 0.1, but with 0.04 lacking it is 0.04.
    return actor.Position() +
           Normalised(target->Position() - actor.Position()) * std::min(lacking, speed * deltaTime);
}

// Ends when the attack does or when the actor has left its level. A pause only skips the step; the
// routine itself waits on.
Routine WhirlWind(Ref<HeroActor> actor) {
    while (actor->actorState->IsAttacking() && actor->ContainingLevel) {
        if (!actor->Status.IsPaused())
            actor->moveControl->SetPosition(GetNextMovePosition(*actor, Time().Delta()));
        co_await NextFrame();
    }
}

} // namespace

// The actor must have entered its attack state before this is called, or no move starts.
void HeroActorSkillMoveHandlerProcedure::TryStartMoveHandler(HeroActor& actor, const SkillSpec& skill) {
    if (!actor.actorState->IsAttacking()) // stone begins no attack
        return;
    if (skill.SkillHandler == SkillHandler::WhirlWind)
        actor.Start(WhirlWind(actor));
    else if (skill.SkillHandler == SkillHandler::LeapAttack)
        actor.Start(Leap(actor, &skill));
}

void MeteoMove::OnUpdate() {
    Object& meteor = Owner();
    meteor.SetPosition(meteor.Position() - meteor.Forward() * Time().Delta() * speed);
    // The landing height is in local coordinates: with a startHeight of 10 and a parent at height
    // 2 it is -12.
    const float ground = -(startHeight + (parent ? parent->LocalPosition().y : 0));
    const Vec3 place = meteor.LocalPosition();
    if (place.y >= ground)
        return;
    // Put back onto the landing height first, since a long frame can carry it below, and the
    // effect takes its place from the meteor.
    meteor.SetLocalPosition({place.x, ground, place.z});
    if (boomEffect) {
        const Ref<Object> boom = Instantiate(*boomEffect);
        boom->SetPosition(meteor.Position());
        boom->SetActive(true);
        boom->DestroyAfter(5);
    }
    meteor.Destroy();
}

} // namespace inn
