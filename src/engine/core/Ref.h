// The only way to keep hold of an object or component that someone else owns.
//
// A Ref reads as none once its target is gone and never dangles. Using an empty one throws an
// error that names the type. It is as cheap to copy as a pointer and needs no clean-up.
#pragma once

#include <cstddef>
#include <cstdint>
#include <string_view>
#include <type_traits>

namespace engine {

// One life in a table that outlasts every scene: a Ref is good as long as the count it saw stands.
struct Life {
    std::uint64_t Count = 1;
};

// What a scene owns and others refer to: objects and components.
class Tracked {
public:
    Tracked();
    virtual ~Tracked();
    Tracked(const Tracked&) = delete;
    Tracked& operator=(const Tracked&) = delete;

    // None once it has ended: a Ref made from here on is empty.
    Life* LifeOf() const { return life; }

protected:
    // From here on every Ref reads as none, though the memory may stay a little longer.
    void EndLife();

private:
    Life* life;
};

[[noreturn]] void ThrowEmptyRef(std::string_view typeName);

template <class T> constexpr std::string_view TypeName() {
    constexpr std::string_view text = __PRETTY_FUNCTION__; // "… [T = inn::UiWindow]"
    constexpr auto start = text.find("T = ") + 4;
    constexpr auto name = text.substr(start, text.find_first_of(";]", start) - start);
    return name;
}

template <class T> class Ref {
public:
    using value_type = T;

    Ref() = default;
    Ref(std::nullptr_t) {}
    Ref(T* target)
        : target(target), life(target ? target->LifeOf() : nullptr), count(life ? life->Count : 0) {}
    Ref(T& target) : Ref(&target) {}
    template <class U>
        requires(!std::is_same_v<U, T> && std::is_convertible_v<U*, T*>)
    Ref(const Ref<U>& other) : target(other.target), life(other.life), count(other.count) {}

    // It had a target once, and that is gone.
    bool IsLost() const { return life && life->Count != count; }
    // The target, or null. For use in the same breath, never to be kept.
    T* Get() const { return life && life->Count == count ? target : nullptr; }
    explicit operator bool() const { return Get() != nullptr; }
    T& operator*() const {
        if (T* live = Get())
            return *live;
        ThrowEmptyRef(TypeName<T>());
    }
    T* operator->() const { return &**this; }

    template <class U> friend bool operator==(const Ref& a, const Ref<U>& b) { return a.Get() == b.Get(); }
    friend bool operator==(const Ref& a, const T* b) { return a.Get() == b; }
    friend bool operator==(const Ref& a, std::nullptr_t) { return !a; }

private:
    template <class> friend class Ref;
    T* target = nullptr;
    Life* life = nullptr;
    std::uint64_t count = 0;
};

// A component's field that works without a target too: the check of templates lets it be.
template <class T> class OptionalRef : public Ref<T> {
public:
    using Ref<T>::Ref;
    OptionalRef() = default;
    OptionalRef(const Ref<T>& other) : Ref<T>(other) {}
};

} // namespace engine
