// Gives a thread its own of something that a process has one of:
//
//     const ThreadsOwn<SharedGenerator> random(generator);
//     SharedRandom().Next(); // draws from `generator`, on this thread only
//
// So the local server can run beside the game in one process, with the same rules but its own
// files, tables and luck.
#pragma once

#include <utility>

namespace engine {

template <class T> class ThreadsOwn {
public:
    explicit ThreadsOwn(T& item) : before(std::exchange(current, &item)) {}
    ~ThreadsOwn() { current = before; }
    ThreadsOwn(const ThreadsOwn&) = delete;
    ThreadsOwn& operator=(const ThreadsOwn&) = delete;

    // Null on threads that share the process's.
    static T* Find() { return current; }

private:
    static inline thread_local T* current = nullptr;
    T* before;
};

// A thread that has this finds no engine, even where one runs in its process:
//
//     WithoutEngine none;
//     const ThreadsOwn<WithoutEngine> here(none);
struct WithoutEngine {};

} // namespace engine
