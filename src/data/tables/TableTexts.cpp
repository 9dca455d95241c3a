/*
 * Gets the text of a table from the store that was set, or from the game's own assets where none
 * is set or the table is always ours.
 */
#include "data/tables/TableTexts.h"

#include "data/SpecOrder.h"
#include "engine/core/ThreadsOwn.h"
#include "engine/resources/Resources.h"

#include <algorithm>
#include <stdexcept>

namespace inn {

namespace {

TableStore& Store() {
    static TableStore store;
    // A thread's own store goes before the shared one, also when SetTableStore writes.
    TableStore* const own = ThreadsOwn<TableStore>::Find();
    return own ? *own : store;
}

TableText LoadOurs(std::string_view table) {
    const auto asset = Files().Load<TextAsset>("tables/" + std::string(table));
    // Points at the text but shares ownership of the whole asset.
    return asset ? TableText(asset, &asset->Text) : nullptr;
}

} // namespace

void SetTableStore(TableStore store) { Store() = std::move(store); }

TableText LoadTableText(std::string_view table) {
    // A store that finds nothing leads to the throw, not to our own copy.
    if (const TableText text = Store() && !IsAlwaysOurs(table) ? Store()(table) : LoadOurs(table))
        return text;
    throw std::runtime_error("Can't read TextAsset File:" + std::string(table));
}

bool IsAlwaysOurs(std::string_view table) {
    if (table.find("LangSpec") != std::string_view::npos)
        return true;
    const auto step = std::ranges::find_if(SpecOrder(), [&](const SpecStep& made) {
        return std::ranges::find(made.Tables, table) != made.Tables.end();
    });
    return step != SpecOrder().end() && step->Group == SpecStep::BeforeDownload;
}

} // namespace inn
