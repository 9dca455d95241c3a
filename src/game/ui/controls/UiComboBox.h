// A choice of how a list is sorted or filtered, or of a language, in a list that opens below it.
//
//     Languages->AddButtons({ButtonType::Korean, ButtonType::English});
//     Languages->OnButtonSelectedHandler = Bind(this, &UiWinChat::OnLanguage);
#pragma once

#include "engine/records/Enum.h"
#include "ui/controls/DropDownMenu.h"

namespace inn {

class UiComboBox : public Component {
public:
    NAMED_MEMBER_ENUM(ButtonType, SortByRarity, SortByReinforceLevel, SortByEquipped, NoFilter,
                      OnlyWeaponFilter, OnlyArmorFilter, OnlyAccessoryFilter, OnlyDealerFilter,
                      OnlyTankerFilter, OnlySupporterFilter, OnlyArcherFilter, OnlyMagicianFilter, Korean,
                      English, Indonesian, Spanish, Portuguese);

    std::function<void(ButtonType)> OnButtonSelectedHandler;

    void AddButtons(std::initializer_list<ButtonType> types);
    void CloseComboBox() { Owner().Get<DropDownMenu>()->Close(); }
    // As a tap on it does.
    void SelectButton(ButtonType selectedButtonType);

    // --- Not used by the game yet
    void OpenComboBox() { Owner().Get<DropDownMenu>()->Open(); }
    ButtonType CurrentSelectedButtonType() const { return selected; }

private:
    ButtonType selected = ButtonType::SortByRarity;
};

} // namespace inn
