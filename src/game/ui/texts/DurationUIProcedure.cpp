#include "ui/texts/DurationUIProcedure.h"

#include "data/texts/ConstString.h"
#include "foundation/text/Format.h"
#include "foundation/time/TimeStringBuilder.h"
#include "ui/texts/BBCodeProcedure.h"

#include <algorithm>

namespace inn {

std::string DurationUIProcedure::GetDurationLabel(TimeSpan timespan) {
    return TimeStringBuilder::MakeFrom(timespan,
                                       {ConstString.UI_DurationDays, ConstString.UI_DurationHours,
                                        ConstString.UI_DurationMinutes, ConstString.UI_DurationSeconds});
}

std::string DurationUIProcedure::GetTimeLeftLabel(TimeSpan left) {
    const TimeSpan begun = std::max(left, TimeSpan(1)) + TimeSpan(TimeSpan::TicksPerMinute - 1);
    return GetDurationLabel(begun.Days() > 0 ? TimeSpan(begun.Days(), begun.Hours(), 0, 0)
                                             : TimeSpan(0, begun.Hours(), begun.Minutes(), 0));
}

std::string DurationUIProcedure::GetCountdownLabel(TimeSpan left) {
    return left.Days() > 0 ? Format(ConstString.UI_EventDungeon_RemainTimeFormat, left.Days(), left.Hours(),
                                    left.Minutes(), left.Seconds())
                           : Format("{0:00}:{1:00}:{2:00}", left.Hours(), left.Minutes(), left.Seconds());
}

std::string DurationUIProcedure::GetDurationLabelWithMasteryColor(TimeSpan duration, bool overMasteryPoint,
                                                                  int memberCount, int maxMemberCount) {
    const std::string text = GetDurationLabel(duration);
    if (overMasteryPoint)
        return BBCodeProcedure::SetBBCode(BBCodeType::Green, text);
    return memberCount >= maxMemberCount ? BBCodeProcedure::SetBBCode(BBCodeType::Orange, text) : text;
}

} // namespace inn
