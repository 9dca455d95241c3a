// Threads that share a loop's work. They sleep in between.
#pragma once

#include <atomic>
#include <barrier>
#include <functional>
#include <thread>
#include <vector>

namespace engine {

class Crew {
public:
    // With the thread that asks: a crew of one has no others.
    explicit Crew(int size);
    ~Crew();

    // Calls work(i) for each i below the count, on any thread and in any order, until all are done.
    void Share(int count, const std::function<void(int)>& work);

private:
    void TakePart();

    std::barrier<> together;
    const std::function<void(int)>* work = nullptr; // null: it is over
    int count = 0;
    std::atomic<int> next = 0;
    std::vector<std::jthread> others;
};

} // namespace engine
