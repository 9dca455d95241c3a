#include "facilities/labor/TimedWork.h"

#include "app/account/PlayerData.h"
#include "data/formulas/Work.h"
#include "foundation/ListOf.h"
#include "foundation/Rounding.h"
#include "foundation/time/TimeManager.h"
#include "heroes/HeroData.h"
#include "heroes/HeroDataManager.h"

namespace inn {

// --- Time

TimeSpan WorkTime::GetRemainTime() const { return FinishTime - TimeManager::Now(); }

bool WorkTime::IsFinished() const { return FinishTime <= TimeManager::Now(); }

float WorkTime::Progress() const {
    const double left = GetRemainTime().TotalSeconds(), total = (FinishTime - StartTime).TotalSeconds();
    return left <= 0 ? 1 : static_cast<float>(1 - left / std::max(total, left));
}

int WorkTime::ImmediateEndRequireGemCost() const {
    return CommonCalculator::GetImmediatelyCompleteGemCost(Truncated(GetRemainTime().TotalSeconds()));
}

// --- Workers

WorkerList WorkerProcedure::Find(const List<std::int64_t>& ids) {
    WorkerList workers = Empty;
    for (const std::int64_t id : ids)
        workers.Add(Player().HeroManager->FindById(id));
    return workers;
}

List<std::int64_t> WorkerProcedure::IdsOf(const WorkerList& workers) {
    return ListOf(workers, &HeroData::InstanceID);
}

double WorkerProcedure::ProductionPower(const WorkerList& workers, HeroMasteryType mastery) {
    double power = 0;
    for (const auto& hero : workers)
        power += hero->ProductionPower(mastery);
    return power;
}

WorkerList WorkerProcedure::Engage(const List<std::int64_t>& ids, HeroActionType action,
                                   std::int64_t ownerID) {
    const WorkerList workers = Find(ids);
    for (const auto& hero : workers) {
        hero->OwnerPartyID = ownerID;
        hero->ActionType.AddActionType(action);
    }
    return workers;
}

void WorkerProcedure::Release(const WorkerList& workers, HeroActionType action) {
    for (const auto& hero : workers) {
        hero->OwnerPartyID = 0;
        hero->ActionType.ClearActionType(action);
    }
}

} // namespace inn
