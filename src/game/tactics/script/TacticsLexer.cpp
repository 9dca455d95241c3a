/*
 * Cuts a line into words once, then hands them out in order, turning each into the type that the
 * caller asks for. A word that does not fit raises std::invalid_argument, which names both the
 * word and what was expected.
 */
#include "tactics/script/TacticsLexer.h"

#include "foundation/text/Format.h"
#include "foundation/text/ReadNumber.h"
#include "foundation/text/Unicode.h"

#include <algorithm>
#include <stdexcept>

namespace inn {

namespace {

[[noreturn]] void Refuse(std::string_view word, std::string_view expected) {
    throw std::invalid_argument(Format("{0} is expected, not '{1}'", expected, word));
}

template <class T> T Number(std::string_view word, std::string_view kind) {
    T number{};
    if (ReadNumber(word, number) != std::errc())
        Refuse(word, kind);
    return number;
}

} // namespace

TacticsLexer TacticsLexer::CreateFrom(std::string_view line, std::string_view separators) {
    TacticsLexer lexer;
    // Runs of separators give no empty words: "a, (b)" becomes "a" and "b".
    for (auto start = line.find_first_not_of(separators); start != std::string_view::npos;) {
        // After the last word no separator is found and the result is npos, so min cuts it back to
        // the end of the line.
        const auto end = std::min(line.find_first_of(separators, start), line.size());
        lexer.tokens.push_back(line.substr(start, end - start));
        start = line.find_first_not_of(separators, end);
    }
    return lexer;
}

std::string TacticsLexer::NextName() {
    if (!HasToken())
        Refuse("", "A name");
    return std::string(NextToken());
}

float TacticsLexer::NextFloat() { return Number<float>(NextToken(), "A number"); }
int TacticsLexer::NextInt() { return Number<int>(NextToken(), "A whole number"); }

bool TacticsLexer::NextBool() {
    const std::string_view word = NextToken();
    if (!IsWord(word, "true") && !IsWord(word, "false"))
        Refuse(word, "True or False");
    return IsWord(word, "true");
}

int TacticsLexer::NextMember(const EnumInfo& members) {
    const std::string_view word = NextToken();
    // A missing word is refused here without asking the enum about it.
    const std::optional<int> value = word.empty() ? std::nullopt : members.FromText(word);
    if (!value)
        Refuse(word, Format("A member of {0}", members.Name()));
    return *value;
}

} // namespace inn
