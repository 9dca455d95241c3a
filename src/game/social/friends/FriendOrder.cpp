#include "social/friends/FriendOrder.h"

#include "foundation/text/Unicode.h"

#include <algorithm>

namespace inn {

void FriendOrder::NextType() {
    Type = static_cast<ListSortType>((static_cast<int>(Type) + 1) % 3);
    IsDescending = Type != ListSortType::UserName;
}

List<AccountEnquiryResult> FriendOrder::Sorted(const List<AccountEnquiryResult>& friends) const {
    using Friend = const AccountEnquiryResult&;
    const auto isBefore = [this](Friend a, Friend b) {
        if (Type == ListSortType::LastLoginTime && a.LastLoginTime != b.LastLoginTime)
            return a.LastLoginTime < b.LastLoginTime;
        if (Type == ListSortType::InnLevel && a.AccountLevel != b.AccountLevel)
            return a.AccountLevel < b.AccountLevel;
        return CompareTexts(a.UserName, b.UserName) < 0;
    };
    List<AccountEnquiryResult> sorted = friends.Copy();
    std::ranges::sort(sorted.Edit(),
                      [&](Friend a, Friend b) { return IsDescending ? isBefore(b, a) : isBefore(a, b); });
    return sorted;
}

} // namespace inn
