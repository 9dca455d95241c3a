// Reads one line of a script, word by word. Blanks, commas and parentheses only separate.
// It looks into the line, which must outlast it.
#pragma once

#include "engine/records/Enum.h"
#include "foundation/Names.h"

#include <string>
#include <string_view>
#include <vector>

namespace inn {

class TacticsLexer {
public:
    static TacticsLexer CreateFrom(std::string_view line, std::string_view separators = ", \t()");

    // --- Empty where there is none
    std::string_view NextToken() { return HasToken() ? tokens[tokenIndex++] : ""; }
    std::string_view PeekToken() const { return HasToken() ? tokens[tokenIndex] : ""; }
    std::string_view LastToken() const { return tokenIndex > 0 ? tokens[tokenIndex - 1] : ""; }
    bool HasToken() const { return tokenIndex < tokens.size(); }

    // --- These throw where the word is missing or is no such thing
    std::string NextName();
    float NextFloat();
    int NextInt();
    bool NextBool();
    template <NamedEnum E> E NextEnum() { return static_cast<E>(NextMember(InfoOf<E>())); }

    // What the keywords found wrong with the line; the loader logs it.
    std::vector<std::string> Mistakes;

private:
    int NextMember(const EnumInfo& members);

    std::vector<std::string_view> tokens;
    std::size_t tokenIndex = 0;
};

} // namespace inn
