/*
 * Brings a run's waves to the party: loads their monsters, moves an icon along the gauge, sends
 * the monsters to their places and starts the battle. BeginWave starts one timer coroutine for
 * each wave left, and they run side by side. Loading goes in a chain, where a wave that enters the
 * gauge starts the load of the next. When a wave is cleared early, mimics fill the spare time, and
 * what is left over comes off the timers through adjustTimeSeconds and adjustedWaveTime. While the
 * party is dead or the boss defeated, timers stand still and no load begins.
 */
#include "dungeons/waves/WaveControl.h"

#include "app/GlobalObjectHolder.h"
#include "app/sound/GlobalEffectSoundManager.h"
#include "battle/kick/BombGoblinActorControl.h"
#include "data/SpecManagers.h"
#include "data/formulas/Events.h"
#include "data/heroes/HeroSpecManager.h"
#include "data/tables/SpecItemStringNullChecker.h"
#include "data/world/ActorSpecs.h"
#include "dungeons/run/ModuleDungeonControllerBase.h"
#include "dungeons/run/RunScreen.h"
#include "engine/core/Time.h"
#include "foundation/time/TimeManager.h"
#include "heroes/HeroData.h"
#include "heroes/HeroProcedure.h"
#include "world/actors/HeroActor.h"
#include "world/levels/LevelData.h"
#include "world/movement/HeroActorMoveControl.h"
#include "world/scene/LevelActor.h"
#include "world/scene/LevelActorBoxConnector.h"

#include <algorithm>

