#include "arena/ArenaProcedure.h"

#include "app/GlobalObjectHolder.h"
#include "app/Telling.h"
#include "app/account/Deeds.h"
#include "app/account/PlayerData.h"
#include "app/platform/AnalyticsEvent.h"
#include "arena/Ladder.h"
#include "arena/battle/ArenaBattleDungeonController.h"
#include "arena/windows/Results.h"
#include "constants/ClientConstants.h"
#include "dungeons/entry/DungeonRecoverControl.h"
#include "dungeons/map/DungeonBottomMenu.h"
#include "engine/records/Clone.h"
#include "foundation/ListOf.h"
#include "foundation/log/LoggerYelt.h"
#include "heroes/HeroData.h"
#include "heroes/HeroDataManager.h"
#include "heroes/parties/Party.h"
#include "items/ItemInventoryData.h"
#include "net/NetworkAPI.h"
#include "ui/dialogs/WinPopUp2C1.h"
#include "world/actors/HeroActor.h"
#include "world/views/MainViewTargetGroupController.h"

#include <algorithm>
#include <limits>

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

std::vector<ArenaBattleAnalysisInfo> Analyse(const ArenaPlayerInfo& side, const ArenaAnalysisMap& damages) {
    const auto total = static_cast<float>(std::max(ArenaProcedure::SumOfDamages(damages), 1));
    std::vector<ArenaBattleAnalysisInfo> shares;
    for (const auto& hero : Sides::GetHeroes(side)) {
        const auto found = damages.find(hero->InstanceID);
        const int dealt = found == damages.end() ? 0 : found->second;
        shares.push_back({hero, dealt, static_cast<float>(dealt) / total});
    }
    return shares;
}

} // namespace

// --- Opening a window

bool ArenaProcedure::NeedCalculate(const ArenaStatusInfo& arenaStatus) {
    return !arenaStatus.SeasonID.IsEmpty() && !ArenaSeason::IsJoined(arenaStatus) &&
           !arenaStatus.IsCalculated;
}

void ArenaProcedure::SettleThenOpen(const Ladder& ladder, Open open) { Settle(ladder, std::move(open), 0); }

// --- Entering

ArenaPlayerInfo ArenaProcedure::PlayerSide(HeroDataSpan heroes, const PartyInfo& party, std::int64_t rank,
                                           int score) {
    const AccountData& account = Player().AccountData;
    ArenaPlayerInfo side{.UserID = account.UserID,
                         .Score = score,
                         .Rank = rank,
                         .Mascot = account.AccountMascot,
                         .Party = Empty,
                         .UserName = account.UserName(),
                         .PartyInfo = party};
    for (const auto& hero : heroes)
        side.Party.Add(HeroInfoExtensions::ToHeroInfo(*hero));
    return side;
}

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
    SendIn(ArenaProcedure::PlayerSide(heroes, party, info.MyArenaRank, info.MyArenaScore),
           *info.ArenaBattlePlayer, info.HelpItemUniqueIndex, isHonorArena);
}

// --- Leaving

void ArenaProcedure::EndBattle(bool isVictory, bool isHonorArena, std::function<void()> callback) {
    Ladder::Of(isHonorArena)
        .Service()
        .EndBattle(isVictory, std::move(callback),
                   Telling({{ServerFailureType::SeasonEnded, ConstString.UI_ArenaSeasonEnded}}));
}

void ArenaProcedure::ReportAndShowResult(const ArenaOutcome& outcome) {
    const Ladder& ladder = Ladder::Of(outcome.IsHonorArena);
    const auto showWithRivals = [&ladder, outcome](const ArenaStatusInfo& status) {
        ladder.Service().SelectLeaderboard(
            {status.Rank - 1, status.Rank + 1}, [outcome, status](const List<ArenaRankerShortProfile>& rows) {
                ShowResultPopup(outcome, status,
                                ArenaRivals::Around(status.Rank, rows, Player().AccountData.UserID));
            });
    };
    EndBattle(outcome.IsVictory, ladder.IsHonor,
              [&ladder, showWithRivals] { ladder.Service().Status(showWithRivals); });
}

ArenaRivals ArenaRivals::Around(std::int64_t rank, const List<ArenaRankerShortProfile>& rows,
                                std::int64_t userID) {
    std::vector<ArenaRankerShortProfile> others(rows.begin(), rows.end());
    std::erase_if(others, [userID](const ArenaRankerShortProfile& row) { return row.UserID == userID; });
    std::ranges::stable_sort(others, {}, &ArenaRankerShortProfile::Rank);
    const bool hasBoth = others.size() > 1;
    const bool hasAbove = hasBoth || (!others.empty() && others.front().Rank < rank);
    const bool hasBelow = hasBoth || (!others.empty() && !hasAbove);

    ArenaRivals rivals;
    if (hasAbove && rank > 0) {
        rivals.lastRival = others.front();
        rivals.lastRival.Edit().Rank = rank - 1;
    }
    if (hasBelow && rank != 0) {
        rivals.prevRival = others.back();
        rivals.prevRival.Edit().Rank = rank + 1;
    }
    return rivals;
}

