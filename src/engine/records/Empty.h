// For a list or a map that is there and empty; `{}` makes a missing one.
//
//     Map<int, std::int64_t> HeroList = Empty;
#pragma once

namespace engine {

struct EmptyTag {};
inline constexpr EmptyTag Empty;

} // namespace engine
