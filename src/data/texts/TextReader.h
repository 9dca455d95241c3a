// Who reads the game's texts. The account keeps this up to date in Specs().Reader; the tables
// look at it each time that they are asked.
#pragma once

#include "engine/records/Text.h"
#include "foundation/Names.h"
#include "wire/types/Accounts.h"

namespace inn {

struct TextReader {
    LanguageType Language = LanguageType::English;
    Text UserName;
};

// A row's text in that language, empty where it is not translated.
template <class Row> const Text& TextIn(const Row& row, LanguageType language) {
    switch (language) {
    case LanguageType::Korean: return row.Korean;
    case LanguageType::Chinese: return row.Chinese;
    case LanguageType::Japanese: return row.Japanese;
    case LanguageType::Indonesian: return row.Indonesian;
    case LanguageType::Spanish: return row.Spanish;
    case LanguageType::Portuguese: return row.Portuguese;
    default: return row.English;
    }
}

// The first that says something; the last one where none does.
inline const Text& FirstOf(const Text& text) { return text; }
template <class... More> const Text& FirstOf(const Text& text, const More&... more) {
    return text.IsEmpty() ? FirstOf(more...) : text;
}

} // namespace inn
