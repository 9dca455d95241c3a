// Calls on every way out of a scope: also when it throws, and when a routine is ended in the middle of it.
#pragma once

#include <utility>

namespace inn {

template <class Call> class ScopeExit {
public:
    explicit ScopeExit(Call call) : call(std::move(call)) {}
    ScopeExit(const ScopeExit&) = delete;
    ~ScopeExit() { call(); }

private:
    Call call;
};

} // namespace inn
