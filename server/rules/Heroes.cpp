/*
 * Looks up, creates, grants and removes the heroes of an account. The lookups build on each other:
 * SpareHero adds the lock check to IdleHero, which adds the party check to OwnHero, and a failed
 * check refuses the request. A new hero comes from NewHero without an owner; Grant gives it an id,
 * stores it and enters it in the collection. The inventory is keyed by the id as text, and the
 * hero carries the same id as a number.
 */
#include "server/rules/Heroes.h"

#include "data/SpecManagers.h"
#include "data/formulas/Events.h"
#include "data/formulas/HeroGrowth.h"
#include "data/heroes/HeroSpecManager.h"
#include "engine/records/Clone.h"
#include "server/game/Refuse.h"
#include "server/rules/AddOnce.h"
#include "server/rules/Missions.h"

#include <algorithm>

namespace inn::server {

namespace {

using Failure = ServerFailureType;

// The lookup is passed in, so owned and idle heroes share one loop and each keeps its own
// refusals. For the ids 5, 0, 7 it returns two heroes; 5, 0, 5 is refused.
std::vector<HeroInfo*> Each(HeroInfo& (*find)(Account&, std::int64_t), Account& account,
                            const List<std::int64_t>& ids) {
    std::vector<HeroInfo*> heroes;
    for (const std::int64_t id : ids) {
        if (id == 0)
            continue;
        HeroInfo* const hero = &find(account, id);
        // Comparing addresses is enough, since the same id leads to the same entry of the
        // inventory.
        Require(!std::ranges::count(heroes, hero), Failure::DuplicatedSelection);
        heroes.push_back(hero);
    }
    return heroes;
}

const HeroSpec& SpecNamed(std::string_view uniqueName) {
    const HeroSpecManager& heroes = Need(Specs().HeroSpec);
    // Asked first, so that an unknown name becomes a refusal before FindByName is called.
    Require(heroes.ContainsHeroSpecByName(uniqueName), Failure::NoSpec);
    return heroes.FindByName(uniqueName);
}

// Runs when a hero has just reached its highest level. The set holds names, so a second hero of
// the same name raises the counters again but adds nothing to the set.
void CountMaxLevel(Account& account, const HeroInfo& hero) {
    AccountInfo& info = account.Info;
    CountMission(account, QuestMissionTypes::MaxLevelHeroCount);
    if (CommonCalculator::IsEventActivated(info.EventInfo, LimitedEventType::HeroMaxLevel,
                                           UTCDateTime::Now()))
        ++info.HeroMaxLevelCount;
    AddOnce(info.MaxLevelHeroSet, hero.UniqueName);
}

} // namespace

HeroInfo& OwnHero(Account& account, std::int64_t id) {
    return Need(account.Info.HeroInventory.Find(std::to_string(id)), Failure::NoHero);
}

HeroInfo& IdleHero(Account& account, std::int64_t id) {
    HeroInfo& hero = OwnHero(account, id);
    Require(hero.OwnerPartyID == 0, Failure::BusyHero);
    return hero;
}

std::vector<HeroInfo*> OwnHeroes(Account& account, const List<std::int64_t>& ids) {
    return Each(&OwnHero, account, ids);
}

std::vector<HeroInfo*> IdleHeroes(Account& account, const List<std::int64_t>& ids) {
    return Each(&IdleHero, account, ids);
}

HeroInfo& SpareHero(Account& account, std::int64_t id) {
    HeroInfo& hero = IdleHero(account, id);
    Require(!hero.IsLocked, Failure::TrainingRoom_HeroIsLocked);
    return hero;
}

const HeroSpec& SpecOf(const HeroInfo& hero) { return SpecNamed(hero.UniqueName); }

HeroInfo NewHero(std::string_view uniqueName) {
    const HeroSpec& spec = SpecNamed(uniqueName);
    // The spec's own spelling of the name is kept. A MinLevel of 0 still starts the hero at level
    // 1.
    return {.UniqueName = spec.UniqueName,
            .CurrentLevel = std::max(spec.MinLevel, 1),
            .HeroSkill = CommonCalculator::GetSkillsOfHero(spec, 1)};
}

HeroInfo& Grant(Account& account, const HeroInfo& hero) {
    const std::int64_t id = NewInstanceId(account);
    // The id and time are set on the stored copy; the hero passed in stays as it was.
    HeroInfo& hired = account.Info.HeroInventory[std::to_string(id)] = Clone(hero);
    hired.InstanceID = id;
    hired.AcquiredTime = UTCDateTime::Now();
    // One place for each slot type, so that a slot type can serve as an index even if the source
    // hero had fewer places.
    hired.EquipmentsPacked.Edit().resize(static_cast<std::size_t>(ItemSlotType::MAX));
    Collect(account, hired);
    return hired;
}

void Collect(Account& account, const HeroInfo& hero) {
    const HeroSpec& spec = SpecOf(hero);
    AddOnce(account.Info.CollectedHeroSet, spec.UniqueName);
    CommonCalculator::UnlockMascot(account.Info.AccountMascotUnlockState, spec);
}

void RemoveHero(Account& account, std::int64_t id) {
    // Comes first, so that an unknown id is refused before buffs and parties are touched.
    Require(account.Info.HeroInventory.Remove(std::to_string(id)), Failure::NoHero);
    account.Info.BedroomBuffs.Remove(id);
    const auto leave = [id](auto& parties) {
        for (auto& [partyId, party] : parties.Copy()) {
            // The cells are walked in a copy, because Remove changes the list itself.
            for (const auto& [cell, member] : party.HeroList.Copy())
                if (member == id)
                    party.HeroList.Remove(cell);
            if (party.HeroList.IsEmpty())
                parties.Remove(partyId);
        }
    };
    leave(account.Info.PartyInfo);
    leave(account.Info.InfinitePartyInfo);
}

// Handlers call the one in Mail.h, which adds the reward for the highest level.
void GiveHeroExp(Account& account, HeroInfo& hero, std::int64_t exp) {
    const HeroSpec& spec = SpecOf(hero);
    // A hero already at the top leaves here. Without this, every further gift of experience would
    // pass the check below and count the hero again.
    if (hero.CurrentLevel >= spec.MaxLevel)
        return;
    CommonCalculator::AddHeroExp(spec, hero.CurrentLevel, hero.CurrentExp, exp);
    if (hero.CurrentLevel == spec.MaxLevel)
        CountMaxLevel(account, hero);
}

} // namespace inn::server
