/*
 * Turns the server's record of an item into a shared item and back, and keeps what is derived from
 * its kind. Unpack copies the fields and then calls Initialize, which looks the kind up and works
 * out the main value. Whatever needs the kind goes through BaseSpec and so throws while it is
 * unknown. Stack counts pass through setters that ignore a value they cannot accept.
 */
#include "data/items/ItemInstance.h"

#include "data/SpecManagers.h"
#include "data/formulas/Items.h"
#include "data/items/ItemGenSpecManager.h"

#include <algorithm>
#include <stdexcept>

namespace inn {

// A record need not name the options of an item that has none.
template <class T> static void TakePlaces(List<T>& places, const List<T>& packed) {
    if (!packed.IsMissing())
        places = packed.Copy();
}

std::shared_ptr<ItemInstance> ItemInstance::Unpack(const ItemInfo& packed) {
    const auto item = std::make_shared<ItemInstance>();
    item->InstanceID = packed.Id;
    item->BaseItemIndex = packed.BaseItemIndex;
    TakePlaces(item->Options, packed.Options);
    TakePlaces(item->OptionValues, packed.OptionValues);
    TakePlaces(item->OptionFixed, packed.OptionFixed);
    item->ReinforceLevel = packed.ReinforceLevel;
    // The server's count is taken even above MaxStack; a negative one leaves the stack at 0.
    item->SetStackCountBeyondMaxStack(packed.StackCount);
    item->isModifying = packed.IsModifying;
    item->IsLocked = packed.IsLocked;
    item->InnerGrade = packed.InnerGrade;
    item->MainValueFactor = packed.MainValueFactor;
    item->SuperGrandSlammerName = packed.SuperGrandSlammerName;
    item->AcquiredTime = packed.AcquiredTime;
    item->Initialize();
    return item;
}

ItemInfo ItemInstance::Pack() const {
    ItemInfo packed;
    CopyTo(packed);
    return packed;
}

// MainValue is left out because Unpack works it out again. OwnerHeroInstanceId and
// EquippedSlotIndex are not written either, so a copy made by way of a record starts without them.
void ItemInstance::CopyTo(ItemInfo& to) const {
    to.Id = InstanceID;
    to.BaseItemIndex = BaseItemIndex;
    to.Options = Options.Copy();
    to.OptionValues = OptionValues.Copy();
    to.OptionFixed = OptionFixed.Copy();
    to.ReinforceLevel = ReinforceLevel;
    to.StackCount = stackCount;
    to.IsLocked = IsLocked;
    to.InnerGrade = InnerGrade;
    to.MainValueFactor = MainValueFactor;
    to.SuperGrandSlammerName = SuperGrandSlammerName;
    to.AcquiredTime = AcquiredTime;
}

void ItemInstance::Initialize() {
    baseSpec = Specs().ItemGenSpec->FindBaseSpec(BaseItemIndex);
    // An unknown kind is no error here: the item keeps its fields and its old main value, and
    // HasBaseSpec tells the caller.
    if (!baseSpec)
        return;
    MainValue =
        CommonCalculator::CalculateItemMainValue(*baseSpec, ReinforceLevel, InnerGrade, MainValueFactor);
    AcquiredTime = UTCDateTime::Now();
}

void ItemInstance::ResetReinforceLevel(int level) {
    ReinforceLevel = level;
    // The main value depends on the level, so it would be out of date without this.
    Initialize();
}

const ItemGenBaseSpec& ItemInstance::BaseSpec() const {
    if (baseSpec)
        return *baseSpec;
    throw std::logic_error("The tables have no item " + std::to_string(BaseItemIndex) + ".");
}

// With a Price of 100 and a PriceBonus of 20, an item at level 3 sells for 160.
int ItemInstance::SellPrice() const { return BaseSpec().Price + BaseSpec().PriceBonus * ReinforceLevel; }

// Only this item's kind is looked up, so this throws if it is unknown, whatever the other item is.
bool ItemInstance::IsSameWith(const ItemInstance& other) const {
    return ItemGenSpecManager::IsEquipment(BaseSpec()) ? InstanceID == other.InstanceID
                                                       : BaseItemIndex == other.BaseItemIndex;
}

int ItemInstance::OptionCount() const {
    return Options.Count() -
           static_cast<int>(std::ranges::count(Options, ItemGenOptionSpec::InvalidOptionIndex));
}

// A count above the limit is ignored, not cut down: with a MaxStack of 99, setting 120 keeps the
// old count. Without a known kind there is no upper limit.
void ItemInstance::SetStackCount(int value) {
    if (!baseSpec || value <= baseSpec->MaxStack)
        SetStackCountBeyondMaxStack(value);
}

void ItemInstance::SetStackCountBeyondMaxStack(int value) {
    if (value >= 0)
        stackCount = value;
}

// A negative delta counts as 0 in both, so neither can do the work of the other. Both return the
// new count.
int ItemInstance::IncreaseStackCount(int delta) { return stackCount += std::max(delta, 0); }
int ItemInstance::DecreaseStackCount(int delta) { return stackCount -= std::max(delta, 0); }

std::optional<std::int64_t> ItemInstance::Check(int value, int mask, int shift) {
    if (value > mask)
        return std::nullopt;
    // Widened before the shift, so that the bits may land above the 32nd. Check(5, 15, 8) gives 5
    // * 256 = 1280, while Check(16, 15, 8) gives none.
    return static_cast<std::int64_t>(value & mask) << shift;
}

} // namespace inn
