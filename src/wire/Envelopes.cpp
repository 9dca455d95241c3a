/*
 * Wraps finished JSON in the request and answer envelopes by joining strings, and renders versions
 * and failures as readable text.
 */
#include "wire/Envelopes.h"

#include "engine/records/Derive.h"
#include "engine/records/Json.h"
#include "foundation/text/Format.h"

DESCRIBE(inn::VersionInfo);
DESCRIBE(inn::GameServerAPIInfo);

namespace inn {

std::string VersionInfo::ToString() const {
    // The order is not that of the fields: version 1 and 2, revisions 3 and 4 and CRC 5 give
    // "v1.2.3.4.5".
    return Format("v{0}.{1}.{2}.{3}.{4}", MajorVersion, MinorVersion, BinaryRevision, AssetRevision,
                  ProtocolCRC);
}

std::string RequestPacket(const VersionInfo& version, std::string_view content) {
    // Content goes in unescaped, so an empty one would leave its key without a value and break the
    // JSON.
    return R"({"Version":)" + WriteJson(version) + R"(,"Content":)" + std::string(content) + "}";
}

std::string ResponsePacket(std::string_view returnValue) {
    return R"({"ReturnValue":)" + std::string(returnValue) + "}";
}

std::string GameServerException::ToString() const {
    return "FailureType: " + ToText(FailureType) + "\n" + what();
}

} // namespace inn
