// Between the connection and the windows: the sign that a request is under way, and the end of a game that
// no longer agrees with its server.
#pragma once

#include "foundation/Names.h"
#include "wire/types/Failures.h"

#include <string_view>

namespace inn {

struct NetworkAPIHelper {
    // In pairs.
    static void PushLoadingIndicator();
    static void PopLoadingIndicator();

    // The reason goes to the log, and the process ends with an error.
    static void ExitSystemByInconsistency(std::string_view reason);
    static void ExitSystemByInconsistency(ServerFailureType failureType);
};

} // namespace inn
