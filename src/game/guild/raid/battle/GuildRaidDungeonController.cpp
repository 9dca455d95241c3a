/*
 * Runs one fight against the guild's boss, from asking the server for entry to opening the result
 * window. InitInfo must supply the boss and the heroes before the stage is built, because the
 * earlier damage in _info decides the life the boss starts with. During the fight OnAnalysis sums
 * the hits that BattleProcedure::Damage announces. RequestReturn reports that sum and keeps the
 * answer and the stage, which ShowResult needs later. A fight to be resumed comes in through the
 * recover control, which asks for the boss's present state first.
 */
#include "guild/raid/battle/GuildRaidDungeonController.h"

#include "app/GameInstance.h"
#include "app/GlobalObjectHolder.h"
#include "app/account/AccountProcedure.h"
#include "app/sound/GlobalEffectSoundManager.h"
#include "battle/rules/BattleProcedure.h"
#include "constants/Numbers.h"
#include "data/SpecManagers.h"
#include "data/stages/StageSpecManagers.h"
#include "data/texts/ConstString.h"
#include "dungeons/entry/DungeonRecoverControl.h"
#include "dungeons/run/InsistOnEnd.h"
#include "dungeons/screen/PlayingScreens.h"
#include "dungeons/waves/WaveControl.h"
#include "engine/core/Bindable.h"
#include "engine/core/Engine.h"
#include "guild/GuildFailures.h"
#include "guild/raid/GuildRaidProcedure.h"
#include "guild/raid/battle/RaidBattleWindows.h"
#include "heroes/HeroData.h"
#include "heroes/HeroProcedure.h"
#include "heroes/parties/PartyDataManager.h"
#include "net/NetworkAPI.h"
#include "quests/QuestStanding.h"
#include "ui/dialogs/UiWinSimpleNotification.h"
#include "world/actors/HeroActor.h"
#include "world/levels/LevelData.h"
#include "world/views/MainViewTargetGroupController.h"

#include <algorithm>
#include <limits>

