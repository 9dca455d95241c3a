// One item that the player owns or is shown: a piece of equipment, a rune, or a stack of anything else.
//
// It is held by std::shared_ptr: lists, the slots of heroes and windows show the same item, so that each
// of them sees a change. What the server tells of it, an ItemInfo, becomes an item by Unpack; a copy is
// made by Unpack(item.Pack()). Its kind is looked up in the tables, which may lack it.
#pragma once

#include "data/items/ItemSpecs.h"
#include "engine/records/List.h"
#include "foundation/time/UTCDateTime.h"
#include "wire/Items.h"

#include <cstdint>
#include <memory>
#include <optional>

namespace inn {

class ItemInstance {
public:
    static std::shared_ptr<ItemInstance> Unpack(const ItemInfo& packed);

    ItemInstance() = default;
    ItemInstance(const ItemInstance&) = delete;
    ItemInstance& operator=(const ItemInstance&) = delete;

    std::int64_t InstanceID = 0; // the server's; stacks that came together share it
    int BaseItemIndex = 0;       // its kind
    // By place: the row of the option, its value, and whether a modification leaves it alone.
    List<int> Options{0, 0, 0, 0};
    List<float> OptionValues{0, 0, 0, 0};
    List<bool> OptionFixed{false, false, false, false};
    int ReinforceLevel = 0;
    float MainValue = 0; // follows from its kind, level and quality, see Initialize
    std::int64_t OwnerHeroInstanceId = 0;
    int EquippedSlotIndex = 0;
    ItemInnerGrade InnerGrade{};
    float MainValueFactor = 0;
    Text SuperGrandSlammerName; // the champion whose rune it is
    UTCDateTime AcquiredTime;   // when this device learned of it
    bool IsLocked = false;

    // Looks its kind up, and works its main value out. To be called when what that depends on has changed.
    void Initialize();
    void ResetReinforceLevel(int level);

    bool HasBaseSpec() const { return baseSpec != nullptr; }
    // Its kind. Throws where the tables lack it, as does all that depends on it.
    const ItemGenBaseSpec& BaseSpec() const;
    Rarity ItemRarity() const { return BaseSpec().Rarity; }
    int SellPrice() const; // of one
    // The same piece of equipment, or any stack of the same kind.
    bool IsSameWith(const ItemInstance& other) const;

    int OptionCount() const;
    bool HasOption() const { return OptionCount() > 0; }

    // A count that cannot be changes nothing.
    int StackCount() const { return stackCount; }
    void SetStackCount(int value);
    void SetStackCountBeyondMaxStack(int value); // for a count that is only shown
    int IncreaseStackCount(int delta);
    int DecreaseStackCount(int delta);

    // While the blacksmith changes its options.
    bool IsModifying() const { return isModifying; }
    void ModifyBegin() { isModifying = true; }
    void ModifyDone() { isModifying = false; }

    ItemInfo Pack() const;
    void CopyTo(ItemInfo& to) const;

    // A value at its place among the bits of a larger one; none where it is above the mask.
    static std::optional<std::int64_t> Check(int value, int mask, int shift);

private:
    const ItemGenBaseSpec* baseSpec = nullptr;
    int stackCount = 0;
    bool isModifying = false;
};

} // namespace inn