namespace inn {

namespace {

// An icon is on the gauge for the last 10 s: 8 until the monsters are sent, then 2 while they run
// to their places.
constexpr float runningTimeToReachSpawnPositionFromGaugeMax = 8;
constexpr float runningTimeToReachEngagePositionFromSpawnedPosition = 2;
constexpr float gaugeSeconds =
    runningTimeToReachSpawnPositionFromGaugeMax + runningTimeToReachEngagePositionFromSpawnedPosition;

bool IsHeldUp(const ModuleDungeonControllerBase& run) { return run.AllPartyDied || run.IsBossDefeated; }

// A wave's index, which counts from 1, is the place of the next one.
void LoadWaveAfter(const WaveData& wave, ModuleDungeonControllerBase& run) {
    // With three waves, wave 1 loads waveList[1], which is wave 2; wave 3 finds no next one.
    if (wave.Index < std::ssize(run.waveList))
        run.Start(run.waveControl->MonsterActorLoadControl.Load(run.waveList[wave.Index]));
}

float SecondsSince(UTCDateTime moment) {
    return static_cast<float>((TimeManager::Now() - moment).TotalSeconds());
}

} // namespace

// --- Counting

int WaveMonsterCountProcedure::GetMonsterCountInWave(const WaveData& wave) {
    return static_cast<int>(std::ranges::count_if(
        wave.SpawnMonsterNames, [](const Text& name) { return !SpecItemStringNullChecker::isNone(name); }));
}

int WaveMonsterCountProcedure::GetMaxMonsterCount(const StageData& stage) {
    int count = 0;
    for (const WaveData& wave : Specs().WaveSpec->GetWaveData(stage.StageSpec->WaveGroupName))
        count += GetMonsterCountInWave(wave);
    return count;
}

bool WaveMonsterCountProcedure::HasBoss(const WaveData& wave) {
    const HeroSpecManager& heroes = *Specs().HeroSpec;
    return std::ranges::any_of(wave.SpawnMonsterNames, [&](const Text& name) {
        return heroes.ContainsHeroSpecByName(name) && heroes.FindByName(name).IsBoss;
    });
}

// --- Loading

Routine WaveMonsterActorLoadControl::Load(WaveData wave) {
    // A second call for the same wave does nothing, even during the load, since the list enters
    // the map before the first wait. A call while held up leaves no entry, so the wave can still
    // be loaded later.
    if (IsHeldUp(dungeonControl) || waveMonsterLists.contains(wave.Index))
        co_return;
    const auto monsters = waveMonsterLists[wave.Index] = std::make_shared<StageData::Actors>();
    co_await dungeonControl.stage->LoadMonsters(wave, monsters);
    waveLoadingDone.insert(wave.Index);
}

Routine WaveMonsterActorLoadControl::LoadRandomMimicList(WaveData wave, StageData::Spawned mimics, int count,
                                                         std::vector<float> prob) {
    if (IsHeldUp(dungeonControl))
        co_return;
    // Registered before the mimics are made, so that Clear also finds those of an unfinished load.
    mimicLists.push_back(mimics);
    co_await dungeonControl.stage->GenerateRandomMimics(wave, mimics, count, prob);
}

Routine WaveMonsterActorLoadControl::WaitForLoading(WaveData wave) {
    while (!IsWaveLoadingDone(wave.Index)) {
        dungeonControl.Start(Load(wave)); // its turn may have come while the party was dead
        if (!IsWaveLoadingDone(wave.Index))
            co_await NextFrame();
    }
}

StageData::Actors WaveMonsterActorLoadControl::GetWaveMonsterList(const WaveData& wave) const {
    return IsWaveLoadingDone(wave.Index) && waveMonsterLists.contains(wave.Index)
               ? *waveMonsterLists.at(wave.Index)
               : StageData::Actors{};
}

void WaveMonsterActorLoadControl::Clear() {
    // The members are emptied before any hero is removed, so code run by the removal finds no old
    // lists in them.
    std::vector<StageData::Spawned> lists = std::exchange(mimicLists, {});
    for (const auto& [index, monsters] : std::exchange(waveMonsterLists, {}))
        lists.push_back(monsters);
    for (const StageData::Spawned& monsters : lists)
        for (const Ref<HeroActor>& monster : *monsters)
            if (monster)
                HeroProcedure::RemoveHero(*monster->HeroData);
}

// skipWave is a place in the list, from 0. With both arguments 0 and waves at 5, 7 and 30 s, the
// first two are loaded ahead.
std::vector<WaveData> WaveControl::PrepareWaveThatShouldBePreloaded(int skipWave, float skipTime) {
    std::vector<WaveData> first;
    const std::vector<WaveData>& waves = dungeonControl.waveList;
    for (int place = skipWave; place < std::ssize(waves); ++place)
        if (WaveMonsterMoveControl::IsStartedMiddleOfGauge(waves[place], skipTime))
            first.push_back(waves[place]);
    for (const WaveData& wave : first)
        dungeonControl.Start(MonsterActorLoadControl.Load(wave));
    return first;
}

Routine WaveControl::WaitForWaveMonsterPreloading(std::vector<WaveData> watingList) {
    for (const WaveData& wave : watingList)
        co_await WaitForMonsterActorLoading(wave);
    // Takes up the chain after the preloaded waves, since their timers do not load a next wave
    // themselves.
    if (!watingList.empty())
        LoadWaveAfter(watingList.back(), dungeonControl);
}

// --- Arriving

void WaveControl::BeginWave(int startWave, float skipTime) {
    const std::vector<WaveData>& waves = dungeonControl.waveList;
    for (int place = startWave; place < std::ssize(waves); ++place)
        dungeonControl.Start(moveControl.WaveTimerStart(waves[place], skipTime));
}

bool WaveMonsterMoveControl::IsStartedMiddleOfGauge(const WaveData& wave, float skipTime) {
    // The first wave counts as begun whatever its time. Preloading and timer both decide by this,
    // so they need the same skipTime, or a next wave may not be loaded ahead.
    return wave.Index < 2 ||
           static_cast<float>(wave.WaveTimeSec) - skipTime < runningTimeToReachSpawnPositionFromGaugeMax;
}

Routine WaveMonsterMoveControl::WaveTimerStart(WaveData wave, float skipTime) {
    const bool hasBoss = WaveMonsterCountProcedure::HasBoss(wave);
    // Seconds until the battle is due. A wave at 20 s without skipTime starts at 22, enters the
    // gauge after 12 s, sends its monsters after 20 and engages after 22.
    float remaining =
        static_cast<float>(wave.WaveTimeSec) + runningTimeToReachEngagePositionFromSpawnedPosition - skipTime;
    bool isOnGauge = false, isSent = false;
    // The wait sits in the loop's step, so each continue also passes a frame, and a held-up timer
    // loses no time.
    for (;; co_await NextFrame()) {
        if (IsHeldUp(dungeonControl))
            continue;
        remaining -= Time().Delta();
        // The insert succeeds once for a wave until OnWaveCleared empties the set, so each
        // adjustment is taken off just once.
        if (adjustedWaveTime.insert(wave.Index).second)
            remaining -= adjustTimeSeconds;
        if (remaining > gaugeSeconds)
            continue;
        if (!isOnGauge) {
            co_await monsterActorLoadControl.WaitForLoading(wave);
            // The party may have died during the wait for loading, so this is asked again.
            if (IsHeldUp(dungeonControl))
                continue;
            if (!IsStartedMiddleOfGauge(wave, skipTime))
                LoadWaveAfter(wave, dungeonControl);
            dungeonControl.Screen().RegisterWaveIcon(
                wave.Index, WaveMonsterCountProcedure::GetMonsterCountInWave(wave), hasBoss);
            isOnGauge = true;
        }
        dungeonControl.Screen().SetWaveIconPosition(wave.Index, remaining, gaugeSeconds);
        // The time is tested first; otherwise the exchange would set isSent too early and the
        // monsters would never be sent.
        if (remaining <= runningTimeToReachEngagePositionFromSpawnedPosition &&
            !std::exchange(isSent, true)) {
            InitMonsterActorFingerKickIndicator(wave);
            dungeonControl.Start(MoveActors(wave, hasBoss));
        }
        if (remaining < 0)
            break;
    }
    Engage(wave, hasBoss);
}

void WaveMonsterMoveControl::Engage(const WaveData& wave, bool hasBoss) {
    if (hasBoss && dungeonControl.stage->StageSpec->Type != StageType::Infinite) {
        GlobalEffectSoundManager::PlayBossWarningSound();
        dungeonControl.Start(ShowWarning());
    }
    RunScreen& screen = dungeonControl.Screen();
    screen.ClearWaveIcon(wave.Index);
    screen.AddWaveMonsterCount(WaveMonsterCountProcedure::GetMonsterCountInWave(wave));
    if (wave.Index >= std::ssize(dungeonControl.waveList))
        screen.CloseWaveGauge();
}

void WaveMonsterMoveControl::InitMonsterActorFingerKickIndicator(const WaveData& wave) const {
    for (const Ref<HeroActor>& monster : monsterActorLoadControl.GetWaveMonsterList(wave))
        if (monster && monster->HeroActorSpec->PrefabName == "BombGoblin_01") {
            BombGoblinActorControl::AddBombSparkEffect(*monster);
            monster->CreatePickingNotiIndicator();
        }
}

Routine WaveMonsterMoveControl::MoveActors(WaveData wave, bool hasBoss) {
    StageData::Actors monsters = monsterActorLoadControl.GetWaveMonsterList(wave);
    const auto isGone = [](const Ref<HeroActor>& monster) { return !monster || !monster->AmIAlive; };
    std::erase_if(monsters, isGone);
    const LevelActorBoxConnector& places = *dungeonControl.LevelData().LvRendering->BoxConnector;
    for (const Ref<HeroActor>& monster : monsters) {
        const auto cell = static_cast<std::size_t>(monster->FormationIndex);
        const auto& mouths = places.EnemySpawnInitPositions;
        // Each runs to a mouth first, then to its own place. More monsters than mouths share them:
        // cell 4 with 3 mouths takes mouth 1.
        monster->moveControl->SetRunDirectTargetPosition(
            mouths.at(cell % std::max<std::size_t>(mouths.size(), 1))->Position());
        monster->moveControl->AddTargetPosition(places.EnemyPositions.at(cell)->Position());
        monster->SetHidden(false);
    }
    const auto hasArrived = [](const Ref<HeroActor>& monster) { return !monster->moveControl->isMoving(); };
    // Ends when the first monster arrives, and the battle then starts with all that are still
    // alive. If they all die on the way, no battle is started here.
    do {
        co_await NextFrame();
        std::erase_if(monsters, isGone);
        if (monsters.empty())
            co_return;
    } while (std::ranges::none_of(monsters, hasArrived));
    dungeonControl.OnWaveStarted();
    dungeonControl.BattleStart(monsters, hasBoss, false);
}

Routine WaveMonsterMoveControl::ShowWarning() {
    for (int shown = 0; shown < SceneObjects().warningCount; ++shown) {
        co_await dungeonControl.Screen().ShowingWarning();
        co_await Seconds(SceneObjects().warningShow);
        co_await dungeonControl.Screen().HidingWarning();
        co_await Seconds(SceneObjects().warningHide);
    }
}

// --- The bonus wave

void WaveControl::OnWaveCleared(UTCDateTime waveStartTime, int waveIndex, std::vector<float> mimicProbList) {
    if (waveIndex < std::ssize(dungeonControl.waveList))
        dungeonControl.Start(moveControl.OnWaveCleared(waveStartTime, waveIndex, std::move(mimicProbList)));
}

Routine WaveMonsterMoveControl::OnWaveCleared(UTCDateTime waveStartTime, int waveIndex,
                                              std::vector<float> mimicProbList) {
    constexpr int groupSize = 3, lastOffset = 6;
    constexpr float secondsBetweenGroups = 0.5f;
    const UTCDateTime startTime = TimeManager::Now();
    const std::vector<WaveData>& waves = dungeonControl.waveList;
    const auto cleared = static_cast<std::size_t>(std::max(waveIndex - 1, 0));
    // Time left until the next wave: with waves at 20 and 50 s and 12 s since the start, 30 - 12 =
    // 18. waveIndex counts from 1, so it is also the place of the next wave.
    const float remain = static_cast<float>(waves.at(waveIndex).WaveTimeSec - waves[cleared].WaveTimeSec) -
                         SecondsSince(waveStartTime);
    if (remain < 1)
        co_return;

    StageData& stage = *dungeonControl.stage;
    const auto mimics = std::make_shared<StageData::Actors>();
    // Asks for one mimic for each whole second left; below 1 s that would be none, hence the early
    // return.
    co_await monsterActorLoadControl.LoadRandomMimicList(
        Specs().WaveSpec->GetWaveData(Format("{0}_Bonus", stage.StageSpec->WaveGroupName)).at(cleared),
        mimics, static_cast<int>(remain), mimicProbList);
    dungeonControl.Screen().SetCurrentWaveLabel(waveIndex, true);
    // Seven mimics come as 3, 3 and 1. The offset is 0, then 3, then 6 for all later groups.
    for (int spawned = 0; spawned < std::ssize(*mimics); spawned += groupSize) {
        StageData::Actors group(mimics->begin() + spawned,
                                mimics->begin() +
                                    std::min<std::ptrdiff_t>(spawned + groupSize, std::ssize(*mimics)));
        std::erase(group, nullptr);
        co_await stage.PositioningAndSetEffectOnMonster(group, std::min(spawned, lastOffset));
        dungeonControl.BattleStart(group, false, false);
        co_await Seconds(secondsBetweenGroups);
    }

    // Lets the running timers take the new adjustment. With 18 s left and 4 spent on spawning it
    // is 18 - 4 - 8 + 0.5 = 6.5 s, and it does not go below 0. No wait lies between the clear and
    // the new value, so no timer takes the old one again.
    adjustedWaveTime.clear();
    adjustTimeSeconds = std::max(remain - SecondsSince(startTime) -
                                     runningTimeToReachSpawnPositionFromGaugeMax + secondsBetweenGroups,
                                 0.f);
    totalAdjustTimeSeconds += adjustTimeSeconds;
}

} // namespace inn
