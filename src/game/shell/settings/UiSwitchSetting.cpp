#include "shell/settings/UiSwitchSetting.h"

#include "app/GlobalObjectHolder.h"
#include "app/files/SettingHolder.h"
#include "app/login/LoginHost.h"
#include "app/sound/SoundControl.h"
#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "net/NetworkAPI.h"
#include "ui/controls/ButtonSpriteProcedure.h"
#include "world/sound/LevelsSoundManager.h"

#include <algorithm>

namespace inn {

BINDABLE(UiSwitchSetting, Component, Setting, TitleLabel, ONSprite, OFFSprite, OnONClicked, OnOFFClicked);

namespace {

using Messages = InterfaceMessages;

void SwitchMusic(bool) {
    if (SoundControl* const sound = SceneObjects().SoundControl.Get())
        sound->BGMManager.PlayBGM(BGMType::Tavern);
}

void SwitchLevelSounds(bool isOn) {
    SoundControl* const sound = SceneObjects().SoundControl.Get();
    if (!sound)
        return;
    for (const Ref<LevelsSoundManager>& levels : {sound->innLevelManager, sound->dungeonLevelManager})
        isOn ? levels->TurnOn() : levels->TurnOff();
    if (isOn)
        sound->AdjustLevelSounds();
}

void TellServer(bool isOn) { LoginHost::Current().Network().Account.SetMidnightPushNotification(isOn); }

constexpr struct Switch {
    SettingTypes Setting;
    Text Messages::* Title;
    void (*Apply)(bool isOn) = nullptr; // beyond what is read where it matters
} switches[] = {
    {SettingTypes::EffectSound, &Messages::SoundEffect, SwitchLevelSounds},
    {SettingTypes::BGM, &Messages::BGM, SwitchMusic},
    {SettingTypes::AutoRetryAfterDied, &Messages::UI_AutoRetryAfterDiedLabel},
    {SettingTypes::StopAutoBattleOnFull, &Messages::UI_StopAutoBattleOnFull},
    {SettingTypes::PushNoti, &Messages::UI_Midnight_PushNotificationBlock, TellServer},
};

const Switch& SwitchOf(SettingTypes setting) {
    return *std::ranges::find(switches, setting, &Switch::Setting);
}

} // namespace

void UiSwitchSetting::Init() {
    TitleLabel->Text = ConstString.*SwitchOf(Setting).Title;
    // A file may hold other numbers. They end what is heard, and say nothing of the rest.
    const std::int64_t stored = SceneObjects().SettingHolder->GetSettingValue(Setting);
    if (Setting == SettingTypes::EffectSound || Setting == SettingTypes::BGM || stored == 0 || stored == 1)
        Set(stored == 1);
}

void UiSwitchSetting::Set(bool isOn) {
    Light(isOn);
    SceneObjects().SettingHolder->SetSettingValue(Setting, isOn);
    if (const auto apply = SwitchOf(Setting).Apply)
        apply(isOn);
}

void UiSwitchSetting::Light(bool isOn) {
    ButtonSpriteProcedure::SetChosen(*ONSprite, isOn);
    ButtonSpriteProcedure::SetChosen(*OFFSprite, !isOn);
}

} // namespace inn
