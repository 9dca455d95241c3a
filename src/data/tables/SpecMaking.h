// How a folder makes the managers of its tables, in its Managers.cpp:
//
//     MAKE_SPECS(PropActorSpecManager);
//
// A constructor takes the names of its tables and, last, all managers so far where it needs them.
#pragma once

#include "data/SpecOrder.h"

#include <type_traits>
#include <utility>

namespace inn {

template <class Manager, std::size_t... At> std::shared_ptr<Manager>
MakeFrom(SpecManagers& specs, std::span<const std::string_view> tables, std::index_sequence<At...>) {
    static_assert(sizeof...(At) <= 8, "No constructor takes the names of its tables.");
    if constexpr (std::is_constructible_v<Manager, decltype(tables[At])..., SpecManagers&>)
        return std::make_shared<Manager>(tables[At]..., specs);
    else if constexpr (std::is_constructible_v<Manager, decltype(tables[At])...>)
        return std::make_shared<Manager>(tables[At]...);
    else
        return MakeFrom<Manager>(specs, tables, std::make_index_sequence<sizeof...(At) + 1>());
}

template <class Manager>
std::shared_ptr<Manager> MakeSpecManager(SpecManagers& specs, std::span<const std::string_view> tables) {
    return MakeFrom<Manager>(specs, tables, std::make_index_sequence<1>());
}

} // namespace inn

#define MAKE_SPECS(Manager)                                                                                  \
    template std::shared_ptr<Manager> MakeSpecManager(SpecManagers&, std::span<const std::string_view>)
