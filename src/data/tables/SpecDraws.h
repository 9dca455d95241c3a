// Chance among the rows of a table, from the game's shared generator.
#pragma once

#include "data/tables/SpecLoader.h"
#include "foundation/random/GachaTable.h"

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
