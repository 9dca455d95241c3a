#include "tests/stage/HeadlessPlatform.h"

#include "engine/platform/Headless.h"

namespace engine {

Platform MakeTestPlatform() { return MakeHeadlessPlatform({.Language = "en"}); }

} // namespace engine
