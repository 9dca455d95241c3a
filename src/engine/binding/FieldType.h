// How the engine handles the bindable fields of one type: reads them from a template, copies them
// with their object, points them at other objects. There is one for each type.
//
// A field is a value (whatever a record may hold, a vector, or a resource by its path), a reference
// (Ref<…>, or a list of them), or an event, which a template connects to an operation.
#pragma once

#include "engine/binding/ComponentClass.h"
#include "engine/binding/StatedCall.h"
#include "engine/core/Bind.h"
#include "engine/core/Math.h"
#include "engine/records/JsonValue.h"
#include "engine/resources/Resources.h"

#include <memory>
#include <span>
#include <type_traits>
#include <vector>

namespace engine {

class Object;

struct ReferenceAccess {
    bool IsList;
    bool IsOptional;
    bool IsOfObjects;                  // or else of components,
    const ComponentClass* (*Wanted)(); // of this class
    std::size_t (*Count)(const void* field);
    Tracked* (*At)(const void* field, std::size_t index); // null where it is empty
    void (*Set)(void* field, std::span<Tracked* const> targets);
};

struct EventAccess {
    bool HasArgument; // one that it hands to operations
    void (*Connect)(void* event, StatedCall call);
    // Those calls that a template stated, now on behalf of another component. What code has added
    // belongs to whoever added it.
    void (*Copy)(void* event, const void* from, Component& owner);
};

struct FieldType {
    // Of values only.
    void (*Copy)(void* field, const void* from) = nullptr;
    void (*Read)(void* field, const JsonValue& json) = nullptr; // throws what does not fit

    const ReferenceAccess* References = nullptr;
    const EventAccess* Event = nullptr;
};

// The class that a reference asks for; none for Ref<Object>.
template <class T> const ComponentClass* WantedClass() {
    if constexpr (std::is_same_v<T, Object>)
        return nullptr;
    else
        return &ClassOf<T>();
}

// --- Reading values that no record describes

void ReadNumbers(std::span<float> numbers, const JsonValue& json);

template <class T> void ReadField(T& field, const JsonValue& json) { ReadJson(TypeOf<T>(), &field, json); }
inline void ReadField(Vec2& field, const JsonValue& json) { ReadNumbers({&field.x, 2}, json); }
inline void ReadField(Vec3& field, const JsonValue& json) { ReadNumbers({&field.x, 3}, json); }
template <class T>
    requires std::is_base_of_v<Resource, T>
void ReadField(std::shared_ptr<const T>& field, const JsonValue& json) {
    const auto path = json.As<std::string>();
    if (!path.empty() && !Files().Has<T>(path))
        throw JsonError("there is no " + path);
    field = path.empty() ? nullptr : Files().Load<T>(path);
}

// --- Reading an operation's argument from its text in a template
//
// Argument::Of(nullptr) stands for the default value of whatever type is wanted.

void ReadArgument(const TypeInfo& type, void* value, const Argument& argument);
Tracked* FindArgument(const ComponentClass* wanted, const Argument& argument, const Component& component);

template <class T> void ReadArgument(T& value, const Argument& argument, const Component&) {
    ReadArgument(TypeOf<T>(), &value, argument);
}
template <class T> void ReadArgument(Ref<T>& value, const Argument& argument, const Component& component) {
    value = static_cast<T*>(FindArgument(WantedClass<T>(), argument, component));
}
template <class T>
    requires std::is_base_of_v<Resource, T>
void ReadArgument(std::shared_ptr<const T>& value, const Argument& argument, const Component& component) {
    std::string path;
    ReadArgument(path, argument, component);
    value = path.empty() ? nullptr : Files().Load<T>(path);
}

// --- One FieldType for each type of field

template <class T> struct FieldTypeMaker {
    static constexpr FieldType Type{
        .Copy = [](void* field, const void* from) { *static_cast<T*>(field) = *static_cast<const T*>(from); },
        .Read = [](void* field, const JsonValue& json) { ReadField(*static_cast<T*>(field), json); },
    };
};

template <class T, bool isOptional> struct ReferenceType {
    static constexpr ReferenceAccess Access{
        .IsList = false,
        .IsOptional = isOptional,
        .IsOfObjects = std::is_same_v<T, Object>,
        .Wanted = &WantedClass<T>,
        .Count = [](const void*) -> std::size_t { return 1; },
        .At = [](const void* field, std::size_t) -> Tracked* {
            return static_cast<const Ref<T>*>(field)->Get();
        },
        .Set =
            [](void* field, std::span<Tracked* const> targets) {
                *static_cast<Ref<T>*>(field) = targets.empty() ? nullptr : static_cast<T*>(targets.front());
            },
    };
    static constexpr FieldType Type{.References = &Access};
};
template <class T> struct FieldTypeMaker<Ref<T>> : ReferenceType<T, false> {};
template <class T> struct FieldTypeMaker<OptionalRef<T>> : ReferenceType<T, true> {};

template <class L, class T> struct ReferenceListType {
    static constexpr ReferenceAccess Access{
        .IsList = true,
        .IsOptional = false,
        .IsOfObjects = std::is_same_v<T, Object>,
        .Wanted = &WantedClass<T>,
        .Count =
            [](const void* field) {
                const L& list = *static_cast<const L*>(field);
                return static_cast<std::size_t>(list.end() - list.begin());
            },
        .At = [](const void* field, std::size_t index) -> Tracked* {
            return static_cast<const L*>(field)->begin()[static_cast<std::ptrdiff_t>(index)].Get();
        },
        .Set =
            [](void* field, std::span<Tracked* const> targets) {
                std::vector<Ref<T>> list;
                list.reserve(targets.size());
                for (Tracked* const target : targets)
                    list.emplace_back(static_cast<T*>(target));
                *static_cast<L*>(field) = L(std::move(list));
            },
    };
    static constexpr FieldType Type{.References = &Access};
};
template <class T> struct FieldTypeMaker<std::vector<Ref<T>>> : ReferenceListType<std::vector<Ref<T>>, T> {};
template <class T> struct FieldTypeMaker<List<Ref<T>>> : ReferenceListType<List<Ref<T>>, T> {};

template <class... Args> struct FieldTypeMaker<Event<Args...>> {
    static constexpr EventAccess Access{
        .HasArgument = sizeof...(Args) == 1,
        .Connect = [](void* event,
                      StatedCall call) { *static_cast<Event<Args...>*>(event) += std::move(call); },
        .Copy =
            [](void* event, const void* from, Component& owner) {
                static_cast<const Event<Args...>*>(from)->template EachHandler<StatedCall>(
                    [&](const StatedCall& call) { *static_cast<Event<Args...>*>(event) += call.For(owner); });
            },
    };
    static constexpr FieldType Type{.Event = &Access};
};

} // namespace engine
