// A binary heap with its least element on top. Equal elements are never swapped and the left of two equal
// children goes first, which decides between paths of the same cost: std::priority_queue promises neither.
#pragma once

#include <functional>
#include <utility>
#include <vector>

namespace inn {

template <class T, class Less = std::less<T>> class PriorityQueueB {
public:
    std::size_t Count() const { return items.size(); }
    const T& operator[](std::size_t index) const { return items[index]; }
    T Peek() const { return items.empty() ? T{} : items.front(); }

    // Where it came to rest.
    std::size_t Push(T item) {
        items.push_back(std::move(item));
        return SiftUp(items.size() - 1);
    }
    T Pop() {
        T top = std::exchange(items.front(), items.back());
        items.pop_back();
        SiftDown(0);
        return top;
    }
    void Set(std::size_t index, T item) {
        items[index] = std::move(item);
        Update(index);
    }
    void Update(std::size_t index) {
        if (SiftUp(index) == index)
            SiftDown(index);
    }
    void Clear() { items.clear(); }

    // Those behind it move up one place, and the order of the heap is not restored.
    void RemoveAt(std::size_t index) { items.erase(items.begin() + static_cast<std::ptrdiff_t>(index)); }

    // --- Not used by the game yet
    // The last one that is neither less nor greater.
    void RemoveLocation(const T& item) {
        for (std::size_t index = items.size(); index-- > 0;)
            if (!less(item, items[index]) && !less(items[index], item))
                return RemoveAt(index);
    }

private:
    std::size_t SiftUp(std::size_t index) {
        for (; index > 0 && less(items[index], items[(index - 1) / 2]); index = (index - 1) / 2)
            std::swap(items[index], items[(index - 1) / 2]);
        return index;
    }
    void SiftDown(std::size_t index) {
        for (;;) {
            std::size_t least = index;
            for (const std::size_t child : {2 * index + 1, 2 * index + 2})
                if (child < items.size() && less(items[child], items[least]))
                    least = child;
            if (least == index)
                return;
            std::swap(items[std::exchange(index, least)], items[least]);
        }
    }

    std::vector<T> items;
    [[no_unique_address]] Less less;
};

} // namespace inn
