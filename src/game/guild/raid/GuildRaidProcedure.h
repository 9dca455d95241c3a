// What the raid's windows and its battle share.
#pragma once

#include "data/guild/GuildRaidSpecs.h"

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
    // TODO(raid): RefreshCountHandler, ProcessAfterCompleteExploration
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

} // namespace inn
