/*
 * Draws a logo id as two layered pictures, or a country code as a flag on the background layer,
 * and remembers the value even if there is no picture for it.
 */
#include "guild/emblem/GuildIconHandler.h"

#include "app/GameInstance.h"
#include "app/assets/Textures.h"
#include "constants/ClientConstants.h"
#include "engine/core/Bindable.h"
#include "foundation/text/Format.h"

#include <algorithm>

namespace inn {

using namespace ClientConstants;

BINDABLE(GuildIconHandler, Component, BackgroundTexture, ForegroundTexture);

static void ShowPart(PictureWidget& widget, std::string_view nameFormat, int index, int count) {
    const bool isKnown = index >= 0 && index < count;
    // An unknown part turns transparent and keeps its old picture, so no texture is asked for by a
    // name that is out of range.
    widget.Alpha = isKnown ? 1 : 0;
    if (isKnown)
        widget.Picture = LoadIcon(Format(nameFormat, index));
}

void GuildIconHandler::UpdateFrom(int logo) {
    logoID = logo;
    // The parts are judged apart: 1205 gives background 12 and foreground 5, and either can show
    // without the other.
    ShowPart(*BackgroundTexture, TextureNameFormat_GuildLogoBG, logo / LogosOfABackground,
             MaxGuildLogoBackgroundCount);
    ShowPart(*ForegroundTexture, TextureNameFormat_GuildLogoFG, logo % LogosOfABackground,
             MaxGuildLogoForegroundCount);
}

void GuildIconHandler::UpdateFrom(const Text& code) {
    countryCode = code;
    const bool isKnown = std::ranges::count(AvailableGuildCountryCodes, std::string_view(code)) > 0;
    BackgroundTexture->Alpha = isKnown ? 1 : 0;
    // A flag uses one layer only, so the foreground of a logo shown earlier must be hidden.
    ForegroundTexture->Alpha = 0;
    if (isKnown)
        BackgroundTexture->Picture = LoadIcon(Format(TextureNameFormat_CountryFlag, code));
}

} // namespace inn
