// What frames a hero's face wherever it is shown, and how its power is written.
#pragma once

#include "wire/types/Heroes.h"
#include "wire/types/Items.h"

#include <string>
#include <string_view>

namespace inn {

struct HeroSpec;

struct HonorHeroDataProcedure {
    static bool IsHonorHero(const HeroSpec& spec); // by its name; it has frames and stars of its own
};

struct HeroGradeToRarityProcedure {
    static Rarity HeroGradeToRarity(HeroGrade grade); // Grade1 for all above Grade6
};

struct HeroIconImageNameProcedure {
    static std::string HeroIconFrameName(const HeroSpec& spec);
    static std::string HeroGlowImageName(const HeroSpec& spec);
    static std::string HeroRaritySpriteName(const HeroSpec& spec);
    static std::string_view HeroIconDisabledFrameName(const HeroSpec& spec);

    static std::string_view NormalHeroIconFrameName() { return "ui_icon_frame_normal"; }
    static std::string_view NormalHeroIconDisabledFrameName() { return "ui_icon_frame_normal_gray"; }
    static std::string_view HonorHeroIconDisabledFrameName() { return "ui_icon_frame_honor_gray"; }

    // --- Not used by the game yet
    static std::string_view HonorHeroIconFrameName() { return "ui_icon_frame_honor"; }
};

struct BattlePowerTextProcedure {
    static std::string BattlePowerText(int battlePower); // from a million on in thousands, with a red K
};

} // namespace inn
