#include "app/login/LocalAccountAPI.h"

#include "engine/core/Engine.h"
#include "engine/platform/DataFolder.h"

#include <string_view>

namespace inn {

// In the first line of the file, if anywhere.
static std::string Kept(const std::string& file) {
    constexpr std::string_view blanks = " \t\r";
    const std::string line = file.substr(0, file.find('\n'));
    const auto start = line.find_first_not_of(blanks);
    return start == std::string::npos ? "" : line.substr(start, line.find_last_not_of(blanks) + 1 - start);
}

std::string LocalAccountAPI::GenAccessToken() {
    constexpr std::string_view fileName = "accesstoken_dev.dat";
    Platform& outside = Engine::Current().Platform();
    if (const std::string kept = Kept(outside.Data->Read(fileName).value_or("")); !kept.empty())
        return kept;
    const std::string token = "local:" + outside.Device->Identifier(); // random, and nobody else's business
    outside.Data->Write(fileName, token + "\n", Privacy::OwnerOnly);
    return token;
}

} // namespace inn
