// The numbers and words of a fight, over one who is still there to show them.
#pragma once

#include "battle/overhead/DamageTextManager.h"
#include "heroes/HeroData.h"

namespace inn {

inline void ShowNumber(HeroData& hero, std::int64_t value, DamageTextManager::TextType type) {
    if (DamageTextManager::Manager && hero.Actor)
        DamageTextManager::Manager->CreateDamageText(hero, value, type);
}

inline void ShowWord(HeroData& hero, DamageText::Type word) {
    if (DamageTextManager::Manager && hero.Actor)
        DamageTextManager::Manager->CreateText(hero, word);
}

} // namespace inn
