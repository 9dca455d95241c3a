// Callbacks that go quiet with the component they belong to.
//
//     button->Clicked += Bind(this, &UiWinPub::Refresh);
//     network.Request(info, Bind(this, [this](const Answer& answer) { Show(answer); }));
//
// A callback that may come later never holds a bare `this`.
#pragma once

#include "engine/core/Log.h"
#include "engine/core/Ref.h"

#include <cstdint>
#include <functional>
#include <memory>
#include <type_traits>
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

// What events have in common, whatever their handlers take.
class AnyEvent {
public:
    using Token = std::uint64_t;

    AnyEvent() = default;
    AnyEvent(const AnyEvent&) = delete;
    AnyEvent& operator=(const AnyEvent&) = delete;

    void Remove(Token token);
    void Clear();
    bool IsEmpty() const { return !handlers || (handlers->Entries.empty() && handlers->Added.empty()); }

protected:
    struct Entry {
        Token Id;                                    // 0: removed while it may be running
        std::unique_ptr<void, void (*)(void*)> Call; // only the event knows its type
    };
    // Handlers stay where they are until the outermost call ends, since one of them may be running.
    struct Handlers {
        std::vector<Entry> Entries;
        std::vector<Entry> Added;
        Token Last = 0;
        int Raising = 0;

        void Settle();
    };

    Token Add(void* call, void (*destroy)(void*));

    std::shared_ptr<Handlers> handlers; // none until the first is added

private:
    template <class Condition> void Drop(Condition isMeant);
};

// An event with any number of handlers, called in the order in which they were added.
//
// While it is being raised, handlers may add others, which hear of it from the next time on,
// remove any, which are not called any more, or destroy the event's owner. An error in one is
// reported to the log and does not keep the others from being called.
template <class... Args> class Event : public AnyEvent {
public:
    using Handler = std::function<void(Args...)>;

    Token operator+=(Handler handler) {
        return Add(new Handler(std::move(handler)), [](void* call) { delete static_cast<Handler*>(call); });
    }

    // Calls visit(handler) for those that were added as a T.
    template <class T, class Visitor> void EachHandler(const Visitor& visit) const {
        if (handlers)
            for (const Entry& entry : handlers->Entries)
                if (const T* const handler = entry.Id != 0 ? CallOf(entry).template target<T>() : nullptr)
                    visit(*handler);
    }

    void operator()(Args... args) const {
        if (!handlers)
            return;
        const auto raised = handlers; // the owner may go meanwhile
        ++raised->Raising;
        for (const Entry& entry : raised->Entries) {
            if (entry.Id == 0)
                continue;
            try {
                CallOf(entry)(args...);
            } catch (...) {
                ReportCurrentException("An event's handler");
            }
        }
        if (--raised->Raising == 0)
            raised->Settle();
    }

private:
    static const Handler& CallOf(const Entry& entry) {
        return *static_cast<const Handler*>(entry.Call.get());
    }
};

} // namespace engine
