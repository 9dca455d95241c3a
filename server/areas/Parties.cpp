// Saved parties of both kinds, the ones used last, and the levels of formations.
#include "data/heroes/FormationSpecManager.h"
#include "foundation/text/Unicode.h"
#include "server/game/Routes.h"
#include "server/rules/Heroes.h"
#include "server/rules/Money.h"

#include <algorithm>

namespace inn::server {

namespace {

using Failure = ServerFailureType;

constexpr int lastCell = 9;
constexpr int lastReserve = 19;
constexpr int mostOnGrid = 5;
constexpr int longestName = 24; // in UTF-16 units

// What differs between the two kinds.
struct Normal {
    using Saved = PartyInfo;
    using New = PartyHeroInfo;
    static constexpr auto Parties = &AccountInfo::PartyInfo;
    static constexpr int LastKey = lastCell;
};
struct Infinite {
    using Saved = InfinitePartyInfo;
    using New = InfinitePartyHeroInfo;
    static constexpr auto Parties = &AccountInfo::InfinitePartyInfo;
    static constexpr int LastKey = lastReserve;
};

template <class Kind> typename Kind::Saved& OwnParty(Account& account, std::int64_t id) {
    return Need((account.Info.*Kind::Parties).Find(id), Failure::Dungeon_NoParty);
}

// Busy heroes may be lined up; only entering a dungeon asks that they are idle.
void CheckLineUp(Account& account, int formation, const Map<int, std::int64_t>& heroes, int lastKey) {
    Require(account.Info.FormationInventory.Contains(formation), Failure::FormationNotFound);
    List<std::int64_t> ids;
    int onGrid = 0;
    for (const auto& [key, id] : heroes) {
        Require(key >= 1 && key <= lastKey && id != 0, Failure::PartyInfoInvalid);
        onGrid += key <= lastCell;
        ids.Add(id);
    }
    Require(!ids.IsEmpty() && onGrid <= mostOnGrid, Failure::PartyInfoInvalid);
    OwnHeroes(account, ids);
}

template <class Kind> typename Kind::Saved Add(Player& player, const typename Kind::New& request) {
    Account& account = player.Account;
    auto& parties = account.Info.*Kind::Parties;
    Require(parties.Count() < account.Info.maxpartysize, Failure::NotEnoughPartyCount);
    CheckLineUp(account, request.FormationSpecIndex, request.HeroList, Kind::LastKey);
    const std::int64_t id = NewInstanceId(account);
    return parties[id] = {id, request.FormationSpecIndex, request.HeroList};
}

// The name stays: the request has none.
template <class Kind> typename Kind::Saved Update(Player& player, const typename Kind::Saved& request) {
    auto& party = OwnParty<Kind>(player.Account, request.InstanceID);
    CheckLineUp(player.Account, request.FormationSpecIndex, request.HeroList, Kind::LastKey);
    party.FormationSpecIndex = request.FormationSpecIndex;
    party.HeroList = request.HeroList;
    return party;
}

template <class Kind> std::int64_t Remove(Player& player, const typename Kind::Saved& request) {
    Require((player.Account.Info.*Kind::Parties).Remove(request.InstanceID), Failure::Dungeon_NoParty);
    return request.InstanceID;
}

// 0 is a party that is not saved yet.
template <class Kind, auto Recent> void UseLast(Player& player, std::int64_t id) {
    player.Account.Info.*Recent = id == 0 ? 0 : OwnParty<Kind>(player.Account, id).InstanceID;
}

void Rename(Player& player, const PartyRenameRequestInfo& request) {
    Require(!request.NewName.IsEmpty(), Failure::EmptyString);
    Require(Utf16Length(request.NewName) <= longestName, Failure::PartyInfoInvalid);
    OwnParty<Normal>(player.Account, request.InstanceID).UserDefinedName = request.NewName;
}

int LevelUpFormation(Player& player, int id) {
    AccountInfo& info = player.Account.Info;
    Require(info.FormationInventory.Remove(id), Failure::FormationNotFound);
    const FormationSpec& next = Need(Need(Specs().FormationSpecManager).FindByIndex(id + 1));
    Pay(player.Account, CostType::Gold, next.GoldCost);
    info.FormationInventory.Add(next.UniqueID);
    const auto moveUp = [&](auto& parties) {
        for (auto& [key, party] : parties)
            if (party.FormationSpecIndex == id)
                party.FormationSpecIndex = next.UniqueID;
    };
    moveUp(info.PartyInfo);
    moveUp(info.InfinitePartyInfo);
    return next.GoldCost;
}

const Routes parties{
    {&services::Party::Add, &Add<Normal>},
    {&services::Party::Update, &Update<Normal>},
    {&services::Party::RemoveOperation, &Remove<Normal>},
    {&services::Party::Rename, &Rename},
    {&services::Party::UpdateRecentFormation, &UseLast<Normal, &AccountInfo::RecentlyUsedFormationID>},
    {&services::Party::UpdateRecentFormationOnBasicArena,
     &UseLast<Normal, &AccountInfo::RecentlyUsedFormationIDOnBasicArena>},
    {&services::Party::UpdateRecentFormationOnHonorArena,
     &UseLast<Normal, &AccountInfo::RecentlyUsedFormationIDOnHonorArena>},
    {&services::InfiniteParty::Add, &Add<Infinite>},
    {&services::InfiniteParty::Update, &Update<Infinite>},
    {&services::InfiniteParty::RemoveOperation, &Remove<Infinite>},
    {&services::InfiniteParty::UpdateRecentFormation,
     &UseLast<Infinite, &AccountInfo::RecentlyUsedFormationIDOnInfinite>},
    {&services::Formation::LevelupFormation, &LevelUpFormation},
};

} // namespace

} // namespace inn::server
