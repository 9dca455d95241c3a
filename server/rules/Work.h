// What all timed work shares: cooking, alchemy, modification, floors, beds, machines and expeditions.
//
//     const auto cooks = Employ(account, request.WorkersID, workId);
//     const WorkEstimate estimate = Estimate(terms, cooks, HeroMasteryType::Cook);
//     Pay(account, CostType::Gold, estimate.totalGoldCost);
//     …
//     PayToFinish(account, work.EndTime, request.UseGem); // or PayOfferToFinish: rules/Money.h
//     Dismiss(account, work.WorkersID);
#pragma once

#include "data/formulas/WorkEstimate.h"
#include "server/accounts/Account.h"
#include "server/game/Refuse.h"
#include "wire/types/Failures.h"
#include "wire/types/Heroes.h"
#include "wire/types/Levels.h"

#include <vector>

namespace inn::server {

using Workers = std::vector<HeroInfo*>;

// Binds one to five idle heroes to a work, or to the floor that holds them: a hero does one thing at a time.
Workers Employ(Account& account, const List<std::int64_t>& ids, std::int64_t ownerId,
               ServerFailureType wrongCount = ServerFailureType::InvalidHero);
void Dismiss(Account& account, const List<std::int64_t>& ids);
List<std::int64_t> IdsOf(const Workers& workers);

// Frees a bed or a game machine, and its hero. Returns the use that has ended.
template <class Uses> auto Vacate(Account& account, Uses& uses, int index, ServerFailureType isFree) {
    const auto use = Need(uses.Find(index), isFree);
    uses.Remove(index);
    Dismiss(account, {use.UsingHeroId});
    return use;
}

double ProductionPower(const Workers& workers, HeroMasteryType mastery);
// Refuses a work that would never end.
WorkEstimate Estimate(const WorkTerms& terms, const Workers& workers, HeroMasteryType mastery);

// The first is null for a floor that the inn lacks; the second refuses it.
const LevelInfo* FindFloor(const Account& account, LevelType type);
LevelInfo& OwnFloor(Account& account, LevelType type);

} // namespace inn::server
