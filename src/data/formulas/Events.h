// What the server's events of limited time say. Neither the events nor the one asked for need be there:
// what is missing has no value and never runs.
#pragma once

#include "data/tables/SpecItemStringNullChecker.h"
#include "foundation/time/UTCDateTime.h"
#include "wire/Quests.h"

#include <string_view>

namespace inn::CommonCalculator {

UTCDateTime EventBeginTime(const Record<EventInfo>& eventInfo, LimitedEventType eventType);
UTCDateTime EventEndTime(const Record<EventInfo>& eventInfo, LimitedEventType eventType);
bool IsEventActivated(const Record<EventInfo>& eventInfo, LimitedEventType eventType, UTCDateTime now);
int GetEventValue(const Record<EventInfo>& eventInfo, LimitedEventType eventType);
// Empty where the event has no name in that language.
Text GetEventName(const Record<EventInfo>& eventInfo, LimitedEventType eventType, LanguageType language);

// --- Not used by the game yet

// isNone is the one way to ask.
inline bool IsEmptyOrNoneString(std::string_view data) { return SpecItemStringNullChecker::isNone(data); }

} // namespace inn::CommonCalculator
