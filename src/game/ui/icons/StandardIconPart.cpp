/*
 * Helpers shared by the parts of an icon, and the logic of the check mark and the veil. A part
 * finds its icon by looking up through its parents.
 */
#include "ui/icons/StandardIconPart.h"

#include "engine/core/Bindable.h"
#include "ui/icons/StandardIconHandler.h"

namespace inn {

BINDABLE(StandardIconPart, Component);
BINDABLE(StandardIconCheckControl, StandardIconPart, OverlaySpriteCheck, OverlaySpriteDot, CheckType);
BINDABLE(StandardIconFaderControl, StandardIconPart, DisabledFrame);

StandardIconHandler& StandardIconPart::BaseIcon() const {
    // The result is dereferenced at once, so a part must sit on an icon or below one.
    return *Owner().GetInParents<StandardIconHandler>();
}

void StandardIconPart::ShowSprite(Sprite& sprite, std::string name) {
    sprite.Name = std::move(name);
    sprite.Owner().SetActive(true);
}

void StandardIconPart::ShowText(Label& label, std::string text) {
    label.Text = std::move(text);
    label.Owner().SetActive(true);
}

void StandardIconCheckControl::SetChecked(bool value) {
    // Listeners hear only of changes, before the sprites follow. The sprites are set on every
    // call, so a new CheckType shows at the next SetChecked, even with the same value.
    if (std::exchange(isChecked, value) != value)
        CheckStatusChanged(BaseIcon());
    OverlaySpriteCheck->SetActive(isChecked && CheckType == StandardIconCheckType::Checked);
    OverlaySpriteDot->SetActive(isChecked && CheckType == StandardIconCheckType::Dot);
}

void StandardIconFaderControl::Show(std::string frameName) {
    DisabledFrame->Name = std::move(frameName);
    Owner().SetActive(true);
}

} // namespace inn
