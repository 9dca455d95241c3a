// The enabled components of one kind, in the order in which they came.
#pragma once

#include <algorithm>
#include <vector>

namespace engine {

template <class T> class Living {
public:
    void Add(T& item) { items.push_back(&item); }
    void Remove(T& item) { std::erase(items, &item); }
    T* Latest() const { return items.empty() ? nullptr : items.back(); }
    auto begin() const { return items.begin(); }
    auto end() const { return items.end(); }

private:
    std::vector<T*> items;
};

} // namespace engine
