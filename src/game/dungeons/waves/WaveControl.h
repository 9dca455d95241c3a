// The waves of one run. The first stands there when the battle opens; each later one has a timer, shows on
// the gauge for its last ten seconds and runs in during the last two. Monsters are made ahead of their wave.
//
// The controller makes it at the start and hosts its routines. Timers stand still while the party is dead.
#pragma once

#include "dungeons/run/StageData.h"
#include "foundation/time/UTCDateTime.h"

#include <map>
#include <set>

namespace inn {

class ModuleDungeonControllerBase;

struct WaveMonsterCountProcedure {
    static int GetMonsterCountInWave(const WaveData& wave);
    static int GetMaxMonsterCount(const StageData& stage);
    static bool HasBoss(const WaveData& wave);
};

// Makes the monsters of waves, and keeps them by the wave's index.
class WaveMonsterActorLoadControl {
public:
    explicit WaveMonsterActorLoadControl(ModuleDungeonControllerBase& controller)
        : dungeonControl(controller) {}

    // Once for each wave, and not while the party is dead or after the boss.
    Routine Load(WaveData wave);
    // Beside the wave of the same index, whose list it does not replace.
    Routine LoadRandomMimicList(WaveData wave, StageData::Spawned mimics, int count, std::vector<float> prob);
    Routine WaitForLoading(WaveData wave); // begins it where nobody has
    bool IsWaveLoadingDone(int waveIndex) const { return waveLoadingDone.contains(waveIndex); }
    StageData::Actors GetWaveMonsterList(const WaveData& wave) const;
    void Clear(); // takes away all that it has made

private:
    ModuleDungeonControllerBase& dungeonControl;
    std::map<int, StageData::Spawned> waveMonsterLists; // also those being made
    std::set<int> waveLoadingDone;
    std::vector<StageData::Spawned> mimicLists;
};

// The timers, the run from the tunnel, and the bonus wave of the infinite dungeon.
class WaveMonsterMoveControl {
public:
    WaveMonsterMoveControl(ModuleDungeonControllerBase& controller, WaveMonsterActorLoadControl& loader)
        : dungeonControl(controller), monsterActorLoadControl(loader) {}

    float totalAdjustTimeSeconds = 0; // by which the waves have been pulled forward
    void SetSkipTime(float skipTime) { totalAdjustTimeSeconds = skipTime; }

    static bool IsStartedMiddleOfGauge(const WaveData& wave, float skipTime);
    Routine WaveTimerStart(WaveData wave, float skipTime);
    // Fills the time to the next wave with mimics, and pulls the later ones forward.
    Routine OnWaveCleared(UTCDateTime waveStartTime, int waveIndex, std::vector<float> mimicProbList);

private:
    Routine MoveActors(WaveData wave, bool hasBoss);
    void InitMonsterActorFingerKickIndicator(const WaveData& wave) const;
    void Engage(const WaveData& wave, bool hasBoss);
    Routine ShowWarning();

    ModuleDungeonControllerBase& dungeonControl;
    WaveMonsterActorLoadControl& monsterActorLoadControl;
    std::set<int> adjustedWaveTime; // the waves whose timers have taken the last adjustment
    float adjustTimeSeconds = 0;
};

class WaveControl {
public:
    explicit WaveControl(ModuleDungeonControllerBase& controller)
        : MonsterActorLoadControl(controller), moveControl(controller, MonsterActorLoadControl),
          dungeonControl(controller) {}

    WaveMonsterActorLoadControl MonsterActorLoadControl;
    WaveMonsterMoveControl moveControl;

    // Begins to load those that the battle cannot open without. Waves are places in the list here.
    std::vector<WaveData> PrepareWaveThatShouldBePreloaded(int skipWave, float skipTime);
    Routine WaitForWaveMonsterPreloading(std::vector<WaveData> watingList);
    Routine WaitForMonsterActorLoading(WaveData wave) { return MonsterActorLoadControl.WaitForLoading(wave); }
    void BeginWave(int startWave, float skipTime);
    void OnWaveCleared(UTCDateTime waveStartTime, int waveIndex, std::vector<float> mimicProbList);
    void Clear() { MonsterActorLoadControl.Clear(); }

private:
    ModuleDungeonControllerBase& dungeonControl;
};

} // namespace inn
