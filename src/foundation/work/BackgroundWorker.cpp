#include "foundation/work/BackgroundWorker.h"

#include <pthread.h>
#include <unistd.h>

#include <stdexcept>
#include <string>

namespace inn {

BackgroundWorker::~BackgroundWorker() {
    CancelAsync();
    if (thread.joinable())
        thread.join();
}

void BackgroundWorker::RunWorkerAsync(std::any argument) {
    if (IsBusy())
        throw std::logic_error("Background Worker is already running");
    isCanceled = false;
    hasEnded = false;
    doWorkArgs.emplace(std::move(argument), isCanceled);
    thread = std::thread(&BackgroundWorker::Run, this);
}

void BackgroundWorker::Run() {
    pthread_setname_np(pthread_self(), ("tBgW" + std::to_string(gettid())).c_str());
    try {
        for (const auto& work : DoWork) {
            if (!isCanceled)
                work(*doWorkArgs);
        }
    } catch (...) {
        doWorkArgs->Error = std::current_exception();
    }
    hasEnded = true;
}

void BackgroundWorker::Update() {
    if (!IsBusy() || !hasEnded)
        return;
    thread.join();
    const RunWorkerCompletedEventArgs result{isCanceled, std::move(doWorkArgs->Result), doWorkArgs->Error};
    for (const auto& completed : RunWorkerCompleted)
        completed(result);
}

} // namespace inn
