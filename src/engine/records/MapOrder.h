// The entries of a Map in their order and its hash table, whatever they hold. Part of Map.h.
#pragma once

#include <cstddef>
#include <vector>

namespace engine {

// What each entry of a map begins with.
struct MapLinks {
    MapLinks* Before = nullptr;
    MapLinks* After = nullptr;
    MapLinks* SameSlot = nullptr;
    std::size_t Hash = 0;
};

class MapOrder {
public:
    using Destroy = void (*)(MapLinks* entry);

    // Owns its entries, which only the caller knows how to destroy.
    explicit MapOrder(Destroy destroy) : destroy(destroy) {}
    MapOrder(const MapOrder&) = delete;
    ~MapOrder() { Clear(); }

    MapLinks* First() const { return first; }
    std::size_t Count() const { return count; }

    // The entries whose keys may have this hash; SameSlot leads from one to the next.
    MapLinks* Candidates(std::size_t hash) const { return slots.empty() ? nullptr : slots[SlotOf(hash)]; }

    void Append(MapLinks* entry, std::size_t hash);
    void Remove(MapLinks* entry);
    void Clear();

private:
    std::size_t SlotOf(std::size_t hash) const;
    void Grow();

    Destroy destroy;
    MapLinks* first = nullptr;
    MapLinks* last = nullptr;
    std::size_t count = 0;
    std::vector<MapLinks*> slots; // a power of two of them, at least one for each entry
};

} // namespace engine
