#include "items/ItemSpriteNames.h"

#include "data/items/ItemInstance.h"
#include "foundation/text/Unicode.h"

#include <algorithm>

namespace inn {

static std::string GradeSpriteName(int grade, bool isHonor, const char* part) {
    return "ui_icon_rarity_grade" + std::to_string(std::max(grade, 1)) + (isHonor ? "_h_" : "_") + part;
}

static int GradeOf(const ItemInstance& item) { return static_cast<int>(item.ItemRarity()) + 1; }

std::string IconImageNameProcedure::FrameName(int grade, bool isHonor) {
    return GradeSpriteName(grade, isHonor, "frame");
}

std::string IconImageNameProcedure::GlowName(int grade, bool isHonor) {
    return GradeSpriteName(grade, isHonor, "bg");
}

std::string IconImageNameProcedure::DisabledFrameName(bool isHonor) {
    return isHonor ? "ui_icon_frame_honor_gray" : "ui_icon_frame_normal_gray";
}

std::string ItemIconImageNameProcedure::ItemIconFrameName(const ItemInstance& item) {
    return IconImageNameProcedure::FrameName(GradeOf(item), item.BaseSpec().IsHonor);
}

std::string ItemIconImageNameProcedure::ItemGlowImageName(const ItemInstance& item) {
    return IconImageNameProcedure::GlowName(GradeOf(item), item.BaseSpec().IsHonor);
}

std::string ItemIconImageNameProcedure::ItemRaritySpriteName(const ItemInstance& item) {
    return RarityIconNameProcedure::RaritySpriteName(item.ItemRarity(), item.BaseSpec().IsHonor);
}

std::string ItemIconImageNameProcedure::ItemIconDisabledFrameName(const ItemInstance& item) {
    return IconImageNameProcedure::DisabledFrameName(item.BaseSpec().IsHonor);
}

std::string RarityIconNameProcedure::RaritySpriteName(Rarity rarity, bool isHonor) {
    return "ui_icon_rarity_" + ToLower(ToText(rarity)) + (isHonor ? "_h" : "");
}

std::string EquipmentInnerGradeSpriteNameProcedure::GetInnerGradeSpriteName(ItemInnerGrade grade) {
    constexpr const char* letters[] = {"q", "d", "c", "b", "a", "s", "sr"};
    const auto place = static_cast<std::size_t>(grade);
    return std::string("ui_img_grade_") + letters[place < std::size(letters) ? place : 0];
}

} // namespace inn
