// Where the texts of design tables come from: the game's own content, or what the server sent in
// their place.
#pragma once

#include "foundation/Names.h"

#include <functional>
#include <memory>
#include <string>
#include <string_view>

namespace inn {

using TableText = std::shared_ptr<const std::string>;

// Answers with the text of a table that the server sent, or throws.
using TableStore = std::function<TableText(std::string_view table)>;
// Read from now on. Without one, every table is the game's own.
void SetTableStore(TableStore store);

// By the table's bare name, "HeroSpec_Data". Throws where there is none.
TableText LoadTableText(std::string_view table);

// Whether the server never replaces it: all texts, and what the title screen needs.
bool IsAlwaysOurs(std::string_view table);

} // namespace inn
