// What templates, clip events and messages may call by name: a component's function with no
// argument or one plain one.
#pragma once

#include <optional>
#include <string_view>
#include <typeinfo>

namespace engine {

class Component;

// An operation's argument as its caller has it: a value, or its text in a template.
struct Argument {
    const std::type_info* Type = nullptr;
    const void* Value = nullptr;
    std::optional<std::string_view> Text;

    Argument() = default;
    explicit Argument(std::string_view text) : Text(text) {}
    template <class T> static Argument Of(const T& value) {
        Argument argument;
        argument.Type = &typeid(T);
        argument.Value = &value;
        return argument;
    }
};

struct Operation {
    std::string_view Name;
    bool TakesArgument;
    // One without a parameter does not look at the argument. Throws where it does not fit.
    void (*Call)(Component& component, const Argument& argument);
};

} // namespace engine
