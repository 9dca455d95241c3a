#include "data/SwearWords.h"

#include "data/tables/SpecLoader.h"
#include "engine/records/Derive.h"

namespace inn {

struct SwearWordSpec {
    Text Word;
};

std::vector<std::string> SwearWords(std::string_view table) {
    std::vector<std::string> words;
    const SpecLoader<SwearWordSpec> specs(table);
    for (const SwearWordSpec& row : specs.Rows())
        words.push_back(row.Word);
    return words;
}

} // namespace inn

DESCRIBE(inn::SwearWordSpec);
