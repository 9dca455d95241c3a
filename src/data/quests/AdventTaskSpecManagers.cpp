/*
 * Joins the quest tables of an advent and works out which quest and which reward come next. The
 * quest manager links its rows once, in the constructor, and later calls only read them. The two
 * reward managers treat the rows of one group as a ladder: the first asks Specs() which advent is
 * on and walks the rungs in order, the second is told the group and steps down by RewardID.
 */
#include "data/quests/AdventTaskSpecManagers.h"

#include "data/SpecManagers.h"
#include "data/quests/AdventSpecManager.h"

#include <algorithm>

namespace inn {

AdventQuestSpecManager::AdventQuestSpecManager(std::string_view quests, std::string_view baseQuests,
                                               std::string_view rareQuests)
    : quests(quests), baseQuests(baseQuests), rareQuests(rareQuests) {
    // The lists keep all five places, zeros included, so ItemID, Num and ShortCut share one index.
    for (AdventBaseQuestSpec& row : this->baseQuests.Rows()) {
        row.ItemID = {row.ItemID_01, row.ItemID_02, row.ItemID_03, row.ItemID_04, row.ItemID_05};
        row.Num = {row.Num_01, row.Num_02, row.Num_03, row.Num_04, row.Num_05};
        row.ShortCut = {row.ShortCut_01, row.ShortCut_02, row.ShortCut_03, row.ShortCut_04, row.ShortCut_05};
    }
    for (AdventQuestSpec& quest : this->quests.Rows()) {
        // A number that no row has leaves null here, so readers must check before they follow
        // either pointer.
        quest.baseSpec = FindBaseQuestByIndex(quest.RequestTypeBase);
        quest.rareSpec = FindRareQuestByIndex(quest.RequestTypeRare);
    }
}

std::vector<const AdventQuestSpec*> AdventQuestSpecManager::FindAllQuestsInGroup(int groupID) const {
    return quests.AllWhere([groupID](const AdventQuestSpec& quest) { return quest.QuestGroupID == groupID; });
}

int AdventQuestSpecManager::NextQuestID(int groupID, const List<int>& clearedQuests) const {
    // The maximum of an empty list is undefined, hence the 0, which makes quest 1 the first. With
    // 1, 2 and 5 cleared and 7 the last, the next is 6: gaps are not gone back to. With 7 cleared,
    // the cap gives 7 again.
    const int highest = clearedQuests.IsEmpty() ? 0 : std::ranges::max(clearedQuests);
    return std::min(highest + 1, LastQuestID(groupID));
}

int AdventQuestSpecManager::LastQuestID(int groupID) const {
    int last = 0;
    for (const AdventQuestSpec* const quest : FindAllQuestsInGroup(groupID))
        last = std::max(last, quest->QuestID);
    return last;
}

const AdventRewardSpec* AdventRewardSpecManager::NextRewardSpec(std::int64_t adventPoint) const {
    for (const AdventRewardSpec* const rung : Ladder()) {
        // Strictly more: with rungs at 100 and 200, exactly 100 points lead to the rung at 200.
        // The rungs must come in rising order of points.
        if (rung->AchievePoint > adventPoint)
            return rung;
    }
    return nullptr;
}

const AdventRewardSpec& AdventRewardSpecManager::CurrRewardSpec(std::int64_t adventPoint) const {
    // Static, because the caller gets a reference that has to outlive the call.
    static const AdventRewardSpec none;
    const AdventRewardSpec* reached = &none;
    for (const AdventRewardSpec* const rung : Ladder()) {
        if (rung->AchievePoint > adventPoint)
            break;
        reached = rung;
    }
    return *reached;
}

std::vector<const AdventRewardSpec*> AdventRewardSpecManager::Ladder() const {
    // The group is asked for once, as the lambda is made, and not again for each row.
    return specs.AllWhere([advent = Specs().AdventSpecManager->AdventGroupID()](
                              const AdventRewardSpec& rung) { return rung.RewardGroupID == advent; });
}

const AdventRewardSpec* AdventRewardServerSpecManager::NextRewardSpec(std::int64_t adventPoint,
                                                                      int adventGroupID) const {
    const AdventRewardSpec* const next = specs.FirstWhere([&](const AdventRewardSpec& rung) {
        return rung.RewardGroupID == adventGroupID && rung.AchievePoint > adventPoint;
    });
    return next ? next : Rung(adventGroupID, 1);
}

AdventRewardSpec AdventRewardServerSpecManager::CurrRewardSpec(std::int64_t adventPoint,
                                                               int adventGroupID) const {
    const AdventRewardSpec* const next = NextRewardSpec(adventPoint, adventGroupID);
    // Stepping down needs RewardIDs without gaps. With rungs 1 to 3 at 100, 200 and 300, 250
    // points find rung 3 next and return rung 2. At 300 the next is rung 1 again, so the result is
    // the empty one.
    if (const auto* const below =
            next && next->RewardID > 1 ? Rung(adventGroupID, next->RewardID - 1) : nullptr)
        return *below;
    AdventRewardSpec none{};
    none.RewardGroupID = adventGroupID;
    return none;
}

const AdventRewardSpec* AdventRewardServerSpecManager::Rung(int adventGroupID, int rewardID) const {
    return specs.FirstWhere([=](const AdventRewardSpec& rung) {
        return rung.RewardGroupID == adventGroupID && rung.RewardID == rewardID;
    });
}

} // namespace inn
