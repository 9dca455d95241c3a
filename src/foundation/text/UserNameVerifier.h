// Decides whether a player's name is acceptable.
#pragma once

#include "foundation/text/Regex.h"

#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace inn {

struct UserNameVerifierOptions {
    bool UseNonWordCharacter = false; // allows more than letters, digits and underscores
    bool UseWhiteSpace = false;
    std::vector<std::string> BlacklistExpressions; // regular expressions that match nowhere in a name
};

class UserNameVerifier {
public:
    // The longest name is counted in bytes of UTF-8. Throws where an expression cannot be read.
    UserNameVerifier(const UserNameVerifierOptions& options, int maxLength);

    bool CheckLengthLimit(std::string_view userName) const;
    bool IsVerified(std::string_view userName) const;

private:
    std::optional<Regex> forbidden; // none: everything is allowed
    int maxLength;
};

} // namespace inn
