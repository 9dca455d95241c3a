#include "world/scene/rooms/InnRoomActor.h"

#include "constants/ClientConstants.h"
#include "engine/core/Bindable.h"
#include "foundation/text/Format.h"
#include "shell/menu/MenuItemAction.h"
#include "world/effects/EffectProcedure.h"
#include "world/scene/LevelActorAutoDoorManager.h"

namespace inn {

BINDABLE(InnRoomActor, LevelActor, Window);
BINDABLE(Lobby_01_Actor, InnRoomActor);
BINDABLE(Lobby_02_Actor, InnRoomActor);
BINDABLE(Shop_01_Actor, InnRoomActor);

void InnRoomActor::StartChild() {
    doorLManager = AnimateDoor(ClientConstants::DoorLeftIndex, "DoorL");
    doorRManager = AnimateDoor(ClientConstants::DoorRightIndex, "DoorR");
    LoadReservationLineData();
}

Ref<LevelActorAutoDoorManager> InnRoomActor::AnimateDoor(std::size_t door, std::string_view part) {
    const Ref<LevelActorAutoDoorManager> manager = DoorFeature()->DoorManagers.at(door);
    const std::string clip = Format("{0}_{1}_Open", ModelName, part);
    manager->DoorAnimation = LevelActorAnimation::Create(*this, clip + "Start_01", clip + "End_01", true);
    return manager;
}

void InnRoomActor::OnFlagClicked() {
    SwingLevelFlagImmediately();
    OpenFromMenu(Window);
}

void Lobby_01_Actor::OnEyeCandyClicked(PickingObjectType type, Vec3 hitPosition) {
    InnRoomActor::OnEyeCandyClicked(type, hitPosition);
    if (type == PickingObjectType::Eyecandy1)
        EffectProcedure::CreateTouchLeafEffect(*this, hitPosition);
}

void Shop_01_Actor::OnAssetLoaded() {
    InnRoomActor::OnAssetLoaded();
    for (const std::string_view anchor : {"smoke_01", "smoke_02"})
        if (const auto smoke = EffectProcedure::CreateShopSmokeEffect(*this, Dummy(anchor)))
            AddRenderedProp(*smoke);
}

Ref<Object> Lobby_02_Actor::GetNPCObject() const {
    const auto stands = Owner().FindAll("SpawnEventNpc_01", Match::Exact, Search::ActiveOnly);
    return stands.empty() ? nullptr : stands.back();
}

} // namespace inn
