// The switch with which the player lets the heroes use their skills by themselves: UI2/Battle/AutoSkillMark.
// The fight follows a tap at once, through the callbacks; the account's flag follows the server's answer.
#pragma once

#include "engine/animation/StatedTween.h"
#include "foundation/Names.h"
#include "wire/types/Levels.h"

#include <functional>

namespace inn {

// One step for each frame: the word pulses and the arrow turns.
class AutoSkillMarkAnimationControl : public Component {
public:
    OptionalRef<Object> AutoText, Arrow;
    float arrowRotateDelta = 1;
    float scaleDelta = 0.012f, scaleMIn = 0.9f, scaleMax = 1;

    void SetScale();
    void SetRotation();
    void UpdateContents() {
        SetScale();
        SetRotation();
    }

private:
    float arrowRotateZ = 0;
    float scaleDeltaDirection = 1;
};

class AutoSkillMark : public Component {
public:
    Ref<Object> ActiveGroup, InactiveGroup, AutoSkillLabel;
    Ref<StatedTween> SkillBlockedLabelTweener;
    Ref<StatedTween> OffNotice;

    // The callbacks Activate and Deactivate it in turn.
    void Init(StageType type, std::function<void()> callbackOn, std::function<void()> callbackOff);
    void Activate() { ShowAs(true); }
    void Deactivate() { ShowAs(false); }
    void Hide();
    void BlockUserControl() { userControllable = false; }
    void ShowBlockNoti() { SkillBlockedLabelTweener->Play(); }
    void OnClicked(); // one request at a time
    // Once in a run, for a player who has it on in another kind of battle.
    void SayThatItIsOff();

    void OnUpdate() override;

private:
    void ShowAs(bool isOn);
    void TellServer(bool isOn);

    StageType stageType{};
    bool isActive = false;
    bool userControllable = false;
    bool hasSaidSo = false;
    std::weak_ptr<void> request; // lives while an answer may still come
    std::function<void()> AutoSkillTurnOnCallback, AutoSkillTurnOffCallback;
};

} // namespace inn
