#include "ui/controls/DropDownMenu.h"

#include "engine/core/Bindable.h"
#include "engine/core/Engine.h"
#include "engine/ui/Button.h"

namespace inn {

BINDABLE(DropDownMenu, Component, Clickshield, ButtonPreset, ButtonParentTransform,
         ShowListToggleButtonNameLabel, OnClickShowListToggle);

void DropDownMenu::AddButton(std::string_view displayLabelText, std::function<void(Object&)> action) {
    Object& button = *Instantiate(*ButtonPreset, ButtonParentTransform);
    const Ref<Widget> widget = button.Get<Widget>();
    widget->Size.x = Owner().Get<Widget>()->Size.x;
    button.SetActive(true);
    button.GetInChildren<Label>(Search::All)->Text = displayLabelText;
    const float height = std::nearbyint(widget->Size.y * button.LocalScale().y);
    button.SetLocalPosition({0, -height * static_cast<float>(currentIndex++), 0});
    button.GetInChildren<Button>(Search::All)->Clicked +=
        Bind(&button, [&button, action = std::move(action)] { action(button); });
}

void DropDownMenu::OnClickShowListToggle() { Show(!ButtonParentTransform->IsSelfActive()); }

void DropDownMenu::Show(bool isOpen) {
    ButtonParentTransform->SetActive(isOpen);
    Clickshield->SetActive(isOpen);
}

} // namespace inn
