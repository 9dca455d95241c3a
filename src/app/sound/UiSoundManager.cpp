/*
 * Makes the component and its four sound sources known to the engine's binding.
 */
#include "app/sound/UiSoundManager.h"

#include "engine/core/Bindable.h"

namespace inn {

BINDABLE(UiSoundManager, Component, Click, Coin1, Coin10, Fusion);

} // namespace inn
