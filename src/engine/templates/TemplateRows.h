// Many small templates in one file, "<folder>/templates.json": each row is the template of its name in
// that folder, and of every path below that name.
//
//     {"Dragon": {"From": "Character/Boss"},
//      "*": {"From": "Character/Set", "Figure": {"Sheet": "{name}"}}}
//
// The first row that fits counts. A "*" stands for any text, and "{name}" for the name that was asked for.
#pragma once

#include "engine/records/JsonValue.h"
#include "engine/resources/Resources.h"

namespace engine {

class TemplateRows : public Resource {
public:
    static constexpr std::string_view FileName = "templates.json";

    // The row for a template's path, from the nearest folder that has rows. Missing where none fits.
    static JsonValue Find(Resources& files, std::string_view path);
    // Those without a "*".
    std::vector<std::string> Names() const;

    static std::shared_ptr<TemplateRows> Read(const Resources& files, std::string_view folder);

private:
    JsonValue RowOf(std::string_view name) const;

    std::vector<std::pair<std::string, JsonValue>> rows;
};

} // namespace engine
