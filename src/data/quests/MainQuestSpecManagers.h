// The main quest, and the quests of events.
#pragma once

#include "data/quests/MainQuestSpecs.h"
#include "data/tables/SpecMap.h"
#include "wire/types/Levels.h"

#include <span>
#include <string_view>

namespace inn {

struct SpecManagers;

// Both need the pub's requests to be there already. They find null where there is no such row.
class MainQuestSpecManager {
public:
    MainQuestSpecManager(std::string_view quests, std::string_view questItems, const SpecManagers& specs);

    std::span<const MainQuestSpec> AllSpecs() const { return quests.Rows(); }
    const MainQuestSpec* FindQuestByIndex(int index) const { return questsByID.Find(index); }
    const PubQuestItemRequestSpec* FindSpecialRareByIndex(int index) const {
        return questItemsByID.Find(index);
    }
    // The quest that opens a floor of the inn.
    const MainQuestSpec* GetLevelOpenSpec(LevelType levelType) const;

private:
    SpecLoader<MainQuestSpec> quests;
    SpecMap<MainQuestSpec, &MainQuestSpec::Id> questsByID{quests, Repeated::IsIgnored};
    SpecLoader<PubQuestItemRequestSpec> questItems;
    SpecMap<PubQuestItemRequestSpec, &PubQuestItemRequestSpec::UniqueID> questItemsByID{questItems,
                                                                                        Repeated::IsIgnored};
};

class EventQuestSpecManager {
public:
    EventQuestSpecManager(std::string_view quests, std::string_view branches, const SpecManagers& specs);

    std::span<const EventQuestSpec> AllSpecs() const { return quests.Rows(); }
    const EventQuestSpec* FindQuestByIndex(int index) const { return questsByID.Find(index); }
    const PubQuestBranchSpec* FindBranchQuestByIndex(int index) const { return branchesByID.Find(index); }

private:
    SpecLoader<EventQuestSpec> quests;
    SpecMap<EventQuestSpec, &EventQuestSpec::Id> questsByID{quests, Repeated::IsIgnored};
    SpecLoader<PubQuestBranchSpec> branches;
    SpecMap<PubQuestBranchSpec, &PubQuestBranchSpec::UniqueID> branchesByID{branches, Repeated::IsIgnored};
};

} // namespace inn
