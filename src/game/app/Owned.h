// A manager in the hands of the application object or of PlayerData, whose headers only name its class.
// It costs the compiler a fraction of a std::shared_ptr, and nearly every source reads some fifty of them.
//
//     HeroManager.Make(arguments...);
#pragma once

#include "engine/core/Ref.h"

#include <utility>

namespace inn {

template <class T> class Owned {
public:
    Owned() = default;
    Owned(const Owned&) = delete;
    Owned& operator=(const Owned&) = delete;
    ~Owned() { Reset(); }

    template <class... Arguments> T& Make(Arguments&&... arguments) {
        Reset();
        target = new T(std::forward<Arguments>(arguments)...);
        destroy = [](T* made) { delete made; };
        return *target;
    }
    void Reset() {
        if (T* const last = std::exchange(target, nullptr))
            destroy(last);
    }

    explicit operator bool() const { return target != nullptr; }
    // Before it is made, these throw an error that names the class.
    T& operator*() const {
        if (!target)
            engine::ThrowEmptyRef(engine::TypeName<T>());
        return *target;
    }
    T* operator->() const { return &**this; }

private:
    T* target = nullptr;
    void (*destroy)(T*) = nullptr;
};

} // namespace inn
