#include "server/rules/Work.h"

#include "data/formulas/Heroes.h"
#include "data/formulas/Stages.h"
#include "data/formulas/Work.h"
#include "foundation/ListOf.h"
#include "server/game/Refuse.h"
#include "server/rules/Heroes.h"

namespace inn::server {

Workers Employ(Account& account, const List<std::int64_t>& ids, std::int64_t ownerId,
               ServerFailureType wrongCount) {
    const Workers workers = IdleHeroes(account, ids);
    Require(!workers.empty() && std::ssize(workers) <= WorkEstimate::MaxWorkers, wrongCount);
    for (HeroInfo* const hero : workers)
        hero->OwnerPartyID = ownerId;
    return workers;
}

void Dismiss(Account& account, const List<std::int64_t>& ids) {
    for (HeroInfo* const hero : OwnHeroes(account, ids))
        hero->OwnerPartyID = 0;
}

List<std::int64_t> IdsOf(const Workers& workers) { return ListOf(workers, &HeroInfo::InstanceID); }

double ProductionPower(const Workers& workers, HeroMasteryType mastery) {
    double power = 0;
    for (const HeroInfo* const hero : workers)
        power += CommonCalculator::GetProductionPower(CommonCalculator::GetHeroMasteryPoint(mastery, *hero),
                                                      hero->ReinfoceLevel);
    return power;
}

WorkEstimate Estimate(const WorkTerms& terms, const Workers& workers, HeroMasteryType mastery) {
    const auto estimate =
        WorkEstimate::Of(terms, ProductionPower(workers, mastery), static_cast<int>(workers.size()));
    Require(!estimate.IsEndless(), ServerFailureType::HeroActingPowerIsLow);
    return estimate;
}

const LevelInfo* FindFloor(const Account& account, LevelType type) {
    for (const auto& [id, floor] : account.Info.LevelInventory)
        if (floor.SpecName == CommonCalculator::GetLevelSpecNameFromInnLevelType(type))
            return &floor;
    return nullptr;
}

LevelInfo& OwnFloor(Account& account, LevelType type) {
    const std::int64_t id = Need(FindFloor(account, type), ServerFailureType::NoLevel).InstanceID;
    return account.Info.LevelInventory[std::to_string(id)];
}

} // namespace inn::server
