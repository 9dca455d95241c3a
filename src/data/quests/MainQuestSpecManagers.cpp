/*
 * Prepares main quests, event quests and the rows they refer to. Each constructor first packs the
 * numbered columns of its side table into lists, then has the pub's request manager complete the
 * request part of every quest, and last links the quest to its side row. The pub's manager must
 * therefore be built before either of these.
 */
#include "data/quests/MainQuestSpecManagers.h"

#include "data/SpecManagers.h"
#include "data/quests/PubRequestSpecManager.h"

namespace inn {

MainQuestSpecManager::MainQuestSpecManager(std::string_view quests, std::string_view questItems,
                                           const SpecManagers& specs)
    : quests(quests), questItems(questItems) {
    for (PubQuestItemRequestSpec& row : this->questItems.Rows()) {
        // Only the first pair is spelled out: it gives the list its type, and the braces after it
        // convert to that.
        for (const auto& [item, count] : {std::pair(row.MaterialItemID1, row.MaterialItemCount1),
                                          {row.MaterialItemID2, row.MaterialItemCount2},
                                          {row.MaterialItemID3, row.MaterialItemCount3},
                                          {row.MaterialItemID4, row.MaterialItemCount4},
                                          {row.MaterialItemID5, row.MaterialItemCount5}}) {
            // Skipping both halves together keeps the two lists the same length and in step. Items
            // 11, 0, 12 with counts 3, 0, 5 become 11, 12 and 3, 5.
            if (item == 0)
                continue;
            row.QuestItemIDs.push_back(item);
            row.QuestItemCounts.push_back(count);
        }
    }
    for (MainQuestSpec& quest : this->quests.Rows()) {
        specs.PubRequestSpecManager->Complete(quest);
        // Null where the quest's number has no row.
        quest.QuestItemRequestSpec = FindSpecialRareByIndex(quest.RequestTypeQuestItem);
    }
}

const MainQuestSpec* MainQuestSpecManager::GetLevelOpenSpec(LevelType levelType) const {
    // The table calls the floor of LevelType::Shop by another name than ToText would give, so it
    // is set by hand. Other floors are compared by their text.
    const std::string floor = levelType == LevelType::Shop ? "AlchemyRoom" : ToText(levelType);
    return quests.FirstWhere([&](const MainQuestSpec& quest) {
        return quest.OpenContentType == MainQuestOpenContentType::Floor && quest.OpenContentValue == floor;
    });
}

EventQuestSpecManager::EventQuestSpecManager(std::string_view quests, std::string_view branches,
                                             const SpecManagers& specs)
    : quests(quests), branches(branches) {
    for (PubQuestBranchSpec& row : this->branches.Rows()) {
        for (const auto& [quest, description] : {std::pair(row.BranchQuestId1, row.BranchQuestDesc1),
                                                 {row.BranchQuestId2, row.BranchQuestDesc2},
                                                 {row.BranchQuestId3, row.BranchQuestDesc3},
                                                 {row.BranchQuestId4, row.BranchQuestDesc4},
                                                 {row.BranchQuestId5, row.BranchQuestDesc5}}) {
            // As with quest items, an empty place drops its number and its description together,
            // so one index serves both lists.
            if (quest == 0)
                continue;
            row.BranchQuestIDs.push_back(quest);
            row.BranchQuestDescriptions.push_back(description);
        }
    }
    for (EventQuestSpec& quest : this->quests.Rows()) {
        specs.PubRequestSpecManager->Complete(quest);
        quest.QuestBranchSpec = FindBranchQuestByIndex(quest.RequestTypeBranch);
    }
}

} // namespace inn
