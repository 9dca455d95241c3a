// Chance among the rows of a table, from the game's shared generator.
#pragma once

#include "data/tables/SpecLoader.h"
#include "foundation/random/GachaTable.h"

#include <map>
#include <tuple>
#include <type_traits>
#include <vector>

namespace inn {

// Each row comes up as often as its frequency column says, and never where that is 0.
template <class Row> GachaTable<const Row*> DrawTable(const std::vector<const Row*>& rows,
                                                      int std::type_identity_t<Row>::* frequency) {
    GachaTable<const Row*> table(SharedRandom());
    for (const Row* const row : rows)
        table.AddItem(row, row->*frequency);
    return table;
}

// The same for a table whose rows belong to groups: those that agree in the fields after the frequency.
// The table must outlive it.
template <class Row, auto Frequency, auto... Fields> class SpecDraws {
public:
    explicit SpecDraws(const SpecLoader<Row>& table) {
        for (const Row& row : table.Rows())
            groups.try_emplace(Key(row.*Fields...), SharedRandom())
                .first->second.AddItem(&row, row.*Frequency);
    }

    // Null where the group has nothing to draw.
    template <class... Parts> const GachaTable<const Row*>* Find(const Parts&... key) const {
        const auto found = groups.find(Key(key...));
        return found == groups.end() || found->second.IsEmpty() ? nullptr : &found->second;
    }

private:
    using Key = std::tuple<std::remove_cvref_t<decltype(std::declval<Row>().*Fields)>...>;

    std::map<Key, GachaTable<const Row*>> groups;
};

// Every row is as likely as any other; null where there is none.
template <class Row> const Row* PickRandomly(const std::vector<const Row*>& rows) {
    return rows.empty() ? nullptr : rows[SharedRandom().Next() % rows.size()];
}

// Of all prizes, those that belong to one table. There may be none, and a draw then throws.
template <class Row> GachaTable<const Row*> PrizesOf(const SpecLoader<Row>& prizes, int tableIndex) {
    return DrawTable(
        prizes.AllWhere([tableIndex](const Row& prize) { return prize.TableIndex == tableIndex; }),
        &Row::Frequency);
}

} // namespace inn
