// What each day of the calendars brings: the usual one, that of an event, and the one for returning players.
#pragma once

#include "data/rewards/AttendSpec.h"
#include "data/tables/SpecOfLevel.h"

#include <span>
#include <string_view>

namespace inn {

class AttendSpecManager {
public:
    AttendSpecManager(std::string_view usual, std::string_view event, std::string_view comeback)
        : usual(usual), event(event), comeback(comeback) {}

    // They throw where the calendar has no such day.
    const AttendSpec& Get(int day) const { return usual.GetSpec(day); }
    const AttendSpec& EventGet(int day) const { return event.GetSpec(day); }
    const AttendSpec& ComebackGet(int day) const { return comeback.GetSpec(day); }

    std::span<const AttendSpec> GetAll() const { return usual.Rows(); }

    // --- Not used by the game yet
    std::span<const AttendSpec> EventGetAll() const { return event.Rows(); }
    std::span<const AttendSpec> ComebackGetAll() const { return comeback.Rows(); }

private:
    SpecByLevel<AttendSpec, &AttendSpec::Day> usual, event, comeback;
};

} // namespace inn
