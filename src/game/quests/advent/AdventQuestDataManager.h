// The chain of quests that prepares an advent: one at a time, and the last as often as the player likes.
// AdventQuestProcedure counts their progress. PlayerData owns it.
#pragma once

#include "engine/core/Bind.h"
#include "engine/records/List.h"
#include "foundation/Names.h"
#include "wire/Records.h"

namespace inn {

class NetworkAPI;
struct AdventQuestSpec;

class AdventQuestDataManager : public Tracked {
public:
    explicit AdventQuestDataManager(NetworkAPI& network) : network(network) {}

    void LoadFromServer(const AccountInfo& info);
    void Clear(); // its advent is over

    List<int> ClearedQuestList;
    int CurrentQuestIndex = 0; // 0 while none is started
    int CurrentProgress = 0;

    int NextQuestIndex() const;
    // The next one, started or not, and the started one. Null while no advent is on.
    const AdventQuestSpec* CurrentSpec() const;
    const AdventQuestSpec* StartedSpec() const;

    Event<> Changed; // one was started or completed
    void StartQuest();
    // Where something is lacking the player is told, and the server is not asked.
    void CompleteQuest();

private:
    NetworkAPI& network;
};

} // namespace inn
