/*
 * Threads each entry through two chains: Before and After keep the order of adding, SameSlot links
 * the entries of one hash slot. Append and Remove must change both together, and Remove also
 * destroys the entry.
 */
#include "engine/records/MapOrder.h"

#include <algorithm>
#include <bit>

namespace engine {

void MapOrder::Append(MapLinks* entry, std::size_t hash) {
    // Also true for the first entry (0 == 0), so SlotOf has slots to work with.
    if (count == slots.size())
        Grow();
    MapLinks*& slot = slots[SlotOf(hash)];
    *entry = {.Before = last, .After = nullptr, .SameSlot = slot, .Hash = hash};
    slot = entry;
    (last ? last->After : first) = entry;
    last = entry;
    ++count;
}

void MapOrder::Remove(MapLinks* entry) {
    MapLinks** place = &slots[SlotOf(entry->Hash)];
    while (*place != entry)
        place = &(*place)->SameSlot;
    *place = entry->SameSlot;
    (entry->Before ? entry->Before->After : first) = entry->After;
    (entry->After ? entry->After->Before : last) = entry->Before;
    --count;
    destroy(entry);
}

void MapOrder::Clear() {
    while (first)
        Remove(first);
}

void MapOrder::Grow() {
    slots.assign(std::max<std::size_t>(2 * slots.size(), 8), nullptr);
    for (MapLinks* entry = first; entry; entry = entry->After) {
        MapLinks*& slot = slots[SlotOf(entry->Hash)];
        entry->SameSlot = slot;
        slot = entry;
    }
}

// The hash of a number is the number itself: multiplying spreads it over the upper bits.
std::size_t MapOrder::SlotOf(std::size_t hash) const {
    // Keeps the top bits: 8 slots give a shift of 61 and so slots 0 to 7.
    return hash * 0x9E3779B97F4A7C15u >> (64 - std::countr_zero(slots.size()));
}

} // namespace engine
