#include "tests/stage/Stage.h"

#include "tests/stage/HeadlessPlatform.h"

#include <cmath>

namespace engine {

Stage::Stage() : engine(MakeTestPlatform(), {.Seed = 1}) {}

void Stage::Advance(double seconds) {
    for (auto frames = std::lround(seconds * 60); frames > 0; --frames)
        Frame();
}

} // namespace engine
