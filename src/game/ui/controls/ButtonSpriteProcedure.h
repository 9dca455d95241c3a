// Buttons' pictures by what they mean. The theme gives each meaning its colour: see docs/templates.md.
#pragma once

#include "constants/Names.h"
#include "engine/ui/Sprite.h"
#include "foundation/Names.h"

namespace inn {

struct ButtonSpriteProcedure {
    static void SetOkButtonSprite(Sprite& sprite) { sprite.Name = ClientConstants::ConfirmButtonSpriteName; }
    static void SetConfirmButtonSprite(Sprite& sprite) {
        sprite.Name = ClientConstants::ConfirmButtonSpriteName;
    }
    static void SetDisabledButtonSprite(Sprite& sprite) { sprite.Name = "ui_img_button_gray"; }
    // Grey while something is still to be chosen; a press then says what.
    static void SetReady(Sprite& sprite, bool isReady) {
        isReady ? SetConfirmButtonSprite(sprite) : SetDisabledButtonSprite(sprite);
    }
    static void SetReadyToDestroy(Sprite& sprite, bool isReady) {
        isReady ? SetDivideButtonRed(sprite) : SetDisabledButtonSprite(sprite);
    }
    static void SetDivideButtonRed(Sprite& sprite) { sprite.Name = "ui_img_button_red"; }
    // Of wood, whatever its name says.
    static void SetDivideButtonYellow(Sprite& sprite) {
        sprite.Name = ClientConstants::ActivatedButtonSpriteName;
    }
    static void SetDivideButtonGray(Sprite& sprite) {
        sprite.Name = ClientConstants::DeactivatedButtonSpriteName;
    }
    static void SetActivatedButtonSprite(Sprite& sprite) {
        sprite.Name = ClientConstants::ActivatedButtonSpriteName;
    }
    static void SetHighlightedButtonSprite(Sprite& sprite) {
        sprite.Name = ClientConstants::HighlightedButtonSpriteName;
    }
    // One of several of which one is chosen.
    static void SetChosen(Sprite& sprite, bool isChosen) {
        isChosen ? SetHighlightedButtonSprite(sprite) : SetActivatedButtonSprite(sprite);
    }
    static void SetDeactivatedButtonSprite(Sprite& sprite) {
        sprite.Name = ClientConstants::DeactivatedButtonSpriteName;
    }
    // Of wood, whatever its name says.
    static void SetSmallButtonRed(Sprite& sprite) {
        sprite.Name = ClientConstants::ActivatedSmallButtonSpriteName;
    }
    static void SetSmallButtonGray(Sprite& sprite) {
        sprite.Name = ClientConstants::DeactivatedSmallButtonSpriteName;
    }
    static void SetSmallButtonGreen(Sprite& sprite) {
        sprite.Name = ClientConstants::ActivatedButtonSpriteName2;
    }
    // A small one of several, of which one is chosen and some may not be open.
    static void SetSmallChoice(Sprite& sprite, bool isChosen, bool isOpen) {
        sprite.Name = isChosen ? ClientConstants::HighlightedSmallButtonSpriteName
                      : isOpen ? ClientConstants::ActivatedSmallButtonSpriteName
                               : ClientConstants::DeactivatedSmallButtonSpriteName;
    }
    // Plus and minus.
    static void SetTopbarBuyButtonSprite(Sprite& sprite) { sprite.Name = "ui_img_topbar_buybutton"; }
    static void SetTopbarBuyButtonDisableSprite(Sprite& sprite) {
        sprite.Name = "ui_img_topbar_buybutton_disabled";
    }
    static void SetSubtractionButtonSprite(Sprite& sprite) { sprite.Name = "ui_img_subtractionbutton"; }
    static void SetSubtractionButtonDisableSprite(Sprite& sprite) {
        sprite.Name = "ui_img_subtractionbutton_disabled";
    }

    // --- Not used by the game yet
    static void SetCancelButtonSprite(Sprite& sprite) { sprite.Name = "ui_img_button_cancel"; }
    static void SetDivideButtonGreen(Sprite& sprite) {
        sprite.Name = ClientConstants::ActivatedButtonSpriteName2;
    }
    static bool IsDivideButtonYellow(const Sprite& sprite) {
        return sprite.Name == ClientConstants::ActivatedButtonSpriteName;
    }
    static bool IsButtonHighlighted(const Sprite& sprite) {
        return sprite.Name == ClientConstants::HighlightedButtonSpriteName;
    }
};

} // namespace inn
