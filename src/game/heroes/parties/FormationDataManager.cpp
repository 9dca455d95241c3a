#include "heroes/parties/FormationDataManager.h"

#include "app/GameInstance.h"
#include "app/account/AccountProcedure.h"
#include "app/account/PlayerData.h"
#include "heroes/HeroData.h"
#include "heroes/HeroDataManager.h"
#include "net/NetworkAPI.h"

#include <algorithm>
#include <set>
#include <stdexcept>

namespace inn {

namespace {

using PartyList = FormationDataManager::PartyList;

constexpr int gridCells = 9;
constexpr std::int64_t temporaryID = 0;

std::shared_ptr<Party> FindByID(const PartyList& parties, std::int64_t id) {
    const auto found = std::ranges::find(parties, id, &Party::InstanceID);
    return found == parties.end() ? nullptr : *found;
}

std::shared_ptr<Party> FindByIndex(const PartyList& parties, int index) {
    return index >= 0 && index < std::ssize(parties) ? parties[index] : nullptr;
}

int IndexOf(const PartyList& parties, const HeroData& hero) {
    const auto found =
        std::ranges::find_if(parties, [&hero](const auto& party) { return party->Holds(hero); });
    return found == parties.end() ? -1 : static_cast<int>(found - parties.begin());
}

bool RemoveByID(PartyList& parties, std::int64_t id) {
    return std::erase_if(parties, [id](const auto& party) { return party->InstanceID == id; }) > 0;
}

void AddTemporary(PartyList& parties, std::shared_ptr<Party> party) {
    if (party->InstanceID != temporaryID)
        throw std::logic_error("Only Temporary Formation can be added");
    parties.push_back(std::move(party));
}

void RemoveTemporary(PartyList& parties) {
    if (!RemoveByID(parties, temporaryID))
        throw std::logic_error("There is no Temporary Formation");
}

// Applies an answer to the running game's parties, and then calls back.
template <class Apply> auto Answered(FormationDataManager::CallbackDelegate callback, Apply apply) {
    return [callback = std::move(callback), apply](const auto& answer) {
        apply(*Player().FormationDataManager, answer);
        if (callback)
            callback();
    };
}

constexpr auto alreadyApplied = [](FormationDataManager&, const auto&) {};

} // namespace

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
    party->SetHeroInstanceIDs(info.HeroList);
    return party;
}

PartyList FormationDataManager::CopyPartyList(const PartyList& source) {
    PartyList copies;
    for (const auto& party : source)
        copies.push_back(std::make_shared<Party>(party->InstanceID, party->Heroes.Copy(), party->SpecID,
                                                 party->UserDefinedName));
    return copies;
}

// --- Finding

PartyList FormationDataManager::AllParties() const {
    PartyList all = partyList;
    all.insert(all.end(), infinitePartyList.begin(), infinitePartyList.end());
    return all;
}

std::shared_ptr<Party> FormationDataManager::FindPartyByInstanceID(std::int64_t id) const {
    return FindByID(partyList, id);
}

std::shared_ptr<Party> FormationDataManager::FindInfinitePartyByInstanceID(std::int64_t id) const {
    return FindByID(infinitePartyList, id);
}

std::shared_ptr<Party> FormationDataManager::FindPartyByIndex(int index) const {
    return FindByIndex(partyList, index);
}

std::shared_ptr<Party> FormationDataManager::FindInfinitePartyByIndex(int index) const {
    return FindByIndex(infinitePartyList, index);
}

int FormationDataManager::OwnedLevelOf(int specID) const {
    const std::set owned(availableFormationIDList.begin(), availableFormationIDList.end());
    const auto level = owned.lower_bound(specID);
    return level == owned.end() ? specID : *level;
}

int FormationDataManager::GetFormationIndexOf(const HeroData& hero) {
    return IndexOf(Player().FormationDataManager->partyList, hero);
}

bool FormationDataManager::IsHeroInParty(const HeroData& hero) {
    return GetFormationIndexOf(hero) >= 0 ||
           IndexOf(Player().FormationDataManager->infinitePartyList, hero) >= 0;
}

bool FormationDataManager::IsHeroesInParty(HeroDataSpan heroes) {
    return std::ranges::any_of(heroes, [](const auto& hero) { return hero && IsHeroInParty(*hero); });
}

