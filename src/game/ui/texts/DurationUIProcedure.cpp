#include "ui/texts/DurationUIProcedure.h"

#include "data/texts/ConstString.h"
#include "foundation/text/Format.h"
#include "foundation/time/TimeStringBuilder.h"
#include "ui/texts/BBCodeProcedure.h"

namespace inn {

std::string DurationUIProcedure::GetDurationLabel(TimeSpan timespan) {
    const std::string& parts = ConstString.UI_DurationParts;
    return parts.empty() ? TimeStringBuilder::MakeFrom(timespan)
                         : TimeStringBuilder::MakeFrom(timespan, parts);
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
