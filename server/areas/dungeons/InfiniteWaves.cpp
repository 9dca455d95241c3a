#include "server/areas/dungeons/InfiniteWaves.h"

#include "data/SpecManagers.h"
#include "data/heroes/HeroSpecManager.h"
#include "data/stages/StageSpecManagers.h"
#include "foundation/text/Format.h"

#include <algorithm>

namespace inn::server {

static const Text& WaveGroup() { return Specs().InfiniteDungeonStageSpec->AllSpecs().at(0)->WaveGroupName; }

std::vector<WaveSpecManager::WaveData> InfiniteWaves() { return Specs().WaveSpec->GetWaveData(WaveGroup()); }

namespace {

int MostFoughtWaves(const Run& run) {
    constexpr double quickestWave = 5; // seconds: the next one is never called sooner
    const double since = (UTCDateTime::Now() - run.Begun).TotalSeconds() / quickestWave;
    return 1 + static_cast<int>(std::min(since, static_cast<double>(InfiniteWaves().size())));
}

int MostWaves(const Run& run) {
    const RetryDungeonInfo& retry = run.Retry;
    const int skipped = retry.SkipWaveMembers.IsEmpty() ? 0 : retry.MaxWave;
    return std::max(retry.ReachedWaveCount, skipped + MostFoughtWaves(run));
}

int KillPointsOf(const Text& monster) {
    const HeroSpecManager& monsters = *Specs().HeroSpec;
    return monsters.ContainsHeroSpecByName(monster) ? monsters.FindByName(monster).KillPoint : 0;
}

// The last waves are fought, and those before them skipped. Who clears one early meets a mimic for each
// second until the next.
int MostPoints(int waveCount, int fought) {
    const auto waves = InfiniteWaves();
    const auto mimics = Specs().WaveSpec->GetWaveData(Format("{0}_Bonus", WaveGroup()));
    int points = 0;
    for (int place = 0; place < waveCount; ++place) {
        if (place < waveCount - fought) {
            points += waves[place].SkipScore;
            continue;
        }
        int killed = 0, best = 0;
        for (const Text& monster : waves[place].SpawnMonsterNames)
            killed += KillPointsOf(monster);
        for (const Text& mimic : mimics.at(place).SpawnMonsterNames)
            best = std::max(best, KillPointsOf(mimic));
        if (place + 1 < std::ssize(waves))
            killed += best * (waves[place + 1].WaveTimeSec - waves[place].WaveTimeSec);
        points += std::max(killed, waves[place].SkipScore);
    }
    return points;
}

} // namespace

InfiniteRecord Believed(const Run& run, const InfiniteRecord& told) {
    const int wave = std::min({told.Wave, MostWaves(run), static_cast<int>(InfiniteWaves().size())});
    return {std::min(told.Score, MostPoints(wave, MostFoughtWaves(run))), wave};
}

} // namespace inn::server
