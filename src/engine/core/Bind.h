// Callbacks that go quiet with the component they belong to.
//
//     button->Clicked += Bind(this, &UiWinPub::Refresh);
//     network.Request(info, Bind(this, [this](const Answer& answer) { Show(answer); }));
//
// A callback that may come later never holds a bare `this`.
#pragma once

#include "engine/core/Ref.h"

#include <cstdint>
#include <functional>
#include <memory>
#include <utility>
#include <vector>

namespace engine {

template <class T, class Base, class Result, class... Args>
    requires std::is_base_of_v<Base, T>
auto Bind(T* target, Result (Base::*operation)(Args...)) {
    return [ref = Ref<T>(target), operation](Args... args) {
        if (T* live = ref.Get())
            (live->*operation)(std::forward<Args>(args)...);
    };
}

template <class T, class Call> auto Bind(T* target, Call call) {
    return [ref = Ref<T>(target), call = std::move(call)]<class... Args>(Args&&... args) mutable
               requires std::is_invocable_v<Call&, Args...>
    {
        if (ref)
            call(std::forward<Args>(args)...);
    };
}

// An event with any number of handlers, called in the order in which they were added. Handlers
// may add and remove others, or destroy the event's owner, while it is being raised. An error in
// one is reported to the log and does not keep the others from being called.
template <class... Args> class Event {
public:
    using Handler = std::function<void(Args...)>;
    using Token = std::uint64_t;

    Token operator+=(Handler handler) {
        handlers->push_back({++last, std::move(handler)});
        return last;
    }
    void Remove(Token token);
    void Clear() { Remove(0); }
    bool IsEmpty() const;
    void operator()(Args... args) const;

private:
    struct Entry {
        Token Id;
        Handler Call;
    };
    std::shared_ptr<std::vector<Entry>> handlers = std::make_shared<std::vector<Entry>>();
    Token last = 0;
};

} // namespace engine
