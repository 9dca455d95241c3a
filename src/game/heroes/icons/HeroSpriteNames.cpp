#include "heroes/icons/HeroSpriteNames.h"

#include "constants/Numbers.h"
#include "data/heroes/HeroSpec.h"
#include "foundation/text/Format.h"
#include "items/ItemSpriteNames.h"

#include <algorithm>
#include <cctype>

namespace inn {

static int GradeNumber(const HeroSpec& spec) { return static_cast<int>(spec.Grade) + 1; }

bool HonorHeroDataProcedure::IsHonorHero(const HeroSpec& spec) {
    const auto lower = [](unsigned char letter) { return std::tolower(letter); };
    return !std::ranges::search(spec.UniqueName.Value(), std::string_view("honor"), {}, lower).empty();
}

Rarity HeroGradeToRarityProcedure::HeroGradeToRarity(HeroGrade grade) {
    return grade >= HeroGrade::Grade1 && grade <= HeroGrade::Grade6 ? static_cast<Rarity>(grade)
                                                                    : Rarity::Grade1;
}

std::string HeroIconImageNameProcedure::HeroIconFrameName(const HeroSpec& spec) {
    return IconImageNameProcedure::FrameName(GradeNumber(spec), HonorHeroDataProcedure::IsHonorHero(spec));
}

std::string HeroIconImageNameProcedure::HeroGlowImageName(const HeroSpec& spec) {
    return IconImageNameProcedure::GlowName(GradeNumber(spec), HonorHeroDataProcedure::IsHonorHero(spec));
}

std::string HeroIconImageNameProcedure::HeroRaritySpriteName(const HeroSpec& spec) {
    return RarityIconNameProcedure::RaritySpriteName(
        HeroGradeToRarityProcedure::HeroGradeToRarity(spec.Grade), HonorHeroDataProcedure::IsHonorHero(spec));
}

std::string_view HeroIconImageNameProcedure::HeroIconDisabledFrameName(const HeroSpec& spec) {
    return HonorHeroDataProcedure::IsHonorHero(spec) ? HonorHeroIconDisabledFrameName()
                                                     : NormalHeroIconDisabledFrameName();
}

std::string BattlePowerTextProcedure::BattlePowerText(int battlePower) {
    return battlePower < ClientConstants::BattlePowerSimplifyLimit
               ? Format("{0:n0}", battlePower)
               : Format("{0:n0}[FF0000]K[-]", battlePower / ClientConstants::BattlePowerSimplifyUnit);
}

} // namespace inn
