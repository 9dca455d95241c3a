#include "world/props/PropActor.h"

#include "engine/core/Bindable.h"

namespace inn {

BINDABLE(PropActor, Actor);

// TODO(world): the rest of a prop: Init, its states, taps, and what else Destroy clears
void PropActor::Destroy() { Owner().Destroy(); }

} // namespace inn
