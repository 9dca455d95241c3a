// A list of choices that opens below its button. Code adds them; the preset shows how one looks.
#pragma once

#include "engine/core/Component.h"
#include "engine/ui/Label.h"
#include "foundation/Names.h"

#include <functional>
#include <string_view>

namespace inn {

class DropDownMenu : public Component {
public:
    Ref<Object> Clickshield; // catches fingers outside while the list is open
    Ref<Object> ButtonPreset;
    Ref<Object> ButtonParentTransform; // the list
    OptionalRef<Label> ShowListToggleButtonNameLabel;

    void AddButton(std::string_view displayLabelText, std::function<void(Object&)> action);
    void OnClickShowListToggle();
    void Open() { Show(true); }
    void Close() { Show(false); }

    void OnCreate() override { Close(); }

private:
    void Show(bool isOpen);

    int currentIndex = 0;
};

} // namespace inn
