#include "engine/ui/TextInput.h"

#include "engine/core/Bindable.h"
#include "engine/core/Engine.h"
#include "engine/ui/Touch.h"

#include <algorithm>
#include <utility>

namespace engine {

BINDABLE(TextInput, Component, Value, Placeholder, PlaceholderTint, MaxLength, HasLines, Keyboard, ValueLabel,
         Changed, Submitted);

namespace {

bool BeginsCharacter(char byte) { return (static_cast<unsigned char>(byte) & 0xC0) != 0x80; }

// Characters beyond the first 65,536 take two units.
int UnitsIn(std::string_view text) {
    return static_cast<int>(
        std::ranges::count_if(text, BeginsCharacter) +
        std::ranges::count_if(text, [](char byte) { return static_cast<unsigned char>(byte) >= 0xF0; }));
}

std::size_t CharacterBefore(std::string_view text, std::size_t place) {
    while (place > 0 && !BeginsCharacter(text[--place])) {
    }
    return place;
}

std::size_t CharacterAfter(std::string_view text, std::size_t place) {
    while (place < text.size() && ++place < text.size() && !BeginsCharacter(text[place])) {
    }
    return place;
}

} // namespace

void TextInput::OnCopy(const Component& original) {
    valueTint = static_cast<const TextInput&>(original).valueTint;
}

void TextInput::OnCreate() { Show(); }

void TextInput::OnClick() { Focus(); }

void TextInput::OnDisable() { Leave(); }

void TextInput::Focus() {
    if (HasFocus())
        return;
    if (const Ref<TextInput> other = Touches().Writing)
        other->Leave();
    Touches().Writing = this;
    caret = Value.size();
    Engine::Current().Platform().Input->ShowKeyboard(true);
}

void TextInput::Leave() {
    if (!HasFocus())
        return;
    Touches().Writing = nullptr;
    isAllSelected = false;
    composed.clear(); // it stays as it is
    Engine::Current().Platform().Input->ShowKeyboard(false);
    Show();
}

bool TextInput::HasFocus() const { return Touches().Writing == Ref<const TextInput>(this); }

void TextInput::Type(const InputState& input) {
    const std::string before = Value;
    caret = std::min(caret, Value.size()); // code may have set another value
    EraseComposed();
    if (!input.Typed.empty() || !input.Composing.empty())
        EraseSelected();
    Insert(input.Typed);
    bool isSubmitted = false;
    for (const Key key : input.Keys) {
        if (key == Key::Erase || key == Key::EraseAhead)
            EraseSelected();
        isAllSelected = key == Key::SelectAll;
        switch (key) {
        case Key::Left: caret = CharacterBefore(Value, caret); break;
        case Key::Right: caret = CharacterAfter(Value, caret); break;
        case Key::Home: caret = 0; break;
        case Key::End: caret = Value.size(); break;
        case Key::Erase: {
            const std::size_t from = CharacterBefore(Value, caret);
            Value.erase(from, caret - from);
            caret = from;
            break;
        }
        case Key::EraseAhead: Value.erase(caret, CharacterAfter(Value, caret) - caret); break;
        case Key::Confirm:
            if (HasLines)
                Insert("\n");
            else
                isSubmitted = true;
            break;
        default: break;
        }
    }
    const std::size_t from = caret;
    Insert(input.Composing);
    composed = Value.substr(from, caret - from);
    const Ref<TextInput> self = this; // handlers may close the window
    if (Value != before)
        Changed();
    if (!self || !isSubmitted)
        return;
    Leave(); // or a key that is held would submit again and again
    Submitted();
}

void TextInput::Insert(std::string_view typed) {
    while (!typed.empty()) {
        const std::size_t length = CharacterAfter(typed, 0);
        const std::string_view character = typed.substr(0, length);
        typed.remove_prefix(length);
        const bool isLineEnd = character == "\n" || character == "\r";
        if ((isLineEnd && !HasLines) || (!isLineEnd && static_cast<unsigned char>(character[0]) < ' '))
            continue;
        if (Keyboard == engine::Keyboard::Number && (character[0] < '0' || character[0] > '9'))
            continue;
        if (MaxLength > 0 && UnitsIn(Value) + UnitsIn(character) > MaxLength)
            return;
        Value.insert(caret, character);
        caret += length;
    }
}

void TextInput::EraseSelected() {
    if (!std::exchange(isAllSelected, false))
        return;
    Value.clear();
    caret = 0;
}

// Unless code has set another value.
void TextInput::EraseComposed() {
    const std::string last = std::exchange(composed, {});
    if (!std::string_view(Value).substr(0, caret).ends_with(last))
        return;
    caret -= last.size();
    Value.erase(caret, last.size());
}

void TextInput::OnAfterUpdate() { Show(); }

void TextInput::Show() {
    if (!ValueLabel)
        return;
    if (!valueTint)
        valueTint = ValueLabel->Tint;
    const bool isHint = Value.empty();
    ValueLabel->HasTags = false;
    ValueLabel->Text = isHint ? Placeholder : Value;
    ValueLabel->Tint = isHint || isAllSelected ? PlaceholderTint : *valueTint;
    const auto charactersBefore = std::ranges::count_if(
        std::string_view(Value).substr(0, std::min(caret, Value.size())), BeginsCharacter);
    ValueLabel->Caret = HasFocus() ? static_cast<int>(charactersBefore) : -1;
}

} // namespace engine
