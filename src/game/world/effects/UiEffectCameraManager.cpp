/*
 * Hangs an effect under the manager's own object, at a position local to that object.
 */
#include "world/effects/UiEffectCameraManager.h"

#include "engine/core/Bindable.h"

namespace inn {

BINDABLE(UiEffectCameraManager, Component);

void UiEffectCameraManager::AddEffect(Vec3 pos, Object& effect) {
    effect.SetParent(Owner(), Attach::ZeroPosition);
    effect.SetLocalPosition(pos);
}

} // namespace inn
