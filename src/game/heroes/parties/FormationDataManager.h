// The saved parties, the formations that the player owns, and the party last used for each kind of battle.
// Filled at login, after the roster.
//
//     Player().FormationDataManager->Of(isInfinite).Update(*party);
#pragma once

#include "heroes/HeroLists.h"
#include "heroes/parties/PartyList.h"

#include <cstdint>
#include <memory>
#include <vector>

namespace inn {

struct AccountInfo;
struct InfinitePartyInfo;
struct PartyInfo;

class FormationDataManager {
public:
    using Parties = std::vector<std::shared_ptr<Party>>;
    using CallbackDelegate = PartyList::CallbackDelegate;

    PartyList partyList{/*isInfinite=*/false};
    PartyList infinitePartyList{/*isInfinite=*/true};
    PartyList& Of(bool isInfinite) { return isInfinite ? infinitePartyList : partyList; }
    std::vector<int> availableFormationIDList; // one level of each formation

    void LoadFromServer(const AccountInfo& info);
    // Heroes that the roster lacks are left out.
    static std::shared_ptr<Party> CreatePartyFromInfo(const PartyInfo& info);
    static std::shared_ptr<Party> CreateInfinitePartyFromInfo(const InfinitePartyInfo& info);

    static int GetFormationIndexOf(const HeroData& hero); // its first normal party, or -1
    static bool IsHeroInParty(const HeroData& hero);      // of either kind
    static bool IsHeroesInParty(HeroDataSpan heroes);     // any of them

    // --- Formations
    const std::vector<int>& GetAllAvailableFormation() const { return availableFormationIDList; }
    // The id that a formation has now, after any level-ups; the given one where none from there on is owned.
    int OwnedLevelOf(int specID) const;
    // It and all parties that stand in it move to the next id.
    void LevelupFormation(int specID, CallbackDelegate callback = {});

    // --- Used last. The selection windows tell the server first.
    std::int64_t RecentPartyID = 0;
    std::int64_t RecentPartyIDOnBasicArena = 0;
    std::int64_t RecentPartyIDOnHonorArena = 0;
    std::int64_t RecentPartyIDOnInfinite = 0;
    void SetRecentPartyID(std::int64_t id) { RecentPartyID = id; }
    void SetRecentPartyIDOnBasicArena(std::int64_t id) { RecentPartyIDOnBasicArena = id; }
    void SetRecentPartyIDOnHonorArena(std::int64_t id) { RecentPartyIDOnHonorArena = id; }
    void SetRecentPartyIDOnInfinite(std::int64_t id) { RecentPartyIDOnInfinite = id; }

    // --- Changes on this device only
    // For heroes that leave the roster. Parties that are empty afterwards go too.
    void RemoveHeroInParty(const std::shared_ptr<HeroData>& hero) { RemoveHeroesInParty({&hero, 1}); }
    void RemoveHeroesInParty(HeroDataSpan heroes);
    // Puts the new record in the places of the one with the same instance id.
    void UpdatePartyFromHeroEvolution(const std::shared_ptr<HeroData>& heroData);

    // The tutorial begins without parties, on the server too, and takes back the one that was built in it.
    void ClearPartyForTutorial();
    std::shared_ptr<Party> GetBackPartyForTutorial(); // null unless there is exactly one

    // --- Not used by the game yet: what the two lists do, by name
    int CurrentPartyCount() const { return static_cast<int>(partyList.size()); }
    int CurrentInfinitePartyCount() const { return static_cast<int>(infinitePartyList.size()); }
    auto FindPartyByInstanceID(std::int64_t id) const { return partyList.FindByID(id); }
    auto FindInfinitePartyByInstanceID(std::int64_t id) const { return infinitePartyList.FindByID(id); }
    auto FindPartyByIndex(int index) const { return partyList.FindByIndex(index); }
    auto FindInfinitePartyByIndex(int index) const { return infinitePartyList.FindByIndex(index); }
    void AddParty(const Party& party, const CallbackDelegate& callback = {}) {
        partyList.Add(party, callback);
    }
    void AddInfiniteParty(const Party& party, const CallbackDelegate& callback = {}) {
        infinitePartyList.Add(party, callback);
    }
    void UpdateParty(const Party& party, const CallbackDelegate& callback = {}) {
        partyList.Update(party, callback);
    }
    void UpdateInfiniteParty(const Party& party, const CallbackDelegate& callback = {}) {
        infinitePartyList.Update(party, callback);
    }
    void RemoveParty(std::int64_t id, const CallbackDelegate& callback = {}) {
        partyList.Remove(id, callback);
    }
    void RemoveInfiniteParty(std::int64_t id, const CallbackDelegate& callback = {}) {
        infinitePartyList.Remove(id, callback);
    }
    void AddTemporaryParty(const std::shared_ptr<Party>& party) { partyList.AddTemporary(party); }
    void AddTemporaryInfiniteParty(const std::shared_ptr<Party>& party) {
        infinitePartyList.AddTemporary(party);
    }
    void RemoveTemporaryParty() { partyList.RemoveTemporary(); }
    void RemoveTemporaryInfiniteParty() { infinitePartyList.RemoveTemporary(); }
    static Parties CopyPartyList(const Parties& source); // only the heroes are shared

private:
    Parties AllParties() const;
};

} // namespace inn
