/*
 * Changes the equipment, hit points and experience of a HeroData in place, and keeps the account's
 * inventory and counters in step with it. A worn item is linked both ways: the slot holds the
 * item, and the item names its hero and slot, so both sides change together. Equipping moves an
 * item out of the inventory and unequipping moves it back. Gained experience may end in a mission
 * count and an effect over the hero's head.
 */
#include "heroes/HeroProcedure.h"

#include "app/account/LimitedEvents.h"
#include "app/account/PlayerData.h"
#include "battle/skills/ActiveSkillController.h"
#include "data/formulas/Events.h"
#include "data/formulas/HeroGrowth.h"
#include "data/items/ItemInstance.h"
#include "foundation/Rounding.h"
#include "foundation/time/TimeManager.h"
#include "heroes/HeroData.h"
#include "items/ItemInventoryData.h"
#include "quests/missions/MissionManager.h"
#include "world/actors/HeroActor.h"
#include "world/markers/HeadEvent.h"

#include <algorithm>
#include <stdexcept>

namespace inn {

namespace {

// Overwrites the slot without touching the item that was in it, whose owner id and slot index stay
// as they were. The index must lie within Equipments, and the item must not be null.
void Wear(HeroData& hero, const std::shared_ptr<ItemInstance>& item, int index) {
    hero.Equipments[index] = item;
    item->OwnerHeroInstanceId = hero.InstanceID;
    item->EquippedSlotIndex = index;
}

} // namespace

// --- Equipment

void HeroProcedure::EquipItems(HeroData& heroData, const List<Record<ItemInfo>>& equipmentsPacked) {
    // The position in the packed list is the slot: of three entries with an invalid middle one,
    // slots 0 and 2 are filled and slot 1 stays null. Earlier items are dropped, not returned to
    // the inventory.
    heroData.Equipments.Edit().assign(equipmentsPacked.Count(), nullptr);
    for (int index = 0; index < equipmentsPacked.Count(); ++index)
        if (const ItemInfo& packed = *equipmentsPacked[index];
            packed.BaseItemIndex != ItemGenBaseSpec::InvalidIndex)
            Wear(heroData, ItemInstance::Unpack(packed), index);
}

void HeroProcedure::EquipItem(HeroData& heroData, std::shared_ptr<ItemInstance> equipment, int index) {
    Wear(heroData, equipment, index);
    Player().InventoryData->RemoveItem(equipment);
}

std::shared_ptr<ItemInstance> HeroProcedure::UnequipItem(HeroData& heroData, int index) {
    // A copy of the pointer, so that the item outlives the clearing of its slot and can be
    // returned.
    const std::shared_ptr<ItemInstance> item = heroData.Equipments[index];
    if (!item)
        return nullptr;
    // The owner id is what tells that nobody wears it, since index 0 is also the first slot.
    item->OwnerHeroInstanceId = 0;
    item->EquippedSlotIndex = 0;
    Player().InventoryData->AddItem(item, false);
    heroData.Equipments[index] = nullptr;
    return item;
}

// --- Hit points

void HeroProcedure::ModifylHp(HeroData& heroData, float value) {
    ActorParameter& stats = heroData.Parameters;
    // With a maximum of 100, 30 HP and -50 give -20, held at 0; 90 HP and 25 give 115, held at
    // 100.
    stats.CurHP = std::min(std::max<std::int64_t>(stats.CurHP + Truncated(value), 0), stats.MaxHP());
}

void HeroProcedure::ModifyCurrentHP(HeroData& hero, std::int64_t newHP) { hero.Parameters.CurHP = newHP; }

void HeroProcedure::ReadyForBattle(HeroData& hero) {
    hero.Parameters.CurHP = hero.Parameters.MaxHP();
    hero.ActiveSkillController->Clear();
}

// --- Experience

std::int64_t HeroProcedure::BaseExpNeededToLevelUp(const HeroData& heroData) {
    return CommonCalculator::GetHeroExpToLevelUp(*heroData.HeroSpec, heroData.CurrentLevel);
}

std::vector<std::int64_t> HeroProcedure::HandleExpGained(HeroData& heroData, std::int64_t baseExpGained) {
    if (heroData.IsBeyondMaxLevel())
        return {};
    // Kept because AddHeroExp moves CurrentLevel and CurrentExp forward itself.
    const int levelBefore = heroData.CurrentLevel;
    auto needed = CommonCalculator::AddHeroExp(*heroData.HeroSpec, heroData.CurrentLevel, heroData.CurrentExp,
                                               baseExpGained);
    // A hero already beyond the last level returned above, so the mission counts only the gain
    // that crosses it.
    if (heroData.IsBeyondMaxLevel())
        Player().MissionManager->AddMissionCount(QuestMissionTypes::MaxLevelHeroCount, 1);
    if (heroData.Actor)
        heroData.Actor->TavernHeadEvent->NotificationEffectManager.Create(
            heroData.CurrentLevel > levelBefore ? NotificationEffectType::LevelUp
                                                : NotificationEffectType::GainExp);
    return needed;
}

// Bypasses HandleExpGained: no mission is counted and no effect is shown.
void HeroProcedure::ForceToLevelUp(HeroData& heroData) {
    if (heroData.IsBeyondMaxLevel())
        throw std::logic_error("Cannot force to level up hero who already in max level.");
    ++heroData.CurrentLevel;
    heroData.CurrentExp = 0;
}

bool HeroProcedure::CanRecruit(const HeroData& hero) { return hero.OwnerPartyID == 0; }

void HeroMaxLevelEventController::UpdateHeroMaxLevelEventProgress(const HeroData& targetHero) {
    if (!targetHero.IsMaxLevelReached())
        return;
    AccountData& account = Player().AccountData;
    if (IsEventOn(LimitedEventType::HeroMaxLevel))
        ++account.HeroMaxLevelCount;
    // Keyed by the name of the spec, so two heroes of one kind make one entry.
    if (!account.MaxLevelHeroSet.Contains(targetHero.HeroSpec->UniqueName))
        account.MaxLevelHeroSet.Add(targetHero.HeroSpec->UniqueName);
}

} // namespace inn
