// One object as a template's file states it, with everything it builds on taken in.
#pragma once

#include "engine/core/Math.h"
#include "engine/records/JsonValue.h"

#include <optional>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

namespace engine {

class ComponentClass;
class Resources;

// What is wrong with a template: each line says where and what.
using Problems = std::vector<std::string>;

struct ComponentNode {
    const ComponentClass* Class;
    std::vector<std::pair<std::string, JsonValue>> Settings; // each name once
};

struct TemplateNode {
    std::string Name;
    bool Active = true;
    std::optional<int> Layer; // none: that of what is around it
    Vec3 Position{0, 0, 0};
    Vec3 Rotation{0, 0, 0}; // degrees
    Vec3 Scale{1, 1, 1};
    std::vector<ComponentNode> Components;
    std::vector<TemplateNode> Children;
};

// The form is shown in docs/templates.md. Loads the templates that it builds on.
TemplateNode ReadTemplate(const JsonValue& json, std::string_view name, Resources& files, Problems& problems);

} // namespace engine
