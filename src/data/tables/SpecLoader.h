// The rows of one design table, in the order of its file. They are read at once and stay in
// their place in memory for as long as this lives, also when it is moved.
//
// Every table manager holds one, asks it for what needs no key, and builds its maps on it
// (SpecMap.h):
//
//     SpecLoader<PlayerLevelSpec> levels{"PlayerExpSpec_Data"};
//
// Where a manager completes its rows, their columns are a struct of their own, and the row joins
// it with what the manager fills: struct FormationSpec : FormationColumns { … };
#pragma once

#include "data/tables/TableTexts.h"
#include "engine/records/Describe.h"

#include <functional>
#include <span>
#include <string>
#include <string_view>
#include <vector>

namespace inn {

// Fills a list of rows. Throws, after a line in the log, where the table is missing or unreadable.
void ReadTable(std::string_view table, const TypeInfo& listType, void* list);

template <class Row> class SpecLoader {
public:
    explicit SpecLoader(std::string_view specPath) : name(specPath) {
        ReadTable(specPath, TypeOf<std::vector<Row>>(), &rows);
    }
    SpecLoader(SpecLoader&&) = default;
    SpecLoader& operator=(SpecLoader&&) = default;

    const std::string& Name() const { return name; }
    std::span<const Row> Rows() const& { return rows; }
    // For a manager that completes its rows while it is made.
    std::span<Row> Rows() & { return rows; }
    void Rows() && = delete; // a loop would go on over rows that are gone
    // The same as a list that the caller may sort and shorten.
    std::vector<const Row*> GetAllSpecList() const {
        return AllWhere([](const Row&) { return true; });
    }

    // For tables whose row n describes level n; null where there is no such level.
    const Row* OfLevel(int level) const {
        return level > 0 && static_cast<std::size_t>(level) <= rows.size() ? &rows[level - 1] : nullptr;
    }
    // The first row that passes, or null. A test is a function of the row or one of its fields.
    template <class Test> const Row* FirstWhere(Test test) const {
        for (const Row& row : rows) {
            if (std::invoke(test, row))
                return &row;
        }
        return nullptr;
    }
    template <class Test> std::vector<const Row*> AllWhere(Test test) const {
        std::vector<const Row*> found;
        for (const Row& row : rows) {
            if (std::invoke(test, row))
                found.push_back(&row);
        }
        return found;
    }

private:
    std::string name;
    std::vector<Row> rows;
};

} // namespace inn
