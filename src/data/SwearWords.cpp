// The filter of words that names and chat messages may not hold.
#include "data/SpecOrder.h"
#include "data/tables/SpecLoader.h"
#include "engine/records/Derive.h"
#include "foundation/text/SwearFilter.h"

namespace inn {

struct SwearWordSpec {
    Text Word;
};

template <>
std::shared_ptr<SwearFilter> MakeSpecManager(SpecManagers&, std::span<const std::string_view> tables) {
    std::vector<std::string> words;
    const SpecLoader<SwearWordSpec> specs(tables[0]);
    for (const SwearWordSpec& row : specs.Rows())
        words.push_back(row.Word);
    return std::make_shared<SwearFilter>(words, u'-');
}

} // namespace inn

DESCRIBE(inn::SwearWordSpec);
