// The saved parties of one kind, in the order in which they were saved: normal ones, or infinite ones for the
// infinite dungeon and the guild raid. FormationDataManager owns one list of each.
#pragma once

#include "heroes/parties/Party.h"

#include <cstdint>
#include <functional>
#include <memory>
#include <vector>

namespace inn {

class PartyList : public std::vector<std::shared_ptr<Party>> {
public:
    using CallbackDelegate = std::function<void()>;

    explicit PartyList(bool isInfinite) : isInfinite(isInfinite) {}
    using vector::operator=;

    // --- Finding. Null where there is no such party; id 0 finds a temporary one.
    std::shared_ptr<Party> FindByID(std::int64_t id) const;
    std::shared_ptr<Party> FindByIndex(int index) const;
    int IndexOf(const HeroData& hero) const; // the first that holds it, or -1
    int IndexToShow(std::int64_t id) const;  // that party's, or else the first

    // --- Requests. The callback comes once the answer is applied, and not at all after a refusal. An added
    // party arrives as a new one; an updated one is the caller's, already changed.
    void Add(const Party& party, CallbackDelegate callback = {}) const;
    void Update(const Party& party, CallbackDelegate callback = {}) const;
    void Remove(std::int64_t id, CallbackDelegate callback = {}) const;

    // --- On this device only
    // A party of id 0, while the editor works on it. They throw for a saved one, and where there is none.
    void AddTemporary(std::shared_ptr<Party> party);
    void RemoveTemporary();

private:
    template <class Request> void Ask(Request request) const;
    template <class Apply> auto Answered(CallbackDelegate callback, Apply apply) const;
    bool Erase(std::int64_t id);

    bool isInfinite;
};

} // namespace inn
