// Heroes that members lend to their guild: the floors and the raid's exploration keep them in the same way.
// A share is one member's part in such a work, a GuildReinforceDetailUserInfo or its like.
#pragma once

#include "engine/records/Clone.h"
#include "server/accounts/Account.h"
#include "server/rules/Heroes.h"

#include <algorithm>

namespace inn::server {

// The account lists what it has lent for the next login. Such a hero is its own owner.
// Refuses a busy hero, two forms of one, and more than a party.
List<HeroInfo> Lend(Account& account, const List<std::int64_t>& ids, List<std::int64_t>& listed);
void TakeBack(Account& account, const List<std::int64_t>& ids, List<std::int64_t>& listed);
List<std::int64_t> IdsOf(const List<HeroInfo>& heroes);

// Null for a member who has no part in it.
auto* FindShare(auto& shares, std::int64_t userId) {
    const auto found = std::ranges::find_if(shares, [=](const auto& each) { return each.UserID == userId; });
    return found == shares.end() ? nullptr : &*found;
}

// A new one where the member had none.
template <class Share> Share& ShareOf(List<Share>& shares, const Account& member) {
    if (!FindShare(shares, member.Info.userId))
        shares.Add({.UserID = member.Info.userId, .Heroes = Empty});
    Share& share = *FindShare(shares, member.Info.userId);
    share.UserName = member.Info.name;
    share.Mascot = member.Info.AccountMascot.Copy();
    return share;
}

} // namespace inn::server
