// Which advent is on, and how far it has come. The device's clock decides: each answer is for the moment in
// which it is asked.
#pragma once

#include "data/quests/AdventSpecs.h"
#include "data/tables/SpecMap.h"

#include <string_view>

namespace inn {

class AdventSpecManager {
public:
    // Throws where the calendar has an advent that there is not, or a date that cannot be read.
    AdventSpecManager(std::string_view advents, std::string_view calendar);

    // Null where there is no such advent.
    const AdventSpec* FindByIndex(int index) const { return byID.Find(index); }

    inn::AdventStatus AdventDungeonStatus() const;
    // The advent that is on; -1 and null where none is.
    int AdventGroupID() const;
    const AdventSpec* CurrentSpec() const { return FindByIndex(AdventGroupID()); }
    // The run that began last, or the first one to come; null for an empty calendar.
    const AdventTimeSpec* CurrentTimeSpec() const;

    // When the phases of the advent that is on end. MinValue while none is.
    UTCDateTime FinishPrepareTime() const;
    UTCDateTime FinishDungeonTime() const;
    // When the next one begins. MinValue while one is on, and where none will come.
    UTCDateTime NextPrepareTime() const;

    // --- Not used by the game yet
    const AdventTimeSpec* FindTimeByIndex(int index) const;

private:
    SpecLoader<AdventSpec> advents;
    SpecMap<AdventSpec, &AdventSpec::UniqueID> byID{advents, Repeated::IsIgnored};
    SpecLoader<AdventTimeSpec> calendar;
};

} // namespace inn
