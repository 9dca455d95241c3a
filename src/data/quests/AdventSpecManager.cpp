/*
 * Works out from the calendar and the clock which advent is on, its phase and when phases end or
 * begin. The constructor derives both opening times of each run once; the queries compare them
 * with the current time and keep no state. AdventDungeonStatus is the base: AdventGroupID, and
 * through it CurrentSpec and the finish times, depend on it.
 */
#include "data/quests/AdventSpecManager.h"

namespace inn {

AdventSpecManager::AdventSpecManager(std::string_view advents, std::string_view calendar)
    : advents(advents), calendar(calendar) {
    // The parameter hides the member of the same name, hence this->. The rows are changed in
    // place, and byID must already be built from the advents.
    for (AdventTimeSpec& run : this->calendar.Rows()) {
        run.AdventPrepareOpenTime = UTCDateTime::Parse(run.AdventOpenDate);
        // With 24 hours to prepare and 72 of dungeon, a run that opens at hour 0 has its dungeon
        // from hour 24 to hour 96.
        run.AdventDungeonOpenTime =
            run.AdventPrepareOpenTime.AddHours(byID.At(run.AdventIndex).PreparatoryTime);
    }
}

const AdventTimeSpec* AdventSpecManager::FindTimeByIndex(int index) const {
    return calendar.FirstWhere([index](const AdventTimeSpec& run) { return run.AdventIndex == index; });
}

AdventStatus AdventSpecManager::AdventDungeonStatus() const {
    // The time is taken once, so all rows are judged by the same moment. Both ends count as on.
    const auto isOn = [now = UTCDateTime::Now()](UTCDateTime start, int hours) {
        return start <= now && now <= start.AddHours(hours);
    };
    for (const AdventTimeSpec& run : calendar.Rows()) {
        const AdventSpec& advent = byID.At(run.AdventIndex);
        // Asked before the preparation because the two share the instant at which one ends and the
        // other starts; the dungeon wins it.
        if (isOn(run.AdventDungeonOpenTime, advent.AdventTime))
            return AdventStatus::Dungeon;
        if (isOn(run.AdventPrepareOpenTime, advent.PreparatoryTime))
            return AdventStatus::Prepare;
    }
    return AdventStatus::Invalid;
}

int AdventSpecManager::AdventGroupID() const {
    int advent = -1;
    if (AdventDungeonStatus() == AdventStatus::Invalid)
        return advent;
    // The last row that has begun wins, by place and not by date, so the calendar must be in order
    // of time.
    for (const AdventTimeSpec& run : calendar.Rows()) {
        if (run.AdventPrepareOpenTime <= UTCDateTime::Now())
            advent = run.AdventIndex;
    }
    return advent;
}

const AdventTimeSpec* AdventSpecManager::CurrentTimeSpec() const {
    // Null for an empty calendar, but then the loop has no rows and does not dereference it.
    const AdventTimeSpec* current = calendar.OfLevel(1);
    for (const AdventTimeSpec& run : calendar.Rows()) {
        if (run.AdventPrepareOpenTime <= UTCDateTime::Now() &&
            run.AdventPrepareOpenTime > current->AdventPrepareOpenTime)
            current = &run;
    }
    return current;
}

UTCDateTime AdventSpecManager::FinishPrepareTime() const {
    const AdventSpec* const advent = CurrentSpec();
    // An advent that is on implies a calendar with rows, so CurrentTimeSpec is not null here.
    return advent ? CurrentTimeSpec()->AdventPrepareOpenTime.AddHours(advent->PreparatoryTime)
                  : UTCDateTime::MinValue();
}

// Already answers during the preparation, since the dungeon's opening time is known in advance.
UTCDateTime AdventSpecManager::FinishDungeonTime() const {
    const AdventSpec* const advent = CurrentSpec();
    return advent ? CurrentTimeSpec()->AdventDungeonOpenTime.AddHours(advent->AdventTime)
                  : UTCDateTime::MinValue();
}

UTCDateTime AdventSpecManager::NextPrepareTime() const {
    // Takes the first row still to come, which is the nearest only when the calendar is in order
    // of time.
    const AdventTimeSpec* const next = calendar.FirstWhere(
        [](const AdventTimeSpec& run) { return run.AdventPrepareOpenTime > UTCDateTime::Now(); });
    return next && AdventDungeonStatus() == AdventStatus::Invalid ? next->AdventPrepareOpenTime
                                                                  : UTCDateTime::MinValue();
}

} // namespace inn
