// What the engine knows of a class of components: its name, its base, the updates it wants, and
// the fields and operations that may be bound by name. There is one for each class that BINDABLE
// registers, from before main() until the end.
#pragma once

#include "engine/binding/Operation.h"

#include <cstddef>
#include <initializer_list>
#include <memory>
#include <span>
#include <string_view>
#include <typeinfo>
#include <unordered_map>
#include <vector>

namespace engine {

class Component;
struct FieldType; // FieldType.h

struct BindableField {
    std::string_view Name;
    const FieldType* Type;
    std::ptrdiff_t Offset; // from the component

    void* In(Component& component) const { return reinterpret_cast<std::byte*>(&component) + Offset; }
    const void* In(const Component& component) const {
        return reinterpret_cast<const std::byte*>(&component) + Offset;
    }
};

struct UpdateHooks {
    bool Start = false;
    bool Fixed = false;
    bool Frame = false;
    bool After = false;
    bool Any() const { return Start || Fixed || Frame || After; }
};

// What a class registers. Plain data, since the compiler writes it out for each of several hundred classes.
struct ClassRegistration {
    std::string_view Name;
    const std::type_info* Type = nullptr;
    const std::type_info* Base = nullptr;
    std::unique_ptr<Component> (*Make)() = nullptr; // none for an abstract class
    UpdateHooks Hooks;
    int UpdatePlace = 0;
};

// One of its members: a field by its type and place, or an operation.
struct StatedMember {
    const FieldType* Field = nullptr;
    std::ptrdiff_t Offset = 0;
    void (*Call)(Component& component, const Argument& argument) = nullptr;
    bool TakesArgument = false;
};

class ComponentClass {
public:
    // The names are those of the members, as they stand in the source: "Title, Buttons".
    ComponentClass(const ClassRegistration& registration, std::string_view names,
                   std::span<const StatedMember> members);

    std::string_view Name() const { return registration.Name; } // without its namespace
    const ComponentClass* Base() const { return base; }         // none for Component itself
    bool IsA(const ComponentClass& other) const {
        for (const ComponentClass* type = this; type; type = type->base)
            if (type == &other)
                return true;
        return false;
    }
    const UpdateHooks& Hooks() const { return registration.Hooks; }
    int UpdatePlace() const { return registration.UpdatePlace; }
    bool IsAbstract() const { return !registration.Make; }
    std::unique_ptr<Component> Make() const;

    // What may be bound by name, its bases' included: theirs first, each in the order stated.
    std::span<const BindableField> Fields() const { return fields; }
    std::span<const Operation> Operations() const { return operations; }
    const BindableField* FindField(std::string_view name) const;
    const Operation* FindOperation(std::string_view name) const;
    // The one that this class, not a base, states first: a template may give it without its name.
    const BindableField* MainField() const;

    // By name; null where there is none.
    static const ComponentClass* Find(std::string_view name);
    static const ComponentClass& Of(const std::type_info& type);
    static std::vector<const ComponentClass*> All();

private:
    friend class ClassRegistry;
    void Inherit(const ComponentClass& from);

    ClassRegistration registration;
    std::vector<BindableField> ownFields;
    std::vector<Operation> ownOperations;
    const ComponentClass* base = nullptr;
    std::vector<BindableField> fields;
    std::vector<Operation> operations;
    std::unordered_map<std::string_view, std::size_t> fieldPlaces;
    std::unordered_map<std::string_view, std::size_t> operationPlaces;
};

// Throws where the class was never registered.
template <class T> const ComponentClass& ClassOf() {
    static const ComponentClass& type = ComponentClass::Of(typeid(T));
    return type;
}

// For BINDABLE.
bool RegisterClass(const ClassRegistration& registration, std::string_view names,
                   std::initializer_list<StatedMember> members);

} // namespace engine
