/*
 * Links the pub's requests to the rows that say what is asked, and looks up what a level of the
 * pub brings. Complete does the linking for any request, and the main and event quest managers
 * call it on their own rows. The constructor goes further for the pub's own requests: it keeps a
 * single kind for each and notes how long its chain is.
 */
#include "data/quests/PubRequestSpecManager.h"

#include "data/heroes/HeroSpec.h"

#include <algorithm>
#include <map>

namespace inn {

bool PubActingRequestSpec::CheckUsingHero(std::span<const HeroSpec* const> heroes) const {
    // A set of 0 asks for no hero in particular, so even an empty party passes. The search reads
    // SetID through each pointer, so none may be null.
    return UsingHeroSetID == 0 || std::ranges::find(heroes, UsingHeroSetID, &HeroSpec::SetID) != heroes.end();
}

PubRequestSpecManager::PubRequestSpecManager(std::string_view requests, std::string_view pubLevels,
                                             std::string_view collecting, std::string_view acting,
                                             std::string_view playing)
    : requests(requests), levels(pubLevels), collecting(collecting), acting(acting), playing(playing) {
    for (PubCollectingRequestSpec& kind : this->collecting.Rows()) {
        kind.ItemID = {kind.ItemID_01, kind.ItemID_02, kind.ItemID_03, kind.ItemID_04, kind.ItemID_05};
        kind.Number = {kind.Num_01, kind.Num_02, kind.Num_03, kind.Num_04, kind.Num_05};
    }

    std::map<int, int> lengths; // of the chains
    // The chains are counted in full before the next loop, because each row gets the final length:
    // three rows of group 4 all receive 3.
    for (const PubRequestSpec& request : this->requests.Rows())
        ++lengths[request.QuestGroup];

    for (PubRequestSpec& request : this->requests.Rows()) {
        Complete(request);
        // Only the first kind that a row names counts.
        if (request.RequestTypeCollecting != 0)
            request.ActingSpec = nullptr;
        // The columns decide, not the pointers: a collecting number without a row still rules out
        // the other kinds.
        if (request.RequestTypeCollecting != 0 || request.RequestTypeActing != 0)
            request.PlayingSpec = nullptr;
        request.QuestGroupLineMax = lengths[request.QuestGroup];
    }
}

// Looks up all three kinds and drops none. The reward lists keep their zeros, so an item and its
// count share one index.
void PubRequestSpecManager::Complete(PubRequestSpec& request) const {
    request.CollectingSpec = FindBaseByIndex(request.RequestTypeCollecting);
    request.ActingSpec = FindRareByIndex(request.RequestTypeActing);
    request.PlayingSpec = FindEmergencyByIndex(request.RequestTypePlaying);
    request.DropItemIDs = {request.DropItemID1, request.DropItemID2, request.DropItemID3, request.DropItemID4,
                           request.DropItemID5};
    request.DropItemCounts = {request.DropItemCount1, request.DropItemCount2, request.DropItemCount3,
                              request.DropItemCount4, request.DropItemCount5};
}

const PubRequestEnchantSpec& PubRequestSpecManager::OfLevel(int pubLevel) const {
    // Its default values let the getters read a field without a check for null. It is static
    // because a reference to it is returned.
    static const PubRequestEnchantSpec nothing;
    const PubRequestEnchantSpec* const level = byLevel.Find(pubLevel);
    return level ? *level : nothing;
}

} // namespace inn
