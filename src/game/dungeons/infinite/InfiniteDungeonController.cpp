#include "dungeons/infinite/InfiniteDungeonController.h"

#include "app/GameInstance.h"
#include "app/GlobalObjectHolder.h"
#include "app/account/PlayerData.h"
#include "app/sound/GlobalEffectSoundManager.h"
#include "battle/overhead/DamageTextManager.h"
#include "constants/Numbers.h"
#include "data/SpecManagers.h"
#include "data/stages/StageSpecManagers.h"
#include "dungeons/entry/DungeonEntry.h"
#include "dungeons/entry/DungeonRecoverControl.h"
#include "dungeons/infinite/windows/UiWinPopupInfiniteDungeonResult.h"
#include "dungeons/progress/StageProgress.h"
#include "dungeons/run/InsistOnEnd.h"
#include "dungeons/screen/PlayingScreens.h"
#include "dungeons/waves/DungeonBattleEvents.h"
#include "dungeons/waves/WaveControl.h"
#include "engine/core/Bindable.h"
#include "engine/core/Engine.h"
#include "foundation/ListOf.h"
#include "foundation/time/TimeManager.h"
#include "heroes/HeroData.h"
#include "heroes/HeroDataManager.h"
#include "heroes/HeroProcedure.h"
#include "heroes/parties/PartyDataManager.h"
#include "net/NetworkAPI.h"
#include "world/actors/ActorActionBoxConnector.h"
#include "world/actors/HeroActor.h"
#include "world/actors/HeroActorActionControl.h"
#include "world/levels/LevelData.h"

#include <algorithm>

