#include "world/actors/ActorActionControl.h"

#include "engine/core/Bindable.h"
#include "engine/core/Time.h"

namespace inn {

BINDABLE(ActorActionControl, Component, ActorAction_Animation_Started, ActorAction_Animation_Finished);

void ActorActionControl::OnCreate() { Animation = Owner().Get<ClipPlayer>(); }

// --- Playing

void ActorActionControl::Request(PlayRequestType type, std::string_view name) {
    if (!IsExist(name))
        return;
    requestedClip = name;
    if (!lastAnimationActivation)
        return MoveToBackground();
    switch (type) {
    case PlayRequestType::NormalPlay: Animation->Play(name); break;
    case PlayRequestType::Blend: Animation->Blend(name); break;
    case PlayRequestType::CrossFade: Animation->CrossFade(name, 0.2f); break;
    }
}

void ActorActionControl::PlayAnimationByRealTime(std::string_view name, std::function<void()> completed,
                                                 float fadeLength) {
    if (!IsExist(name))
        return;
    if (!std::exchange(lastAnimationActivation, true)) // the clock knows no real time
        MoveToFront();
    requestedClip = name;
    Animation->PlayInRealTime(name, fadeLength, std::move(completed));
}

void ActorActionControl::PlayAnimation(bool play) {
    if (Animation)
        play ? Animation->Play(Animation->Default) : Animation->Stop();
}

void ActorActionControl::PauseAllAnimation() {
    if (Animation)
        Animation->SetEnabled(false);
}

void ActorActionControl::ResumeAllAnimation() {
    if (Animation)
        Animation->SetEnabled(true);
}

bool ActorActionControl::IsPlaying(std::string_view name) const {
    if (BackgroundPlayer.isActive)
        return BackgroundPlayer.isPlaying && (name == requestedClip || IsExist(name));
    return Animation && Animation->IsPlaying(name);
}

// --- The clock in the background

void ActorActionControl::OnUpdate() {
    const bool isAnimated = IsActiveAnimatingState();
    if (std::exchange(lastAnimationActivation, isAnimated) != isAnimated) {
        if (isAnimated)
            MoveToFront();
        else if (!requestedClip.empty())
            MoveToBackground();
    }

    BackgroundPlayerState& clock = BackgroundPlayer;
    if (!clock.isPlaying)
        return;
    clock.currentTime += Time().Delta();
    if (clock.currentTime < clock.length)
        return;
    if (clock.wrapMode == ClipWrap::Loop)
        clock.currentTime = 0;
    else
        clock.isPlaying = false;
}

void ActorActionControl::MoveToBackground() {
    PauseAllAnimation();
    BackgroundPlayer = {.isActive = true,
                        .isPlaying = true,
                        .length = Animation->Length(requestedClip),
                        .wrapMode = Animation->Wrap(requestedClip)};
}

void ActorActionControl::MoveToFront() {
    ResumeAllAnimation();
    const BackgroundPlayerState clock = std::exchange(BackgroundPlayer, {});
    if (!clock.isPlaying)
        return;
    Animation->Play(requestedClip);
    Animation->SetSeconds(requestedClip, clock.currentTime);
    Animation->SetWrap(requestedClip, clock.wrapMode);
}

} // namespace inn
