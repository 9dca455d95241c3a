#include "server/game/Resends.h"

#include "wire/Envelopes.h"

#include <algorithm>

namespace inn::server {

const std::string* Resends::Find(std::int64_t count, std::string_view request) {
    if (count < newest)
        throw GameServerException(ServerFailureType::Packet_AlreadyProcessed);
    if (count > newest)
        answered.clear();
    newest = count;
    const auto found = std::find_if(answered.begin(), answered.end(),
                                    [&](const Answered& earlier) { return earlier.Request == request; });
    return found == answered.end() ? nullptr : &found->Answer;
}

void Resends::Remember(std::string request, std::string answer) {
    constexpr std::size_t mostLost = 8;
    answered.push_back({std::move(request), std::move(answer)});
    if (answered.size() > mostLost)
        answered.pop_front();
}

} // namespace inn::server
