// The sprite of a class of heroes.
#pragma once

#include "data/heroes/HeroSpec.h"

#include <stdexcept>

namespace inn {

struct HeroClassIconImageNameProcedure {
    // Throws for what is none of the five classes.
    static const char* GetClassSpriteName(ClassType type) {
        switch (type) {
        case ClassType::Supporter: return "ui_img_classicon_healer";
        case ClassType::Dealer: return "ui_img_classicon_dealer";
        case ClassType::Tanker: return "ui_img_classicon_tanker";
        case ClassType::Archer: return "ui_img_classicon_archer";
        case ClassType::Magician: return "ui_img_classicon_magician";
        default: throw std::invalid_argument("Wrong Hero ClassType!");
        }
    }
    static const char* GetClassSpriteName(const HeroSpec& heroSpec) {
        return GetClassSpriteName(heroSpec.HeroClassType);
    }
};

} // namespace inn
