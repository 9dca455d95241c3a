#include "net/ServerAddress.h"

#include "foundation/log/LoggerYelt.h"

namespace inn {

namespace {

// Of "host:port/path".
bool IsOnThisMachine(std::string_view place) {
    if (place.starts_with("[::1]"))
        return true;
    const std::string_view host = place.substr(0, place.find_first_of(":/"));
    return host == "localhost" ||
           (host.starts_with("127.") && host.find_first_not_of("0123456789.") == host.npos);
}

} // namespace

std::string ServerAddress(std::string_view setting) {
    constexpr std::string_view plain = "http://";
    if (setting.find("://") == setting.npos)
        return std::string(IsOnThisMachine(setting) ? plain : "https://") + std::string(setting);
    if (setting.starts_with(plain) && !IsOnThisMachine(setting.substr(plain.size())))
        LoggerYelt::Warning("The way to {0} is open to everyone: use https.", setting);
    return std::string(setting);
}

} // namespace inn
