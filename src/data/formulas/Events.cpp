#include "data/formulas/Events.h"

namespace inn::CommonCalculator {

UTCDateTime EventBeginTime(const Record<EventInfo>& eventInfo, LimitedEventType eventType) {
    const auto target = eventInfo->TargetEventInfo(eventType);
    return eventInfo && !target ? UTCDateTime::MaxValue() : target->EventBeginTime;
}

UTCDateTime EventEndTime(const Record<EventInfo>& eventInfo, LimitedEventType eventType) {
    return eventInfo->TargetEventInfo(eventType)->EventEndTime;
}

bool IsEventActivated(const Record<EventInfo>& eventInfo, LimitedEventType eventType, UTCDateTime now) {
    return eventInfo->TargetEventInfo(eventType)->IsEventActivated(now);
}

int GetEventValue(const Record<EventInfo>& eventInfo, LimitedEventType eventType) {
    return eventInfo->TargetEventInfo(eventType)->EventValue;
}

Text GetEventName(const Record<EventInfo>& eventInfo, LimitedEventType eventType, LanguageType language) {
    const auto target = eventInfo->TargetEventInfo(eventType);
    const Text* const name = target->EventName.Find(language);
    return name ? *name : Text("");
}

} // namespace inn::CommonCalculator
