// The parties that are out exploring, and the spots that are open to them. Filled at login, changed only by
// the server's answers. GameInstance owns the first class, PlayerData the second.
#pragma once

#include "engine/core/Routine.h"
#include "engine/records/List.h"
#include "engine/records/Map.h"
#include "wire/Facilities.h"
#include "wire/Records.h"

#include <cstdint>
#include <functional>

namespace inn {

// Moves a party's faces on the map. Each call makes it anew, since a party may set out again.
using PartyAnimation = std::function<Routine()>;

class ExplorationManager {
public:
    Map<std::int64_t, ExplorationInfo> PartiesInExploration = Empty;

    void LoadFromServer(const AccountInfo& info);
    void RegisterExploration(const ExplorationInfo& explorationInfo); // one that is known changes nothing
    // At any difficulty of that spot; null where nobody is there.
    const ExplorationInfo* FindDungeonPartyInfo(int explorationIndex) const;

    // --- Answers. The heroes are away until the result window opens, or the cancel is answered.
    Routine StartExploration(ExplorationInfo newExplorationInfo, PartyAnimation pushParty);
    void FinishExplorationAndShowResultWindow(std::int64_t explorationId, const ExplorationResultInfo& result,
                                              PartyAnimation returnParty, PartyAnimation pushParty);
    void CancelExploration(std::int64_t explorationId); // gold and help item stay spent

    // --- Not used by the game yet
    static int RequireExplorationPoint(int masteryPoint); // less with a guild's help

private:
    ExplorationInfo Take(std::int64_t explorationId);
};

// Despite its names it knows spots. A region is open with its first one.
class ExplorationRegionDataManager {
public:
    void LoadFromServer(const AccountInfo& info);
    void UnlockRegion(int index);
    bool IsUnlocked(int index) const { return unlockedExplorationRegions.Contains(index); }

private:
    List<int> unlockedExplorationRegions = Empty;
};

} // namespace inn
