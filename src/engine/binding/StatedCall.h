// A call that a template states for an event, "OnOkClicked" or "OnTabClicked(2)". It reaches the
// nearest component, from the one that has the event up the tree, that has the operation. Where that
// one is in another template, its class stands before it: "UiWinPub.OnRowClicked".
#pragma once

#include "engine/binding/Operation.h"
#include "engine/core/Ref.h"

#include <string>
#include <string_view>

namespace engine {

class StatedCall {
public:
    StatedCall(Component& from, std::string_view statement);

    // The same for a copy of its component.
    StatedCall For(Component& copy) const;
    const std::string& Name() const { return name; }

    // As the event's handler. A stated argument goes before the event's own.
    template <class... Args> void operator()(const Args&... args) const {
        if constexpr (sizeof...(Args) == 1)
            Call(Argument::Of(args...));
        else
            Call({});
    }
    // What it reaches, in the tree as it stands or in a class that it names; null where there is none.
    const Operation* Find() const;
    bool HasArgument() const { return argument.has_value(); } // stated, not the event's own

private:
    Component* Target() const;
    void Call(const Argument& own) const;

    Ref<Component> from;
    std::string className; // empty: any
    std::string name;
    std::optional<std::string> argument;
};

} // namespace engine
