/*
 * Opens an explanation window: Create pushes it, lets Init fill in the texts, then shows it. The
 * title is set into a format text, while the body is looked up by its id in the information table.
 */
#include "ui/dialogs/UiWinMoreInfo.h"

#include "data/SpecManagers.h"
#include "data/texts/ConstString.h"
#include "data/texts/LangSpecManager.h"
#include "engine/core/Bindable.h"
#include "foundation/text/Format.h"
#include "world/levels/LevelData.h"

namespace inn {

BINDABLE(UiWinMoreInfo, UiWindow, TitleLabel, InfoText);

Ref<UiWinMoreInfo> UiWinMoreInfo::Create(std::string_view title, std::string_view infoId) {
    const auto window = Push<UiWinMoreInfo>("UI2/Window/MoreInfoPopUp/WinPopUpMoreInfo");
    window->Init(title, infoId);
    window->Show();
    return window;
}

Ref<UiWinMoreInfo> UiWinMoreInfo::Create(const LevelData& lvData) {
    // A level's name and explanation have separate ids, both taken from its Spec, which must be
    // set.
    return Create(Specs().LevelActorNameLang->FindByName(lvData.Spec->UiId), lvData.Spec->MoreInfoUiId);
}

void UiWinMoreInfo::Init(std::string_view title, std::string_view infoId) {
    TitleLabel->Text = Format(ConstString.UI_FloorMoreInfo, title);
    InfoText->Set(Specs().InformationLangSpec->FindByName(infoId));
}

} // namespace inn
