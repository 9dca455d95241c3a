// A shared record that knows whether it is missing: a member of another record that may be
// absent on the wire, or a record that several owners edit.
//
// Assigning shares, Copy() copies. A missing record reads as one with all its defaults; Edit()
// gives the record to write to and makes it where it was missing.
#pragma once

#include <memory>

namespace engine {

template <class T> class Record {
public:
    using value_type = T;

    Record() = default;
    Record(T value) : value(std::make_shared<T>(std::move(value))) {}

    bool IsMissing() const { return !value; }
    explicit operator bool() const { return value != nullptr; }
    Record Copy() const { return value ? Record(*value) : Record(); }

    const T& operator*() const { return value ? *value : Nothing(); }
    const T* operator->() const { return &**this; }
    T& Edit() {
        if (!value)
            value = std::make_shared<T>();
        return *value;
    }

private:
    static const T& Nothing() {
        static const T nothing{};
        return nothing;
    }

    std::shared_ptr<T> value;
};

} // namespace engine
