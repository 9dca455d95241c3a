#include "foundation/time/TimeStringBuilder.h"

namespace inn {

std::string TimeStringBuilder::MakeFrom(TimeSpan timespan) {
    const std::pair<int, char> parts[] = {{timespan.Days(), 'd'},
                                          {timespan.Hours(), 'h'},
                                          {timespan.Minutes(), 'm'},
                                          {timespan.Seconds(), 's'}};
    std::string text;
    for (const auto& [amount, unit] : parts) {
        if (amount > 0)
            text += (text.empty() ? "" : " ") + std::to_string(amount) + unit;
    }
    return text.empty() ? "0" : text;
}

} // namespace inn
