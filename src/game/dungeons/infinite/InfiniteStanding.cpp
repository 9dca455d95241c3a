#include "dungeons/infinite/InfiniteStanding.h"

#include "data/texts/ConstString.h"
#include "foundation/text/Format.h"

#include <algorithm>

namespace inn {

InfiniteStanding::InfiniteStanding(InfiniteStatusInfo info) : status(std::move(info)) {
    for (const auto& [round, record] : status.Records)
        if (record.Score >= 0 && record.Wave >= 0) {
            totalScore += record.Score;
            bestWave = std::max(bestWave, record.Wave);
        }
}

bool InfiniteStanding::HasRecord(int round) const {
    const InfiniteRecord* const record = status.Records.Find(round);
    return record && record->Score >= 0;
}

std::string InfiniteStanding::IfPlayed(std::string text) const {
    return bestWave >= 0 ? text : ConstString.UI_Infinite_NoRecord.Value();
}

std::string InfiniteStanding::RoundScoreText(int round) const {
    return HasRecord(round) ? Format("{0:#,##0}", status.Records.Find(round)->Score)
                            : ConstString.UI_Infinite_NoRecord.Value();
}

std::string InfiniteStanding::TotalScoreText() const { return IfPlayed(Format("{0:#,##0}", totalScore)); }

std::string InfiniteStanding::RankText(std::string_view format) const {
    const std::int64_t place = status.Rank + 1, all = std::max<std::int64_t>(status.TotalRank, 1);
    return IfPlayed(Format(format, place, all, static_cast<float>(place) / static_cast<float>(all)));
}

std::string InfiniteStanding::WaveText(std::string_view format) const {
    return IfPlayed(Format(format, bestWave));
}

} // namespace inn
