// A shared list that knows whether it is missing.
//
// The game passes lists on and edits them in place: assigning a List shares it, Copy() copies
// it. A missing list reads as empty; the first thing added to it makes it present, for this
// handle only.
#pragma once

#include "engine/records/Empty.h"

#include <algorithm>
#include <initializer_list>
#include <memory>
#include <type_traits>
#include <utility>
#include <vector>

namespace engine {

// A bool in a vector that has an address, unlike those of std::vector<bool>.
struct Flag {
    Flag(bool value = false) : value(value) {}
    operator bool&() { return value; }
    operator const bool&() const { return value; }

private:
    bool value;
};

[[noreturn]] void ThrowNoSuchItem(int index, int count);

template <class T> class List {
public:
    using value_type = T;
    using Items = std::vector<std::conditional_t<std::is_same_v<T, bool>, Flag, T>>;
    using iterator = typename Items::iterator;
    using const_iterator = typename Items::const_iterator;

    List() = default;
    List(EmptyTag) : items(std::make_shared<Items>()) {}
    List(std::initializer_list<T> items) : items(std::make_shared<Items>(items.begin(), items.end())) {}
    explicit List(Items items) : items(std::make_shared<Items>(std::move(items))) {}

    bool IsMissing() const { return !items; }
    bool IsEmpty() const { return !items || items->empty(); }
    int Count() const { return items ? static_cast<int>(items->size()) : 0; }
    List Copy() const { return items ? List(*items) : List(); }

    // Reading past either end throws.
    T& operator[](int index) { return items->at(Checked(index)); }
    const T& operator[](int index) const { return items->at(Checked(index)); }

    iterator begin() { return items ? items->begin() : Nothing().begin(); }
    iterator end() { return items ? items->end() : Nothing().end(); }
    const_iterator begin() const { return items ? items->cbegin() : Nothing().cbegin(); }
    const_iterator end() const { return items ? items->cend() : Nothing().cend(); }

    bool Contains(const T& item) const { return std::find(begin(), end(), item) != end(); }

    // The vector itself, made if it was missing, for everything that a list does not offer.
    Items& Edit() {
        if (!items)
            items = std::make_shared<Items>();
        return *items;
    }
    void Add(T item) { Edit().push_back(std::move(item)); }
    bool Remove(const T& item) {
        const auto found = std::find(begin(), end(), item);
        if (found == end())
            return false;
        items->erase(found);
        return true;
    }
    void Clear() { Edit().clear(); }

    friend bool operator==(const List& a, const List& b) {
        return std::equal(a.begin(), a.end(), b.begin(), b.end());
    }

private:
    std::size_t Checked(int index) const {
        if (index < 0 || index >= Count())
            ThrowNoSuchItem(index, Count());
        return static_cast<std::size_t>(index);
    }
    static Items& Nothing() {
        static Items nothing;
        return nothing;
    }

    std::shared_ptr<Items> items;
};

} // namespace engine
