#include "shell/menu/MenuButton.h"

#include "engine/core/Bindable.h"

namespace inn {

BINDABLE(MenuButton, Component, BackgroundSprite, Icon, DisplayNameLabel, MainQuestNotiControl,
         NewEventNotiControl);

void MenuButton::Dress(std::string name, const Text& icon) {
    DisplayNameLabel->Text = std::move(name);
    Icon->Name = icon;
    MainQuestNotiControl->Hide();
    NewEventNotiControl->Hide();
}

} // namespace inn
