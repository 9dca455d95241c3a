// What all timed work shares: cooking, alchemy, modification, floors, beds, machines and expeditions. The
// server starts a work and ends it; in between the client only reads its times against the corrected clock.
#pragma once

#include "engine/records/List.h"
#include "foundation/time/UTCDateTime.h"
#include "heroes/HeroActionTypeStatus.h"
#include "heroes/HeroLists.h"
#include "wire/types/Heroes.h"

#include <cstdint>

namespace inn {

struct WorkTime {
    UTCDateTime StartTime;
    UTCDateTime FinishTime;

    TimeSpan GetRemainTime() const; // below zero once it is finished
    bool IsFinished() const;
    float Progress() const; // from 0 to 1
    // At least 1 until a second after its end, and then 0.
    int ImmediateEndRequireGemCost() const;

    // --- Not used by the game yet
    void BoostTime(int seconds) { FinishTime = FinishTime.AddSeconds(-seconds); }
    void UpdateEndTime(UTCDateTime newTime) { FinishTime = newTime; }
};

// Shared with whoever was handed it.
using WorkerList = List<std::shared_ptr<HeroData>>;

// A work that has an id of its own. Its manager holds it by std::shared_ptr, since a row may outlast it.
struct TimedWork : WorkTime {
    std::int64_t InstanceID = 0;
    WorkerList Workers = Empty; // in the order in which the player has placed them
};

struct WorkerProcedure {
    static WorkerList Find(const List<std::int64_t>& ids); // throws for one that is not the player's
    static List<std::int64_t> IdsOf(const WorkerList& workers);
    static double ProductionPower(const WorkerList& workers, HeroMasteryType mastery);

    // Busy with that, and held by the work or floor of that id, until they are released.
    static WorkerList Engage(const List<std::int64_t>& ids, HeroActionType action, std::int64_t ownerID);
    static void Release(const WorkerList& workers, HeroActionType action);
};

} // namespace inn
