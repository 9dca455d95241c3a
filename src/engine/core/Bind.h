// Callbacks that go quiet with the component they belong to.
//
//     button->Clicked += Bind(this, &UiWinPub::Refresh);
//     network.Request(info, Bind(this, [this](const Answer& answer) { Show(answer); }));
//
// A callback that may come later never holds a bare `this`.
#pragma once

#include "engine/core/Log.h"
#include "engine/core/Ref.h"

#include <algorithm>
#include <cstdint>
#include <functional>
#include <iterator>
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

// An event with any number of handlers, called in the order in which they were added.
//
// While it is being raised, handlers may add others, which hear of it from the next time on,
// remove any, which are not called any more, or destroy the event's owner. An error in one is
// reported to the log and does not keep the others from being called.
template <class... Args> class Event {
public:
    using Handler = std::function<void(Args...)>;
    using Token = std::uint64_t;

    Event() = default;
    Event(const Event&) = delete;
    Event& operator=(const Event&) = delete;

    Token operator+=(Handler handler) {
        if (!handlers)
            handlers = std::make_shared<Handlers>();
        const Token token = ++handlers->Last;
        (handlers->Raising ? handlers->Added : handlers->Entries).push_back({token, std::move(handler)});
        return token;
    }

    void Remove(Token token) {
        Drop([token](const Entry& entry) { return entry.Id == token; });
    }
    void Clear() {
        Drop([](const Entry&) { return true; });
    }
    bool IsEmpty() const { return !handlers || (handlers->Entries.empty() && handlers->Added.empty()); }

    // Calls visit(handler) for those that were added as a T.
    template <class T, class Visitor> void EachHandler(const Visitor& visit) const {
        if (handlers)
            for (const Entry& entry : handlers->Entries)
                if (const T* const handler = entry.Id != 0 ? entry.Call.template target<T>() : nullptr)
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
                entry.Call(args...);
            } catch (...) {
                ReportCurrentException("An event's handler");
            }
        }
        if (--raised->Raising == 0)
            raised->Settle();
    }

private:
    struct Entry {
        Token Id; // 0: removed while it may be running
        Handler Call;
    };
    // Handlers stay where they are until the outermost call ends, since one of them may be running.
    struct Handlers {
        std::vector<Entry> Entries;
        std::vector<Entry> Added;
        Token Last = 0;
        int Raising = 0;

        void Settle() {
            std::erase_if(Entries, [](const Entry& entry) { return entry.Id == 0; });
            std::move(Added.begin(), Added.end(), std::back_inserter(Entries));
            Added.clear();
        }
    };

    template <class Condition> void Drop(Condition isMeant) {
        if (!handlers)
            return;
        std::erase_if(handlers->Added, isMeant);
        for (Entry& entry : handlers->Entries)
            if (isMeant(entry))
                entry.Id = 0;
        if (!handlers->Raising)
            handlers->Settle();
    }

    std::shared_ptr<Handlers> handlers; // none until the first is added
};

} // namespace engine
