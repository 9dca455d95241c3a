/*
 * Finds, makes and keeps the guest's token, one line in a file of its own. A kept token comes
 * before the one made from the device's identifier, so a file brought over from another device
 * still opens its account. What does not have the exact form is treated as if there were none.
 */
#include "app/login/LocalAccountAPI.h"

#include "engine/core/Engine.h"
#include "engine/platform/DataFolder.h"
#include "foundation/log/LoggerYelt.h"
#include "ui/dialogs/UiWinSimpleNotification.h"

#include <string_view>

namespace inn {

constexpr std::string_view fileName = "accesstoken_dev.dat";
constexpr std::string_view prefix = "local:";

// In the first line of the file, if anywhere.
static std::string Kept(const std::string& file) {
    constexpr std::string_view blanks = " \t\r";
    // Without a line break, find gives npos and the whole file is the line. A first line of "
    // local:ab" with a trailing \r yields "local:ab".
    const std::string line = file.substr(0, file.find('\n'));
    const auto start = line.find_first_not_of(blanks);
    return start == std::string::npos ? "" : line.substr(start, line.find_last_not_of(blanks) + 1 - start);
}

// With some device's identifier, though perhaps not this one's. Anything else would open a new, empty inn.
static bool IsWhole(std::string_view token) {
    // With the prefix's 6 characters a whole token has 38, and the digits must be lower case.
    constexpr std::size_t digits = 32;
    return token.starts_with(prefix) && token.size() == prefix.size() + digits &&
           token.find_first_not_of("0123456789abcdef", prefix.size()) == std::string_view::npos;
}

std::string LocalAccountAPI::GenAccessToken() {
    if (const auto kept = TryLoadLocalAccessToken())
        return *kept;
    // Random, and nobody else's business.
    const std::string token = std::string(prefix) + Engine::Current().Platform().Device->Identifier();
    SaveLocalAccessToken(token);
    return token;
}

std::optional<std::string> LocalAccountAPI::TryLoadLocalAccessToken() {
    // A missing file reads as empty text, and so gives no token and no warning.
    std::string kept = Kept(Engine::Current().Platform().Data->Read(fileName).value_or(""));
    if (IsWhole(kept))
        return kept;
    // The warning names the file, never its content, since the token must stay out of the log.
    if (!kept.empty())
        LoggerYelt::Warning("{0} is damaged, and is not used.", fileName);
    return std::nullopt;
}

void LocalAccountAPI::SaveLocalAccessToken(std::string_view token) {
    Engine::Current().Platform().Data->Write(fileName, std::string(token) + "\n", Privacy::OwnerOnly);
}

void LocalAccountAPI::Logout() {
    UiWinSimpleNotification::CreateA1("Logout Success");
    // Leaves a lone line break, which reads as no token and gives no warning. The next guest login
    // makes the token from the identifier again.
    SaveLocalAccessToken("");
}

} // namespace inn
