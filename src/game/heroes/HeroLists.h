// Several heroes, for headers that only pass them on.
#pragma once

#include <memory>
#include <span>
#include <vector>

namespace inn {

class HeroData;

using HeroDataList = std::vector<std::shared_ptr<HeroData>>;
// A parameter that takes a HeroDataList and a List alike.
using HeroDataSpan = std::span<const std::shared_ptr<HeroData>>;

} // namespace inn
