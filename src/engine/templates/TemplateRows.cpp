/*
 * Answers a template path from the tables of rows. Find walks up the path to the nearest folder
 * that has a table, RowOf takes the first pattern that fits, and WithName writes the name into a
 * copy of that row.
 */
#include "engine/templates/TemplateRows.h"

#include "engine/pictures/ArtFiles.h"
#include "engine/records/RawJson.h"

namespace engine {

namespace {

JsonValue WithName(const JsonValue& row, std::string_view name) {
    constexpr std::string_view mark = "{name}";
    const std::string quoted = WriteJson(std::string(name));
    // Without its quotes but with its escapes, so that a name containing a quote mark still leaves
    // valid JSON.
    const std::string escaped = quoted.substr(1, quoted.size() - 2);
    std::string text = WriteJson(row.As<RawJson>());
    // Goes on behind the inserted text; a name that itself contains the mark would otherwise be
    // replaced without end.
    for (auto at = text.find(mark); at != std::string::npos; at = text.find(mark, at + escaped.size()))
        text.replace(at, mark.size(), escaped);
    return JsonValue::Parse(text);
}

} // namespace

std::shared_ptr<TemplateRows> TemplateRows::Read(const Resources& files, std::string_view folder) {
    const auto text = files.Bytes(std::string(folder).append("/").append(FileName));
    if (!text)
        return nullptr;
    auto table = std::make_shared<TemplateRows>();
    table->rows = JsonValue::Parse(*text).Members();
    return table;
}

JsonValue TemplateRows::Find(Resources& files, std::string_view path) {
    for (auto slash = path.rfind('/'); slash != std::string_view::npos; slash = path.rfind('/')) {
        // "A/B/C" asks "A/B" for "C", then "A" for "B". The first folder with a table decides,
        // even if no row fits.
        const std::string_view name = path.substr(slash + 1);
        path = path.substr(0, slash);
        if (files.Has<TemplateRows>(path))
            return files.Load<TemplateRows>(path)->RowOf(name);
    }
    return {};
}

JsonValue TemplateRows::RowOf(std::string_view name) const {
    for (const auto& [pattern, row] : rows)
        if (FitsPattern(name, pattern))
            return WithName(row, name);
    return {};
}

std::vector<std::string> TemplateRows::Names() const {
    std::vector<std::string> names;
    for (const auto& [name, row] : rows)
        if (name.find('*') == std::string::npos)
            names.push_back(name);
    return names;
}

} // namespace engine
