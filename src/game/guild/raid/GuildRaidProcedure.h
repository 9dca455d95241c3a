// What the raid's windows and its battle share.
#pragma once

#include "data/guild/GuildRaidSpecs.h"
#include "wire/Guild.h"

#include <functional>
#include <memory>
#include <string>

namespace inn {

class HeroData;
struct AccountInfo;
struct HeroSpec;

// PlayerData owns it.
class GuildRaidDataManager {
public:
    static void LoadFromServer(const AccountInfo& account); // the explorers are busy again
};

struct GuildRaidProcedure {
    // Not those who are busy with something else as well.
    static void ReleaseAllExploringHeroes();
    // Collects an exploration that another member has ended: its heroes are free, and the boss is shown.
    static void ProcessAfterCompleteExploration();
    static void ShowSummonedBoss(const GuildExplorationSpec& area); // and then the raid window's boss tab

    // --- More entries for today
    static void OfferEntries(const GuildRaidBossInfo& info, std::function<void(int gemCost)> whenWanted);
    static void RefreshCountHandler(int gemCost, std::function<void()> whenRefused = {});
};

// Who waits at the end of an area.
struct GuildRaidBoss {
    static GuildRaidBoss OfStage(int stageIndex);
    static GuildRaidBoss Of(const GuildExplorationSpec& area) { return OfStage(area.GuildRaidStageIndex); }

    std::string Name() const;
    std::shared_ptr<HeroData> MakeForDisplay() const;

    const HeroSpec& Spec;
    int Level;
};

// What is left of a boss after the guild's damage.
struct GuildRaidBossLife {
    GuildRaidBossLife(int stageIndex, std::int64_t damage);

    float Share() const { return static_cast<float>(static_cast<double>(Left) / static_cast<double>(Full)); }
    std::string ToText() const;

    std::int64_t Full, Left;
};

// A format's arguments are the place, the number of all who are ranked, the place in percent, and the score.
std::string RaidStandingText(std::string_view format, std::int64_t rank, std::int64_t total, double score);
// The player's among the guild's members, or that there is none.
std::string OwnRaidStandingText(std::string_view format, const List<GuildRaidRankerShortProfile>& rankers);

} // namespace inn
