// Which sprites frame and mark an item. Heroes take the names by grade, too.
#pragma once

#include "items/Items.h"
#include "wire/types/Items.h"

#include <string>

namespace inn {

// Grades count from 1; anything below is the first.
struct IconImageNameProcedure {
    static std::string FrameName(int grade, bool isHonor);
    static std::string GlowName(int grade, bool isHonor);
    static std::string DisabledFrameName(bool isHonor);

    static std::string NormalIconFrameName(int grade) { return FrameName(grade, false); }
    static std::string NormalGlowImageName(int grade) { return GlowName(grade, false); }

    // --- Not used by the game yet
    static std::string HonorIconFrameName(int grade) { return FrameName(grade, true); }
    static std::string HonorGlowImageName(int grade) { return GlowName(grade, true); }
};

struct ItemIconImageNameProcedure {
    static std::string ItemIconFrameName(const ItemInstance& item);
    static std::string ItemGlowImageName(const ItemInstance& item);
    static std::string ItemRaritySpriteName(const ItemInstance& item);

    // --- Not used by the game yet
    static std::string ItemIconDisabledFrameName(const ItemInstance& item);
    static std::string HonorItemIconDisabledFrameName() {
        return IconImageNameProcedure::DisabledFrameName(true);
    }
    static std::string NormalItemIconDisabledFrameName() {
        return IconImageNameProcedure::DisabledFrameName(false);
    }
};

struct RarityIconNameProcedure {
    static std::string RaritySpriteName(Rarity rarity, bool isHonor = false);
};

struct EquipmentInnerGradeSpriteNameProcedure {
    static std::string GetInnerGradeSpriteName(ItemInnerGrade grade); // a question mark for none
};

} // namespace inn
