#include "foundation/time/PlainDateTime.h"

#include "foundation/time/LocalZone.h"

#include <algorithm>

namespace inn {

PlainDateTime PlainDateTime::ToLocalTime() const {
    if (Kind == DateTimeKind::Local)
        return *this;
    return {std::clamp<std::int64_t>(Ticks + ZoneOffsetAt(Ticks).Ticks(), 0, MaxTicks), DateTimeKind::Local};
}

PlainDateTime PlainDateTime::ToUniversalTime() const {
    if (Kind == DateTimeKind::Utc)
        return *this;
    return {std::clamp<std::int64_t>(Ticks - ZoneOffsetAtLocal(Ticks).Ticks(), 0, MaxTicks),
            DateTimeKind::Utc};
}

} // namespace inn
