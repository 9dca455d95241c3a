// Makes a template's objects, outside every scene, and binds their components' fields.
#pragma once

#include "engine/core/Object.h"
#include "engine/templates/TemplateNode.h"

#include <memory>
#include <string>
#include <vector>

namespace engine {

class Component;
struct BindableField;

class TreeBuilder {
public:
    explicit TreeBuilder(Problems& problems) : problems(problems) {}
    std::unique_ptr<Object> Build(const TemplateNode& node);

private:
    std::unique_ptr<Object> MakeObject(const TemplateNode& node, Object* parent);
    void MakeComponent(const ComponentNode& node, Object& object);
    void SetStyle(Component& component, const JsonValue& value);
    void SetField(Component& component, const std::string& name, const JsonValue& value);

    // References and events look around in the finished tree.
    struct Unbound {
        Component* Owner;
        const BindableField* Field;
        JsonValue Stated; // missing where the template says nothing
    };
    void BindReference(const Unbound& field);
    void BindEvent(const Unbound& field);
    std::vector<Tracked*> FindByFieldName(const Object& object, const BindableField& field) const;

    void Complain(const Component& component, std::string_view field, const std::string& what);

    std::vector<Unbound> unbound;
    Problems& problems;
};

} // namespace engine
