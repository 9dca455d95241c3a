// What a figure shows now.
#pragma once

#include <string_view>

namespace engine {

struct ClipMoment {
    std::string_view Clip; // empty: it stands
    float Seconds = 0;     // since the clip's start
    float Length = 1;
    bool Loops = true;
};

} // namespace engine
