// Plays an actor's clips. A clip that the model lacks is not played, without a word.
//
// While the actor need not be seen moving, its clip player is switched off and only a clock runs, so that
// the clip goes on at the right moment when it matters again.
#pragma once

#include "engine/animation/ClipPlayer.h"
#include "foundation/Names.h"

#include <functional>
#include <string>
#include <string_view>

namespace inn {

class ActorActionControl : public Component {
public:
    Ref<ClipPlayer> Animation; // that of its object

    void PlayAnimation(std::string_view name) { Request(PlayRequestType::NormalPlay, name); }
    void PlayAnimation(const char* name) { PlayAnimation(std::string_view(name)); }
    void CrossFadeAnimation(std::string_view name) { Request(PlayRequestType::CrossFade, name); }
    void BlendAnimation(std::string_view name) { Request(PlayRequestType::Blend, name); }
    // At its own pace and with its events, however slow the game's time is.
    void PlayAnimationByRealTime(std::string_view name, std::function<void()> completed = {},
                                 float fadeLength = 0);
    void PlayAnimation(bool play); // its default clip, or none at all
    void StopAnimation() { PlayAnimation(false); }
    void PauseAllAnimation();
    void ResumeAllAnimation();

    bool IsExist(std::string_view name) const { return Animation && Animation->Has(name); }
    // While only the clock runs, it answers for the last clip, whatever the name.
    bool IsPlaying(std::string_view name) const;

    // --- Clips may call these
    void ActorAction_Animation_Started() {}
    void ActorAction_Animation_Finished() {}

    void OnCreate() override;
    void OnUpdate() override;

protected:
    virtual bool IsActiveAnimatingState() const { return true; }

private:
    enum class PlayRequestType { NormalPlay, Blend, CrossFade };
    struct BackgroundPlayerState {
        bool isActive = false;
        bool isPlaying = false;
        float length = 0;
        float currentTime = 0;
        ClipWrap wrapMode = ClipWrap::Once;
    };

    void Request(PlayRequestType type, std::string_view name);
    void MoveToBackground();
    void MoveToFront();

    std::string requestedClip; // the last one
    BackgroundPlayerState BackgroundPlayer;
    bool lastAnimationActivation = true;
};

} // namespace inn
