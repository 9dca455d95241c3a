#include "heroes/icons/HeroPickingIndicator.h"

#include "engine/core/Bindable.h"
#include "engine/core/Engine.h"
#include "foundation/log/LoggerYelt.h"
#include "heroes/HeroData.h"
#include "ui/procedures/UiProcedure.h"
#include "world/actors/ActorActionBoxConnector.h"
#include "world/actors/HeroActor.h"
#include "world/actors/HeroActorActionControl.h"

namespace inn {

BINDABLE(HeroPickingIndicator, Component, ButtonLabel, OnButtonClicked);

void HeroPickingIndicator::OnUpdate() {
    DeathTimerInS -= Time().Delta();
    if (!OwnerHero || !OwnerHero->Actor || DeathTimerInS <= 0)
        return RemoveIndicator();
    const Vec3 head = OwnerHero->Actor->actionControl->boxConnector->IndicatorPos->Position();
    Owner().SetLocalPosition(UiProcedure::WorldToMainRenderTextureRelative(Owner(), head));
    UpdateBase();
}

void HeroPickingIndicator::RemoveIndicator() {
    Owner().SetParent(nullptr);
    Owner().Destroy();
}

void HeroPickingIndicator::OnButtonClicked() {
    if (OwnerHero)
        LoggerYelt::Log("[Pick] Hero({0}) is clicked", OwnerHero->InstanceID);
}

} // namespace inn
