/*
 * Holds the device's settings in a map that mirrors local_setting.dat. LoadLocalSetting has to run
 * first: it fills the map from the file and adds defaults for what is missing. After that each
 * change goes into the map and then into the file, which is written whole.
 */
#include "app/files/SettingHolder.h"

#include "app/GlobalObjectHolder.h"
#include "app/files/LocalFile.h"
#include "engine/core/Bindable.h"
#include "engine/core/Engine.h"
#include "wire/types/Accounts.h"

namespace inn {

BINDABLE(SettingHolder, Component);

namespace {

constexpr std::string_view fileName = "local_setting.dat";

// Other languages are chosen by hand.
LanguageType DevicesLanguage() {
    const std::string language = Engine::Current().Platform().Device->Language();
    return language == "ko"   ? LanguageType::Korean
           : language == "id" ? LanguageType::Indonesian
                              : LanguageType::English;
}

// Used only for settings the file lacks. Those not listed, such as LoginType and PushNoti, start
// at 0.
std::int64_t DefaultOf(SettingTypes type) {
    switch (type) {
    case SettingTypes::EffectSound:
    case SettingTypes::BGM:
    case SettingTypes::NextNoticeTime:
    case SettingTypes::NextStarterPackageTime:
    case SettingTypes::NextMonthlyPackageTime:
    case SettingTypes::NextWeeklyPackageTime:
    case SettingTypes::NextDungeonPackageTime: return 1;
    case SettingTypes::Resolution: return 2;
    case SettingTypes::Language: return static_cast<std::int64_t>(DevicesLanguage());
    default: return 0;
    }
}

} // namespace

// Only a stored 0 means off; no holder or no entry counts as on.
bool SettingHolder::IsOn(SettingTypes type) {
    const Ref<SettingHolder> settings = SceneObjects().SettingHolder;
    const std::int64_t* const value = settings ? settings->localSettings.Find(type) : nullptr;
    return !value || *value != 0;
}

void SettingHolder::LoadLocalSetting() {
    localSettings = ReadLocalFile<decltype(localSettings)>(fileName).value_or(Empty);
    bool isComplete = true;
    for (int i = 0; i < static_cast<int>(SettingTypes::MAX); ++i) {
        const auto type = static_cast<SettingTypes>(i);
        // Add leaves a value that is there alone and tells whether it put in a new one. A file
        // that lacks a newer setting thus gains its default and keeps the rest, and a complete one
        // is not written again.
        if (localSettings.Add(type, DefaultOf(type)))
            isComplete = false;
    }
    if (!isComplete)
        WriteLocalFile(fileName, localSettings);
}

void SettingHolder::SetSettingValue(SettingTypes type, std::int64_t value) {
    localSettings.Set(type, value);
    WriteLocalFile(fileName, localSettings);
}

} // namespace inn
