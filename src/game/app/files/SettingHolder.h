// The settings of this device: numbers that survive a restart and never leave it. Every change is in
// the file at once.
//
//     if (settings->GetSettingValue(SettingTypes::BGM) != 0) …
//
// After LoadLocalSetting every setting has a value.
#pragma once

#include "engine/core/Component.h"
#include "engine/records/Enum.h"
#include "engine/records/Map.h"
#include "foundation/Names.h"

#include <cstdint>

namespace inn {

// The file holds these names.
NAMED_ENUM(SettingTypes, EffectSound, BGM, PushNoti, Resolution, Language, LoginType, NextNoticeTime,
           SystemMessage, NextStarterPackageTime, NextMonthlyPackageTime, NextWeeklyPackageTime,
           NextDungeonPackageTime, AutoRetryAfterDied, StopAutoBattleOnFull, MAX);

// How this device signs in.
NAMED_ENUM(LoginType, Invalid, Local, Google, Apple, MAX);

class SettingHolder : public Component {
public:
    // A switch of the player's; on until the settings are loaded.
    static bool IsOn(SettingTypes type);

    void LoadLocalSetting();

    std::int64_t GetSettingValue(SettingTypes type) const { return localSettings.At(type); }
    void SetSettingValue(SettingTypes type, std::int64_t value);

private:
    Map<SettingTypes, std::int64_t> localSettings;
};

} // namespace inn
