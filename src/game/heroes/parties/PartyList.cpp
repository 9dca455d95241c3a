/*
 * Finds parties in one saved list and sends their changes to the service for that kind. Add,
 * Update and Remove choose the service through Ask and wrap the caller's callback with Answered,
 * so the list changes only once an answer arrives. Temporary parties skip the network and are told
 * apart by id 0, of which RemoveTemporary clears every one.
 */
#include "heroes/parties/PartyList.h"

#include "app/GameInstance.h"
#include "app/account/PlayerData.h"
#include "heroes/HeroData.h"
#include "heroes/parties/FormationDataManager.h"
#include "net/NetworkAPI.h"

#include <algorithm>
#include <stdexcept>

namespace inn {

static constexpr std::int64_t temporaryID = 0;

// These two overloads let the one answer handler in Add serve both kinds, as the type of the
// answer picks the right conversion.
static std::shared_ptr<Party> PartyOf(const PartyInfo& info) {
    return FormationDataManager::CreatePartyFromInfo(info);
}
static std::shared_ptr<Party> PartyOf(const InfinitePartyInfo& info) {
    return FormationDataManager::CreateInfinitePartyFromInfo(info);
}

// --- Finding

std::shared_ptr<Party> PartyList::FindByID(std::int64_t id) const {
    const auto found = std::ranges::find(*this, id, &Party::InstanceID);
    return found == end() ? nullptr : *found;
}

std::shared_ptr<Party> PartyList::FindByIndex(int index) const {
    // The size is taken as a signed number, so the comparison with an int is sound. In a list of
    // 3, index 2 is the last that gives a party; 3 and -1 give null.
    return index >= 0 && index < std::ssize(*this) ? (*this)[index] : nullptr;
}

int PartyList::IndexOf(const HeroData& hero) const {
    const auto found = std::ranges::find_if(*this, [&hero](const auto& party) { return party->Holds(hero); });
    return found == end() ? -1 : static_cast<int>(found - begin());
}

int PartyList::IndexToShow(std::int64_t id) const {
    const auto found = std::ranges::find(*this, id, &Party::InstanceID);
    // An unknown id gives 0, and so does an empty list, so the result is not proof that a party
    // exists there.
    return found == end() ? 0 : static_cast<int>(found - begin());
}

// --- Requests

template <class Request> void PartyList::Ask(Request request) const {
    const NetworkAPI& network = Game().Network();
    // The two services have different types, so the request is a generic lambda that is
    // instantiated for both. It runs before Ask returns, which is why the callers may capture by
    // reference.
    isInfinite ? request(network.InfiniteParty) : request(network.Party);
}

// Applies an answer to the running game's list, and then calls back.
template <class Apply> auto PartyList::Answered(CallbackDelegate callback, Apply apply) const {
    // The handler outlives this call, so it captures the kind and not the list. The list is looked
    // up again when the answer comes, which also lets these requests be const. The change is
    // applied before the callback, so the callback sees the new state.
    return [isInfinite = isInfinite, callback = std::move(callback), apply](const auto& answer) {
        apply(Player().FormationDataManager->Of(isInfinite), answer);
        if (callback)
            callback();
    };
}

void PartyList::Add(const Party& party, CallbackDelegate callback) const {
    Ask([&](const auto& service) {
        service.Add({party.SpecID, party.HeroInstanceIDs()},
                    Answered(std::move(callback),
                             [](PartyList& saved, const auto& added) { saved.push_back(PartyOf(added)); }));
    });
}

void PartyList::Update(const Party& party, CallbackDelegate callback) const {
    Ask([&](const auto& service) {
        // Nothing is applied to the list, because the caller has already changed the party in
        // place; the answer only triggers the callback.
        service.Update({party.InstanceID, party.SpecID, party.HeroInstanceIDs()},
                       Answered(std::move(callback), [](PartyList&, const auto&) {}));
    });
}

void PartyList::Remove(std::int64_t id, CallbackDelegate callback) const {
    Ask([&](const auto& service) {
        // The party stays in the list until the server confirms. The handler erases by the id that
        // was asked for and ignores the one in the answer.
        service.Remove(
            id, Answered(std::move(callback), [id](PartyList& saved, std::int64_t) { saved.Erase(id); }));
    });
}

// --- On this device only

bool PartyList::Erase(std::int64_t id) {
    // Tells whether anything went, which RemoveTemporary needs to detect a missing party.
    return std::erase_if(*this, [id](const auto& party) { return party->InstanceID == id; }) > 0;
}

void PartyList::AddTemporary(std::shared_ptr<Party> party) {
    if (party->InstanceID != temporaryID)
        throw std::logic_error("Only Temporary Formation can be added");
    push_back(std::move(party));
}

void PartyList::RemoveTemporary() {
    if (!Erase(temporaryID))
        throw std::logic_error("There is no Temporary Formation");
}

} // namespace inn
