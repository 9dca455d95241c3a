/*
 * Fetches a table's text and has CSVReader fill the list from it.
 */
#include "data/tables/SpecLoader.h"

#include "data/tables/CSVReader.h"

#include <stdexcept>

namespace inn {

void ReadTable(std::string_view table, const TypeInfo& listType, void* list) {
    // Keeps the text alive while the reader's views point into it.
    const TableText text = LoadTableText(table);
    if (!CSVReader(table, *text).ReadRows(listType, list))
        throw std::runtime_error("The table " + std::string(table) + " cannot be read.");
}

} // namespace inn
