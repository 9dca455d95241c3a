#include "server/rules/Heroes.h"

#include "data/SpecManagers.h"
#include "data/formulas/Events.h"
#include "data/heroes/HeroSpecManager.h"
#include "data/world/PlayerLevelSpecManagers.h"
#include "engine/records/Clone.h"
#include "server/game/Refuse.h"
#include "server/rules/Missions.h"

#include <algorithm>

namespace inn::server {

namespace {

using Failure = ServerFailureType;

std::vector<HeroInfo*> Each(HeroInfo& (*find)(Account&, std::int64_t), Account& account,
                            const List<std::int64_t>& ids) {
    std::vector<HeroInfo*> heroes;
    for (const std::int64_t id : ids) {
        if (id == 0)
            continue;
        HeroInfo* const hero = &find(account, id);
        Require(!std::ranges::count(heroes, hero), Failure::DuplicatedSelection);
        heroes.push_back(hero);
    }
    return heroes;
}

const HeroSpec& SpecNamed(std::string_view uniqueName) {
    const HeroSpecManager& heroes = Need(Specs().HeroSpec);
    Require(heroes.ContainsHeroSpecByName(uniqueName), Failure::NoSpec);
    return heroes.FindByName(uniqueName);
}

SkillInfo FirstSkills(const HeroSpec& spec) {
    SkillInfo skills{.SkillLevel = 1, .ActiveSkillNames = Empty, .PassiveSkillIDs = Empty};
    for (const Text& name : spec.SkillSpecNames) {
        if (!CommonCalculator::IsEmptyOrNoneString(name))
            skills.ActiveSkillNames.Add(name);
    }
    // One comes with every second step of evolution.
    for (int place = 0; place < std::min<int>(spec.EvolutionLevel / 2, std::ssize(spec.PassiveSkillIDs));
         ++place) {
        if (const int id = spec.PassiveSkillIDs[static_cast<std::size_t>(place)]; id > 0)
            skills.PassiveSkillIDs.Add(id);
    }
    return skills;
}

// 0 where the table ends.
std::int64_t ExpToLeave(int level, HeroGrade grade) {
    const LevelUpSpec* const next = Need(Specs().LevelUp).GetExp(level + 1);
    if (!next)
        return 0;
    switch (grade) {
    case HeroGrade::Grade1: return next->Exp1;
    case HeroGrade::Grade2: return next->Exp2;
    case HeroGrade::Grade3: return next->Exp3;
    case HeroGrade::Grade5: return next->Exp5;
    default: return next->Exp4;
    }
}

void AddOnce(List<Text>& names, const Text& name) {
    if (!names.Contains(name))
        names.Add(name);
}

void CountMaxLevel(Account& account, const HeroInfo& hero) {
    AccountInfo& info = account.Info;
    CountMission(account, QuestMissionTypes::MaxLevelHeroCount);
    if (CommonCalculator::IsEventActivated(info.EventInfo, LimitedEventType::HeroMaxLevel,
                                           UTCDateTime::Now()))
        ++info.HeroMaxLevelCount;
    // TODO(social): mail HeroFirstMaxLevelGemRewardCount gems, or HeroRepeated… where the set has the name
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
    return {.UniqueName = spec.UniqueName,
            .CurrentLevel = std::max(spec.MinLevel, 1),
            .HeroSkill = FirstSkills(spec)};
}

HeroInfo& Grant(Account& account, const HeroInfo& hero) {
    const std::int64_t id = NewInstanceId(account);
    HeroInfo& hired = account.Info.HeroInventory[std::to_string(id)] = Clone(hero);
    hired.InstanceID = id;
    hired.AcquiredTime = UTCDateTime::Now();
    hired.EquipmentsPacked.Edit().resize(static_cast<std::size_t>(ItemSlotType::MAX));
    Collect(account, hired);
    return hired;
}

void Collect(Account& account, const HeroInfo& hero) {
    const HeroSpec& spec = SpecOf(hero);
    AddOnce(account.Info.CollectedHeroSet, spec.UniqueName);
    AccountMascotInfo& mascot = account.Info.AccountMascotUnlockState[spec.SetID];
    mascot = {spec.SetID, std::max(mascot.Grade, spec.Grade)};
}

void GiveHeroExp(Account& account, HeroInfo& hero, std::int64_t exp) {
    const HeroSpec& spec = SpecOf(hero);
    while (exp > 0 && hero.CurrentLevel < spec.MaxLevel) {
        const std::int64_t need = ExpToLeave(hero.CurrentLevel, spec.Grade);
        const std::int64_t lacking = need - hero.CurrentExp;
        if (need <= 0 || exp < lacking) {
            hero.CurrentExp = need <= 0 ? 0 : hero.CurrentExp + exp;
            return;
        }
        exp -= lacking;
        hero.CurrentExp = 0;
        if (++hero.CurrentLevel == spec.MaxLevel)
            CountMaxLevel(account, hero);
    }
}

} // namespace inn::server