// --- Requests

void FormationDataManager::AddParty(const Party& party, CallbackDelegate callback) {
    Game().Network().Party.Add(
        {party.SpecID, party.HeroInstanceIDs()},
        Answered(std::move(callback), [](FormationDataManager& saved, const PartyInfo& added) {
            saved.partyList.push_back(CreatePartyFromInfo(added));
        }));
}

void FormationDataManager::AddInfiniteParty(const Party& party, CallbackDelegate callback) {
    Game().Network().InfiniteParty.Add(
        {party.SpecID, party.HeroInstanceIDs()},
        Answered(std::move(callback), [](FormationDataManager& saved, const InfinitePartyInfo& added) {
            saved.infinitePartyList.push_back(CreateInfinitePartyFromInfo(added));
        }));
}

void FormationDataManager::UpdateParty(const Party& party, CallbackDelegate callback) {
    Game().Network().Party.Update({party.InstanceID, party.SpecID, party.HeroInstanceIDs()},
                                  Answered(std::move(callback), alreadyApplied));
}

void FormationDataManager::UpdateInfiniteParty(const Party& party, CallbackDelegate callback) {
    Game().Network().InfiniteParty.Update({party.InstanceID, party.SpecID, party.HeroInstanceIDs()},
                                          Answered(std::move(callback), alreadyApplied));
}

void FormationDataManager::RemoveParty(std::int64_t instanceID, CallbackDelegate callback) {
    Game().Network().Party.Remove(
        instanceID, Answered(std::move(callback), [instanceID](FormationDataManager& saved, std::int64_t) {
            RemoveByID(saved.partyList, instanceID);
        }));
}

void FormationDataManager::RemoveInfiniteParty(std::int64_t instanceID, CallbackDelegate callback) {
    Game().Network().InfiniteParty.Remove(
        instanceID, Answered(std::move(callback), [instanceID](FormationDataManager& saved, std::int64_t) {
            RemoveByID(saved.infinitePartyList, instanceID);
        }));
}

void FormationDataManager::LevelupFormation(int specID, CallbackDelegate callback) {
    const auto levelUp = [specID](FormationDataManager& saved, int gold) {
        AccountProcedure::Pay(CostType::Gold, gold);
        std::erase(saved.availableFormationIDList, specID);
        saved.availableFormationIDList.push_back(specID + 1);
        for (const auto& party : saved.AllParties())
            if (party->SpecID == specID)
                party->SetSpecID(specID + 1);
    };
    Game().Network().Formation.LevelupFormation(specID, Answered(std::move(callback), levelUp));
}

// --- Changes on this device only

void FormationDataManager::RemoveHeroesInParty(HeroDataSpan heroes) {
    for (const auto& party : AllParties())
        for (const auto& [key, member] : party->Heroes.Copy())
            if (std::ranges::count(heroes, member) > 0)
                party->Heroes.Remove(key);
    for (PartyList* const parties : {&partyList, &infinitePartyList})
        std::erase_if(*parties, [](const auto& party) { return party->Heroes.IsEmpty(); });
}

void FormationDataManager::UpdatePartyFromHeroEvolution(const std::shared_ptr<HeroData>& heroData) {
    for (const auto& party : AllParties())
        for (auto& [key, member] : party->Heroes)
            if (member && member->InstanceID == heroData->InstanceID)
                member = heroData;
}

void FormationDataManager::AddTemporaryParty(std::shared_ptr<Party> party) {
    AddTemporary(partyList, std::move(party));
}

void FormationDataManager::AddTemporaryInfiniteParty(std::shared_ptr<Party> party) {
    AddTemporary(infinitePartyList, std::move(party));
}

void FormationDataManager::RemoveTemporaryParty() { RemoveTemporary(partyList); }
void FormationDataManager::RemoveTemporaryInfiniteParty() { RemoveTemporary(infinitePartyList); }

void FormationDataManager::ClearPartyForTutorial() {
    for (const auto& party : std::exchange(partyList, {}))
        if (party->InstanceID != temporaryID)
            Game().Network().Party.Remove(party->InstanceID);
}

std::shared_ptr<Party> FormationDataManager::GetBackPartyForTutorial() {
    return partyList.size() == 1 ? std::exchange(partyList, {}).front() : nullptr;
}

} // namespace inn
