// Every account of the store, and the ways to find one.
//
// Those of other players are found to be read, and changed through Edit. An account that is stored but
// can't be read refuses the request that asks for it by id.
#pragma once

#include "server/accounts/Account.h"
#include "server/store/Store.h"

#include <string_view>
#include <vector>

namespace inn::server {

class Accounts {
public:
    explicit Accounts(Store& store) : store(&store) {}

    // Null where there is none.
    const Account* FindById(std::string_view accountId) const;
    const Account* FindByUser(std::int64_t userId) const { return store->Find<Account>(userId); }
    const Account* FindByName(std::string_view name) const;
    std::vector<const Account*> All() const { return store->All<Account>(); }
    // The name itself, or with a number where others have it.
    Text FreeName(const Text& name) const;

    // The same account, to be changed.
    Account& Edit(const Account& account);
    // A new one under its accountId. It gets a user id that nobody has ever had.
    Account& Add(Account account);
    // From now on this id, which no other account has, opens it in place of its old one.
    void ChangeId(Account& account, const std::string& accountId);
    // It can't be found any more. Until the request ends, who holds it may still use it.
    void Remove(const Account& account);

private:
    Store* store;
};

} // namespace inn::server
