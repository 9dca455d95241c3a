// What any other stackable item can be turned into, one for one.
#pragma once

namespace inn {

constexpr int GemstoneItemIndex = 890001;

} // namespace inn
