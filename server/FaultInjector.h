// What tests have ordered to go wrong, by path.
#pragma once

#include "wire/types/Failures.h"

#include <condition_variable>
#include <list>
#include <mutex>
#include <optional>
#include <string>

namespace inn::server {

struct Fault {
    std::string Path;
    std::optional<ServerFailureType> Refusal{};
    double Delay = 0;
    bool IsCut = false;
};

class FaultInjector {
public:
    void Order(Fault fault);
    // The next one for the path, once; an empty one where none was ordered.
    Fault Take(const std::string& path);
    // Real seconds, fewer where the server ends.
    void Wait(double seconds);
    void Close();

private:
    std::mutex lock;
    std::condition_variable closed;
    bool isClosed = false;
    std::list<Fault> ordered;
};

} // namespace inn::server
