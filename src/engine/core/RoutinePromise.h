// How the compiler makes a Routine, and the rules that it checks on the way. Part of Routine.h.
#pragma once

#include "engine/core/Routine.h"

#include <source_location>
#include <stdexcept>
#include <string_view>

namespace engine {

// Whether a coroutine's parameters are values. The first one that the compiler hands on may be the object
// of a member function or a lambda, which is a reference in any case.
template <class... Parameters> constexpr bool areValues = true;
template <class First, class... Others> constexpr bool areValues<First, Others...> =
    (!std::is_reference_v<Others> && ...);

// A coroutine's signature as the compiler spells it, where such an object is not among the parameters.
struct RoutineSignature {
    const char* Text;

    consteval RoutineSignature(std::source_location place = std::source_location::current())
        : Text(place.function_name()) {
        if (HasReference(Text))
            throw "A routine takes its parameters by value (a Ref, a copy): references dangle after its wait";
    }

    // Whether the last brackets that stand in no others hold an "&" of their own.
    static consteval bool HasReference(std::string_view text) {
        bool found = false;
        int depth = 0;
        for (const char letter : text) {
            if (depth == 0 && letter == '[') // "[T = int]"
                break;
            if (depth == 0 && letter == '(')
                found = false;
            if (letter == '(' || letter == '<')
                ++depth;
            else if (letter == ')' || letter == '>')
                --depth;
            else if (letter == '&' && depth == 1)
                found = true;
        }
        return found;
    }
    bool IsLambda() const;
};

// The kind of lambda that a routine holds in its own frame and calls at this moment.
inline const void* keptLambda = nullptr;
template <class Lambda> inline char kindOfLambda;

// Whether it needs an object that dies with the expression which calls it.
template <class Lambda, class... Others> bool IsStray(RoutineSignature signature) {
    using Object = std::remove_cvref_t<Lambda>;
    return signature.IsLambda() && !std::is_empty_v<Object> && keptLambda != &kindOfLambda<Object>;
}

template <class... Parameters> struct RoutinePromise : RoutineFrame {
    static_assert(
        areValues<Parameters...>,
        "A routine takes its parameters by value (a Ref, a copy): references dangle after its first wait");

    Routine get_return_object(RoutineSignature signature = {}) {
        if constexpr (sizeof...(Parameters) > 0)
            if (IsStray<Parameters...>(signature))
                throw std::logic_error(
                    "A lambda with captures dies before its routine does: hand it over uncalled");
        Name = signature.Text;
        Place = std::coroutine_handle<RoutinePromise>::from_promise(*this);
        return Routine(*this);
    }
};

template <class Lambda> Routine Routine::Keep(Lambda work) {
    const auto call = [](Lambda& kept) {
        keptLambda = &kindOfLambda<Lambda>;
        Routine part = kept();
        keptLambda = nullptr;
        return part;
    };
    co_await call(work);
}

} // namespace engine

template <class... Parameters> struct std::coroutine_traits<engine::Routine, Parameters...> {
    using promise_type = engine::RoutinePromise<Parameters...>;
};
