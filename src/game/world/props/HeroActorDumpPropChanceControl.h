// Counts the gold and gems that heroes have dropped, and stops them at the day's limit. It begins with the
// account's counts. Game().DumpPropControl.
#pragma once

#include "data/formulas/TouchDrops.h"
#include "foundation/time/TimeManager.h"

namespace inn {

class HeroActorDumpPropChanceControl {
public:
    void Init(int goldDroppedCount, int gemDroppedCount, UTCDateTime lastGoldDropTime,
              UTCDateTime lastGemDropTime) {
        gold = {goldDroppedCount, lastGoldDropTime};
        gems = {gemDroppedCount, lastGemDropTime};
    }

    bool CanDropGold() { return gold.IsBelow(TouchGoldLimit); }
    bool CanDropGem() { return gems.IsBelow(TouchGemLimit); }
    void AddGoldDropCount() { gold = {gold.Count + 1, TimeManager::Now()}; }
    void AddGemDropCount() { gems = {gems.Count + 1, TimeManager::Now()}; }

private:
    struct Drops {
        int Count = 0;
        UTCDateTime Last;

        // Only a count that is at the limit begins again.
        bool IsBelow(TouchDropLimit limit) {
            const UTCDateTime reset =
                TimeManager::GetMidnightOfDate(TimeManager::ServerNow()).AddHours(limit.ResetHour);
            if (Count >= limit.MostInADay && Last < reset && reset < TimeManager::Now())
                Count = 0;
            return Count < limit.MostInADay;
        }
    };

    Drops gold, gems;
};

} // namespace inn
