#include "server/accounts/Accounts.h"

#include "engine/records/Derive.h"
#include "server/rules/Friends.h"
#include "server/rules/Mail.h"
#include "wire/Envelopes.h"

#include <algorithm>

namespace inn::server {

// Whose account an account id opens. Kept apart from the account, so that the owner of a damaged one is
// still known, and not taken for a new player.
struct AccountOwner {
    static constexpr std::string_view Collection = "owners";
    std::int64_t UserId = 0;
};

const Account* Accounts::FindById(std::string_view accountId) const {
    const AccountOwner* const owner = store->Find<AccountOwner>(accountId);
    return owner ? FindByUser(owner->UserId) : nullptr;
}

const Account* Accounts::FindByName(std::string_view name) const {
    const auto all = All();
    const auto found =
        std::ranges::find_if(all, [&](const Account* other) { return other->Info.name == name; });
    return found == all.end() ? nullptr : *found;
}

Text Accounts::FreeName(const Text& name) const {
    Text free = name;
    for (int number = 2; !name.IsEmpty() && FindByName(free); ++number)
        free = name.Value() + std::to_string(number);
    return free;
}

Account& Accounts::Edit(const Account& account) {
    if (FindByUser(account.Info.userId) != &account)
        throw GameServerException(ServerFailureType::CouchbaseReadFailed,
                                  "The account is stored under another user id.");
    Account& edited = store->Edit<Account>(account.Info.userId);
    Complete(edited); // it may be older than some of its fields
    return edited;
}

Account& Accounts::Add(Account account) {
    constexpr std::int64_t firstUser = 100'000;
    const std::int64_t user = account.Info.userId = firstUser + store->Next("users");
    store->Edit<AccountOwner>(account.Info.accountId).UserId = user;
    return Edit(store->Edit<Account>(user) = std::move(account));
}

void Accounts::ChangeId(Account& account, const std::string& accountId) {
    store->Remove<AccountOwner>(account.Info.accountId);
    store->Edit<AccountOwner>(accountId).UserId = account.Info.userId;
    account.Info.accountId = accountId;
}

void Accounts::Remove(const Account& account) {
    store->Remove<AccountOwner>(account.Info.accountId);
    store->Remove<Mailbox>(account.Info.userId);
    store->Remove<Friendships>(account.Info.userId);
    store->Remove<Account>(account.Info.userId);
}

} // namespace inn::server

DESCRIBE(inn::server::AccountOwner);
