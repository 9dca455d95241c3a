// How a class of components registers itself, once, in its .cpp:
//
//     BINDABLE(UiWinPub, UiWindow, Title, Buttons, RoomLevel, OnClickClose);
//
// First the class and its base, then the fields and operations that templates, events, messages
// and copies use, in one list of up to 250, private ones too. An operation takes no argument or one
// plain one. A component class without this line cannot be added to an object.
#pragma once

#include "engine/binding/FieldType.h"
#include "engine/core/Component.h"

#include <bit>
#include <string>
#include <type_traits>

namespace engine {

// The hooks that a class overrides are known while it is compiled: only Component's own have the
// type of Component's members.
template <auto Hook> constexpr bool Overrides = !std::is_same_v<decltype(Hook), void (Component::*)()>;

template <class T> struct MemberOf;
template <class Class, class Value> struct MemberOf<Value Class::*> {
    using Type = Value;
};

// Calls the operation with a value of its parameter's type.
template <class T, class Result, class Class, class Parameter>
void CallWith(T& component, Result (Class::*operation)(Parameter), const Argument& argument) {
    using Value = std::remove_cvref_t<Parameter>;
    if (!argument.Text && argument.Type && *argument.Type == typeid(Value)) {
        (component.*operation)(*static_cast<const Value*>(argument.Value));
        return;
    }
    Value value{};
    ReadArgument(value, argument, component);
    (component.*operation)(value);
}
template <class T, class Result, class Class>
void CallWith(T& component, Result (Class::*operation)(), const Argument&) {
    (component.*operation)();
}

template <class Result, class Class> constexpr bool HasParameter(Result (Class::*)()) { return false; }
template <class Result, class Class, class Parameter>
constexpr bool HasParameter(Result (Class::*)(Parameter)) {
    return true;
}

template <class T, auto Member> StatedMember MakeMember() {
    if constexpr (std::is_member_object_pointer_v<decltype(Member)>) {
        using Value = typename MemberOf<decltype(Member)>::Type;
        // A pointer to a data member is its distance from the start of the object.
        constexpr Value Component::* member =
            static_cast<Value Component::*>(static_cast<Value T::*>(Member));
        return {.Field = &FieldTypeMaker<Value>::Type, .Offset = std::bit_cast<std::ptrdiff_t>(member)};
    } else {
        return {
            .Call = [](Component& component,
                       const Argument& argument) { CallWith(static_cast<T&>(component), Member, argument); },
            .TakesArgument = HasParameter(Member)};
    }
}

template <class T, class Base, int UpdatePlace, auto Start, auto Fixed, auto Frame, auto After,
          auto... Members>
bool RegisterBindable(std::string_view name, std::string_view names) {
    static_assert(std::is_base_of_v<Component, Base> && std::is_base_of_v<Base, T>);
    ClassRegistration registration{
        .Name = name,
        .Type = &typeid(T),
        .Base = &typeid(Base),
        .Hooks = {Overrides<Start>, Overrides<Fixed>, Overrides<Frame>, Overrides<After>},
        .UpdatePlace = UpdatePlace};
    if constexpr (!std::is_abstract_v<T>)
        registration.Make = [] { return std::unique_ptr<Component>(std::make_unique<T>()); };
    return RegisterClass(registration, names, {MakeMember<T, Members>()...});
}

} // namespace engine

// The explicit instantiation is what lets the list name private members.
#define BINDABLE(ClassName, BaseName, ...)                                                                   \
    BINDABLE_(ENGINE_JOIN(Bindable, __LINE__), ClassName, BaseName __VA_OPT__(, ) __VA_ARGS__)
#define BINDABLE_(Registration, ClassName, BaseName, ...)                                                    \
    namespace {                                                                                              \
    template <int UpdatePlace, auto... Members> struct Registration {                                        \
        static const bool IsRegistered;                                                                      \
    };                                                                                                       \
    template <int UpdatePlace, auto... Members>                                                              \
    const bool Registration<UpdatePlace, Members...>::IsRegistered =                                         \
        ::engine::RegisterBindable<ClassName, BaseName, UpdatePlace, Members...>(#ClassName, #__VA_ARGS__);  \
    template struct Registration<                                                                            \
        ClassName::UpdatePlace, &ClassName::OnStart, &ClassName::OnFixedUpdate, &ClassName::OnUpdate,        \
        &ClassName::OnAfterUpdate ENGINE_EACH(ENGINE_MEMBER, ClassName, __VA_ARGS__)>;                       \
    }                                                                                                        \
    static_assert(true)

#define ENGINE_JOIN(a, b) ENGINE_JOIN_(a, b)
#define ENGINE_JOIN_(a, b) a##b
#define ENGINE_MEMBER(ClassName, member) , &ClassName::member

// Macro(with, item) for each item. The line is read again for every item, up to 340 times.
#define ENGINE_EACH(Macro, with, ...) __VA_OPT__(ENGINE_REPEAT(ENGINE_EACH_(Macro, with, __VA_ARGS__)))
#define ENGINE_EACH_(Macro, with, item, ...)                                                                 \
    Macro(with, item) __VA_OPT__(ENGINE_AGAIN ENGINE_PARENTHESES(Macro, with, __VA_ARGS__))
#define ENGINE_AGAIN() ENGINE_EACH_
#define ENGINE_PARENTHESES ()
#define ENGINE_REPEAT(...) ENGINE_REPEAT3(ENGINE_REPEAT3(ENGINE_REPEAT3(ENGINE_REPEAT3(__VA_ARGS__))))
#define ENGINE_REPEAT3(...) ENGINE_REPEAT2(ENGINE_REPEAT2(ENGINE_REPEAT2(ENGINE_REPEAT2(__VA_ARGS__))))
#define ENGINE_REPEAT2(...) ENGINE_REPEAT1(ENGINE_REPEAT1(ENGINE_REPEAT1(ENGINE_REPEAT1(__VA_ARGS__))))
#define ENGINE_REPEAT1(...) ENGINE_REPEAT0(ENGINE_REPEAT0(ENGINE_REPEAT0(ENGINE_REPEAT0(__VA_ARGS__))))
#define ENGINE_REPEAT0(...) __VA_ARGS__
