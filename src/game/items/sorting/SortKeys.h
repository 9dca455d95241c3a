// What the sorts of heroes and of items share.
#pragma once

#include "data/texts/ConstString.h"

#include <algorithm>
#include <numeric>
#include <string>
#include <vector>

namespace inn {

using MessageKey = Text InterfaceMessages::*;

// Of the table's row for this type.
template <class Table, class Type> std::string DisplayNameIn(const Table& rows, Type type) {
    const auto row = std::ranges::find_if(rows, [type](const auto& other) { return other.Type == type; });
    return row != std::end(rows) && row->Name ? (ConstString.*row->Name).Value() : "(N/A)";
}

template <class Type> std::vector<Type> WithFirst(Type first, std::vector<Type> phases) {
    std::erase(phases, first);
    phases.insert(phases.begin(), first);
    return phases;
}

// Stable, the smallest key first. Each key is computed once.
template <class T, class KeyOf> void SortByKey(std::vector<T>& entries, const KeyOf& keyOf) {
    std::vector<decltype(keyOf(entries[0]))> keys;
    keys.reserve(entries.size());
    for (const T& entry : entries)
        keys.push_back(keyOf(entry));
    std::vector<std::size_t> order(entries.size());
    std::iota(order.begin(), order.end(), 0);
    std::stable_sort(order.begin(), order.end(),
                     [&](std::size_t a, std::size_t b) { return keys[a] < keys[b]; });

    std::vector<T> sorted;
    sorted.reserve(entries.size());
    for (const std::size_t place : order)
        sorted.push_back(std::move(entries[place]));
    entries = std::move(sorted);
}

} // namespace inn
