// The values of items as windows show them, "120" or "5.5%".
#pragma once

#include "foundation/Names.h"
#include "wire/types/Items.h"

#include <string>

namespace inn {

struct ItemGenOptionSpec;

namespace ItemGenOptionSpecExtension {
std::string GetValueStringForUI(const ItemGenOptionSpec& optionSpec, float value);
}
namespace ItemMainValueTypeExtension {
std::string GetValueStringForUI(ItemMainValueType type, float value);
}

} // namespace inn
