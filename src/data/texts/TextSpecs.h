// Rows of the text tables: a key and the text in each language. An empty cell is a text that is not
// translated; what stands in for it is the managers' business.
#pragma once

#include "engine/records/Map.h"
#include "engine/records/Text.h"
#include "foundation/Names.h"
#include "wire/types/Accounts.h"
#include "wire/types/Heroes.h"

namespace inn {

struct LangSpec {
    Text UniqueName;
    Text Korean, Chinese, Japanese, English, Indonesian, Spanish, Portuguese;
};

// A message of the interface. Its key is the name of a field of ConstString.
using ConstStringDataSpec = LangSpec;

// The name of a value that heroes and items have.
struct StatNameLangSpec {
    inn::ParamType ParamType{};
    Text Korean, Chinese, Japanese, English, Indonesian, Spanish, Portuguese;
};

// --- Not used by the game yet

// One text in the languages it has.
struct LangSpecData {
    Text UniqueName;
    Map<LanguageType, Text> StringTable;
};

} // namespace inn
