/*
 * Changes the fields of a hero that must agree with each other, and picks a skill that can be used
 * now. Taking a bed or a game machine sets the object, the room's id in OwnerPartyID and the
 * action type; the matching clear undoes all three. Skills come from HeroSkill and are filtered by
 * MayUse and IsCooledDown, which ask the actor. ToHeroInfo packs the record for sending.
 */
#include "heroes/HeroData.h"

#include "app/account/PlayerData.h"
#include "battle/skills/ActiveSkillController.h"
#include "data/formulas/Heroes.h"
#include "data/formulas/Work.h"
#include "data/items/ItemInstance.h"
#include "data/skills/SkillSpecs.h"
#include "engine/core/Engine.h"
#include "engine/core/Random.h"
#include "foundation/time/TimeManager.h"
#include "wire/Heroes.h"

#include <algorithm>

namespace inn {

HeroData::HeroData(const inn::HeroSpec& spec, const Record<SkillInfo>& skillInfo)
    : HeroSpec(&spec), HeroSkill(spec, skillInfo) {
    SetHeroType(spec);
    // The controller gets a reference to a hero whose members are all built, but which no
    // shared_ptr owns yet: shared_from_this() would still throw here.
    ActiveSkillController.Make(*this);
}

void HeroData::SetHeroType(const inn::HeroSpec& spec) {
    // The minimum of the physical attack alone decides: 12 gives Physical, 0 gives Magical.
    HeroType = spec.PhysicalAtkMin != 0 ? HeroType::Physical : HeroType::Magical;
}

const Text& HeroData::OwnerAccountName() {
    if (ownerAccountName.IsEmpty())
        ownerAccountName = Player().AccountData.UserName();
    return ownerAccountName;
}

int HeroData::EquipedItemsCount() const {
    return Equipments.Count() - static_cast<int>(std::ranges::count(Equipments, nullptr));
}

double HeroData::ProductionPower(HeroMasteryType work) const {
    const int mastery = CommonCalculator::GetHeroMasteryPoint(work, *HeroSpec, CurrentLevel);
    return CommonCalculator::GetProductionPower(mastery, ReinforceLevel);
}

// --- What keeps it busy

void HeroData::SetUsingBed(Ref<Bed> bed, std::int64_t bedroomID) {
    UsingBed = bed;
    OwnerPartyID = bedroomID;
    ActionType.AddActionType(HeroActionType::InBed);
}

void HeroData::ClearUsingBed() {
    // OwnerPartyID is shared with the game machine and whatever else holds a hero, and is zeroed
    // whoever set it: call this while the bed still holds the hero.
    OwnerPartyID = 0;
    UsingBed = nullptr;
    ActionType.ClearActionType(HeroActionType::InBed);
}

void HeroData::SetUsingGameMachine(Ref<GameMachine> gameMachine, std::int64_t gameRoomID) {
    UsingGameMachine = gameMachine;
    OwnerPartyID = gameRoomID;
    ActionType.AddActionType(HeroActionType::GameMachineUsing);
}

void HeroData::ClearUsingGameMachine() {
    OwnerPartyID = 0;
    UsingGameMachine = nullptr;
    ActionType.ClearActionType(HeroActionType::GameMachineUsing);
}

void HeroData::SetInterruptFlag(InterruptType flag, std::any param) {
    // Flag and parameter are both stored before the event fires, so listeners read a matching
    // pair.
    InterruptFlag = flag;
    InterruptParam = std::move(param);
    OnSetInterruptFlag();
}

void HeroData::FreeFromInterrupt() {
    InterruptFlag = InterruptType::None;
    OnSetInterruptFlag();
}

// --- Skills

const SkillSpec* HeroData::FindUsableSkill(SkillType type) const {
    if (!MayUse(type))
        return nullptr;
    std::vector<const SkillSpec*> usable;
    for (const SkillSpec* const skill : HeroSkill.ActiveSkills())
        if (skill && skill->Type == type && IsCooledDown(*skill))
            usable.push_back(skill);
    // With three candidates a draw of 7 gives index 7 % 3 = 1. The test for an empty list comes
    // first, as a remainder by 0 is undefined.
    return usable.empty() ? nullptr : usable[Engine::Current().SharedRandom().Next() % usable.size()];
}

const SkillSpec* HeroData::FindUsableSkill(std::string_view skillName) const {
    const SkillSpec* const skill = HeroSkill.ActiveSkill(skillName);
    return skill && MayUse(skill->Type) && IsCooledDown(*skill) ? skill : nullptr;
}

HeroInfo HeroInfoExtensions::ToHeroInfo(const HeroData& heroData) {
    List<Record<ItemInfo>> equipment = Empty;
    // An empty slot becomes an empty record instead of being left out, so the position in the list
    // still tells the slot.
    for (const auto& item : heroData.Equipments)
        equipment.Add(item ? Record(item->Pack()) : Record<ItemInfo>());
    return {.InstanceID = heroData.InstanceID,
            .UniqueName = heroData.HeroSpec->UniqueName,
            .CurrentLevel = heroData.CurrentLevel,
            .CurrentExp = heroData.CurrentExp,
            .ReinfoceLevel = heroData.ReinforceLevel,
            .LastDungeonTimeString = TimeManager::ToString(heroData.LastDungeonTime),
            .PinIndex = heroData.PinIndex,
            .HiredTimeStampString = TimeManager::ToString(heroData.HiredTimeStamp),
            .IsHiredNotiSeen = heroData.IsHired,
            .OwnerPartyID = heroData.OwnerPartyID,
            .EquipmentsPacked = equipment,
            .HeroSkill = heroData.HeroSkill.GenSkillInfo()};
}

} // namespace inn
