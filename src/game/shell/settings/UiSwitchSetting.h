// One of the player's settings that is on or off: two buttons, the chosen one lit.
#pragma once

#include "app/files/SettingHolder.h"
#include "engine/ui/Label.h"
#include "engine/ui/Sprite.h"

namespace inn {

class UiSwitchSetting : public Component {
public:
    SettingTypes Setting{};
    Ref<Label> TitleLabel;
    Ref<Sprite> ONSprite;
    Ref<Sprite> OFFSprite;

    void Init();
    void OnONClicked() { Set(true); }
    void OnOFFClicked() { Set(false); }

private:
    void Set(bool isOn);
    void Light(bool isOn);
};

} // namespace inn
