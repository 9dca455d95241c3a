// The restaurant, the alchemy room and the blacksmith's each keep one labor party for all their works, in
// AccountData. It comes with the first work's heroes and goes with the last.
//
//     RoomLabor::Blacksmith.AddLaborParty(work);
#pragma once

#include "facilities/labor/HeroLaborEventParty.h"
#include "wire/types/Levels.h"

namespace inn {

class AccountData;

struct RoomLabor {
    using Work = std::shared_ptr<const TimedWork>;
    static const RoomLabor Restaurant, Alchemy, Blacksmith;

    // Both throw without a work. The heroes arrive some frames later; those who were waiting when it ends
    // leave the work's list of workers.
    void AddLaborParty(Work work) const;
    void CompleteLaborParty(const Work& work) const;
    // After the login: the works that still run, one after the other.
    template <class Works> void InitializeLaborParty(const Works& works) const {
        Initialize({works.begin(), works.end()});
    }

    HeroLaborEventType Type;
    LevelType Floor;
    std::shared_ptr<HeroLaborEventParty> AccountData::* Slot;
    std::string_view Name, CompleteTag; // in errors

private:
    void Initialize(std::vector<Work> works) const;
    Routine Join(WorkerList workers) const;
};

} // namespace inn
