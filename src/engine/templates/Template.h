// A tree of objects as a file below the content folder states it: "<path>.template.json". Its form
// is shown in docs/templates.md. Where there is no such file, it may be a row of many: TemplateRows.h.
//
// It is built once, outside every scene, and copied from then on. What is wrong with it is reported
// when it is loaded; the rest of it still works.
#pragma once

#include "engine/core/Object.h"
#include "engine/resources/Resources.h"
#include "engine/templates/TemplateNode.h"

namespace engine {

class Template : public Resource {
public:
    const TemplateNode& Node() const { return node; }
    const Object& Tree() const { return *tree; }
    const Problems& Mistakes() const { return problems; }

    // The paths of all templates below the content folder, in order.
    static std::vector<std::string> All(const Resources& files);
    static std::shared_ptr<Template> Read(Resources& files, std::string_view path);

private:
    TemplateNode node;
    std::unique_ptr<Object> tree;
    Problems problems;
};

} // namespace engine
