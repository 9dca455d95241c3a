// What the bedroom, the game room and the broker have in common.
#pragma once

#include "engine/core/Routine.h"
#include "foundation/Names.h"

#include <memory>

namespace inn {

class HeroData;

namespace Guests {

// Its actor goes in a puff, so that a new one can enter elsewhere. One that is still being made is waited
// for.
Routine Vanish(std::shared_ptr<HeroData> hero);

} // namespace Guests

} // namespace inn
