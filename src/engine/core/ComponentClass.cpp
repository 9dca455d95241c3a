#include "engine/core/ComponentClass.h"

#include "engine/core/Component.h"

#include <stdexcept>
#include <string>
#include <typeindex>
#include <unordered_map>

namespace engine {

// Classes state themselves before main(), in any order; their bases are looked up when the first
// of them is used.
class ClassRegistry {
public:
    static ClassRegistry& Get() {
        static auto& registry = *new ClassRegistry;
        return registry;
    }

    void Add(ClassStatement statement) {
        auto type = std::make_unique<ComponentClass>(std::move(statement));
        byType[*type->statement.Type] = type.get();
        all.push_back(std::move(type));
    }

    const ComponentClass& Of(const std::type_info& type) {
        Link();
        const auto found = byType.find(type);
        if (found == byType.end())
            throw std::logic_error(std::string("No BINDABLE line states the component class ") + type.name());
        return *found->second;
    }

    const ComponentClass* Find(std::string_view name) {
        Link();
        const auto found = byName.find(name);
        return found == byName.end() ? nullptr : found->second;
    }

    std::vector<const ComponentClass*> All() {
        Link();
        std::vector<const ComponentClass*> classes;
        for (const auto& type : all)
            classes.push_back(type.get());
        return classes;
    }

private:
    void Link() {
        for (; linked < all.size(); ++linked) {
            ComponentClass& type = *all[linked];
            if (!byName.emplace(type.Name(), &type).second)
                throw std::logic_error("Two component classes are named " + std::string(type.Name()));
            if (!type.statement.Base)
                continue;
            const auto base = byType.find(*type.statement.Base);
            if (base == byType.end())
                throw std::logic_error("No BINDABLE line states the base of " + std::string(type.Name()));
            type.base = base->second;
        }
    }

    std::vector<std::unique_ptr<ComponentClass>> all;
    std::size_t linked = 0;
    std::unordered_map<std::type_index, ComponentClass*> byType;
    std::unordered_map<std::string_view, ComponentClass*> byName;
};

std::unique_ptr<Component> ComponentClass::Make() const {
    if (IsAbstract())
        throw std::logic_error(std::string(Name()) + " is abstract and cannot be added to an object");
    return statement.Make();
}

const ComponentClass* ComponentClass::Find(std::string_view name) {
    return ClassRegistry::Get().Find(name);
}

const ComponentClass& ComponentClass::Of(const std::type_info& type) {
    return ClassRegistry::Get().Of(type);
}

std::vector<const ComponentClass*> ComponentClass::All() {
    return ClassRegistry::Get().All();
}

bool StateClass(ClassStatement statement) {
    ClassRegistry::Get().Add(std::move(statement));
    return true;
}

} // namespace engine
