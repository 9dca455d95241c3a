#include "shell/settings/UiWinLanguageSettingPopup.h"

#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"

namespace inn {

BINDABLE(UiWinLanguageSettingPopup, UiWindow, LanguageController, OnClose);

Ref<UiWinLanguageSettingPopup> UiWinLanguageSettingPopup::Create() {
    const auto window = Push<UiWinLanguageSettingPopup>("UI2/Window/Setting/WinLangSettingPopup");
    window->LanguageController->Init();
    window->Show();
    return window;
}

} // namespace inn
