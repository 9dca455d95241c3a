#include "foundation/time/TimeStringBuilder.h"

#include "foundation/text/Format.h"

#include <algorithm>

namespace inn {

std::string TimeStringBuilder::MakeFrom(TimeSpan timespan, std::string_view formats) {
    std::string text;
    for (const int amount : {timespan.Days(), timespan.Hours(), timespan.Minutes(), timespan.Seconds()}) {
        const std::string_view format = formats.substr(0, formats.find('|'));
        formats.remove_prefix(std::min(formats.size(), format.size() + 1));
        if (amount > 0)
            text += (text.empty() ? "" : " ") + Format(format, amount);
    }
    return text.empty() ? "0" : text;
}

} // namespace inn
