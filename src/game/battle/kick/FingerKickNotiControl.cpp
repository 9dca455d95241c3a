#include "battle/kick/FingerKickNotiControl.h"

#include "engine/core/Bindable.h"
#include "engine/core/Engine.h"
#include "engine/ui/PictureWidget.h"
#include "ui/procedures/UiProcedure.h"
#include "world/actors/ActorActionBoxConnector.h"
#include "world/actors/HeroActor.h"
#include "world/actors/HeroActorActionControl.h"
#include "world/views/MainViewTargetGroupController.h"

namespace inn {

BINDABLE(FingerKickNotiPositionControl, Component);

void FingerKickNotiPositionControl::OnAfterUpdate() {
    if (!actor || !actor->AmIAlive)
        return;
    const Vec3 overhead = actor->actionControl->boxConnector->IndicatorPos->Position() + Vec3(0, 1, 0);
    Owner().SetLocalPosition(
        UiProcedure::WorldToMainRenderTextureRelative(Owner(), ScreenType::ScenarioDungeon, overhead));
}

void FingerKickNotiControl::Show() {
    Hide();
    Object& view =
        MainViewTargetGroupController::Instance->GetViewTexture(ScreenType::ScenarioDungeon)->Owner();
    indicator = Instantiate<FingerKickNotiPositionControl>("UI2/PickingIndicator/PickingIndicator", view);
    indicator->actor = actor;
    indicator->OnAfterUpdate();
}

void FingerKickNotiControl::Hide() {
    if (const auto shown = std::exchange(indicator, {}))
        shown->Owner().Destroy();
}

} // namespace inn
