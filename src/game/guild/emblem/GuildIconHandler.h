// A guild's emblem, or its flag: UI2/GuildIcon, as large as its widget. A part that this client has no
// picture for is left out.
#pragma once

#include "engine/core/Component.h"
#include "engine/records/Text.h"
#include "engine/ui/PictureWidget.h"
#include "foundation/Names.h"

namespace inn {

class GuildIconHandler : public Component {
public:
    static constexpr int LogosOfABackground = 100; // a logo is its background times this, plus its foreground

    Ref<PictureWidget> BackgroundTexture, ForegroundTexture;

    void UpdateFrom(int logoID);
    void UpdateFrom(const Text& countryCode);
    int LogoID() const { return logoID; }
    const Text& CountryCode() const { return countryCode; }

private:
    int logoID = 0;
    Text countryCode;
};

} // namespace inn
