// What every request and every answer is wrapped in, and the failure that rules shared with the
// server throw.
#pragma once

#include "engine/records/Map.h"
#include "engine/records/Text.h"
#include "wire/types/Failures.h"

#include <cstdint>
#include <stdexcept>
#include <string>
#include <string_view>

namespace inn {

// What this client is, sent with every request. A server that no longer works with it refuses the
// request as BinaryVersionVerification.
struct VersionInfo {
    std::int64_t AssetRevision = 0;
    int BinaryRevision = 0;
    std::int64_t ProtocolCRC = 0;
    int MajorVersion = 0;
    int MinorVersion = 0;

    std::string ToString() const;
};

// The text of a request's body and of an answer's. What goes into them is JSON already.
std::string RequestPacket(const VersionInfo& version, std::string_view content);
std::string ResponsePacket(std::string_view returnValue);

class GameServerException : public std::runtime_error {
public:
    explicit GameServerException(ServerFailureType failType)
        : GameServerException(failType, "The game's rules do not allow this.") {}
    GameServerException(ServerFailureType failType, const std::string& message)
        : std::runtime_error(message), FailureType(failType) {}

    // "FailureType: NoSpec", and the message in a second line.
    std::string ToString() const;

    const ServerFailureType FailureType;
};

// --- Not used by the game yet

// The instance id that stands for no hero, no item, no party.
struct SharedConstant {
    static constexpr std::int64_t InvalidInstanceID = 0;
};

// One server call, written down.
struct GameServerAPIInfo {
    Text APIName;
    Text Data;
    Map<Text, Text> Headers;
    bool Loading = false;
    bool Response = false;
};

} // namespace inn
