/*
 * Joins everything forbidden in a name into one expression, which IsVerified looks for once a name
 * is neither empty nor too long.
 */
#include "foundation/text/UserNameVerifier.h"

namespace inn {

UserNameVerifier::UserNameVerifier(const UserNameVerifierOptions& options, int maxLength)
    : maxLength(maxLength) {
    std::vector<std::string> expressions = options.BlacklistExpressions;
    // Blanks are left out of this class, so that UseWhiteSpace decides about them separately.
    if (!options.UseNonWordCharacter)
        expressions.push_back(R"([^\w\s])");
    if (!options.UseWhiteSpace)
        expressions.push_back(R"(\s)");
    std::string pattern;
    for (const std::string& expression : expressions)
        pattern += (pattern.empty() ? "" : "|") + expression;
    // An empty pattern would match in every name and so refuse them all.
    if (!pattern.empty())
        forbidden.emplace(pattern);
}

bool UserNameVerifier::CheckLengthLimit(std::string_view userName) const {
    return static_cast<int>(userName.size()) <= maxLength;
}

bool UserNameVerifier::IsVerified(std::string_view userName) const {
    return !userName.empty() && CheckLengthLimit(userName) && !(forbidden && forbidden->IsIn(userName));
}

} // namespace inn
