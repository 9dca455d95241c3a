#include "ui/controls/UiComboBox.h"

#include "data/SpecManagers.h"
#include "data/texts/ConstString.h"
#include "data/texts/ConstStringDataSpecManager.h"
#include "engine/core/Bindable.h"

namespace inn {

BINDABLE(UiComboBox, Component);

namespace {

using ButtonType = UiComboBox::ButtonType;
using Messages = InterfaceMessages;

std::string ConvertUiString(ButtonType type) {
    static const std::map<ButtonType, Text Messages::*> messages{
        {ButtonType::SortByRarity, &Messages::UI_EquipSorting_Rarity},
        {ButtonType::SortByReinforceLevel, &Messages::UI_EquipSorting_Level},
        {ButtonType::SortByEquipped, &Messages::UI_SortByEquippedButtonText},
        {ButtonType::NoFilter, &Messages::UI_NoFilterButtonText},
        {ButtonType::OnlyWeaponFilter, &Messages::UI_OnlyWeaponFilterButtonText},
        {ButtonType::OnlyArmorFilter, &Messages::UI_OnlyArmorFilterButtonText},
        {ButtonType::OnlyAccessoryFilter, &Messages::UI_OnlyAccessoryFilterButtonText},
        {ButtonType::OnlyDealerFilter, &Messages::UI_OnlyDealerFilterButtonText},
        {ButtonType::OnlyTankerFilter, &Messages::UI_OnlyTankerFilterButtonText},
        {ButtonType::OnlySupporterFilter, &Messages::UI_OnlySupporterFilterButtonText},
        {ButtonType::OnlyArcherFilter, &Messages::UI_OnlyArcherFilterButtonText},
        {ButtonType::OnlyMagicianFilter, &Messages::UI_OnlyMagicianFilterButtonText},
    };
    if (const auto found = messages.find(type); found != messages.end())
        return ConstString.*found->second;
    // The others are languages, each by its own name.
    const auto language = engine::FromText<LanguageType>(ToText(type));
    return language ? Specs().ConstStringDataSpecManager->GetValue("ShortLanguageName", *language) : Text("");
}

} // namespace

void UiComboBox::AddButtons(std::initializer_list<ButtonType> types) {
    for (const ButtonType type : types)
        Owner().Get<DropDownMenu>()->AddButton(ConvertUiString(type),
                                               Bind(this, [this, type](Object&) { SelectButton(type); }));
}

void UiComboBox::SelectButton(ButtonType selectedButtonType) {
    const Ref<DropDownMenu> menu = Owner().Get<DropDownMenu>();
    selected = selectedButtonType;
    menu->ShowListToggleButtonNameLabel->Text = ConvertUiString(selected);
    if (OnButtonSelectedHandler)
        OnButtonSelectedHandler(selected);
    menu->Close();
}

} // namespace inn
