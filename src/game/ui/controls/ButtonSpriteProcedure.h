// Buttons' pictures by what they mean. The theme gives each meaning its colour: see docs/templates.md.
#pragma once

#include "engine/ui/Sprite.h"
#include "foundation/Names.h"

namespace inn {

struct ButtonSpriteProcedure {
    static void SetOkButtonSprite(Sprite& sprite) { sprite.Name = "ui_img_button_ok"; }
    static void SetConfirmButtonSprite(Sprite& sprite) { sprite.Name = "ui_img_button_ok"; }
    static void SetCancelButtonSprite(Sprite& sprite) { sprite.Name = "ui_img_button_cancel"; }
    static void SetDisabledButtonSprite(Sprite& sprite) { sprite.Name = "ui_img_button_gray"; }
    // Grey while something is still to be chosen; a press then says what.
    static void SetReady(Sprite& sprite, bool isReady) {
        isReady ? SetConfirmButtonSprite(sprite) : SetDisabledButtonSprite(sprite);
    }
    static void SetReadyToDestroy(Sprite& sprite, bool isReady) {
        isReady ? SetDivideButtonRed(sprite) : SetDisabledButtonSprite(sprite);
    }
    static void SetDivideButtonRed(Sprite& sprite) { sprite.Name = "ui_img_button_red"; }
    static void SetDivideButtonYellow(Sprite& sprite) { sprite.Name = "ui_img_button_divide"; }
    static void SetDivideButtonGreen(Sprite& sprite) { sprite.Name = "ui_img_button_divide2"; }
    static void SetDivideButtonGray(Sprite& sprite) { sprite.Name = "ui_img_button_divide_off"; }
    static void SetActivatedButtonSprite(Sprite& sprite) { sprite.Name = "ui_img_button_divide"; }
    static void SetHighlightedButtonSprite(Sprite& sprite) { sprite.Name = "ui_img_button_divideh"; }
    // One of several of which one is chosen.
    static void SetChosen(Sprite& sprite, bool isChosen) {
        isChosen ? SetHighlightedButtonSprite(sprite) : SetActivatedButtonSprite(sprite);
    }
    static void SetDeactivatedButtonSprite(Sprite& sprite) { sprite.Name = "ui_img_button_divide_off"; }
    static void SetSmallButtonRed(Sprite& sprite) { sprite.Name = "ui_img_button_small_r"; }
    static void SetSmallButtonGray(Sprite& sprite) { sprite.Name = "ui_img_button_small_g"; }
    static void SetSmallButtonGreen(Sprite& sprite) { sprite.Name = "ui_img_button_divide2"; }
    // Plus and minus.
    static void SetTopbarBuyButtonSprite(Sprite& sprite) { sprite.Name = "ui_img_topbar_buybutton"; }
    static void SetTopbarBuyButtonDisableSprite(Sprite& sprite) {
        sprite.Name = "ui_img_topbar_buybutton_disabled";
    }
    static void SetSubtractionButtonSprite(Sprite& sprite) { sprite.Name = "ui_img_subtractionbutton"; }
    static void SetSubtractionButtonDisableSprite(Sprite& sprite) {
        sprite.Name = "ui_img_subtractionbutton_disabled";
    }

    static bool IsDivideButtonYellow(const Sprite& sprite) { return sprite.Name == "ui_img_button_divide"; }
    static bool IsButtonHighlighted(const Sprite& sprite) { return sprite.Name == "ui_img_button_divideh"; }
};

} // namespace inn
