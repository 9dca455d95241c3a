#include "shell/settings/UiLanguageSetting.h"

#include "app/files/SettingHolder.h"
#include "app/login/LoginHost.h"
#include "data/SpecManagers.h"
#include "data/texts/ConstString.h"
#include "data/texts/ConstStringDataSpecManager.h"
#include "engine/core/Bindable.h"
#include "ui/controls/ButtonSpriteProcedure.h"
#include "ui/dialogs/UiWinSimpleNotification.h"

namespace inn {

BINDABLE(UiLanguageSetting, Component, LanguageSprites, OnButtonClicked_English, OnButtonClicked_Korean,
         OnButtonClicked_Chinese, OnButtonClicked_Japanese, OnButtonClicked_Indonesian,
         OnButtonClicked_Spanish, OnButtonClicked_Portuguese);

void UiLanguageSetting::Init() {
    const LanguageType running = Specs().Reader.Language;
    if (running == LanguageType::Chinese)
        OnButtonClicked_Chinese();
    else
        LanguageButtonClicked(running);
}

void UiLanguageSetting::OnButtonClicked_Chinese() { UiWinSimpleNotification::CreateA1("简体中文版即将发布"); }

void UiLanguageSetting::LanguageButtonClicked(LanguageType languageType) {
    for (std::size_t i = 0; i < LanguageSprites.size(); ++i)
        if (LanguageSprites[i])
            ButtonSpriteProcedure::SetChosen(*LanguageSprites[i],
                                             i == static_cast<std::size_t>(languageType));
    LoginHost::Current().Settings().SetSettingValue(SettingTypes::Language, static_cast<int>(languageType));
    if (languageType != Specs().Reader.Language)
        LoginHost::Current().TellAndRestart(
            Specs().ConstStringDataSpecManager->GetValue("PleaseRestartToChangeLanguage", languageType));
}

} // namespace inn
