#include "arena/ArenaProcedure.h"

#include "app/GlobalObjectHolder.h"
#include "app/Telling.h"
#include "app/account/Deeds.h"
#include "app/account/PlayerData.h"
#include "app/platform/AnalyticsEvent.h"
#include "arena/ArenaSides.h"
#include "arena/Ladder.h"
#include "arena/battle/ArenaBattleDungeonController.h"
#include "data/texts/ConstString.h"
#include "dungeons/entry/DungeonRecoverControl.h"
#include "dungeons/map/DungeonBottomMenu.h"
#include "engine/records/Clone.h"
#include "foundation/ListOf.h"
#include "foundation/log/LoggerYelt.h"
#include "heroes/HeroData.h"
#include "items/ItemInventoryData.h"
#include "net/NetworkAPI.h"
#include "ui/dialogs/WinPopUp2C1.h"
#include "world/actors/HeroActor.h"
#include "world/views/MainViewTargetGroupController.h"

#include <algorithm>

namespace inn {

namespace {

using Sides = ArenaPlayerInfoExtension;
using Open = std::function<void(const ArenaStatusInfo&)>;

// A server may keep answering that something is left to do first.
bool MayTryAgain(int attempts, std::string_view what) {
    constexpr int mostAttempts = 5;
    if (attempts < mostAttempts)
        return true;
    LoggerYelt::Warning("[Arena] Gave up {0} after {1} attempts", what, attempts);
    return false;
}

void Settle(const Ladder& ladder, Open open, int attempts) {
    ladder.Service().Status([&ladder, open, attempts](const ArenaStatusInfo& status) {
        if (!ArenaSeason::IsOpenOrTell(status))
            return;
        if (!ladder.IsHonor && status.ArenaRewardEventActivated)
            SceneObjects().DungeonBottomMenu->SetPvPRewardUpEventIcon();
        const bool hasOpenFight = status.CurrentInBattlePlayer && ArenaSeason::IsJoined(status);
        if (!hasOpenFight && !ArenaProcedure::NeedCalculate(status))
            return open(status);
        if (!MayTryAgain(attempts, "settling"))
            return;
        const auto again = [&ladder, open, attempts] { Settle(ladder, open, attempts + 1); };
        hasOpenFight ? ArenaProcedure::EndBattle(false, ladder.IsHonor, again) : ladder.Calculate(again);
    });
}

// --- Into a fight

// A view that slides, or may not change, drops the request for the dungeon's: the fight begins all the same.
Routine StartBattleDungeon(ArenaPlayerInfo playerInfo, ArenaPlayerInfo enemyInfo, const ItemGenBaseSpec* item,
                           bool isHonorArena) {
    constexpr float shortestWait = 0.5f;
    const Ref<MainViewTargetGroupController> views = MainViewTargetGroupController::Instance;
    const auto isAtRest = [views] { return !views->IsViewChanging(); };
    co_await Until(isAtRest);
    views->HideBottomMenu();
    if (!ArenaBattleDungeonController::IsWatched())
        views->ChangeViewTo(ScreenType::ScenarioDungeon);
    co_await Until(isAtRest);

    const Ref<ArenaBattleDungeonController> arena = SceneObjects().ArenaBattleDungeonBehaviourHandler;
    SceneObjects().DungeonBottomMenu->HideBottomMenu();
    WinPopUp2C1::CreateC1WithoutTimer(
        ConstString.UI_Pvp_EnterPvpRoom, ConstString.UI_Pvp_StageLoading_Msg,
        ConstString.UI_Pvp_StageLoading_Msg,
        [arena] { return arena->IsStageReady() || !arena->IsSettingUp(); }, {}, shortestWait);
    co_await arena->CreateDungeonAndAssignHeroes(playerInfo, enemyInfo, item, isHonorArena);
}

void SendIn(const ArenaPlayerInfo& playerInfo, const ArenaPlayerInfo& enemyInfo, int helpItemIndex,
            bool isHonorArena) {
    for (const auto& hero : Sides::GetHeroes(playerInfo))
        hero->ActionType.AddActionType(HeroActionType::PvP);
    SceneObjects().ArenaBattleDungeonBehaviourHandler->Start(
        StartBattleDungeon(playerInfo, Sides::WithTemporaryIDs(enemyInfo),
                           ScenarioDungeonRecoverControl::GenItemSpec(helpItemIndex), isHonorArena));
}

FailoverActions BeginBattleFailOver(ServerFailureType failureType) {
    return Telling({{ServerFailureType::NotEnoughArenaTicket, ConstString.UI_NotEnoughArenaTicket}})(
        failureType);
}

// One attempt at a fight, from its checks to its start.
struct Entry {
    const Ladder& Arena;
    ArenaPlayerInfo PlayerInfo;
    bool UseGem;
    int HelpItemIndex;
    Record<ArenaPlayerInfo> Enemy;

