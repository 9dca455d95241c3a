// One member of each entry, as a list that can go on the wire: ListOf(heroes, &HeroData::InstanceID).
// Without entries it is empty, and not missing.
#pragma once

#include "engine/records/List.h"
#include "foundation/Names.h"

#include <functional>
#include <type_traits>

namespace inn {

template <class Range, class Member> auto ListOf(const Range& entries, Member member) {
    List<std::remove_cvref_t<decltype(std::invoke(member, *entries.begin()))>> list = Empty;
    for (const auto& entry : entries)
        list.Add(std::invoke(member, entry));
    return list;
}

} // namespace inn
