/*
 * Passes log lines through a queue from the writing threads to one worker. AddLog stamps a line
 * with the time and queues it in the single Logger, and Deliver takes it out and calls the
 * observers. Where both mutexes are needed, criticalSection is taken before lock.
 */
#include "foundation/log/LoggerYelt.h"

#include "engine/records/Derive.h"

#include <condition_variable>
#include <deque>
#include <mutex>
#include <thread>

DESCRIBE(inn::LogContent);

namespace inn {

namespace {

class Logger {
public:
    // Joins the worker before the members it uses are destroyed; a thread still joinable then
    // would terminate the program.
    ~Logger() { End(); }

    void Add(LogContent line) {
        {
            std::lock_guard guard(lock);
            logQueue.push_back(std::move(line));
        }
        changed.notify_one();
    }

    void Flush() {
        std::lock_guard guard(criticalSection);
        // An empty queue is not enough: the last line may still be with the observers, which
        // isDelivering tells.
        std::unique_lock queueGuard(lock);
        if (workerThread.joinable())
            delivered.wait(queueGuard, [&] { return logQueue.empty() && !isDelivering; });
    }

    // False where one runs already.
    bool Start() {
        std::lock_guard guard(criticalSection);
        if (workerThread.joinable())
            return false;
        threadMustExit = false;
        workerThread = std::thread(&Logger::Deliver, this);
        return true;
    }

    // False where none runs.
    bool End() {
        std::lock_guard guard(criticalSection);
        if (!workerThread.joinable())
            return false;
        {
            // Set under the lock, so that the worker cannot miss it between testing its condition
            // and falling asleep.
            std::lock_guard queueGuard(lock);
            threadMustExit = true;
        }
        changed.notify_one();
        workerThread.join();
        return true;
    }

    LogObservers NewMessage;

private:
    void Deliver() {
        std::unique_lock guard(lock);
        while (true) {
            changed.wait(guard, [&] { return threadMustExit || !logQueue.empty(); });
            // Tested before the queue is touched, so the remaining lines stay there for the next
            // Start.
            if (threadMustExit)
                return;
            const LogContent line = std::move(logQueue.front());
            logQueue.pop_front();
            isDelivering = true;
            // Observers run without the lock, so they can write lines themselves and do not hold
            // up other writers.
            guard.unlock();
            NewMessage(line);
            guard.lock();
            isDelivering = false;
            delivered.notify_all();
        }
    }

    std::mutex criticalSection; // orders starting and ending
    std::thread workerThread;

    std::mutex lock; // guards what follows
    std::condition_variable changed, delivered;
    std::deque<LogContent> logQueue;
    bool isDelivering = false;
    bool threadMustExit = false;
};

Logger& TheLogger() {
    static Logger logger;
    return logger;
}

} // namespace

void LoggerYelt::AddLog(LogTypes type, std::string message) {
    TheLogger().Add({type, std::move(message), UTCDateTime::Now()});
}

void LoggerYelt::CreateSingletonLogger() {
    Notice(TheLogger().Start() ? "로거가 초기화되었습니다." : "로거가 이미 초기화되었습니다.");
}

void LoggerYelt::EndLogger() {
    if (TheLogger().End())
        Notice("로거가 종료되었습니다.");
}

void LoggerYelt::Flush() { TheLogger().Flush(); }

LogObservers& LoggerYelt::NewMessage() { return TheLogger().NewMessage; }

} // namespace inn
