// Small displays that the windows about items share.
#pragma once

#include "engine/ui/Label.h"
#include "engine/ui/Sprite.h"
#include "items/Items.h"
#include "wire/types/Items.h"

#include <span>
#include <vector>

namespace inn {

class StandardIconDefaultHolders;
class StandardIconHandler;
struct ItemDropSetSpec;

// Who can wear it: UI2/Item/EquipableClasses.
class UiEquipableClassHelper : public Component {
public:
    NAMED_MEMBER_ENUM(Alignment, Left, Right, Center);

    std::vector<Ref<Sprite>> EquipableClasses; // five, unless there is the label
    OptionalRef<Label> AllEquipableLabel;      // in place of as many classes as there are sprites
    Alignment Align = Alignment::Left;

    void UpdateFrom(const ItemInstance& item);
};

// What it sells for: UI2/Item/SalePrice.
class UiEquipSalePriceHelper : public Component {
public:
    Ref<Label> PriceLabel;

    void UpdateFrom(const ItemInstance& item, int count);
};

// How likely a catalyst brings one quality.
class CatalystPerformanceDescriptionItem : public Component {
public:
    Ref<Sprite> InnerGradeMark;
    Ref<Label> Probability;

    void SetDescription(ItemInnerGrade grade, Rarity catalystGrade);
    void Clear(ItemInnerGrade grade);
    void SetGradeMark(ItemInnerGrade grade);
};

struct RewardIconProcedure {
    // The first item of every set, then the second of each, up to the fourth. A set may be null.
    static std::vector<const ItemGenBaseSpec*>
    GetItemBaseSpecs(std::span<const ItemDropSetSpec* const> dropSets);
    static void SetItem(StandardIconHandler& icon, const ItemGenBaseSpec& itemSpec);

    // --- Not used by the game yet
    static void InitIconsWithDropSets(StandardIconDefaultHolders& iconHolders,
                                      std::span<const ItemDropSetSpec* const> dropSets);
};

} // namespace inn
