#include "dungeons/modes/BattleDungeonController.h"

#include "app/GameInstance.h"
#include "app/account/AccountProcedure.h"
#include "app/platform/AnalyticsEvent.h"
#include "app/sound/GlobalEffectSoundManager.h"
#include "data/constants/VornhollowConstants.h"
#include "dungeons/guerrilla/GuerrillaDungeonDataManager.h"
#include "dungeons/progress/DungeonCalendars.h"
#include "dungeons/progress/StageProgress.h"
#include "dungeons/results/ResultWindows.h"
#include "dungeons/run/InsistOnEnd.h"
#include "engine/core/Bindable.h"
#include "heroes/HeroData.h"
#include "heroes/parties/PartyDataManager.h"
#include "net/NetworkAPI.h"
#include "quests/QuestStanding.h"
#include "world/actors/HeroActor.h"
#include "world/effects/EffectProcedure.h"
#include "world/levels/LevelData.h"

namespace inn {

BINDABLE(BattleDungeonController, ModuleDungeonControllerBase);
BINDABLE(WeeklyDungeonController, BattleDungeonController);
BINDABLE(GuerrillaDungeonController, BattleDungeonController);
BINDABLE(AdventDungeonController, BattleDungeonController);

// --- Revival

int BattleDungeonController::RebirthGemCost() { return VornhollowConstants.AllRebirthGemCost; }

void BattleDungeonController::Revive(std::function<void()> whenRevived) {
    if (!stage || !stage->isAllDied)
        return;
    const int gems = RebirthGemCost();
    RequestRebirth(RunParty().InstanceID, gems, Bind(this, [this, gems, whenRevived] {
                       if (!stage || !stage->isAllDied) // asked twice: the server has taken the gems once
                           return;
                       AccountProcedure::Pay(CostType::Gem, gems);
                       OnRevived();
                       if (whenRevived)
                           whenRevived();
                   }));
}

void BattleDungeonController::OnRevived() {
    ResetDeathFlag(true);
    stage->isAllDied = false;
    const Actors party = AllFriendList();
    for (const Ref<HeroActor>& hero : party)
        for (const Ref<HeroActor>& giver : party) // each death has taken its hero's bonus from the others
            hero->HeroData->Parameters.AddPartyBuffPassiveSkillValue(*giver->HeroData);
    for (const Ref<HeroActor>& hero : party) {
        hero->Rebirth();
        hero->Status.SetIsInBattle(true);
        hero->Status.SetIsActiveSkillUsable(true);
        EffectProcedure::CreateRebirthEffect(*LevelData().LvRendering, hero->Position());
    }
    GlobalEffectSoundManager::PlayRebirthSound();
    if (IsBossDefeated) // it fell with the party, and nobody is left to fight
        BeginEnding(nullptr);
}

// --- A mode and its service

static const auto& ServiceOf(const WeeklyDungeonReturnPermitInfo&) { return Game().Network().WeeklyDungeon; }
static const auto& ServiceOf(const GuerrillaDungeonReturnPermitInfo&) {
    return Game().Network().GuerrillaDungeon;
}
static const auto& ServiceOf(const AdventDungeonReturnPermitInfo&) { return Game().Network().AdventDungeon; }

template <class Permit>
void SideDungeonController<Permit>::Return(std::function<void(const Permit&)> answered) {
    const PartyData& party = RunParty();
    ServiceOf(clearInfo).Return({.PartyID = party.InstanceID, .PartyMembers = party.HeroInstanceIdList},
                                Bind(this, std::move(answered)), InsistOnEnd());
}

template <class Permit> void SideDungeonController<Permit>::SendClearedInfo() {
    CloseWindowsIfWatched();
    Return([this](const Permit& info) {
        clearInfo = info;
        AccountProcedure::IncreaseGold(info.TotalGold, true);
        OnCleared();
        ShowVictory();
    });
}

template <class Permit> void SideDungeonController<Permit>::SendReturnToInnInfo() {
    Return([this](const Permit& info) {
        if constexpr (requires { info.StaminaReturnByFailure; })
            ReturnFromLoss(info.PartyID, info.StaminaReturnByFailure);
        else
            ReturnFromLoss(info.PartyID);
    });
}

template <class Permit> void SideDungeonController<Permit>::RequestRebirth(std::int64_t partyID, int gems,
                                                                           std::function<void()> answered) {
    ServiceOf(clearInfo).Rebirth({partyID, gems}, std::move(answered));
}

// --- What a victory brings

void WeeklyDungeonController::OnCleared() {
    Game().WeeklyDungeonDataManager->SetCleared(clearInfo.ClearCount, clearInfo.ClearedTime);
    ReceiveItems(clearInfo.RewardItems);
    AnalyticsEvent::WeeklyDungeonCleared();
}

void WeeklyDungeonController::OpenRewardPopUp() { UiWinPopUpDailyDungeonResult::Create(clearInfo, stage); }

// Not only with the reward, which may wait until the next day has given all victories back.
void GuerrillaDungeonController::OnCleared() {
    Game().GuerrillaDungeonDataManager->ClearCountInfo->ResetCountFromServer(clearInfo.ClearCountLimit);
}

void GuerrillaDungeonController::OpenRewardPopUp() {
    Game().GuerrillaDungeonDataManager->RemoveDungeon(stage->StageSpec->UniqueName);
    UiWinPopUpGuerrillaDungeonResult::Create(clearInfo, stage);
}

void AdventDungeonController::OnCleared() {
    Game().StageClearInfoManager->SetAsCleared(type, stage->StageSpec->UniqueName);
    AccountProcedure::IncreaseAdventPoint(clearInfo.TotalAdventPoint);
}

void AdventDungeonController::OpenRewardPopUp() { UiWinPopUpAdventDungeonResult::Create(clearInfo, stage); }

} // namespace inn
