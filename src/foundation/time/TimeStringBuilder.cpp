#include "foundation/time/TimeStringBuilder.h"

#include "foundation/text/Format.h"

#include <utility>

namespace inn {

std::string TimeStringBuilder::MakeFrom(TimeSpan timespan, const TimeUnits& units) {
    std::string text;
    for (const auto& [amount, unit] :
         {std::pair(timespan.Days(), units.Days), std::pair(timespan.Hours(), units.Hours),
          std::pair(timespan.Minutes(), units.Minutes), std::pair(timespan.Seconds(), units.Seconds)})
        if (amount > 0)
            text += (text.empty() ? "" : " ") + Format(unit, amount);
    return text.empty() ? "0" : text;
}

} // namespace inn
