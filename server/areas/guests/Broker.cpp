// The mercenary broker takes heroes for good, with what they wear, and pays honor points.
#include "data/formulas/Heroes.h"
#include "data/formulas/Missions.h"
#include "data/heroes/HeroSpec.h"
#include "data/rooms/GuestRules.h"
#include "data/rooms/MercenaryBrokerSpecManager.h"
#include "server/game/CatchUp.h"
#include "server/game/Routes.h"
#include "server/rules/Heroes.h"
#include "server/rules/Missions.h"
#include "server/rules/Money.h"

namespace inn::server {

namespace {

using enum ServerFailureType;

// Stats are worked out by the client alone, so its word holds for a condition on one, as it does for a
// battle.
void CheckHero(const HeroInfo& hero, const MercenaryBrokerSpec& offer) {
    const HeroSpec& spec = SpecOf(hero);
    Require(!hero.IsLocked, MercenaryBroker_HeroIsLocked);
    Require(GuestRules::AcceptsGrade(offer, spec.Grade), MercenaryBroker_WrongHeroGrade);
    for (const auto& [type, value] :
         {std::pair(offer.Condition1, offer.ConditionValue1), {offer.Condition2, offer.ConditionValue2}})
        Require(GuestRules::MeetsCondition(type, value, spec, hero.CurrentLevel).value_or(true),
                MercenaryBroker_NotMatchedHero);
}

MercenaryTradeResultInfo Trade(Player& player, const MercenaryTradeRequestInfo& request) {
    Account& account = player.Account;
    Require(account.Info.MercenaryBroker->TradeIds.Contains(request.TradeId), MercenaryBroker_NeedUpdateList);
    const MercenaryBrokerSpec& offer = Need(Specs().MercenaryBrokerSpec).GetSpec(request.TradeId);
    const std::vector<HeroInfo*> heroes = IdleHeroes(account, request.HeroListToTrade);
    Require(!heroes.empty(), NoHero);
    Require(account.Info.HeroInventory.Count() - std::ssize(heroes) >= GuestRules::MinimumResidentHeroCount,
            MercenaryBroker_MinimumHeroCountLimit);

    MercenaryTradeResultInfo reward;
    std::vector<std::int64_t> ids;
    for (const HeroInfo* const hero : heroes) {
        CheckHero(*hero, offer);
        reward.HonorPoint +=
            CommonCalculator::TradeHeroRewardHonorPoint(offer, SpecOf(*hero).Grade, hero->ReinfoceLevel);
        ids.push_back(hero->InstanceID);
    }
    for (const std::int64_t id : ids)
        RemoveHero(account, id);
    Grant(account, CostType::Mileage, reward.HonorPoint);
    ReportDeed(account, PubRareRequestMissionType::ReturnHero);
    return reward;
}

// Clients show only the offer that is always on the list.
void RenewList(Player& player) {
    const UTCDateTime now = UTCDateTime::Now();
    auto& broker = player.Account.Info.MercenaryBroker;
    if (Specs().MercenaryBrokerSpec && broker->NextUpdateTime <= now)
        broker = MercenaryBrokerInfo{{Specs().MercenaryBrokerSpec->GetAlwaysOnListSpec().UniqueID},
                                     CommonCalculator::NextDailyMissionStartTime(now)};
}

const CatchUp list{{.Timers = &RenewList}};

const Routes broker{
    {&services::MercenaryBroker::Trade, &Trade},
};

} // namespace

} // namespace inn::server
