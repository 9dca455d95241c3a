// For the requests that end a run, whose screen has no buttons left by then, and for the deaths that tell the
// server how it has ended. A server which cannot save just now is asked again. Where that does not help, the
// game starts anew and offers to resume the run.
#pragma once

#include "net/Operation.h"

namespace inn {

FailoverDelegate InsistOnEnd(); // a new one for each request

} // namespace inn
