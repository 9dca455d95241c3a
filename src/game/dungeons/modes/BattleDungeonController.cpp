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

static NetworkAPI& Network() { return Game().Network(); }

template <class Request> Request BattleDungeonController::ReturnRequest() const {
    const PartyData& party = RunParty();
    return {.PartyID = party.InstanceID, .PartyMembers = party.HeroInstanceIdList};
}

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

// --- The daily dungeon

void WeeklyDungeonController::SendClearedInfo() {
    CloseWindowsIfWatched();
    Network().WeeklyDungeon.Return(ReturnRequest<WeeklyDungeonReturnInfo>(),
                                   Bind(this,
                                        [this](const WeeklyDungeonReturnPermitInfo& info) {
                                            Game().WeeklyDungeonDataManager->SetClearedTime(info.ClearedTime);
                                            Game().WeeklyDungeonDataManager->SetClearedCount(info.ClearCount);
                                            clearInfo = info;
                                            AccountProcedure::IncreaseGold(info.TotalGold, true);
                                            ReceiveItems(info.RewardItems);
                                            AnalyticsEvent::WeeklyDungeonCleared();
                                            ShowVictory();
                                        }),
                                   InsistOnEnd());
}

void WeeklyDungeonController::OpenRewardPopUp() { UiWinPopUpDailyDungeonResult::Create(clearInfo, stage); }

void WeeklyDungeonController::SendReturnToInnInfo() {
    Network().WeeklyDungeon.Return(ReturnRequest<WeeklyDungeonReturnInfo>(),
                                   Bind(this,
                                        [this](const WeeklyDungeonReturnPermitInfo& info) {
                                            ReturnFromLoss(info.PartyID, info.StaminaReturnByFailure);
                                        }),
                                   InsistOnEnd());
}

void WeeklyDungeonController::RequestRebirth(std::int64_t partyID, int gems, std::function<void()> answered) {
    Network().WeeklyDungeon.Rebirth({partyID, gems}, std::move(answered));
}

// --- The guerrilla dungeon

void GuerrillaDungeonController::SendClearedInfo() {
    CloseWindowsIfWatched();
    Network().GuerrillaDungeon.Return(ReturnRequest<GuerrillaDungeonReturnInfo>(),
                                      Bind(this,
                                           [this](const GuerrillaDungeonReturnPermitInfo& info) {
                                               clearInfo = info;
                                               AccountProcedure::IncreaseGold(info.TotalGold, true);
                                               ShowVictory();
                                           }),
                                      InsistOnEnd());
}

void GuerrillaDungeonController::OpenRewardPopUp() {
    GuerrillaDungeonDataManager& found = *Game().GuerrillaDungeonDataManager;
    found.ClearCountInfo->ResetCountFromServer(clearInfo.ClearCountLimit);
    found.RemoveDungeon(stage->StageSpec->UniqueName);
    UiWinPopUpGuerrillaDungeonResult::Create(clearInfo, stage);
}

void GuerrillaDungeonController::SendReturnToInnInfo() {
    Network().GuerrillaDungeon.Return(
        ReturnRequest<GuerrillaDungeonReturnInfo>(),
        Bind(this, [this](const GuerrillaDungeonReturnPermitInfo& info) { ReturnFromLoss(info.PartyID); }),
        InsistOnEnd());
}

void GuerrillaDungeonController::RequestRebirth(std::int64_t partyID, int gems,
                                                std::function<void()> answered) {
    Network().GuerrillaDungeon.Rebirth({partyID, gems}, std::move(answered));
}

// --- The advent

void AdventDungeonController::SendClearedInfo() {
    CloseWindowsIfWatched();
    Network().AdventDungeon.Return(ReturnRequest<AdventDungeonReturnInfo>(),
                                   Bind(this,
                                        [this](const AdventDungeonReturnPermitInfo& info) {
                                            Game().StageClearInfoManager->SetAsCleared(
                                                type, stage->StageSpec->UniqueName);
                                            clearInfo = info;
                                            AccountProcedure::IncreaseGold(info.TotalGold, true);
                                            AccountProcedure::IncreaseAdventPoint(info.TotalAdventPoint);
                                            ShowVictory();
                                        }),
                                   InsistOnEnd());
}

void AdventDungeonController::OpenRewardPopUp() { UiWinPopUpAdventDungeonResult::Create(clearInfo, stage); }

void AdventDungeonController::SendReturnToInnInfo() {
    Network().AdventDungeon.Return(
        ReturnRequest<AdventDungeonReturnInfo>(),
        Bind(this, [this](const AdventDungeonReturnPermitInfo& info) { ReturnFromLoss(info.PartyID); }),
        InsistOnEnd());
}

void AdventDungeonController::RequestRebirth(std::int64_t partyID, int gems, std::function<void()> answered) {
    Network().AdventDungeon.Rebirth({partyID, gems}, std::move(answered));
}

} // namespace inn
