/*
 * Turns the account's login data into live Party objects and keeps them in step with what happens
 * to heroes and formations. Parties are held by shared pointers, so a change made through the
 * combined AllParties list reaches the parties in both saved lists. Removing a party, however, has
 * to be done on the lists themselves. A formation's level-up is applied only when the server
 * answers, while the hero changes are made here without a request.
 */
#include "heroes/parties/FormationDataManager.h"

#include "app/GameInstance.h"
#include "app/account/AccountProcedure.h"
#include "app/account/PlayerData.h"
#include "heroes/HeroData.h"
#include "net/NetworkAPI.h"

#include <algorithm>
#include <set>

namespace inn {

static constexpr int gridCells = 9;

// The heroes are looked up in the roster while each party is built, so a roster filled later would
// not bring back those left out here.
void FormationDataManager::LoadFromServer(const AccountInfo& info) {
    for (const auto& [id, party] : info.PartyInfo)
        partyList.push_back(CreatePartyFromInfo(party));
    for (const int id : info.FormationInventory)
        availableFormationIDList.push_back(id);
    for (const auto& [id, party] : info.InfinitePartyInfo)
        infinitePartyList.push_back(CreateInfinitePartyFromInfo(party));
    RecentPartyID = info.RecentlyUsedFormationID;
    RecentPartyIDOnBasicArena = info.RecentlyUsedFormationIDOnBasicArena;
    RecentPartyIDOnHonorArena = info.RecentlyUsedFormationIDOnHonorArena;
    RecentPartyIDOnInfinite = info.RecentlyUsedFormationIDOnInfinite;
}

std::shared_ptr<Party> FormationDataManager::CreatePartyFromInfo(const PartyInfo& info) {
    const auto party =
        std::make_shared<Party>(info.InstanceID, Empty, info.FormationSpecIndex, info.UserDefinedName);
    // Only cells 1 to 9 are taken over, in rising order; any other key in the server's list is
    // dropped. A cell without an entry stays absent instead of holding a null hero.
    Map<int, std::int64_t> heroes = Empty;
    for (int cell = 1; cell <= gridCells; ++cell)
        if (const std::int64_t* const heroID = info.HeroList.Find(cell))
            heroes.Set(cell, *heroID);
    party->SetHeroInstanceIDs(heroes);
    return party;
}

std::shared_ptr<Party> FormationDataManager::CreateInfinitePartyFromInfo(const InfinitePartyInfo& info) {
    const auto party =
        std::make_shared<Party>(info.InstanceID, Empty, info.FormationSpecIndex, "Infinite Party");
    // The list is passed on whole, because the reserves of an infinite party sit at keys beyond
    // the nine cells.
    party->SetHeroInstanceIDs(info.HeroList);
    return party;
}

FormationDataManager::Parties FormationDataManager::CopyPartyList(const Parties& source) {
    Parties copies;
    // The hero map is copied explicitly, so that moving heroes in a copy leaves the source party
    // as it was.
    for (const auto& party : source)
        copies.push_back(std::make_shared<Party>(party->InstanceID, party->Heroes.Copy(), party->SpecID,
                                                 party->UserDefinedName));
    return copies;
}

// --- Finding

FormationDataManager::Parties FormationDataManager::AllParties() const {
    // Copies the pointers, not the parties. Callers may change a party's contents through it, but
    // erasing from the result would not touch the saved lists.
    Parties all = partyList;
    all.insert(all.end(), infinitePartyList.begin(), infinitePartyList.end());
    return all;
}

int FormationDataManager::OwnedLevelOf(int specID) const {
    // The set sorts the ids, since a level-up appends its new id at the end of the list. The
    // result is the smallest owned id that is not below the given one: with 103 and 205 owned, 101
    // gives 103, and 206 gives 206 back.
    const std::set owned(availableFormationIDList.begin(), availableFormationIDList.end());
    const auto level = owned.lower_bound(specID);
    return level == owned.end() ? specID : *level;
}

int FormationDataManager::GetFormationIndexOf(const HeroData& hero) {
    return Player().FormationDataManager->partyList.IndexOf(hero);
}

bool FormationDataManager::IsHeroInParty(const HeroData& hero) {
    return GetFormationIndexOf(hero) >= 0 ||
           Player().FormationDataManager->infinitePartyList.IndexOf(hero) >= 0;
}

bool FormationDataManager::IsHeroesInParty(HeroDataSpan heroes) {
    return std::ranges::any_of(heroes, [](const auto& hero) { return hero && IsHeroInParty(*hero); });
}

void FormationDataManager::LevelupFormation(int specID, CallbackDelegate callback) {
    // Everything happens in the answer, which carries the gold to pay. Going from 101 to 102, the
    // owned id is replaced first, then each party of either kind that stands in 101 is moved, and
    // the callback runs last, when both agree. The player's data is fetched anew there, not
    // captured with the request.
    Game().Network().Formation.LevelupFormation(specID, [specID, callback = std::move(callback)](int gold) {
        FormationDataManager& saved = *Player().FormationDataManager;
        AccountProcedure::Pay(CostType::Gold, gold);
        std::erase(saved.availableFormationIDList, specID);
        saved.availableFormationIDList.push_back(specID + 1);
        for (const auto& party : saved.AllParties())
            if (party->SpecID == specID)
                party->SetSpecID(specID + 1);
        if (callback)
            callback();
    });
}

// --- Changes on this device only

void FormationDataManager::RemoveHeroesInParty(HeroDataSpan heroes) {
    // The inner loop runs over a copy of the map, because removing from the map being walked would
    // disturb the iteration. Members are matched by pointer, so the caller must pass the same
    // records that the parties hold.
    for (const auto& party : AllParties())
        for (const auto& [key, member] : party->Heroes.Copy())
            if (std::ranges::count(heroes, member) > 0)
                party->Heroes.Remove(key);
    for (PartyList* const parties : {&partyList, &infinitePartyList})
        std::erase_if(*parties, [](const auto& party) { return party->Heroes.IsEmpty(); });
}

// The evolved hero is a new record, so comparing pointers would find nothing; the instance id is
// what both share. Only values are replaced and the keys stay, so the map can be changed while it
// is walked.
void FormationDataManager::UpdatePartyFromHeroEvolution(const std::shared_ptr<HeroData>& heroData) {
    for (const auto& party : AllParties())
        for (auto& [key, member] : party->Heroes)
            if (member && member->InstanceID == heroData->InstanceID)
                member = heroData;
}

void FormationDataManager::ClearPartyForTutorial() {
    // The list is emptied before the first request goes out. Parties with id 0 are skipped, as the
    // server does not know them.
    Parties cleared;
    cleared.swap(partyList);
    for (const auto& party : cleared)
        if (party->InstanceID != 0)
            Game().Network().Party.Remove(party->InstanceID);
}

std::shared_ptr<Party> FormationDataManager::GetBackPartyForTutorial() {
    if (partyList.size() != 1)
        return nullptr;
    // The local pointer keeps the party alive when the list is cleared, and the caller takes it
    // over. With none or several parties the list is left untouched.
    const std::shared_ptr<Party> party = partyList.front();
    partyList.clear();
    return party;
}

} // namespace inn
