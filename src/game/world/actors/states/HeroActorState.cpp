/*
 * Gives the states of characters the handling of clips and speech that they share, and the checks
 * of what a model can do. A play method stores the clip's name in currentClip and hands it to the
 * actor's actionControl. UpdateState watches that name and calls OnAnimationStop while it does not
 * play, which is where a state moves on to its next clip or leaves. BeginSpeech keeps an index
 * that EndSpeech hands back later. The checks look only at which clips the model has and need no
 * state.
 */
#include "world/actors/states/HeroActorState.h"

#include "app/GameInstance.h"
#include "constants/Names.h"
#include "world/actors/HeroActor.h"
#include "world/actors/HeroActorActionControl.h"
#include "world/markers/SpeechGenerator.h"

namespace inn {

namespace {

bool HasClip(const HeroActor& actor, HeroAnimationType clip) {
    return actor.actionControl->IsExist(ClipNameOf(clip));
}

} // namespace

std::string_view ClipNameOf(HeroAnimationType clip) {
    // The enumerator's number is the index, so the table of names must keep the order of
    // HeroAnimationType.
    return ClientConstants::CharacterAnimationNames.at(static_cast<std::size_t>(clip));
}

void HeroActorState::UpdateState() {
    // This repeats in each frame until a playing clip is watched, so an override must bear being
    // called again for the same clip.
    if (!IsClipPlaying())
        OnAnimationStop();
}

// --- Clips

void HeroActorState::PlayAnimation(std::string_view clip) {
    // Only a view of the text is kept, so it must live until another clip is watched or the state
    // is gone.
    actor.actionControl->PlayAnimation(currentClip = clip);
}

void HeroActorState::CrossFadeAnimation(std::string_view clip) {
    actor.actionControl->CrossFadeAnimation(currentClip = clip);
}

void HeroActorState::PlayAnimationByRealTime(std::string_view clip) {
    actor.actionControl->PlayAnimationByRealTime(currentClip = clip);
}

void HeroActorState::CrossFadeAnimationByRealTime(std::string_view clip) {
    actor.actionControl->PlayAnimationByRealTime(currentClip = clip, {}, 0.2f);
}

void HeroActorState::CrossFadeAnimation(HeroAnimationType clip, bool byRealTime) {
    byRealTime ? CrossFadeAnimationByRealTime(ClipNameOf(clip)) : CrossFadeAnimation(ClipNameOf(clip));
}

bool HeroActorState::IsClipPlaying() const { return actor.actionControl->IsPlaying(currentClip); }

// --- Speech

// Figures speak only in the running game.
void HeroActorState::BeginSpeech(SpeechType speech) {
    // Where no speech can be checked, speechEventIndex keeps its value, at first 0.
    if (GameInstance::Instance && Game().SpeechGenerator)
        speechEventIndex = Game().SpeechGenerator->CheckSpeechOnStartingEvent(actor, speech);
}

void HeroActorState::EndSpeech(SpeechType speech) {
    if (GameInstance::Instance && Game().SpeechGenerator)
        Game().SpeechGenerator->CheckSpeechOnTerminatingEvent(actor, speech, speechEventIndex);
}

// --- What a model can do

bool ActorStateProcedure::IsRunnable(const HeroActor& actor) {
    return HasClip(actor, HeroAnimationType::RUN_01);
}
bool ActorStateProcedure::IsWalkable(const HeroActor& actor) {
    return HasClip(actor, HeroAnimationType::WALK_01);
}

bool ActorStateProcedure::CanStartTeleportEnd(const HeroActor& actor) {
    return HasClip(actor, HeroAnimationType::TELEPORT_01);
}

bool ActorStateProcedure::IsDrinkable(const HeroActor& actor) {
    return HasClip(actor, HeroAnimationType::DRINKING_01);
}

bool ActorStateProcedure::IsSleepable(const HeroActor& actor) {
    // One side is not enough: the caller may then choose SleepL or SleepR.
    return HasClip(actor, HeroAnimationType::SLEEPLSTART_01) &&
           HasClip(actor, HeroAnimationType::SLEEPRSTART_01);
}

} // namespace inn
