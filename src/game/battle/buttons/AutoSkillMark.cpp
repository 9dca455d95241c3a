/*
 * Runs the auto skill switch and its animation. Init must come first, as it supplies the callbacks
 * and allows taps. A tap runs the matching callback, which changes the look through Activate or
 * Deactivate, and then asks the server; the account's flag is set when the answer comes.
 */
#include "battle/buttons/AutoSkillMark.h"

#include "app/GameInstance.h"
#include "app/account/AccountData.h"
#include "app/account/PlayerData.h"
#include "engine/core/Bindable.h"
#include "net/NetworkAPI.h"

#include <algorithm>
#include <cmath>
#include <utility>

namespace inn {

BINDABLE(AutoSkillMarkAnimationControl, Component, AutoText, Arrow, arrowRotateDelta, scaleDelta, scaleMIn,
         scaleMax);
BINDABLE(AutoSkillMark, Component, ActiveGroup, InactiveGroup, AutoSkillLabel, SkillBlockedLabelTweener,
         OffNotice, OnClicked);

void AutoSkillMarkAnimationControl::SetScale() {
    if (!AutoText)
        return;
    // With the default values the word shrinks from 1 by 0.012 a frame. The ninth step would give
    // 0.892, is clamped to 0.9 and turns the direction. The exact comparison below works because
    // clamp returns the bound itself.
    const float scale =
        std::clamp(AutoText->LocalScale().x + scaleDelta * scaleDeltaDirection, scaleMIn, scaleMax);
    if (scale == scaleMax || scale == scaleMIn)
        scaleDeltaDirection = scale == scaleMax ? -1 : 1;
    AutoText->SetLocalScale({scale, scale, 1});
}

void AutoSkillMarkAnimationControl::SetRotation() {
    if (!Arrow)
        return;
    // The angle is shown before it is advanced, so the first frame shows 0.
    Arrow->SetEulerAngles({0, 0, arrowRotateZ});
    arrowRotateZ = std::fmod(arrowRotateZ + arrowRotateDelta, 360.0f);
}

void AutoSkillMark::Init(StageType type, std::function<void()> callbackOn,
                         std::function<void()> callbackOff) {
    // A request left from an earlier run no longer holds up taps. Its answer still sets the flag
    // of its own stage type, which it carries along.
    request.reset();
    stageType = type;
    userControllable = true;
    hasSaidSo = false;
    AutoSkillTurnOnCallback = std::move(callbackOn);
    AutoSkillTurnOffCallback = std::move(callbackOff);
}

void AutoSkillMark::ShowAs(bool isOn) {
    isActive = isOn;
    AutoSkillLabel->SetActive(true);
    ActiveGroup->SetActive(isOn);
    InactiveGroup->SetActive(!isOn);
    if (isOn)
        OffNotice->Rewind();
}

void AutoSkillMark::Hide() {
    // With userControllable off, SayThatItIsOff stays silent too, until the next Init.
    isActive = userControllable = false;
    for (const Ref<Object>& part : {ActiveGroup, InactiveGroup, AutoSkillLabel})
        part->SetActive(false);
}

void AutoSkillMark::OnClicked() {
    if (!request.expired())
        return;
    if (!userControllable)
        return ShowBlockNoti();
    // Taken before the callback runs, since that may change isActive.
    const bool isOn = !isActive;
    isOn ? AutoSkillTurnOnCallback() : AutoSkillTurnOffCallback();
    TellServer(isOn);
}

void AutoSkillMark::SayThatItIsOff() {
    // The exchange stands last, so the one notice is not used up while another condition fails.
    if (userControllable && !isActive && Player().AccountData.AutoSkillFlagManager.IsOnSomewhere() &&
        !std::exchange(hasSaidSo, true))
        OffNotice->Play();
}

void AutoSkillMark::TellServer(bool isOn) {
    const auto asked = std::make_shared<AutoSkillInfo>(AutoSkillInfo{.StageType = stageType});
    // The callback below holds the shared pointer. Once its last copy is gone, answered or not,
    // request expires and taps work again.
    request = asked;
    const auto onServerResponse = [asked, isOn] {
        Player().AccountData.SetAutoSkillFlag(asked->StageType, isOn);
    };
    auto& service = Game().Network().AutoSkill;
    isOn ? service.TurnOn(*asked, onServerResponse) : service.TurnOff(*asked, onServerResponse);
}

void AutoSkillMark::OnUpdate() {
    if (isActive)
        Owner().Get<AutoSkillMarkAnimationControl>()->UpdateContents();
}

} // namespace inn
