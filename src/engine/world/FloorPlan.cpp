/*
 * Makes Rows of a floor plan available by name for binding.
 */
#include "engine/world/FloorPlan.h"

#include "engine/core/Bindable.h"

namespace engine {

BINDABLE(FloorPlan, Component, Rows);

} // namespace engine
