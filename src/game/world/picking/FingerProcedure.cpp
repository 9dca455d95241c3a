/*
 * Turns the hits of a tap into one reaction: GetPickingType takes the first box that CanBePicked
 * accepts, and PickingByCase hands it to the hero, prop or level actor attached to it. A hero gets
 * an outline, then its click handler, then sound, animation and speech. CanBePicked also makes
 * sure that the attachment and the hero's data exist, which the later steps use without a test.
 */
#include "world/picking/FingerProcedure.h"

#include "app/GameInstance.h"
#include "app/GlobalObjectHolder.h"
#include "app/sound/SoundControl.h"
#include "heroes/HeroData.h"
#include "world/actors/HeroActor.h"
#include "world/actors/HeroActorActionControl.h"
#include "world/actors/sound/ActorSoundControl.h"
#include "world/levels/LevelData.h"
#include "world/markers/SpeechGenerator.h"
#include "world/picking/PickingHitBox.h"
#include "world/props/PropActor.h"
#include "world/scene/LevelActor.h"

namespace inn {

namespace {

bool CanBePicked(const PickingHitBox& box) {
    if (const Ref<HeroActor> actor = box.AttachedActor)
        return actor->Status.IsPickable() && actor->HeroData &&
               actor->HeroData->FoeType != ActorFoeType::Noblesse;
    return box.AttachedPropActor ? box.AttachedPropActor->Status.IsPickable()
                                 : static_cast<bool>(box.AttachedLevelActor);
}

// Goes by the hero's spec, not by its current FoeType, so a hired hero can still be a born NPC.
bool IsBornNpc(const HeroData& hero) { return hero.HeroSpec->BaseFoeType == ActorFoeType::NPC; }

void PickHero(Ref<HeroActor> actor) {
    const HeroData& hero = *actor->HeroData;
    const bool isCitizen = hero.FoeType == ActorFoeType::Citizen;
    // Citizens react wherever they are, others only in an inn level.
    if (!isCitizen && !actor->IsInInnLevel())
        return;
    FingerProcedure::ShowPickingOutline(*actor);
    // The handler is copied before the call, so it does not depend on the actor outliving it. A
    // born NPC who is neither hired nor a citizen gets no click, but still reacts below.
    if (const auto click = actor->UserClickEvent; click && (isCitizen || hero.IsHired || !IsBornNpc(hero)))
        click();
    // The handler may have taken the actor away, so the reference is tested again.
    if (actor)
        FingerProcedure::PickingHeroActorBehavior(*actor);
}

} // namespace

void FingerProcedure::CheckInnClick(std::span<const Hit> hits) {
    if (const Pick pick = GetPickingType(hits); pick.Box)
        PickingByCase(*pick.Box, pick.Position);
}

FingerProcedure::Pick FingerProcedure::GetPickingType(std::span<const Hit> hits) {
    // The order of the hits decides, and those without a shape are passed over before their object
    // is asked for.
    for (const Hit& hit : hits)
        if (const Ref<PickingHitBox> box = hit.Shape ? hit.Object()->Get<PickingHitBox>() : nullptr;
            box && CanBePicked(*box))
            return {box, hit.Point};
    return {};
}

void FingerProcedure::PickingByCase(PickingHitBox& targetBox, Vec3 hitPosition) {
    switch (targetBox.Type) {
    case PickingObjectType::HeroActor: return PickHero(targetBox.AttachedActor);
    case PickingObjectType::PropActor:
        // Tested here too, since this method can be called without GetPickingType.
        if (targetBox.AttachedPropActor->Status.IsPickable())
            targetBox.AttachedPropActor->OnPickingBoxHit(targetBox);
        return;
    default: return targetBox.AttachedLevelActor->OnPickingBoxHit(targetBox, hitPosition);
    }
}

void FingerProcedure::ShowPickingOutline(HeroActor& actor) {
    actor.MaterialControl.OutlineControl.ShowPickingOutlineWithDuration({1, 0, 0, 1}, 0.4f, 0.05f);
}

void FingerProcedure::PickingHeroActorBehavior(HeroActor& actor) {
    CreatePickingSound(actor);
    const HeroData& hero = *actor.HeroData;
    actor.actionControl->StartPickingAnimation(!IsBornNpc(hero) ||
                                               hero.HeroSpec->UniqueName == "NPCPCArm_96");
    SpeechGenerator& speech = *Game().SpeechGenerator;
    // The starting check is an argument, so it runs first and its result goes into the terminating
    // check.
    speech.CheckSpeechOnTerminatingEvent(actor, SpeechType::Picking,
                                         speech.CheckSpeechOnStartingEvent(actor, SpeechType::Picking));
}

// The innkeeper's own blow, which is heard only from a level that is seen.
void FingerProcedure::CreatePickingSound(const HeroActor& target) {
    const auto innkeeper = Game().User;
    if (!innkeeper || !innkeeper->Actor)
        return;
    // The sound comes from the first active skill; with no skill or an empty first slot there is
    // none.
    const auto& skills = innkeeper->HeroSkill.ActiveSkills();
    if (skills.empty() || !skills.front())
        return;
    HeroActor& actor = *innkeeper->Actor;
    // The innkeeper is put in the target's level just for this sound, so the removal must follow
    // the call.
    actor.SetContainingLevel(target.ContainingLevel);
    actor.soundControl->HitSound(SceneObjects().SoundControl->Owner().Position(), *skills.front(), false);
    actor.RemoveContainingLevel();
}

} // namespace inn
