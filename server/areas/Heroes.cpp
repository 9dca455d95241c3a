// What a player does with one hero: locks it, dresses it, makes it the mascot, turns it into another.
#include "server/rules/Heroes.h"

#include "data/constants/SharedConstants.h"
#include "data/constants/VornhollowConstants.h"
#include "data/formulas/HeroGrowth.h"
#include "data/formulas/Items.h"
#include "data/heroes/HeroSpecManager.h"
#include "data/items/ItemGenEnumExtentions.h"
#include "data/items/ItemSpecs.h"
#include "server/game/Routes.h"
#include "server/rules/Items.h"
#include "server/rules/Missions.h"
#include "server/rules/Money.h"

namespace inn::server {

namespace {

using Failure = ServerFailureType;

// Changes single heroes and the mascot on the player's account. Equipment moves between the
// inventory and a hero's EquipmentsPacked: PutOn takes a piece out of the inventory, and TakeOff
// puts the worn one back for a price. Transform and ReceiveKeys both spend a ticket through
// UseTicket, so one ticket gives either a new hero or keys. Transform empties the slots itself,
// without TakeOff and its price.
void SetHeroLock(Player& player, const HeroLockInfo& request) {
    OwnHero(player.Account, request.HeroID).IsLocked = request.IsLock;
}

void CheckHireNotice(Player& player, const HireNotiCheckInfo& request) {
    OwnHero(player.Account, request.HeroID).IsHiredNotiSeen = true;
}

void SetMascot(Player& player, const AccountMascotInfo& mascot) {
    AccountInfo& info = player.Account.Info;
    // A set is unlocked up to a grade: whoever has it at one grade may also show it at a lower
    // one.
    const AccountMascotInfo& unlocked =
        Need(info.AccountMascotUnlockState.Find(mascot.SetID), Failure::NotUnlocked);
    Require(mascot.Grade <= unlocked.Grade, Failure::NotUnlocked);
    // Compared before the assignment below, which would make both sides equal. Sending the present
    // mascot again is accepted but is no deed.
    if (mascot.SetID != info.AccountMascot->SetID || mascot.Grade != info.AccountMascot->Grade)
        ReportDeed(player.Account, PubRareRequestMissionType::ChangeMascot);
    info.AccountMascot = mascot;
}

// --- Equipment

Record<ItemInfo>& SlotOf(HeroInfo& hero, int slot) {
    // Slots come from requests as plain numbers, so both ends are checked before one is used as an
    // index.
    Require(slot >= 0 && slot < hero.EquipmentsPacked.Count(), Failure::InvalidEquipSlotIndex);
    return hero.EquipmentsPacked[slot];
}

// Back into the inventory, however full. It costs gold unless the successor is at least as rare.
void TakeOff(Account& account, Record<ItemInfo>& slot, const ItemGenBaseSpec* successor) {
    // The price is worked out while the piece is still in the slot, because its kind and reinforce
    // level are read from there. A null successor means that nothing takes its place.
    Pay(account, CostType::Gold,
        CommonCalculator::EquipReleaseGoldCost(&ItemSpec(slot->BaseItemIndex), successor,
                                               slot->ReinforceLevel));
    // The exchange leaves the slot empty as it hands the piece over, so the piece does not stay on
    // the hero as well.
    PutEquipment(account, *std::exchange(slot, {}));
}

void PutOn(Account& account, HeroInfo& hero, int slot, std::int64_t itemID) {
    Record<ItemInfo>& worn = SlotOf(hero, slot);
    ItemInfo piece = TakeEquipment(account, itemID);
    const ItemGenBaseSpec& kind = ItemSpec(piece.BaseItemIndex);
    // The slot decides which type of piece fits, whatever place the client gave the item in its
    // list.
    Require(ItemGenEnumExtentions::ToSlotType(kind.ItemSubCategory) ==
                SharedConstants::HeroEquipmentSlotTypeInfo.at(slot),
            Failure::ItemSlotType);
    Require(CommonCalculator::CanWear(SpecOf(hero).HeroClassType, kind), Failure::ItemClassType);
    // The new kind goes along because the price of taking off the old piece depends on it. The
    // slot is empty afterwards and ready for the new piece.
    if (worn)
        TakeOff(account, worn, &kind);
    worn = std::move(piece);
    CountMission(account, QuestMissionTypes::EquipCount);
}

void Equip(Player& player, const ItemEquipInfo& request) {
    HeroInfo& hero = OwnHero(player.Account, request.HeroID);
    // The place in the list is the slot, and 0 leaves a slot as it is: {0, 71, 0} changes slot 1
    // alone. It does not undress the hero; Unequip does that.
    for (int slot = 0; slot < request.ItemIDs.Count(); ++slot)
        if (request.ItemIDs[slot] != 0)
            PutOn(player.Account, hero, slot, request.ItemIDs[slot]);
}

void Unequip(Player& player, const ItemUnequipInfo& request) {
    Record<ItemInfo>& worn = SlotOf(OwnHero(player.Account, request.HeroID), request.EquippedItemIndex);
    // TakeOff reads the piece through the slot, so an empty slot has to be refused first.
    Require(!worn.IsMissing(), Failure::NoTargetItem);
    TakeOff(player.Account, worn, nullptr);
}

// --- Transformation. Two lines of heroes have a ticket for it, which can be given back for keys instead.

void UseTicket(AccountInfo& info, const HeroInfo& hero) {
    const std::string& name = hero.UniqueName;
    // The start of the hero's name picks the ticket. Other heroes leave the pointer null, which
    // Need refuses below.
    bool* const hasTicket = name.starts_with("38_")   ? &info.HasLambertTransformTicket
                            : name.starts_with("97_") ? &info.HasWrenTransformTicket
                                                      : nullptr;
    // Reads the ticket and clears it in one step. An old value of false means that there was none
    // to spend.
    Require(std::exchange(Need(hasTicket, Failure::HeroTransformNotSupportedHero), false),
            Failure::HeroTransformNoTicket);
}

HeroTransformKeyReceiveResultInfo ReceiveKeys(Player& player,
                                              const HeroTransformKeyReceiveRequestInfo& request) {
    // The hero only decides which ticket is spent and is itself left unchanged.
    UseTicket(player.Account.Info, OwnHero(player.Account, request.HeroInstanceID));
    const int keys = VornhollowConstants.DungeonKeyCountByNotTransforming;
    Grant(player.Account, CostType::SummonPoint, keys);
    return {keys};
}

// It keeps its id, and with that its places in parties, and all its levels.
HeroTransformResultInfo Transform(Player& player, const HeroTransformRequestInfo& request) {
    Account& account = player.Account;
    HeroInfo& hero = IdleHero(account, request.HeroInstanceID);
    UseTicket(account.Info, hero);
    const HeroSpec& from = SpecOf(hero);
    // A temporary hero that has just the target's name is enough for SpecOf to find its spec.
    const HeroSpec& to = SpecOf({.UniqueName = request.TargetUniqueName});
    Require(to.IsCollectable, Failure::HeroTransformNotSupportedHero);
    // Compares addresses: the same spec object means the same hero.
    Require(&to != &from, Failure::HeroTransformSameHero);
    Require(to.Grade == from.Grade, Failure::HeroTransformDifferentGrade);
    Require(to.EvolutionLevel == from.EvolutionLevel, Failure::HeroTransformDifferentEvolutionLevel);

    List<ItemInfo> unequipped = Empty;
    // All worn pieces go back without a charge. The target's class is not compared with the old
    // one, and what a hero can wear depends on its class.
    for (Record<ItemInfo>& worn : hero.EquipmentsPacked)
        if (worn)
            unequipped.Add(PutEquipment(account, *std::exchange(worn, {})));
    hero.UniqueName = to.UniqueName;
    // Skills are built anew for the target at the old skill level, but at least 1: level 4 stays
    // 4, and 0 becomes 1.
    hero.HeroSkill = CommonCalculator::GetSkillsOfHero(to, std::max(hero.HeroSkill->SkillLevel, 1));
    // Comes after the new name and skills are set, so that the hero is collected as what it has
    // become.
    Collect(account, hero);
    return {hero, unequipped};
}

const Routes heroes{
    {&services::Hero::SetHeroLock, &SetHeroLock},
    {&services::Hero::HireNotifyCheck, &CheckHireNotice},
    {&services::Account::SetAccountMascot, &SetMascot},
    {&services::Item::Equip, &Equip},
    {&services::Item::Unequip, &Unequip},
    {&services::HeroTransform::KeyReceive, &ReceiveKeys},
    {&services::HeroTransform::Transform, &Transform},
};

} // namespace

} // namespace inn::server
