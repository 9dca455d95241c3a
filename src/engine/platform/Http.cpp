#include "engine/platform/Http.h"

namespace engine {

bool IsOnThisMachine(std::string_view address) {
    constexpr std::string_view mark = "://";
    if (const auto protocol = address.find(mark); protocol != address.npos)
        address.remove_prefix(protocol + mark.size());
    if (address.starts_with("[::1]"))
        return true;
    const std::string_view host = address.substr(0, address.find_first_of(":/"));
    return host == "localhost" ||
           (host.starts_with("127.") && host.find_first_not_of("0123456789.") == host.npos);
}

} // namespace engine
