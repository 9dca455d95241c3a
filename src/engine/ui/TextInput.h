// A line, or several, that a person types. Sits on an object with a TouchBox; its label below
// shows the value.
#pragma once

#include "engine/core/Bind.h"
#include "engine/core/Component.h"
#include "engine/records/Enum.h"
#include "engine/ui/Label.h"

#include <optional>
#include <string>

namespace engine {

struct InputState;

NAMED_ENUM(Keyboard, Text, Number);

class TextInput : public Component {
public:
    std::string Value;
    std::string Placeholder; // shown while there is no value
    Colour PlaceholderTint{1, 1, 1, 0.5f};
    int MaxLength = 0;     // in UTF-16 units; 0: any
    bool HasLines = false; // Confirm begins a new line and does not submit
    engine::Keyboard Keyboard = engine::Keyboard::Text;
    Ref<Label> ValueLabel;

    Event<> Changed;   // by the person, not by code
    Event<> Submitted; // it has lost the focus by then

    // One input has the focus at a time; the device's keyboard shows with it.
    void Focus();
    void Leave();
    bool HasFocus() const;
    // What was typed in this frame, while it has the focus.
    void Type(const InputState& input);

    void OnCopy(const Component& original) override;
    void OnCreate() override;
    void OnClick() override;
    void OnAfterUpdate() override;
    void OnDisable() override;

private:
    void Insert(std::string_view typed);
    void EraseSelected();
    void EraseComposed();
    void Show();

    std::size_t caret = 0;           // in bytes of the value
    std::string composed;            // what the value has of it before the caret, until it is typed
    bool isAllSelected = false;      // what is typed next replaces the value, which is shown paler
    std::optional<Colour> valueTint; // that of its label, which also shows the placeholder
};

} // namespace engine
