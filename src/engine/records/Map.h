// A shared map that keeps the order in which its keys were added and knows whether it is
// missing. The order is visible in files, digests, lists and first matches.
//
// Assigning shares, Copy() copies. A missing map reads as empty; the first entry written makes
// it present, for this handle only. An entry keeps its place in memory until it is removed.
// Loops may write the values:
//
//     for (auto& [id, hero] : account.HeroInventory) hero.Level = 1;
#pragma once

#include "engine/records/Empty.h"
#include "engine/records/MapOrder.h"

#include <cstddef>
#include <functional>
#include <initializer_list>
#include <iterator>
#include <memory>
#include <stdexcept>
#include <tuple>
#include <utility>

namespace engine {

template <class K, class V> class Map {
    struct Node;

public:
    using key_type = K;
    using mapped_type = V;
    using value_type = std::pair<const K, V>;

    // Goes from entry to entry in their order. Removing another entry does not disturb it.
    template <class Entry> class Cursor {
    public:
        using value_type = Map::value_type;
        using reference = Entry&;
        using pointer = Entry*;
        using difference_type = std::ptrdiff_t;
        using iterator_category = std::forward_iterator_tag;

        Cursor() = default;
        explicit Cursor(MapLinks* place) : place(place) {}

        reference operator*() const { return static_cast<Node*>(place)->Entry; }
        pointer operator->() const { return &**this; }
        Cursor& operator++() {
            place = place->After;
            return *this;
        }
        Cursor operator++(int) { return std::exchange(*this, Cursor(place->After)); }
        friend bool operator==(const Cursor&, const Cursor&) = default;

    private:
        MapLinks* place = nullptr;
    };
    using iterator = Cursor<value_type>;
    using const_iterator = Cursor<const value_type>;

    Map() = default;
    Map(EmptyTag) { Make(); }
    Map(std::initializer_list<value_type> entries) {
        Make();
        for (const auto& [key, value] : entries)
            Set(key, value);
    }

    bool IsMissing() const { return !order; }
    bool IsEmpty() const { return Count() == 0; }
    int Count() const { return order ? static_cast<int>(order->Count()) : 0; }
    Map Copy() const {
        Map copy;
        if (order)
            copy.Make();
        for (const auto& [key, value] : *this)
            copy.Add(key, value);
        return copy;
    }

    bool Contains(const K& key) const { return Find(key) != nullptr; }

    // The value, or null where the key is absent.
    V* Find(const K& key) {
        Node* const node = FindNode(key, std::hash<K>{}(key));
        return node ? &node->Entry.second : nullptr;
    }
    const V* Find(const K& key) const { return const_cast<Map*>(this)->Find(key); }
    // The value of a key that must be there.
    V& At(const K& key) {
        if (V* found = Find(key))
            return *found;
        throw std::out_of_range("The given key was not present in the map.");
    }
    const V& At(const K& key) const { return const_cast<Map*>(this)->At(key); }

    // The value, made with its default where the key is absent.
    V& operator[](const K& key) {
        const auto hash = std::hash<K>{}(key);
        Node* node = FindNode(key, hash);
        if (!node) {
            node = new Node(key);
            Make().Append(node, hash);
        }
        return node->Entry.second;
    }
    void Set(const K& key, V value) { (*this)[key] = std::move(value); }
    // False where the key was there already; its value then stays.
    bool Add(const K& key, V value) {
        if (Contains(key))
            return false;
        Set(key, std::move(value));
        return true;
    }
    bool Remove(const K& key) {
        Node* const node = FindNode(key, std::hash<K>{}(key));
        if (node)
            order->Remove(node);
        return node != nullptr;
    }
    void Clear() { Make().Clear(); }

    iterator begin() { return iterator(order ? order->First() : nullptr); }
    iterator end() { return {}; }
    const_iterator begin() const { return const_iterator(order ? order->First() : nullptr); }
    const_iterator end() const { return {}; }

private:
    struct Node : MapLinks {
        explicit Node(const K& key) : Entry(std::piecewise_construct, std::tie(key), std::tuple<>()) {}
        value_type Entry;
    };

    MapOrder& Make() {
        constexpr MapOrder::Destroy destroy = [](MapLinks* entry) { delete static_cast<Node*>(entry); };
        if (!order)
            order = std::make_shared<MapOrder>(destroy);
        return *order;
    }
    Node* FindNode(const K& key, std::size_t hash) const {
        for (MapLinks* node = order ? order->Candidates(hash) : nullptr; node; node = node->SameSlot) {
            if (node->Hash == hash && static_cast<Node*>(node)->Entry.first == key)
                return static_cast<Node*>(node);
        }
        return nullptr;
    }

    std::shared_ptr<MapOrder> order;
};

} // namespace engine
