/*
 * Formats and throws List's range error, apart from the template that checks the index.
 */
#include "engine/records/List.h"

#include <stdexcept>
#include <string>

namespace engine {

void ThrowNoSuchItem(int index, int count) {
    throw std::out_of_range("List index " + std::to_string(index) + " of " + std::to_string(count));
}

} // namespace engine
