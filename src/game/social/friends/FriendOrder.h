// How the list of friends is sorted. Equals go by name, in the same direction.
#pragma once

#include "engine/records/Enum.h"
#include "foundation/Names.h"
#include "wire/Account.h"

namespace inn {

struct FriendOrder {
    NAMED_MEMBER_ENUM(ListSortType, UserName, LastLoginTime, InnLevel);

    ListSortType Type = ListSortType::UserName;
    bool IsDescending = false;

    void NextType(); // names begin ascending, the others descending
    List<AccountEnquiryResult> Sorted(const List<AccountEnquiryResult>& friends) const;
};

} // namespace inn
