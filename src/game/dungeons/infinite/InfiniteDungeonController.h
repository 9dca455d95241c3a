// A climb of the infinite dungeon, played for one round of the day. Every kill scores; a wave that falls
// early is followed by mimics. Reserves who are set aside skip the first waves by their power, and lure gold
// mimics.
//
// Every fifth wave is saved, and a run that was cut off goes on from there. The score and the kills stay
// until the next entry, for the result window.
#pragma once

#include "dungeons/reserves/ReserveDungeonController.h"
#include "wire/types/Heroes.h"

#include <map>

namespace inn {

class InfiniteDungeonController : public ReserveDungeonController {
public:
    InfiniteDungeonController();

    int Round = 0;
    InfiniteDungeonReturnPermitInfo ClearInfo;

    // --- Before an entry
    void InitInfo(int round, HeroDataList enteredHeroes, HeroDataList skipWaveHeroes);
    void SetMaxWave(int maxWave) { _maxWave = maxWave; }
    void SetSkipWaveHeroes(HeroDataList heroes) { _skipWaveHeroes = std::move(heroes); }
    void SetRetryInfo(RetryDungeonInfo info) { retryInfo = std::move(info); } // after InitInfo
    List<std::int64_t> GetSkipWaveHeroIds() const;
    int GetSkipWaveHeroesPower() const;
    float GetGoldMimicProb() const;
    std::vector<float> GetMimicProbList() const; // small, medium, gold

    // --- The score. Monsters that are no mimics have the size None.
    int CurrentScore() const { return _record.Score; }
    int CurrentWave() const { return _record.Wave; }
    int KillCountByMimicSize(HeroSizeType size) const { return KillsOf(size).Count; }
    int ScoreByMimicSize(HeroSizeType size) const { return KillsOf(size).Score; }

    Routine CreateDungeonAndAssignHeroes(std::shared_ptr<PartyData> partyData,
                                         bool isInvokedFromTutorial) override;
    void OnStageInit() override;
    void OnWaveStarted() override;
    void OnEnemyDied(inn::LevelData& lvData, HeroData& enemy) override;
    void OnAllWaveEnemyDied(inn::LevelData& lvData, HeroData& lastEnemy) override;
    void RequestHelpItem(int uniqueIndex, std::function<void()> whenAccepted) override;

private:
    struct Kills {
        int Count = 0, Score = 0;
    };

    Kills KillsOf(HeroSizeType size) const;
    void AddScore(int score);
    void ProgressWave();
    void SkipWave(int waveCount, bool isSkipByRetry);
    void TrySaveWaveInfo() const;
    Routine ShowPoints(std::shared_ptr<HeroData> enemy, int points);

    void RestoreCrashedPlayingStatus(const RetryDungeonInfo& record);
    void ReplaceHeroes(const RetryDungeonInfo& record);
    void RestoreHitPoints(HeroData& hero, std::int64_t hitPoints);

    void RequestReturn() override;
    void ShowResult() override;

    InfiniteRecord _record;
    std::map<HeroSizeType, Kills> kills;
    HeroDataList _skipWaveHeroes;
    std::optional<RetryDungeonInfo> retryInfo;
    UTCDateTime _waveStartTime;
    int _maxWave = 0;
    bool _isWaveStarted = false;
    bool _isPlaying = false; // only then do score and wave change
};

// Game().InfiniteDungeonDataManager
class InfiniteDungeonDataManager {
public:
    static const InfiniteDungeonStageSpec& GetStageSpec(); // the one there is; throws for an empty table
};

struct InfiniteDungeonRecoverControl {
    static void ReloadInfiniteDungeon(const RetryDungeonInfo& info);
};

} // namespace inn
