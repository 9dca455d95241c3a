// Rows of the text tables: a key and the text in each language. An empty cell is a text that is not
// translated; what stands in for it is the managers' business.
#pragma once

#include "engine/records/Map.h"
#include "wire/types/Accounts.h"
#include "wire/types/Heroes.h"

#include <string>

namespace inn {

struct LangSpec {
    std::string UniqueName;
    std::string Korean, Chinese, Japanese, English, Indonesian, Spanish, Portuguese;
};

// A message of the interface. Its key is the name of a field of ConstString.
using ConstStringDataSpec = LangSpec;

// The name of a value that heroes and items have.
struct StatNameLangSpec {
    inn::ParamType ParamType{};
    std::string Korean, Chinese, Japanese, English, Indonesian, Spanish, Portuguese;
};

// One text in the languages it has.
struct LangSpecData {
    std::string UniqueName;
    Map<LanguageType, std::string> StringTable;
};

} // namespace inn
