// What there is to do and to earn during an advent.
#pragma once

#include "data/quests/AdventSpecs.h"
#include "data/tables/SpecMap.h"
#include "engine/records/List.h"

#include <cstdint>
#include <span>
#include <string_view>
#include <vector>

namespace inn {

class AdventQuestSpecManager {
public:
    AdventQuestSpecManager(std::string_view quests, std::string_view baseQuests, std::string_view rareQuests);

    // All of these find null where there is no such quest.
    const AdventQuestSpec* FindQuestByIndex(int groupID, int index) const {
        return questsByID.Find(groupID, index);
    }
    const AdventBaseQuestSpec* FindBaseQuestByIndex(int index) const { return baseQuestsByID.Find(index); }
    const AdventRareQuestSpec* FindRareQuestByIndex(int index) const { return rareQuestsByID.Find(index); }

    std::vector<const AdventQuestSpec*> FindAllQuestsInGroup(int groupID) const;
    // 0 where the advent has no quests.
    int LastQuestID(int groupID) const;
    // The one after the highest that is cleared; the last one comes again.
    int NextQuestID(int groupID, const List<int>& clearedQuests) const;

private:
    SpecLoader<AdventQuestSpec> quests;
    SpecMap<AdventQuestSpec, &AdventQuestSpec::QuestGroupID, &AdventQuestSpec::QuestID> questsByID{
        quests, Repeated::IsIgnored};
    SpecLoader<AdventBaseQuestSpec> baseQuests;
    SpecMap<AdventBaseQuestSpec, &AdventBaseQuestSpec::UniqueID> baseQuestsByID{baseQuests,
                                                                                Repeated::IsIgnored};
    SpecLoader<AdventRareQuestSpec> rareQuests;
    SpecMap<AdventRareQuestSpec, &AdventRareQuestSpec::UniqueID> rareQuestsByID{rareQuests,
                                                                                Repeated::IsIgnored};
};

// The ladder of rewards of the advent that is on.
class AdventRewardSpecManager {
public:
    explicit AdventRewardSpecManager(std::string_view table) : specs(table) {}

    std::span<const AdventRewardSpec> AllSpecs() const { return specs.Rows(); }
    // The first rung that so many points do not reach; null where they reach all, or no advent is on.
    const AdventRewardSpec* NextRewardSpec(std::int64_t adventPoint) const;
    // The last rung that they reach; an empty one where they reach none.
    const AdventRewardSpec& CurrRewardSpec(std::int64_t adventPoint) const;

private:
    std::vector<const AdventRewardSpec*> Ladder() const;

    SpecLoader<AdventRewardSpec> specs;
};

// --- Not used by the game yet

// The same ladders for whoever names the advent. Past the top it begins again.
class AdventRewardServerSpecManager {
public:
    explicit AdventRewardServerSpecManager(std::string_view table) : specs(table) {}

    std::span<const AdventRewardSpec> AllSpecs() const { return specs.Rows(); }
    // The first rung that so many points do not reach, or else rung 1; null where there is none.
    const AdventRewardSpec* NextRewardSpec(std::int64_t adventPoint, int adventGroupID) const;
    // The one below that; an empty one of the group where there is none.
    AdventRewardSpec CurrRewardSpec(std::int64_t adventPoint, int adventGroupID) const;

private:
    const AdventRewardSpec* Rung(int adventGroupID, int rewardID) const;

    SpecLoader<AdventRewardSpec> specs;
};

} // namespace inn
