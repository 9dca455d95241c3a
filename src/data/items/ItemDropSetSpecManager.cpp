/*
 * Turns each drop set's columns into a weighted draw table, then draws by following sets that lead
 * to other sets until one yields an item. Bad data is logged and skipped instead of stopping the
 * load. All tables draw from the same shared generator.
 */
#include "data/items/ItemDropSetSpecManager.h"

#include "data/SpecManagers.h"
#include "data/items/ItemGenSpecManager.h"

#include <set>

namespace inn {

static void FillDraws(ItemDropSetSpec& set, const ItemGenSpecManager& items) {
    set.dropSet.emplace(SharedRandom());
    const struct {
        int ID, Frequency;
    } entries[] = {{set.Item1, set.Frequency1},  {set.Item2, set.Frequency2}, {set.Item3, set.Frequency3},
                   {set.Item4, set.Frequency4},  {set.Item5, set.Frequency5}, {set.Item6, set.Frequency6},
                   {set.Item7, set.Frequency7},  {set.Item8, set.Frequency8}, {set.Item9, set.Frequency9},
                   {set.Item10, set.Frequency10}};
    for (const auto& [id, frequency] : entries) {
        // An unused column pair has id 0 or weight 0 and must not enter the draw.
        if (id == ItemDropSetSpec::InvalidDropSetId || frequency == 0)
            continue;
        // Only the entries of a BaseItem set are item ids that can be checked here. Those of other
        // sets name drop sets, which are looked up during the draw.
        if (set.DropItemType == DropItemType::BaseItem && !items.FindBaseSpec(id)) {
            LoggerYelt::Warning("[ItemDropSetSpec] : Cannot find base item spec about item id({0})", id);
            continue;
        }
        set.ItemIdList.push_back(id);
        set.dropSet->AddItem({id}, frequency);
    }
    // Dropping nothing is an entry of its own in the draw, but it is left out of ItemIdList.
    if (set.NoDropFrequency > 0)
        set.dropSet->AddItem({ItemGenBaseSpec::InvalidIndex}, set.NoDropFrequency);
    if (set.dropSet->IsEmpty())
        LoggerYelt::Warning("[ItemDropSetSpec] : drop set(id:{0}) is empty.", set.id);
}

ItemDropSetSpecManager::ItemDropSetSpecManager(std::string_view table, const SpecManagers& specs)
    : specs(table) {
    // The parameter specs hides the member, hence this->. Its ItemGenSpec must already exist, as
    // it is dereferenced for each row.
    for (ItemDropSetSpec& set : this->specs.Rows()) {
        FillDraws(set, *specs.ItemGenSpec);
        // A lookup by id gives one row, so a row that does not find itself shares its id with
        // another.
        if (FindById(set.id) != &set)
            LoggerYelt::Warning("[ItemDropSetSpec] duplicated dropSetID({0})", set.id);
    }
}

ItemDropSetSpec::DropInfo ItemDropSetSpecManager::SelectRandomDropInfo(int firstDropSetId) const {
    std::set<int> visited;
    for (int id = firstDropSetId;;) {
        // insert reports false for an id seen before. If set 7 leads to 9 and 9 back to 7, the
        // second 7 ends the walk with itemId 0 instead of looping forever.
        if (!visited.insert(id).second) {
            LoggerYelt::Warning("SelectRandomDropInfo: Detected Loop by dropSetId({0})", id);
            return {};
        }
        const ItemDropSetSpec* const set = FindById(id);
        if (!set) {
            LoggerYelt::Warning("SelectRandomDropInfo: Failed to find dropSetId({0}) from {1}", id,
                                firstDropSetId);
            return {};
        }
        const ItemDropSetSpec::DropInfo drawn = set->dropSet->SelectRandomItem();
        if (set->DropItemType == DropItemType::BaseItem)
            return drawn;
        // The number drawn is the next set's id. If set 5 is not of type BaseItem and draws 12,
        // the loop goes on with set 12, and returns what that draws if it is.
        id = drawn.itemId;
    }
}

} // namespace inn