namespace inn {

BINDABLE(InfiniteDungeonController, ReserveDungeonController);

namespace {

constexpr int waveCheckPoint = 5;
constexpr int unloadAssetsCheckPoint = 5;

} // namespace

InfiniteDungeonController::InfiniteDungeonController()
    : ReserveDungeonController(StageType::Infinite,
                               static_cast<int>(ClientConstants::InfiniteHeroShiftCoolTime)) {}

const InfiniteDungeonStageSpec& InfiniteDungeonDataManager::GetStageSpec() {
    return static_cast<const InfiniteDungeonStageSpec&>(*Specs().InfiniteDungeonStageSpec->AllSpecs().at(0));
}

// --- Before an entry

void InfiniteDungeonController::InitInfo(int round, HeroDataList enteredHeroes, HeroDataList skipWaveHeroes) {
    InitReserves(std::move(enteredHeroes));
    Round = round;
    _skipWaveHeroes = std::move(skipWaveHeroes);
    _record = {};
    kills.clear();
    retryInfo.reset();
    _isWaveStarted = false;
}

List<std::int64_t> InfiniteDungeonController::GetSkipWaveHeroIds() const {
    return ListOf(_skipWaveHeroes, &HeroData::InstanceID);
}

int InfiniteDungeonController::GetSkipWaveHeroesPower() const {
    return PartyPowerProcedure::GetPartyPower(_skipWaveHeroes);
}

float InfiniteDungeonController::GetGoldMimicProb() const {
    return 0.2f + static_cast<float>(GetSkipWaveHeroesPower()) * 0.0000005f;
}

std::vector<float> InfiniteDungeonController::GetMimicProbList() const {
    const float gold = GetGoldMimicProb();
    return {(1 - gold) * 0.625f, (1 - gold) * 0.375f, gold};
}

// --- The start

Routine InfiniteDungeonController::CreateDungeonAndAssignHeroes(std::shared_ptr<PartyData> partyData, bool) {
    GlobalEffectSoundManager::PlayDungeonEnterSound();
    const std::vector<WaveData> waves =
        Specs().WaveSpec->GetWaveData(partyData->TargetStageSpec->WaveGroupName);
    int skipped = SkippableWaveIndex(waves, GetSkipWaveHeroesPower(), _maxWave) + 1;
    const bool isSkipByRetry = retryInfo && skipped < retryInfo->ReachedWaveCount;
    if (isSkipByRetry)
        skipped = std::min(retryInfo->ReachedWaveCount, static_cast<int>(waves.size())) - 1;
    const auto skipTime = static_cast<float>(waves.at(skipped).WaveTimeSec);

    co_await SetUpStage(partyData, skipped, skipTime);
    BeginCameraPositionUpdator();
    co_await OpenScreenAndEnter();

    // The first wave stands there as in any dungeon. A later one runs in by its timer, which is due.
    _isPlaying = true;
    Actors monsters;
    if (skipped == 0) {
        monsters = waveControl->MonsterActorLoadControl.GetWaveMonsterList(waves.front());
        co_await stage->PositioningAndSetEffectOnMonster(monsters, 0);
    }
    waveControl->moveControl.SetSkipTime(skipTime);
    waveControl->BeginWave(std::max(skipped, 1), skipTime);
    SkipWave(skipped, isSkipByRetry);
    CreateHeroesHeadEvents();
    if (retryInfo)
        RestoreCrashedPlayingStatus(*retryInfo);
    co_await Screen().ShowAndHideEngage();
    UnlockScreen();
    if (skipped == 0) {
        OnWaveStarted();
        BattleStart(monsters, WaveMonsterCountProcedure::HasBoss(waves.front()), false);
    }
}

void InfiniteDungeonController::OnStageInit() {
    ReserveDungeonController::OnStageInit();
    for (const auto& hero : _skipWaveHeroes)
        hero->Actor->AmIAlive = false;
}

void InfiniteDungeonController::SkipWave(int waveCount, bool isSkipByRetry) {
    for (int wave = 0; wave < waveCount; ++wave) {
        if (!isSkipByRetry)
            AddScore(waveList[wave].SkipScore);
        ProgressWave();
    }
}

// --- Taking a run up again

void InfiniteDungeonRecoverControl::ReloadInfiniteDungeon(const RetryDungeonInfo& info) {
    using Recover = ScenarioDungeonRecoverControl;
    InfiniteDungeonController& controller = *SceneObjects().InfiniteDungeonBehaviourHandler;
    controller.InitInfo(info.InfiniteRound, Recover::GenHeroList(info.PartyMembers),
                        Recover::GenHeroList(info.SkipWaveMembers));
    controller.SetMaxWave(info.MaxWave);
    controller.SetRetryInfo(info);
    Recover::ReloadScenarioDungeon(info);
}

void InfiniteDungeonController::RestoreCrashedPlayingStatus(const RetryDungeonInfo& record) {
    AddScore(record.EarnedScore);
    ReplaceHeroes(record);
    const HeroDataList& members = GetEnteredHeroes();
    for (int place = 0; place < std::min<int>(record.CurHPs.Count(), std::ssize(members)); ++place)
        RestoreHitPoints(*members[place], record.CurHPs[place]);
    ReserveScreen()->UpdateHeroRemainCountLabel();
}

void InfiniteDungeonController::ReplaceHeroes(const RetryDungeonInfo& record) {
    const Actors starters = AllFriendList();
    std::vector<InfiniteDungeonReplaceTargetHeroInfo> places;
    for (const Ref<HeroActor>& starter : starters)
        places.push_back(InfiniteDungeonReplaceTargetHeroInfo::Of(*starter->HeroData));
    for (int place = 0; place < std::min<int>(record.HeroesInBattle.Count(), std::ssize(starters)); ++place) {
        HeroData& starter = *starters[place]->HeroData;
        if (const std::int64_t saved = record.HeroesInBattle[place]; saved != starter.InstanceID)
            ReplaceHeroWithoutSkillAndCool(starter, places[place], *Player().HeroManager->FindById(saved),
                                           !record.HeroesInBattle.Contains(starter.InstanceID));
    }
}

void InfiniteDungeonController::RestoreHitPoints(HeroData& hero, std::int64_t hitPoints) {
    HeroProcedure::ModifyCurrentHP(hero, hitPoints);
    HeroActor& actor = *hero.Actor;
    if (hitPoints > 0)
        return;
    if (!actor.ContainingLevel) {
        actor.AmIAlive = false;
        return;
    }
    doNotSendHeroDeathMission = true;
    actor.CheckAsDead();
    doNotSendHeroDeathMission = false;
    actor.actionControl->boxConnector->HitBoxes.at(0)->PowerfulHit(Game().User->Actor->Position(), false,
                                                                   true);
}

// --- Waves and score

InfiniteDungeonController::Kills InfiniteDungeonController::KillsOf(HeroSizeType size) const {
    const auto found = kills.find(size);
    return found != kills.end() ? found->second : Kills{};
}

void InfiniteDungeonController::AddScore(int score) {
    if (!_isPlaying)
        return;
    _record.Score += score;
    ReserveScreen()->SetScore(_record.Score);
}

void InfiniteDungeonController::ProgressWave() {
    if (_isPlaying)
        ++_record.Wave;
}

void InfiniteDungeonController::OnEnemyDied(inn::LevelData&, HeroData& enemy) {
    const int points = enemy.HeroSpec->KillPoint;
    if (points > 0) {
        AddScore(points);
        Start(ShowPoints(enemy.shared_from_this(), points));
    }
    Kills& ofItsSize = kills[enemy.HeroSpec->HeroSizeType];
    ++ofItsSize.Count;
    ofItsSize.Score += points;
}

Routine InfiniteDungeonController::ShowPoints(std::shared_ptr<HeroData> enemy, int points) {
    co_await Seconds(0.3f);
    if (enemy->Actor)
        DamageTextManager::Manager->CreatePointText(*enemy, points);
}

void InfiniteDungeonController::OnWaveStarted() {
    _isWaveStarted = true;
    ProgressWave();
    TrySaveWaveInfo();
    if (_record.Wave % unloadAssetsCheckPoint == 0)
        Files().ReleaseUnused();
    Screen().SetCurrentWaveLabel(_record.Wave, false);
    _waveStartTime = TimeManager::Now();
}

void InfiniteDungeonController::TrySaveWaveInfo() const {
    if (!_isPlaying || _record.Wave < 2 || _record.Wave % waveCheckPoint != 0)
        return;
    const PartyData& party = RunParty();
    InfiniteDungeonProgressInfo progress{_record.Wave, _record.Score, party.HeroInstanceIdList,
                                         Empty,        Empty,         party.InstanceID};
    for (const auto& hero : GetEnteredHeroes())
        progress.CurrentHPs.Add(hero->Parameters.CurHP);
    for (const Ref<HeroActor>& actor : AllFriendList())
        progress.HeroesInBattle.Add(actor->HeroData->InstanceID);
    Game().Network().InfiniteDungeon.SaveProgress(progress);
}

void InfiniteDungeonController::OnAllWaveEnemyDied(inn::LevelData&, HeroData& lastEnemy) {
    if (!std::exchange(_isWaveStarted, false))
        return;
    SceneObjects().BattleEventManager->Add(std::make_unique<EventDungeonWaitBattle>(stage));
    waveControl->OnWaveCleared(_waveStartTime, _record.Wave, GetMimicProbList());
    if (Specs().WaveSpec->IsLastWave(stage->StageSpec->WaveGroupName, _record.Wave))
        BeginEnding(lastEnemy.shared_from_this());
}

// --- Requests

void InfiniteDungeonController::RequestHelpItem(int uniqueIndex, std::function<void()> whenAccepted) {
    Game().Network().InfiniteDungeon.UseHelpItem(uniqueIndex, std::move(whenAccepted));
}

void InfiniteDungeonController::RequestReturn() {
    _isPlaying = false;
    const PartyData& party = RunParty();
    Game().Network().InfiniteDungeon.Return({party.InstanceID, party.HeroInstanceIdList, Round, _record},
                                            Bind(this,
                                                 [this](const InfiniteDungeonReturnPermitInfo& info) {
                                                     ClearInfo = info;
                                                     OnReturned();
                                                 }),
                                            InsistOnEnd());
}

void InfiniteDungeonController::ShowResult() { UiWinPopupInfiniteDungeonResult::Create(ClearInfo); }

} // namespace inn
