// One piece of work on a thread of its own, whose end is told on the thread that asks for it:
//
//     worker.DoWork.push_back([](DoWorkEventArgs& args) { args.Result = Count(args.Argument); });
//     worker.RunWorkerCompleted.push_back(…);
//     worker.RunWorkerAsync(folder);
//     worker.Update(); // each frame
//
// The worker waits for its work when it dies.
#pragma once

#include "foundation/Names.h"

#include <any>
#include <atomic>
#include <exception>
#include <functional>
#include <optional>
#include <thread>
#include <vector>

namespace inn {

// --- Not used by the game yet

class DoWorkEventArgs {
public:
    DoWorkEventArgs(std::any argument, const std::atomic<bool>& canceled)
        : Argument(std::move(argument)), canceled(canceled) {}

    const std::any Argument;
    std::any Result;
    std::exception_ptr Error; // what the work threw

    // The work asks this from time to time and ends early.
    bool IsCanceled() const { return canceled; }

private:
    const std::atomic<bool>& canceled;
};

struct RunWorkerCompletedEventArgs {
    bool IsCanceled;
    std::any Result;
    std::exception_ptr Error;
};

class BackgroundWorker {
public:
    BackgroundWorker() = default;
    ~BackgroundWorker();

    // Called in order, on the background thread and in Update. Changed only while nothing runs.
    std::vector<std::function<void(DoWorkEventArgs&)>> DoWork;
    std::vector<std::function<void(const RunWorkerCompletedEventArgs&)>> RunWorkerCompleted;

    // From the start of a run until Update has seen its end.
    bool IsBusy() const { return thread.joinable(); }
    // Throws while a run is under way.
    void RunWorkerAsync(std::any argument = {});
    void CancelAsync() { isCanceled = true; }
    void Update();

private:
    void Run();

    std::thread thread;
    std::optional<DoWorkEventArgs> doWorkArgs; // the thread's own until hasEnded
    std::atomic<bool> isCanceled = false;
    std::atomic<bool> hasEnded = false;
};

} // namespace inn
