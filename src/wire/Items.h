// Items and what is done with them in the inventory and at the blacksmith's.
#pragma once

#include "engine/records/List.h"
#include "engine/records/Map.h"
#include "engine/records/Record.h"
#include "engine/records/Text.h"
#include "foundation/time/UTCDateTime.h"
#include "wire/types/Items.h"

#include <cstdint>

namespace inn {

// An item: a single piece of equipment, or a stack of anything else.
struct ItemInfo {
    std::int64_t Id = 0;
    int BaseItemIndex = 0;
    // the option rows by slot, with their values and whether a modification leaves them alone
    List<int> Options;
    List<float> OptionValues;
    List<bool> OptionFixed;
    int ReinforceLevel = 0;
    int StackCount = 0;
    bool IsModifying = false;
    bool IsLocked = false;
    int ReinforcePoint = 0;
    ItemInnerGrade InnerGrade{}; // its quality, which the game shows as a word before the name
    float MainValueFactor = 0;
    Text SuperGrandSlammerName; // the champion whose rune this is
    UTCDateTime AcquiredTime;
};

// Wearing and keeping.

// Dresses a hero.
struct ItemEquipInfo {
    std::int64_t HeroID = 0;
    List<std::int64_t> ItemIDs; // one for each slot, 0 where nothing changes
};

// Takes off what a hero wears in one slot.
struct ItemUnequipInfo {
    std::int64_t HeroID = 0;
    int EquippedItemIndex = 0;
};

// Guards an item against being sold or broken down, or lifts the guard.
struct LockItemRequestInfo {
    std::int64_t InstanceID = 0;
    bool IsLocked = false;
};

// Whether the item is guarded now.
struct LockItemResultInfo {
    std::int64_t InstanceID = 0;
    bool IsLocked = false;
};

// Buys more room in one inventory.
struct ExtendInventoryRequestInfo {
    InventoryType TargetInventoryType{};
};

// Selling, breaking down, changing into others.

// Sells pieces of equipment.
struct SaleInventoryEquipItemsRequestInfo {
    List<std::int64_t> EquipItemInstanceIdList;
};

// Sells stackable items; the two lists go together.
struct SaleInventoryMiscItemsRequestInfo {
    List<int> MiscItemUniqueIndexList;
    List<int> MiscItemCountList;
};

// The gold after a sale, and what the sale has brought.
struct SaleInventoryResultInfo {
    std::int64_t FinalGolds = 0;
    int TotalSellPrice = 0;
    float SellPriceBonus = 0;
};

// Breaks equipment down.
struct DisassembleEquipmentsRequestInfo {
    List<std::int64_t> DisassembleEquipmentIdList;
};

// The materials won, as counts by item.
struct DisassembledEquipmentsInfo {
    Map<int, int> ResultMaterials;
};

// Changes gemstones into others; the two lists go together.
struct GemstoneTransformRequestInfo {
    List<int> MiscItemUniqueIndexList;
    List<int> MiscItemCountList;
};

// The gemstones won; the two lists go together.
struct GemstoneTransformResultInfo {
    List<int> ResultCount;
    List<int> ResultItemIndex;
};

// Using up.

// Uses one item of a stack, or all of it.
struct UseItemRequestInfo {
    int UsingItemIndex = 0;
    bool UseAll = false;
};

struct UseItemResultInfo {
    bool IsSuccess = false;
    bool UseAll = false;
};

// Restores stamina with one item of a stack, or all of it.
struct UseStaminaItemRequestInfo {
    int UsingItemIndex = 0;
    bool UseAll = false;
};

struct UseStaminaItemResultInfo {
    bool IsSuccess = false;
    bool UseAll = false;
    int UsingItemIndex = 0;
    int StaminaGained = 0;
    int CurrentStamina = 0;
};

// Starts or prolongs a time of more experience.
struct UseExpBoostItemRequestInfo {
    int UsingItemIndex = 0;
    bool UseAll = false;
};

struct UseExpBoostItemResultInfo {
    int ExpBoostValue = 0;
    bool UseAll = false;
    UTCDateTime NewEndTime;
};

// Starts or prolongs a time of more gold.
struct UseGoldBoostItemRequestInfo {
    int UsingItemIndex = 0;
    bool UseAll = false;
};

struct UseGoldBoostItemResultInfo {
    int GoldBoostValue = 0;
    bool UseAll = false;
    UTCDateTime NewEndTime;
};

// The blacksmith.

// Reinforces a piece of equipment with materials, given as counts by item.
struct ReinforceEquipmentRequestInfo {
    std::int64_t EquipmentId = 0;
    int NewReinforceLevel = 0;
    Map<int, int> UsedMaterials;
};

// The reinforced piece and its price in gold.
struct ReinforceEquipmentPermitInfo {
    int UseGold = 0;
    Record<ItemInfo> ReulstItem;
};

// Draws a new quality for an item with the help of a catalyst.
struct ReclassifyRequestInfo {
    std::int64_t ItemInstanceID = 0;
    int CatalystSpecIndex = 0;
};

// Has workers draw new options for a piece of equipment. Fixed options stay.
struct ModifyWorkBeginRequestInfo {
    bool IsEquipped = false;
    std::int64_t OwnerHeroId = 0;
    int EquippedSlotIndex = 0;
    std::int64_t ItemInstanceID = 0;
    List<bool> OptionFixedStatus;
    int WorkbenchIndex = 0;
    List<std::int64_t> WorkersID;
};

// A modification under way at a workbench.
struct ModifyWorkInfo {
    std::int64_t InstanceID = 0;
    int UsedGold = 0;
    bool IsEquipped = false;
    std::int64_t OwnerHeroId = 0;
    int EquippedSlotIndex = 0;
    std::int64_t ItemInstanceID = 0;
    List<bool> OptionFixedStatus;
    List<std::int64_t> WorkersID;
    inn::Rarity Rarity{};
    bool IsHonor = false;
    int WorkDurationInSecond = 0;
    UTCDateTime StartTime;
    UTCDateTime FinishTime;
    int WorkbenchIndex = 0;
};

// Breaks a modification off; the piece stays as it was.
struct ModifyWorkCancelRequestInfo {
    std::int64_t WorkID = 0;
};

// Fetches the modified piece. Gems pay for the time that is left.
struct ModifyWorkCompleteRequestInfo {
    std::int64_t WorkID = 0;
    int UseGem = 0;
};

// The modified piece.
struct ModifyWorkCompletePermitInfo {
    Record<ItemInfo> Modified;
    List<bool> OldOptionFixedInfo;
    int UsedGem = 0;
};

// Shared with the server, but neither sent nor received by this client.

// --- Not used by the game yet

struct ItemSynthesisRequestInfo {
    std::int64_t TargetID = 0;
    List<std::int64_t> MaterialItemIDList;
};

struct ModifyWorkBoostRequestInfo {
    std::int64_t WorkID = 0;
};

} // namespace inn
