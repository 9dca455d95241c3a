/*
 * Puts a protocol before a setting that has none, chosen by where its host is; a setting with
 * "://" in it comes back unchanged, warned about or not.
 */
#include "net/ServerAddress.h"

#include "engine/platform/Http.h"
#include "foundation/log/LoggerYelt.h"

namespace inn {

std::string ServerAddress(std::string_view setting) {
    const bool isNear = engine::IsOnThisMachine(setting);
    if (setting.find("://") == setting.npos)
        return (isNear ? "http://" : "https://") + std::string(setting);
    if (setting.starts_with("http://") && !isNear)
        LoggerYelt::Warning("The way to {0} is open to everyone: use https.", setting);
    return std::string(setting);
}

} // namespace inn
