#include "facilities/broker/MercenaryTradeEvent.h"

#include "app/GameInstance.h"
#include "app/GlobalObjectHolder.h"
#include "app/account/PlayerData.h"
#include "app/sound/GlobalEffectSoundManager.h"
#include "engine/core/Random.h"
#include "facilities/floors/InnOwnerRoom_01_Actor.h"
#include "facilities/guests/Guests.h"
#include "heroes/HeroData.h"
#include "heroes/HeroDataManager.h"
#include "heroes/HeroProcedure.h"
#include "ui/windows/UiWindowStack.h"
#include "world/actors/ActorControl.h"
#include "world/actors/HeroActor.h"
#include "world/cutscenes/InnEventCameraControl.h"
#include "world/effects/EffectProcedure.h"
#include "world/levels/LevelDataManager.h"
#include "world/movement/HeroActorMoveControl.h"
#include "world/population/InnHeroCountManager.h"
#include "world/props/PropActor.h"
#include "world/scene/LevelActorAutoDoorManager.h"

namespace inn {

namespace {

using HeroPtr = std::shared_ptr<HeroData>;
using Counter = std::shared_ptr<std::size_t>; // of the heroes whose routines have ended

constexpr std::size_t maxHeroCountForEvent = 5;

std::shared_ptr<LevelData> OwnersRoom() { return Player().LevelManager->FindLevel(LevelType::InnOwnerRoom); }
Object& GatePoint() {
    return *OwnersRoom()->LvRendering->Owner().Get<InnOwnerRoom_01_Actor>()->DimensionGatePos;
}

// One who is not shown leaves the roster at once, or the inn might call it in again meanwhile.
Routine WaitForActorReady(HeroPtr hero, bool showActor, Counter readyHeroCount) {
    co_await Guests::Vanish(hero);
    if (showActor) {
        co_await Player().HeroManager->CreateActor(hero);
        SceneObjects().InnHeroCountManager->AddHero(hero);
        SceneObjects().InnHeroCountManager->SetHeroMustStay(hero);
    } else {
        HeroProcedure::RemoveHero(*hero);
    }
    ++*readyHeroCount;
}

Routine WaitWhileMoving(Ref<HeroActor> actor) {
    while (actor->moveControl->isMoving())
        co_await Seconds(0.05f);
}

Routine ComeIn(Ref<HeroActor> actor) {
    const std::shared_ptr<LevelData> room = OwnersRoom();
    const Ref<LevelFeatureDoor> doors = room->LvRendering->DoorFeature();
    const int door = SharedRandom().Next() % 2;
    HeroProcedure::RemoveHeroFromContainingLevel(*actor->HeroData);
    room->AddActor(*actor, actor->HeroData->FoeType, *doors->EventMains[door]);
    doors->DoorManagers[door]->RequestOpenDoor(actor);
    actor->moveControl->SetRunDirectTargetPosition(doors->EventInits[door]->Position());
    co_await WaitWhileMoving(actor);
    doors->DoorManagers[door]->RequestCloseDoor(actor);
}

Routine MoveToGate(HeroPtr hero, Counter sentHeroCount) {
    if (const Ref<HeroActor> actor = hero->Actor) {
        co_await ComeIn(actor);
        for (PathTicket ticket;
             (ticket = actor->moveControl->SetRunTargetPosition(GatePoint().Position(), ticket));)
            co_await NextFrame();
        co_await WaitWhileMoving(actor);
        EffectProcedure::CreateDisappearEffect(actor->Position());
        SceneObjects().InnHeroCountManager->FreeHeroFromMustStayState(*hero);
        HeroProcedure::RemoveHero(*hero);
    }
    ++*sentHeroCount;
}

Routine SendHeores(HeroDataList heroes) {
    const auto sentHeroCount = std::make_shared<std::size_t>();
    for (const HeroPtr& hero : heroes) {
        Game().Start(MoveToGate(hero, sentHeroCount));
        if (hero->Actor)
            co_await Seconds(0.3f);
    }
    while (*sentHeroCount < heroes.size())
        co_await Seconds(0.1f);
}

} // namespace

std::function<bool()> MercenaryTradeEventFlowControl::ReadyHeroes(const HeroDataList& heroes) {
    const auto readyHeroCount = std::make_shared<std::size_t>();
    for (std::size_t place = 0; place < heroes.size(); ++place)
        SceneObjects().ActorController->Start(
            WaitForActorReady(heroes[place], place < maxHeroCountForEvent, readyHeroCount));
    return [readyHeroCount, count = heroes.size()] { return *readyHeroCount == count; };
}

Routine MercenaryTradeEventFlowControl::StartTradeEvent(HeroDataList heroes, std::function<void()> callback) {
    InnEventCameraControl& rig = *SceneObjects().InnEventCameraControl;
    MercenaryTradeEventCameraControl& camera = rig.MercenaryTradeControl;
    camera.BeginCameraWork(OwnersRoom());
    camera.ShowFocusEffect();
    co_await npcControl.NPCSummonGate();

    MainUiConnector::Instance->WindowStack->CloseAllWindowStack();
    OpenDimensionGate();
    co_await SendHeores(heroes);

    camera.HideFocusEffect();
    camera.FinCameraWork();
    Game().Start(npcControl.ReturnToSit());
    co_await CloseDimensionGate();
    while (rig.IsEventOpen())
        co_await NextFrame();
    callback();
}

void MercenaryTradeEventFlowControl::OpenDimensionGate() {
    dimensionGate = PropProcedure::GenAttachedProp("DimensionGate_01", GatePoint(), OwnersRoom());
    dimensionGateControl.Init(*OwnersRoom(), dimensionGate->Owner());
    dimensionGate->actionControl->AddAnimationEvent01Handler([this] { dimensionGateControl.OpenWormHole(); });
}

Routine MercenaryTradeEventFlowControl::CloseDimensionGate() {
    const Ref<PropActorActionControl> gate = dimensionGate->actionControl;
    gate->ClearAnimationEvent01Handler();
    gate->AddAnimationEvent01Handler([this] { dimensionGateControl.DestroyWormHole(); });
    gate->EndBegin();
    GlobalEffectSoundManager::PlayRecruitingEndSound();
    while (gate && gate->IsPlaying(PropAnimationType::END_01))
        co_await Seconds(0.2f);
    if (dimensionGate)
        dimensionGate->Destroy();
}

} // namespace inn
