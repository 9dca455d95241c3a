// A button for one kind of the blacksmith's wares, pushed or not: UI2/Window/Blacksmith/ProductTypeIcon.
#pragma once

#include "engine/ui/Label.h"
#include "engine/ui/Sprite.h"
#include "foundation/Names.h"
#include "wire/types/Items.h"

namespace inn {

class UiWinBlacksmithProductTypeIcon : public Component {
public:
    inn::ProductType ProductType{};
    Ref<Sprite> ButtonBackgroundSprite, ButtonForegroundSprite;
    OptionalRef<Label> ButtonLabel;

    void OnCreate() override;

    // --- Not used by the game yet
    void SetPushed(bool isPushed);
};

} // namespace inn
