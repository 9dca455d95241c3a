/*
 * Applies a picture quality and marks its button. Choose stores the setting, sets the quality and
 * redraws the buttons; Init sends the stored quality the same way, and changes nothing if there is
 * none.
 */
#include "app/settings/UiResolutionSetting.h"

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
    SettingHolder::Instance->SetSettingValue(SettingTypes::Resolution, static_cast<int>(quality));
    ResolutionSetting::SetQuality(quality);
    // The quality's number is the index here, so the order must follow ResolutionOption.
    const Ref<Sprite> buttons[] = {LowSprite, NormalSprite, HighSprite};
    for (const Ref<Sprite>& button : buttons)
        ButtonSpriteProcedure::SetActivatedButtonSprite(*button);
    ButtonSpriteProcedure::SetHighlightedButtonSprite(*buttons[static_cast<int>(quality)]);
}

} // namespace inn
