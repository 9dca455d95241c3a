/*
 * Words the fault of a repeated key, then throws or logs it.
 */
#include "data/tables/SpecMap.h"

namespace inn {

// SpecMap deals with Replaces and IsIgnored itself; here they would be logged as errors.
void ReportRepeated(Repeated repeated, std::string_view table, std::string_view message,
                    std::span<const FormatArgument> key) {
    const std::string fault = FormatWith(
        message.empty() ? "[" + std::string(table) + "] Duplicated key: {0}" : std::string(message), key);
    if (repeated == Repeated::Fails)
        throw std::runtime_error(fault);
    if (repeated == Repeated::IsNoted)
        LoggerYelt::Log(fault);
    else
        LoggerYelt::Error(fault);
}

} // namespace inn
