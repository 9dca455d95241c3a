#include "facilities/broker/MercenaryBrokerManager.h"

#include "app/GameInstance.h"
#include "app/GlobalObjectHolder.h"
#include "app/Telling.h"
#include "app/account/AccountProcedure.h"
#include "app/account/Deeds.h"
#include "app/account/PlayerData.h"
#include "data/texts/ConstString.h"
#include "facilities/broker/windows/UiWinMercenaryTrade.h"
#include "heroes/HeroData.h"
#include "ui/dialogs/WinPopUp2C1.h"
#include "ui/windows/MainUiConnector.h"
#include "ui/windows/UiWindowStack.h"
#include "wire/AccountInfo.h"
#include "world/actors/ActorControl.h"

namespace inn {

namespace {

FailoverActions OnTradeRefused(ServerFailureType failure) {
    const auto closeAll = [] { MainUiConnector::Instance->WindowStack->CloseAllWindowStack(); };
    using enum ServerFailureType;
    return Telling(
        {{MercenaryBroker_MinimumHeroCountLimit, ConstString.UI_Mercenary_Warning4Herores, closeAll},
         {MercenaryBroker_NeedUpdateList, ConstString.UI_Mercenary_UpdateTimePassed, closeAll}})(failure);
}

} // namespace

void MercenaryBrokerManager::LoadFromServer(const AccountInfo& info) {
    if (info.MercenaryBroker)
        SetCurrentBrokerInfo(*info.MercenaryBroker, true);
}

void MercenaryBrokerManager::SetCurrentBrokerInfo(const MercenaryBrokerInfo& info, bool enterBroker) {
    currentBrokerInfo = info;
    if (enterBroker)
        Game().Start(NpcControl.EnterBrokerActor());
}

void MercenaryBrokerManager::TryToTrade(int tradeId, HeroDataList heroListToTrade, bool isTutorial,
                                        const Text& tutoHeroName,
                                        std::function<void()> callbackAfterReceived) {
    MercenaryTradeRequestInfo request{tradeId, isTutorial, tutoHeroName, Empty};
    for (const auto& hero : heroListToTrade)
        request.HeroListToTrade.Add(hero->InstanceID);
    const auto onAnswer = [=](const MercenaryTradeResultInfo& reward) {
        AccountProcedure::IncreaseMileage(reward.HonorPoint);
        AccountProcedure::IncreaseGem(reward.Gem);
        Game().MercenaryBrokerManager->StartTradeEvent(heroListToTrade, reward);
        Deeds::Tell(PubRareRequestMissionType::ReturnHero);
        if (callbackAfterReceived)
            callbackAfterReceived();
    };
    Game().Network().MercenaryBroker.Trade(request, onAnswer, &OnTradeRefused);
}

void MercenaryBrokerManager::StartTradeEvent(const HeroDataList& heroes,
                                             const MercenaryTradeResultInfo& reward) {
    constexpr float minWaitTime = 0.5f;
    const auto play = [heroes, reward] {
        SceneObjects().ActorController->Start(
            Game().MercenaryBrokerManager->tradeEventFlowControl.StartTradeEvent(
                heroes, [reward] { UiWinMercenaryTradeResult::Create(reward); }));
    };
    const auto areAllReady = [this, areHeroesReady = MercenaryTradeEventFlowControl::ReadyHeroes(heroes)] {
        return areHeroesReady() && NpcControl.IsSeated();
    };
    WinPopUp2C1::CreateC1WithoutTimer(
        ConstString.UI_MercenaryTrade_EnterWaitTitle, ConstString.UI_MercenaryTrade_EnterWaitingMsg,
        ConstString.UI_MercenaryTrade_EnterWaitingDoneMsg, areAllReady, play, minWaitTime);
}

void MercenaryBrokerRefreshServerControl::OnServerRespond(
    const MercenaryBrokerUpdatePermitInfo& answer) const {
    AccountProcedure::Pay(CostType::Gem, answer.UsedGem);
    Game().MercenaryBrokerManager->SetCurrentBrokerInfo(*answer.Info, false);
    OnUpdateDone();
}

} // namespace inn