    void Try(const ArenaStatusInfo& status, int attempts) const {
        if (!ArenaSeason::IsOpenOrTell(status) || !Arena.HasTicketOrOfferShop())
            return;
        if (ArenaSeason::IsJoined(status))
            return RequestBattle();
        if (!MayTryAgain(attempts, "joining the season"))
            return;
        Arena.Service().Enter([*this, attempts] {
            Arena.Service().Status(
                [*this, attempts](const ArenaStatusInfo& fresh) { Try(fresh, attempts + 1); });
        });
    }

    void RequestBattle() const {
        const auto ids = ListOf(PlayerInfo.Party, &HeroInfo::InstanceID);
        const auto begin = [*this](const ArenaPlayerInfo& enemyInfo) { BeginBattleProcedure(enemyInfo); };
        if (Arena.IsHonor)
            Game().Network().HonorArena.BeginBattle({PlayerInfo.PartyInfo, ids, UseGem, HelpItemIndex, Enemy},
                                                    begin, BeginBattleFailOver);
        else
            Game().Network().Arena.BeginBattle({PlayerInfo.PartyInfo, ids, UseGem, HelpItemIndex}, begin,
                                               BeginBattleFailOver);
    }

    void BeginBattleProcedure(const ArenaPlayerInfo& enemyInfo) const {
        Arena.IsHonor ? AnalyticsEvent::ArenaHonorStarted() : AnalyticsEvent::ArenaStarted();
        Arena.IsHonor ? Player().AccountData.UseHonorArenaTicket() : Player().AccountData.UseArenaTicket();
        if (HelpItemIndex != 0) {
            Player().InventoryData->RemoveMiscItem(HelpItemIndex, 1);
            Deeds::Tell({PubRareRequestMissionType::UsePotion, "Dungeon"});
        }
        SendIn(PlayerInfo, enemyInfo, HelpItemIndex, Arena.IsHonor);
    }
};

} // namespace

// --- Opening a window

bool ArenaProcedure::NeedCalculate(const ArenaStatusInfo& arenaStatus) {
    return !arenaStatus.SeasonID.IsEmpty() && !ArenaSeason::IsJoined(arenaStatus) &&
           !arenaStatus.IsCalculated;
}

void ArenaProcedure::SettleThenOpen(const Ladder& ladder, Open open) { Settle(ladder, std::move(open), 0); }

// --- Entering

void ArenaProcedure::EnterArenaProcess(const ArenaStatusInfo& arenaStatus, const ArenaPlayerInfo& playerInfo,
                                       bool useGem, int helpItemIndex, bool isHonorArena,
                                       const Record<ArenaPlayerInfo>& enemy) {
    Entry{Ladder::Of(isHonorArena), playerInfo, useGem, helpItemIndex, enemy}.Try(arenaStatus, 0);
}

void ArenaRecoverControl::ReloadArena(const RetryDungeonInfo& info, bool isHonorArena) {
    const HeroDataList heroes = ScenarioDungeonRecoverControl::GenHeroList(info.PartyMembers);
    if (heroes.empty())
        return DungeonRecoverControl::RemoveRecord();
    PartyInfo party = Clone(*info.MyPartyInfo);
    for (const auto& [cell, id] : info.MyPartyInfo->HeroList)
        if (std::ranges::count(heroes, id, &HeroData::InstanceID) == 0)
            party.HeroList.Remove(cell);
    Game().CurrentBattleType = Ladder::Of(isHonorArena).Battle;
    SendIn(Sides::PlayerSide(heroes, party, info.MyArenaRank, info.MyArenaScore), *info.ArenaBattlePlayer,
           info.HelpItemUniqueIndex, isHonorArena);
}

// --- Leaving

void ArenaProcedure::EndBattle(bool isVictory, bool isHonorArena, std::function<void()> callback) {
    Ladder::Of(isHonorArena)
        .Service()
        .EndBattle(isVictory, std::move(callback),
                   Telling({{ServerFailureType::SeasonEnded, ConstString.UI_ArenaSeasonEnded}}));
}

std::int64_t ArenaProcedure::GetCurrentHPSum(HeroDataSpan heroList) {
    std::int64_t sum = 0;
    for (const auto& hero : heroList)
        if (hero && hero->Actor && hero->Actor->AmIAlive)
            sum += hero->Parameters.CurHP;
    return sum;
}

} // namespace inn
