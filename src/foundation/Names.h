// Game code uses the engine layer's names as its own.
#pragma once

namespace engine {}
namespace inn {
using namespace engine;
}
