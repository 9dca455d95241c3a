/*
 * Keeps the registry of component classes and answers lookups by type or name. RegisterClass only
 * stores a class; the first lookup after that links it, which copies its base's finished member
 * tables and then lays its own members over them. Lookups therefore call Link before they search,
 * and what they hand out points into tables that are no longer changed.
 */
#include "engine/binding/ComponentClass.h"

#include "engine/core/Component.h"

#include <algorithm>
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
        // Created on first use, so that registrations from static initializers find it whatever
        // their order, and never destroyed, so that it outlasts every static object.
        static auto& registry = *new ClassRegistry;
        return registry;
    }

    void Add(std::unique_ptr<ComponentClass> type) {
        // The maps keep plain pointers. They stay valid as the vector grows, because it moves the
        // owning pointers and not the classes.
        byType[*type->registration.Type] = type.get();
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
        // Goes on from where the last call stopped, so classes registered since then are picked up
        // and the others cost nothing.
        for (; linked < all.size(); ++linked)
            Link(*all[linked]);
    }

    void Link(ComponentClass& type) {
        const ClassRegistration& registration = type.registration;
        // The name entry also marks a class as linked. A base may be reached through a derived
        // class before its own turn comes, and then returns here at that turn.
        if (const auto known = byName.emplace(registration.Name, &type); !known.second) {
            if (known.first->second != &type)
                throw std::logic_error("Two component classes are named " + std::string(registration.Name));
            return;
        }
        if (registration.Base) {
            const auto base = byType.find(*registration.Base);
            if (base == byType.end())
                throw std::logic_error("No BINDABLE line states the base of " +
                                       std::string(registration.Name));
            // The base must be complete before it is copied, and Inherit replaces the whole
            // tables, so the class's own members can only follow afterwards.
            Link(*base->second);
            type.Inherit(*base->second);
        }
        for (const BindableField& field : type.ownFields)
            Put(type.fields, type.fieldPlaces, field);
        for (const Operation& operation : type.ownOperations)
            Put(type.operations, type.operationPlaces, operation);
    }

    // A member that a base has stated too stands in for that one.
    template <class Member> static void Put(std::vector<Member>& members,
                                            std::unordered_map<std::string_view, std::size_t>& places,
                                            const Member& member) {
        // The map gives a member's index in the vector. If a base has Title and Buttons and this
        // class states Title and Icon, Title is replaced at 0, Buttons stays at 1 and Icon is
        // added at 2.
        const auto [place, isNew] = places.emplace(member.Name, members.size());
        if (isNew)
            members.push_back(member);
        else
            members[place->second] = member;
    }

    std::vector<std::unique_ptr<ComponentClass>> all;
    std::size_t linked = 0;
    std::unordered_map<std::type_index, ComponentClass*> byType;
    std::unordered_map<std::string_view, ComponentClass*> byName;
};

namespace {

// Takes the next name off a list.
std::string_view TakeName(std::string_view& names) {
    // From "Title, Buttons" the first call takes "Title" and leaves " Buttons". The second finds
    // no comma, takes the rest and trims the space. The results are views into the given text,
    // which must therefore outlive the class.
    const auto end = std::min(names.find(','), names.size());
    std::string_view name = names.substr(0, end);
    names.remove_prefix(std::min(end + 1, names.size()));
    name.remove_prefix(std::min(name.find_first_not_of(" \n"), name.size()));
    return name.substr(0, name.find_last_not_of(" \n") + 1);
}

} // namespace

ComponentClass::ComponentClass(const ClassRegistration& registration, std::string_view names,
                               std::span<const StatedMember> members)
    : registration(registration) {
    // Names and members are matched by position alone, so both lists must have the same order and
    // length.
    for (const StatedMember& member : members) {
        const std::string_view name = TakeName(names);
        if (member.Field)
            ownFields.push_back({name, member.Field, member.Offset});
        else
            ownOperations.push_back({name, member.TakesArgument, member.Call});
    }
}

std::unique_ptr<Component> ComponentClass::Make() const {
    if (IsAbstract())
        throw std::logic_error(std::string(Name()) + " is abstract and cannot be added to an object");
    return registration.Make();
}

void ComponentClass::Inherit(const ComponentClass& from) {
    base = &from;
    fields = from.fields;
    fieldPlaces = from.fieldPlaces;
    operations = from.operations;
    operationPlaces = from.operationPlaces;
}

const BindableField* ComponentClass::FindField(std::string_view name) const {
    const auto found = fieldPlaces.find(name);
    return found == fieldPlaces.end() ? nullptr : &fields[found->second];
}

const Operation* ComponentClass::FindOperation(std::string_view name) const {
    const auto found = operationPlaces.find(name);
    return found == operationPlaces.end() ? nullptr : &operations[found->second];
}

// Inherited fields do not count: a class that states none of its own gives null even where its
// base has some.
const BindableField* ComponentClass::MainField() const {
    return ownFields.empty() ? nullptr : &ownFields.front();
}

const ComponentClass* ComponentClass::Find(std::string_view name) { return ClassRegistry::Get().Find(name); }

const ComponentClass& ComponentClass::Of(const std::type_info& type) { return ClassRegistry::Get().Of(type); }

std::vector<const ComponentClass*> ComponentClass::All() { return ClassRegistry::Get().All(); }

bool RegisterClass(const ClassRegistration& registration, std::string_view names,
                   std::initializer_list<StatedMember> members) {
    ClassRegistry::Get().Add(std::make_unique<ComponentClass>(registration, names, members));
    return true;
}

} // namespace engine
