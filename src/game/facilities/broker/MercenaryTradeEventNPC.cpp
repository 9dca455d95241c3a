#include "facilities/broker/MercenaryTradeEvent.h"

#include "app/account/PlayerData.h"
#include "app/sound/GlobalEffectSoundManager.h"
#include "data/SpecManagers.h"
#include "data/constants/VornhollowConstants.h"
#include "data/heroes/HeroSpecManager.h"
#include "data/rooms/MercenaryBrokerSpecManager.h"
#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "facilities/broker/windows/UiWinMercenaryTrade.h"
#include "heroes/HeroData.h"
#include "heroes/HeroDataManager.h"
#include "tactics/TacticsContext.h"
#include "ui/dialogs/UiWinSimpleNotification.h"
#include "world/actors/HeroActor.h"
#include "world/actors/HeroActorActionControl.h"
#include "world/levels/LevelDataManager.h"
#include "world/markers/HeadEvent.h"

namespace inn {

BINDABLE(MercenaryTradeIndicator, ButtonIndicator);

void MercenaryTradeIndicator::OnClicked() {
    if (VornhollowConstants.TradeOn < 1)
        UiWinSimpleNotification::CreateA1(ConstString.UI_UnderConstruction);
    else
        UiWinMercenaryTrade::Create(Specs().MercenaryBrokerSpec->GetAlwaysOnListSpec());
}

Routine MercenaryTradeEventNPCControl::EnterBrokerActor() {
    constexpr int rightDoor = 1;
    const HeroSpec& spec = Specs().HeroSpec->FindByName("MercenaryBroker");
    if (!BrokerNPC) {
        BrokerNPC = HeroDataManager::CreateDummyHeroData(spec, 1);
        co_await Player().HeroManager->CreateActor(BrokerNPC);
    }
    Player()
        .LevelManager->FindLevel(LevelType::InnOwnerRoom)
        ->AddEnteringHeroFromDoor(*BrokerNPC, ActorFoeType::NPC, spec.NPCTacticsOnInit, rightDoor);
    co_await AddIndicatorOnceSeated();
}

Routine MercenaryTradeEventNPCControl::AddIndicatorOnceSeated() {
    const Ref<HeroActor> broker = BrokerNPC->Actor;
    while (broker && !IsSeated())
        co_await NextFrame();
    if (broker)
        AddIndicator();
}

bool MercenaryTradeEventNPCControl::IsSeated() const {
    return BrokerNPC && BrokerNPC->Actor && BrokerNPC->Actor->Tactics->TacticsName() == "JustStay";
}

void MercenaryTradeEventNPCControl::AddIndicator() {
    ButtonIndicatorManager& buttons = BrokerNPC->Actor->TavernHeadEvent->ButtonIndicatorManager;
    buttons.Clear(); // a trade that began while it was still on its way in asks for a second one
    ReturnQuestButtonIndicator = buttons.Create(ButtonIndicatorType::MercenaryTrade);
    SetMainQuestNotiIcon(showMainQuestNotiIcon);
}

void MercenaryTradeEventNPCControl::SetMainQuestNotiIcon(bool isShown) {
    showMainQuestNotiIcon = isShown;
    if (ReturnQuestButtonIndicator)
        isShown ? ReturnQuestButtonIndicator->ShowMainQuestNoti()
                : ReturnQuestButtonIndicator->HideMainQuestNoti();
}

Routine MercenaryTradeEventNPCControl::NPCSummonGate() {
    const Ref<HeroActor> broker = BrokerNPC->Actor;
    broker->TavernHeadEvent->ButtonIndicatorManager.Clear();
    BrokerNPC->StartTactics("MercenaryBrokerOpenGate");
    GlobalEffectSoundManager::PlayRecruitingStartSound();
    while (!broker->actionControl->IsPlaying("BattleCryLoop_01"))
        co_await NextFrame();
    broker->Status.SetIsPaused(true);
}

Routine MercenaryTradeEventNPCControl::ReturnToSit() {
    constexpr std::string_view lastClip = "BattleCryEnd_01";
    const Ref<HeroActor> broker = BrokerNPC->Actor;
    broker->actionControl->PlayAnimation(lastClip);
    while (broker->actionControl->IsPlaying(lastClip))
        co_await Seconds(0.2f);
    broker->Status.SetIsPaused(false);
    BrokerNPC->StartTactics(BrokerNPC->HeroSpec->NPCTacticsOnInit);
    co_await AddIndicatorOnceSeated();
}

} // namespace inn
