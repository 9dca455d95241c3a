// The components that make up a standard icon, and the two that lie over all it shows: the check mark and
// the grey veil. They live as long as their icon.
#pragma once

#include "engine/core/Bind.h"
#include "engine/ui/Label.h"
#include "engine/ui/Sprite.h"
#include "foundation/Names.h"

namespace inn {

class StandardIconHandler;

// What an icon shows. Consumable is every item that cannot be worn.
NAMED_ENUM(HandlerType, Hero, Equipment, Consumable, Gold, Gem, Mileage, Stamina, FriendshipPoint, MimicCoin,
           Other, None);

class StandardIconPart : public Component {
public:
    StandardIconHandler& BaseIcon() const; // the icon on its object, or above it

protected:
    static void ShowSprite(Sprite& sprite, std::string name);
    static void ShowText(Label& label, std::string text);
    template <class... Widgets> static void HideAll(const Widgets&... widgets) {
        (widgets->Owner().SetActive(false), ...);
    }
};

NAMED_ENUM(StandardIconCheckType, Checked, Dot);

class StandardIconCheckControl : public StandardIconPart {
public:
    Ref<Object> OverlaySpriteCheck, OverlaySpriteDot;
    StandardIconCheckType CheckType = StandardIconCheckType::Checked;
    Event<StandardIconHandler&> CheckStatusChanged;

    bool IsChecked() const { return isChecked; }
    void SetChecked(bool value);
    void SetCheckType(StandardIconCheckType type) { CheckType = type; }

private:
    bool isChecked = false;
};

// Sits on the veil itself.
class StandardIconFaderControl : public StandardIconPart {
public:
    Ref<Sprite> DisabledFrame;

    void Show(std::string frameName);
    void Hide() { Owner().SetActive(false); }
};

} // namespace inn
