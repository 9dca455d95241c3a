// A bed or a game machine: a place that keeps one hero until a time. Its manager owns it; its user and the
// windows hold a Ref.
#pragma once

#include "engine/core/Ref.h"
#include "foundation/Names.h"
#include "foundation/time/UTCDateTime.h"

#include <memory>

namespace inn {

class HeroData;

class GuestPlace : public engine::Tracked {
public:
    std::shared_ptr<HeroData> User; // null while it is free; it stays beyond the finish time
    UTCDateTime StartTime;          // when this client heard of it
    UTCDateTime FinishTime;

    void SetUser(std::shared_ptr<HeroData> user, UTCDateTime startTime, UTCDateTime finishTime) {
        User = std::move(user);
        StartTime = startTime;
        FinishTime = finishTime;
    }
    void Clear() { User = nullptr; }
};

} // namespace inn
