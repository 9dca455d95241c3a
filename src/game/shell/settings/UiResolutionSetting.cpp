#include "shell/settings/UiResolutionSetting.h"

#include "app/GlobalObjectHolder.h"
#include "app/files/SettingHolder.h"
#include "engine/core/Bindable.h"
#include "ui/controls/ButtonSpriteProcedure.h"

namespace inn {

BINDABLE(UiResolutionSetting, Component, LowSprite, NormalSprite, HighSprite, LowResolutionClicked,
         NormalResolutionClicked, HighResolutionClicked);

void UiResolutionSetting::Init() {
    if (const auto stored = ResolutionSetting::StoredQuality())
        Choose(*stored);
}

void UiResolutionSetting::Choose(ResolutionOption quality) {
    SceneObjects().SettingHolder->SetSettingValue(SettingTypes::Resolution, static_cast<int>(quality));
    ResolutionSetting::SetQuality(quality);
    ButtonSpriteProcedure::SetChosen(*LowSprite, quality == ResolutionOption::Low);
    ButtonSpriteProcedure::SetChosen(*NormalSprite, quality == ResolutionOption::Medium);
    ButtonSpriteProcedure::SetChosen(*HighSprite, quality == ResolutionOption::High);
}

} // namespace inn
