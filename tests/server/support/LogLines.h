// What any thread reports while this lives. Read it between requests.
#pragma once

#include "engine/core/Log.h"

#include <algorithm>
#include <string>
#include <vector>

namespace inn::server {

struct LogLines {
    LogLines() {
        engine::SetReportListener(
            [this](engine::Severity, std::string_view line) { Lines.emplace_back(line); });
    }
    ~LogLines() { engine::SetReportListener({}); }

    bool Mention(std::string_view text) const {
        return std::ranges::any_of(Lines,
                                   [&](const std::string& line) { return line.find(text) != line.npos; });
    }

    mutable std::vector<std::string> Lines;
};

} // namespace inn::server
