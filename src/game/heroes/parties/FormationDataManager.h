// The saved parties, the formations that the player owns, and the party last used for each kind of battle.
// Infinite parties, for the infinite dungeon and the guild raid, are a list of their own. Filled at login,
// after the roster; a request calls back once its answer is applied, and not at all when it is refused.
#pragma once

#include "heroes/HeroLists.h"
#include "heroes/parties/Party.h"

#include <cstdint>
#include <functional>
#include <memory>
#include <vector>

namespace inn {

struct AccountInfo;
struct InfinitePartyInfo;
struct PartyInfo;

class FormationDataManager {
public:
    using PartyList = std::vector<std::shared_ptr<Party>>;
    using CallbackDelegate = std::function<void()>;

    PartyList partyList;
    PartyList infinitePartyList;
    std::vector<int> availableFormationIDList; // one level of each formation

    void LoadFromServer(const AccountInfo& info);
    // Heroes that the roster lacks are left out.
    static std::shared_ptr<Party> CreatePartyFromInfo(const PartyInfo& info);
    static std::shared_ptr<Party> CreateInfinitePartyFromInfo(const InfinitePartyInfo& info);

    // --- Finding. Null where there is no such party; id 0 finds a temporary one.
    int CurrentPartyCount() const { return static_cast<int>(partyList.size()); }
    int CurrentInfinitePartyCount() const { return static_cast<int>(infinitePartyList.size()); }
    std::shared_ptr<Party> FindPartyByInstanceID(std::int64_t id) const;
    std::shared_ptr<Party> FindInfinitePartyByInstanceID(std::int64_t id) const;
    std::shared_ptr<Party> FindPartyByIndex(int index) const;
    std::shared_ptr<Party> FindInfinitePartyByIndex(int index) const;
    const std::vector<int>& GetAllAvailableFormation() const { return availableFormationIDList; }
    // The id that a formation has now, after any level-ups; the given one where none from there on is owned.
    int OwnedLevelOf(int specID) const;

    static int GetFormationIndexOf(const HeroData& hero); // its first normal party, or -1
    static bool IsHeroInParty(const HeroData& hero);      // of either kind
    static bool IsHeroesInParty(HeroDataSpan heroes);     // any of them

    // --- Used last. The selection windows tell the server first.
    std::int64_t RecentPartyID = 0;
    std::int64_t RecentPartyIDOnBasicArena = 0;
    std::int64_t RecentPartyIDOnHonorArena = 0;
    std::int64_t RecentPartyIDOnInfinite = 0;
    void SetRecentPartyID(std::int64_t id) { RecentPartyID = id; }
    void SetRecentPartyIDOnBasicArena(std::int64_t id) { RecentPartyIDOnBasicArena = id; }
    void SetRecentPartyIDOnHonorArena(std::int64_t id) { RecentPartyIDOnHonorArena = id; }
    void SetRecentPartyIDOnInfinite(std::int64_t id) { RecentPartyIDOnInfinite = id; }

    // --- Requests. An added party arrives as a new one; an updated one is the caller's, already changed.
    void AddParty(const Party& party, CallbackDelegate callback = {});
    void UpdateParty(const Party& party, CallbackDelegate callback = {});
    void RemoveParty(std::int64_t instanceID, CallbackDelegate callback = {});
    void AddInfiniteParty(const Party& party, CallbackDelegate callback = {});
    void UpdateInfiniteParty(const Party& party, CallbackDelegate callback = {});
    void RemoveInfiniteParty(std::int64_t instanceID, CallbackDelegate callback = {});
    // The owned formation and all parties that stand in it move to the next id.
    void LevelupFormation(int specID, CallbackDelegate callback = {});

    // --- Changes on this device only
    // For heroes that leave the roster. Parties that are empty afterwards go too.
    void RemoveHeroInParty(const std::shared_ptr<HeroData>& hero) { RemoveHeroesInParty({&hero, 1}); }
    void RemoveHeroesInParty(HeroDataSpan heroes);
    // Puts the new record in the places of the one with the same instance id.
    void UpdatePartyFromHeroEvolution(const std::shared_ptr<HeroData>& heroData);

    // A party of id 0, while the editor works on it. They throw for a saved one, and where there is none.
    void AddTemporaryParty(std::shared_ptr<Party> party);
    void AddTemporaryInfiniteParty(std::shared_ptr<Party> party);
    void RemoveTemporaryParty();
    void RemoveTemporaryInfiniteParty();

    // The tutorial begins without parties, on the server too, and takes back the one that was built in it.
    void ClearPartyForTutorial();
    std::shared_ptr<Party> GetBackPartyForTutorial(); // null unless there is exactly one

    // --- Not used by the game yet
    static PartyList CopyPartyList(const PartyList& source); // only the heroes are shared

private:
    PartyList AllParties() const;
};

} // namespace inn
