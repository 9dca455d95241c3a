/*
 * Show creates an arrow and hands it the target, offset and level through Init; after that
 * OnAfterUpdate places it anew each time, so it follows a moving target.
 */
#include "world/picking/PickingArrow.h"

#include "engine/core/Bindable.h"
#include "engine/core/Engine.h"
#include "ui/procedures/UiProcedure.h"

namespace inn {

BINDABLE(PickingArrowForObjectPositionControl, Component, TutorialArrow);

void PickingArrowForObjectPositionControl::Init(Ref<Object> newTarget, Vec3 offset,
                                                std::shared_ptr<LevelData> level) {
    target = newTarget;
    posOffset = offset;
    containingLevel = std::move(level);
    // Placed before it is shown, so that it does not appear at its old position.
    SetPosition();
    TutorialArrow->Show();
}

void PickingArrowForObjectPositionControl::SetPosition() {
    constexpr float arrowUIHeight = 78;
    // Once the target is gone, the arrow stays where it was.
    if (!target)
        return;
    Owner().SetLocalPosition(UiProcedure::WorldToMainRenderTextureRelative(Owner(), ScreenType::Inn,
                                                                           target->Position() + posOffset));
    // Works on the position set just above, so it has to come second.
    UiProcedure::SnapUiToOwnerLevel(Owner(), arrowUIHeight, containingLevel.get());
}

void PickingArrowForObjectControl::Show(Vec3 posOffset) {
    Hide();
    indicator =
        Instantiate<PickingArrowForObjectPositionControl>("UI2/PickingIndicator/PickingArrowForObject");
    indicator->Init(target, posOffset, level);
}

void PickingArrowForObjectControl::Hide() {
    if (!indicator)
        return;
    indicator->Hide();
    // Empties the member first, so a second Hide finds nothing to destroy.
    std::exchange(indicator, {})->Owner().Destroy();
}

} // namespace inn
