// A shared map that keeps the order in which its keys were added and knows whether it is
// missing. The order is visible in files, digests, lists and first matches.
//
// Assigning shares, Copy() copies. A missing map reads as empty; the first entry written makes
// it present, for this handle only. Loops may write the values:
//
//     for (auto& [id, hero] : account.HeroInventory) hero.Level = 1;
#pragma once

#include "engine/records/Text.h"

#include <tsl/ordered_map.h>

#include <initializer_list>
#include <iterator>
#include <memory>
#include <optional>
#include <stdexcept>
#include <string>
#include <utility>

namespace engine {

template <class K, class V> class Map {
    struct Entries : tsl::ordered_map<K, V> {
        using tsl::ordered_map<K, V>::ordered_map;
    };

public:
    using key_type = K;
    using value_type = std::pair<const K, V>;
    using mapped_type = V;

    // Gives `first`, which stays as it is, and `second`, which may be written.
    template <class Position, class Value> class Cursor {
    public:
        using value_type = std::pair<const K, V>;
        using reference = std::pair<const K&, Value&>&;
        using pointer = std::pair<const K&, Value&>*;
        using difference_type = std::ptrdiff_t;
        using iterator_category = std::input_iterator_tag;

        explicit Cursor(Position position) : position(position) {}
        Cursor(const Cursor& other) : position(other.position) {}
        Cursor& operator=(const Cursor& other) {
            position = other.position;
            return *this;
        }

        reference operator*() const {
            return entry.emplace(position->first, const_cast<Value&>(position->second));
        }
        pointer operator->() const { return &**this; }
        Cursor& operator++() {
            ++position;
            return *this;
        }
        bool operator==(const Cursor& other) const { return position == other.position; }

    private:
        Position position;
        mutable std::optional<std::pair<const K&, Value&>> entry; // what the loop's `auto&` refers to
    };
    using iterator = Cursor<typename Entries::iterator, V>;
    using const_iterator = Cursor<typename Entries::const_iterator, const V>;

    Map() = default;
    Map(std::initializer_list<std::pair<K, V>> entries) {
        for (const auto& [key, value] : entries)
            Set(key, value);
        if (!this->entries)
            Create();
    }

    bool IsMissing() const { return !entries; }
    bool IsEmpty() const { return !entries || entries->empty(); }
    int Count() const { return entries ? static_cast<int>(entries->size()) : 0; }
    bool IsSame(const Map& other) const { return entries == other.entries; }
    Map Copy() const {
        Map copy;
        if (entries)
            copy.entries = std::make_shared<Entries>(*entries);
        return copy;
    }

    bool Contains(const K& key) const { return entries && entries->find(key) != entries->end(); }

    // The value, or null where the key is absent. Good until the map changes.
    V* Find(const K& key) { return const_cast<V*>(std::as_const(*this).Find(key)); }
    const V* Find(const K& key) const {
        if (!entries)
            return nullptr;
        const auto found = entries->find(key);
        return found == entries->end() ? nullptr : &found->second;
    }
    // The value of a key that must be there.
    V& At(const K& key) { return const_cast<V&>(std::as_const(*this).At(key)); }
    const V& At(const K& key) const {
        if (const V* found = Find(key))
            return *found;
        throw std::out_of_range("The given key was not present in the map.");
    }

    // The value, made with its default where the key is absent.
    V& operator[](const K& key) { return Create()[key]; }
    void Set(const K& key, V value) { Create()[key] = std::move(value); }
    // The value with its default, whether the key was there or not.
    V& Renew(K key) {
        auto [place, added] = Create().try_emplace(std::move(key));
        if (!added)
            place.value() = V{};
        return place.value();
    }
    // False where the key was there already; its value then stays.
    bool Add(const K& key, V value) { return Create().insert({key, std::move(value)}).second; }
    bool Remove(const K& key) { return entries && entries->erase(key) > 0; }
    void Clear() { Create().clear(); }
    void Reserve(int count) { Create().reserve(static_cast<std::size_t>(count)); }

    // Entries by their place in the order, 0 to Count() - 1.
    const std::pair<K, V>& EntryAt(int index) const { return *entries->nth(static_cast<std::size_t>(index)); }

    iterator begin() { return iterator(entries ? entries->begin() : Nothing().begin()); }
    iterator end() { return iterator(entries ? entries->end() : Nothing().end()); }
    const_iterator begin() const { return const_iterator(entries ? entries->cbegin() : Nothing().cbegin()); }
    const_iterator end() const { return const_iterator(entries ? entries->cend() : Nothing().cend()); }

private:
    Entries& Create() {
        if (!entries)
            entries = std::make_shared<Entries>();
        return *entries;
    }
    static Entries& Nothing() {
        static Entries nothing;
        return nothing;
    }

    std::shared_ptr<Entries> entries;
};

} // namespace engine
