#include "facilities/blacksmith/windows/UiWinBlacksmithProductTypeIcon.h"

#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"

namespace inn {

BINDABLE(UiWinBlacksmithProductTypeIcon, Component, ProductType, ButtonBackgroundSprite,
         ButtonForegroundSprite, ButtonLabel);

namespace {

constexpr Colour PushedTextColor{1, 240 / 255.f, 171 / 255.f, 1};
constexpr Colour NotPushedTextColor{172 / 255.f, 127 / 255.f, 91 / 255.f, 1};

using Messages = InterfaceMessages;

struct Look {
    Text Messages::* Name;
    std::string_view Logo;
};

// In the order of ProductType.
constexpr std::array<Look, 5> looks{{
    {&Messages::UI_BlacksmithProductTypeText_Weapon, "Sword"},
    {&Messages::UI_BlacksmithProductTypeText_Armor, "Shield"},
    {&Messages::UI_BlacksmithProductTypeText_Accessory, "Gem"},
    {&Messages::UI_BlacksmithProductTypeText_NormalConsumable, "Food"},
    {&Messages::UI_BlacksmithProductTypeText_CombatConsumable, "Battle"},
}};

const Look& LookOf(ProductType type) { return looks.at(static_cast<std::size_t>(type)); }

} // namespace

void UiWinBlacksmithProductTypeIcon::OnCreate() {
    if (ButtonLabel)
        ButtonLabel->Text = ConstString.*LookOf(ProductType).Name;
}

void UiWinBlacksmithProductTypeIcon::SetPushed(bool isPushed) {
    const std::string_view state = isPushed ? "On" : "Off";
    ButtonBackgroundSprite->Name = Format("UI_Btn_Wood{0}_01", state);
    ButtonForegroundSprite->Name = Format("UI_Icn_Logo{0}{1}_01", LookOf(ProductType).Logo, state);
    if (ButtonLabel)
        ButtonLabel->Tint = isPushed ? PushedTextColor : NotPushedTextColor;
}

} // namespace inn