void ArenaProcedure::ShowResultPopup(const ArenaOutcome& outcome, const ArenaStatusInfo& newStatus,
                                     const ArenaRivals& rivals) {
    const ArenaPlayerInfo& before = outcome.PlayerInfo;
    const ArenaBattleResultInfo result{.IsVictory = outcome.IsVictory,
                                       .CurrentScore = newStatus.Score,
                                       .ScoreDelta = newStatus.Score - before.Score,
                                       .PrevRank = before.Rank,
                                       .CurrentRank = newStatus.Rank,
                                       .EnemyBattleAnalysis =
                                           Analyse(outcome.EnemyInfo, outcome.EnemyAnalysisMap),
                                       .MyBattleAnalysis = Analyse(before, outcome.PlayerAnalysisMap),
                                       .RankDelta = before.Rank == NoRank ? 0 : newStatus.Rank - before.Rank};
    const auto create =
        outcome.IsHonorArena ? UiWinPopupHonorArenaResult::Create : UiWinPopupArenaResult::Create;
    create({result, newStatus, before, outcome.EnemyInfo, rivals});
}

std::int64_t ArenaProcedure::GetCurrentHPSum(HeroDataSpan heroList) {
    std::int64_t sum = 0;
    for (const auto& hero : heroList)
        if (hero && hero->Actor && hero->Actor->AmIAlive)
            sum += hero->Parameters.CurHP;
    return sum;
}

int ArenaProcedure::SumOfDamages(const ArenaAnalysisMap& damages) {
    std::int64_t sum = 0;
    for (const auto& [id, dealt] : damages)
        sum += dealt;
    return static_cast<int>(std::min<std::int64_t>(sum, std::numeric_limits<int>::max()));
}

// --- A side's heroes

HeroDataList Sides::GetHeroes(const ArenaPlayerInfo& playerInfo) {
    HeroDataManager& roster = *Player().HeroManager;
    const bool isMine = playerInfo.UserID == Player().AccountData.UserID;
    HeroDataList heroes;
    for (const HeroInfo& hero : playerInfo.Party)
        if (hero.InstanceID != 0)
            heroes.push_back(isMine && roster.ContainsId(hero.InstanceID)
                                 ? roster.FindById(hero.InstanceID)
                                 : roster.CreateHeroDataFromHeroInfo(hero, false));
    return heroes;
}

std::shared_ptr<Party> Sides::GetFormation(const ArenaPlayerInfo& playerInfo) {
    const HeroDataList heroes = GetHeroes(playerInfo);
    const PartyInfo& party = *playerInfo.PartyInfo;
    Party::HeroMap places = Empty;
    for (const auto& [cell, id] : party.HeroList) {
        if (const auto hero = std::ranges::find(heroes, id, &HeroData::InstanceID); hero != heroes.end())
            places.Set(cell, *hero);
        else if (id != 0)
            throw std::out_of_range(Format("Failed to find Hero InstanceID : {0}", id));
    }
    return std::make_shared<Party>(party.InstanceID, places, party.FormationSpecIndex, party.UserDefinedName);
}

ArenaPlayerInfo Sides::WithTemporaryIDs(const ArenaPlayerInfo& enemyInfo) {
    const PartyInfo& stored = *enemyInfo.PartyInfo;
    PartyInfo party{ClientConstants::GenerateTempID(), stored.FormationSpecIndex, Empty,
                    stored.UserDefinedName};
    ArenaPlayerInfo enemy = enemyInfo;
    enemy.Party = Empty;
    for (HeroInfo hero : enemyInfo.Party) {
        const auto place = std::ranges::find_if(stored.HeroList, [&](const auto& entry) {
            return entry.second == hero.InstanceID && !party.HeroList.Contains(entry.first);
        });
        if (hero.InstanceID == 0 || place == stored.HeroList.end() ||
            enemy.Party.Count() == ArenaBattleDungeonController::MaxEnemyCount)
            continue;
        hero.InstanceID = ClientConstants::GenerateTempID();
        party.HeroList.Set(place->first, hero.InstanceID);
        enemy.Party.Add(hero);
    }
    enemy.PartyInfo = party;
    return enemy;
}

} // namespace inn
