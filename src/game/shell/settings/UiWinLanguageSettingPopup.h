// The languages of the game, to choose one. It takes effect with a restart.
#pragma once

#include "shell/settings/UiLanguageSetting.h"
#include "ui/windows/UiWindow.h"

namespace inn {

class UiWinLanguageSettingPopup : public UiWindow {
public:
    static Ref<UiWinLanguageSettingPopup> Create();

    Ref<UiLanguageSetting> LanguageController;

    void OnClose() { Hide(); }
};

} // namespace inn
