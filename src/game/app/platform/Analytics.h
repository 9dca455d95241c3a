// Statistics of what players reach. AnalyticsProcedure sends them; nothing waits for the service.
#pragma once

#include "foundation/Names.h"

#include <cstdint>
#include <string>
#include <string_view>
#include <variant>
#include <vector>

namespace inn {

struct AnalyticsParameter {
    std::string Name;
    std::variant<std::int64_t, std::string, double> Value;

    bool operator==(const AnalyticsParameter&) const = default;
};

class Analytics {
public:
    virtual ~Analytics() = default;
    virtual void LogEvent(std::string_view name, const std::vector<AnalyticsParameter>& parameters) = 0;
};

// Keeps the events of this run and sends them nowhere.
class LocalAnalytics : public Analytics {
public:
    struct Entry {
        std::string Name;
        std::vector<AnalyticsParameter> Parameters;
    };
    void LogEvent(std::string_view name, const std::vector<AnalyticsParameter>& parameters) override;

    std::vector<Entry> Events;
};

} // namespace inn
