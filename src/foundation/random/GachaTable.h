// A weighted draw: an item comes up as often as its frequency says, compared with all others.
//
// Every table of the game draws from the shared generator, on the main thread. An item that was
// added twice counts with both frequencies.
#pragma once

#include "engine/core/Random.h"
#include "engine/core/Ref.h"
#include "foundation/log/LoggerYelt.h"

#include <algorithm>
#include <cstdint>
#include <span>
#include <stdexcept>
#include <string>
#include <vector>

namespace inn {

template <class T> class GachaTable {
public:
    // The source must outlive the table.
    explicit GachaTable(SharedGenerator& random) : random(&random) {}

    // A frequency of 0 adds nothing; a negative one is a mistake in the tables and is logged.
    void AddItem(T item, int frequency) {
        if (frequency < 0)
            LoggerYelt::Warning("GachaTable.AddItem() failed. Item frequency is lesser than zero. T:" +
                                std::string(TypeName<T>()));
        else if (frequency > 0)
            Append(std::move(item), frequency);
    }
    // Each of the items with this frequency.
    void AddSameFrequencyItemList(std::span<const T> items, int frequency) {
        if (frequency < 0)
            LoggerYelt::Warning(
                "GachaTable.AddSameFrequencyItemList() failed. Item frequency is lesser than zero.");
        for (const T& item : items) {
            if (frequency > 0)
                Append(item, frequency);
        }
    }
    // The first one that is equal, if there is any.
    void RemoveItem(const T& item) {
        const auto found = std::find(itemList.begin(), itemList.end(), item);
        if (found == itemList.end())
            return;
        const std::size_t index = found - itemList.begin();
        const std::int64_t frequency = FrequencyOf(index);
        itemList.erase(found);
        probList.erase(probList.begin() + index);
        for (std::size_t at = index; at < probList.size(); ++at)
            probList[at] -= frequency;
    }

    // An empty table has nothing to draw and throws: ask IsEmpty first.
    T SelectRandomItem() const {
        if (IsEmpty())
            throw std::logic_error("Drew from an empty table of " + std::string(TypeName<T>()) + ".");
        return itemList[FindIndexOfProb(random->Next() % probList.back(), 0,
                                        static_cast<int>(itemList.size()) - 1)];
    }
    // The first item from `start` to `last` whose running sum is above the value.
    int FindIndexOfProb(std::int64_t val, int start, int last) const {
        const auto first = probList.begin();
        return static_cast<int>(std::upper_bound(first + start, first + last, val) - first);
    }

    const std::vector<T>& GetItemList() const { return itemList; }
    bool IsEmpty() const { return itemList.empty(); }

    // --- Not used by the game yet
    void Concat(const GachaTable& otherTable) {
        const std::size_t count = otherTable.itemList.size();
        for (std::size_t at = 0; at < count; ++at)
            Append(otherTable.itemList[at], otherTable.FrequencyOf(at));
    }

private:
    void Append(T item, std::int64_t frequency) {
        probList.push_back((probList.empty() ? 0 : probList.back()) + frequency);
        itemList.push_back(std::move(item));
    }
    std::int64_t FrequencyOf(std::size_t index) const {
        return probList[index] - (index == 0 ? 0 : probList[index - 1]);
    }

    SharedGenerator* random;
    std::vector<T> itemList;
    std::vector<std::int64_t> probList; // running sums of the frequencies
};

} // namespace inn