namespace inn {

BINDABLE(GuildRaidDungeonController, ReserveDungeonController);

using Raid = GuildRaidDungeonController;

// RequestReturn also takes this as the least damage that a kill reports, so there it must be given
// the boss as it entered the fight.
static std::int64_t LifeLeft(const GuildRaidBossInfo& info) {
    return GuildRaidBossLife(info.TargetStageIndex, info.DamagedHPAmount).Left;
}

Raid::GuildRaidDungeonController()
    : ReserveDungeonController(StageType::GuildRaid,
                               static_cast<int>(ClientConstants::GuildRaidHeroShiftCoolTime)) {}

// The cast is not checked at run time, so the table must hold GuildRaidDungeonStageSpec entries
// and nothing else.
const GuildRaidDungeonStageSpec& GuildRaidDungeonDataManager::GetStageSpec() {
    return static_cast<const GuildRaidDungeonStageSpec&>(
        *Specs().GuildRaidDungeonStageSpec->AllSpecs().at(0));
}

// --- The way in

void Raid::InitInfo(GuildRaidBossInfo info, HeroDataList enteredHeroes) {
    InitReserves(std::move(enteredHeroes));
    _info = std::move(info);
}

void Raid::RequestEntry(const GuildRaidDungeonEnterInfo& request,
                        std::function<void(std::int64_t)> permitted) {
    Game().Network().GuildRaidDungeon.Enter(
        request, [permitted](const GuildRaidDungeonEnterPermitInfo& permit) { permitted(permit.PartyID); },
        TellGuildFailure);
}

void GuildRaidDungeonRecoverControl::ReloadGuildRaidDungeon(const RetryDungeonInfo& info,
                                                            std::function<void()> giveUp) {
    using Recover = ScenarioDungeonRecoverControl;
    // info and giveUp are captured by value, because the answer can arrive after
    // ReloadGuildRaidDungeon has returned.
    const auto resume = [info, giveUp](const GuildRaidBossInfo& boss) {
        const StageSpec& stage = Specs().GuildRaidDungeonStageSpec->FindByName(info.TargetStageSpec);
        // A saved fight counts only for the boss it began with. If it was on stage 7 and the guild
        // is now at stage 8, or stage 7 has no life left, it is given up.
        if (boss.IsMaintenanceTime || boss.TargetStageIndex != stage.StageIndex || LifeLeft(boss) <= 0) {
            UiWinSimpleNotification::CreateA1(boss.IsMaintenanceTime
                                                  ? ConstString.UI_GuildRaidSeasonEnded
                                                  : ConstString.UI_GuildRaid_AlreadyBossEliminated,
                                              &GuildRaidProcedure::ReleaseAllExploringHeroes);
            // This is called right after the notification is created, not from its callback, which
            // releases the exploring heroes.
            return giveUp();
        }
        // The controller needs the fresh boss before the stage is reloaded, or Wound would work
        // with the damage of an earlier one.
        SceneObjects().GuildRaidDungeonBehaviourHandler->InitInfo(boss,
                                                                  Recover::GenHeroList(info.PartyMembers));
        Recover::ReloadScenarioDungeon(info);
    };
    Game().Network().GuildRaid.GetBossInfo(resume, TellGuildFailure);
}

// --- The fight

Routine Raid::CreateDungeonAndAssignHeroes(std::shared_ptr<PartyData> partyData, bool isInvokedFromTutorial) {
    GlobalEffectSoundManager::PlayDungeonEnterSound();
    // The same controller serves one fight after another, so the sum starts again here, before the
    // listener can add to it.
    currentDamagedHPAmount = 0;
    co_await SetUpStage(partyData);
    co_await OpenScreenAndEnter(true);
    // The id is kept because RemoveDungeonAndHeroActors needs it to detach the listener. Attaching
    // before the waves begin lets the sum cover the fight from its start.
    damageListener = BattleProcedure::Damage += Bind(this, &Raid::OnAnalysis);
    Screen().CloseWaveGauge();
    ReserveScreen()->SetBossLifeMeterForGuildRaid();
    // The boss is taken to be the first monster of the first wave. waveList must not be empty, and
    // at(0) below throws if the wave has no monster.
    const Actors monsters = waveControl->MonsterActorLoadControl.GetWaveMonsterList(waveList.front());
    co_await BeginWaves(monsters);
    UnlockScreen();
    OnWaveStarted();
    BattleStart(monsters, WaveMonsterCountProcedure::HasBoss(waveList.front()), isInvokedFromTutorial);
    Wound(*monsters.at(0)->HeroData);
}

// Takes the guild's earlier damage off the boss's life but leaves at least 1, so it does not enter
// dead. With 1,000 life and 400 damage it starts at 600; with 1,000 damage or more it starts at 1.
void Raid::Wound(HeroData& boss) const {
    HeroProcedure::ModifyCurrentHP(boss,
                                   std::max<std::int64_t>(boss.Parameters.CurHP - _info.DamagedHPAmount, 1));
}

// Damage to any enemy counts, not only to the boss, while damage to other actors is left out. The
// sum has 64 bits, so adding many int hits does not overflow it.
void Raid::OnAnalysis(HeroData&, HeroData& defender, int attackerValue) {
    if (defender.FoeType == ActorFoeType::Enemy)
        currentDamagedHPAmount += attackerValue;
}

void Raid::RequestHelpItem(int uniqueIndex, std::function<void()> whenAccepted) {
    Game().Network().GuildRaidDungeon.UseHelpItem(uniqueIndex, std::move(whenAccepted));
}

// --- The end

void Raid::RequestReturn() {
    if (BattleDungeonPlayingUI* const screen = ReserveScreen())
        screen->SetBossLifeMeterForNormalDungeon();
    // Poison and burns are not counted as they tick, but a boss that has died of them is dead.
    const std::int64_t damage = std::max(currentDamagedHPAmount, IsBossDefeated ? LifeLeft(_info) : 0);
    // If the boss entered with 1,000 life and only 900 was counted, a kill gives 1,000 and a boss
    // still alive gives 900. The report is an int, so a larger sum stops at 2,147,483,647 instead
    // of wrapping round.
    reportedDamage = static_cast<int>(std::min<std::int64_t>(damage, std::numeric_limits<int>::max()));
    // ShowResult runs later, when stage may already be empty, so the result keeps its own share of
    // it.
    foughtStage = stage;
    const PartyData& party = RunParty();
    Game().Network().GuildRaidDungeon.Return({party.InstanceID, party.HeroInstanceIdList, reportedDamage},
                                             Bind(this,
                                                  [this](const GuildRaidDungeonReturnPermitInfo& info) {
                                                      // The answer is stored and the rewards are booked
                                                      // before OnReturned goes on, so that ShowResult
                                                      // finds clearInfo filled.
                                                      SetClearInfo(info);
                                                      ApplyClearResult(info);
                                                      OnReturned(IsStageCleared);
                                                  }),
                                             InsistOnEnd());
}

void Raid::ApplyClearResult(const GuildRaidDungeonReturnPermitInfo& info) {
    AccountProcedure::IncreaseGold(info.TotalGold, true);
    ReceiveItems(info.RewardItems);
}

void Raid::ShowResult() {
    if (BattleDungeonPlayingUI* const screen = ReserveScreen()) // the player may have come back to it
        screen->HideVictoryUI();
    // The boss is asked for again because _info dates from before the fight, and other members may
    // have wounded it since.
    const auto show = [this](const GuildRaidBossInfo& boss) {
        if (boss.IsMaintenanceTime) {
            LeaveWithoutResult();
            return TellRaidSeasonOver();
        }
        // The stage is handed over, not shared, so the controller no longer holds it. Each result
        // therefore needs a RequestReturn before it.
        UiWinPopUpGuildRaidDungeonResult::Create(reportedDamage, boss, clearInfo, std::move(foughtStage));
    };
    Game().Network().GuildRaid.GetBossInfo(
        Bind(this, show), [leave = Bind(this, &Raid::LeaveWithoutResult)](ServerFailureType failure) {
            // A player who is no longer in a guild has no boss to be shown, so the stage is left
            // before the failure is told.
            if (failure == ServerFailureType::GuildNotJoined)
                leave();
            return TellGuildFailure(failure);
        });
}

void Raid::LeaveWithoutResult() {
    // The stage may be gone by now; the bottom menu has to come back in either case.
    if (stage)
        LevelData().OnDungeonCleared();
    MainViewTargetGroupController::Instance->ShowBottomMenu();
}

void Raid::RemoveDungeonAndHeroActors(inn::LevelData& lvData) {
    // The id is set to 0 as it is used, so a later call does not pass an old one again.
    BattleProcedure::Damage.Remove(std::exchange(damageListener, 0));
    ReserveDungeonController::RemoveDungeonAndHeroActors(lvData);
    // Comes after the base has taken the stage down, since files still in use by it would not be
    // released.
    Files().ReleaseUnused();
}

} // namespace inn
