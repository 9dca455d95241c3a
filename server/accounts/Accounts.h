// Every account of the store, and the ways to find one.
//
// Those of other players are found to be read, and changed through Edit. One that is stored but can't be
// read holds up nobody but its owner: to all others there is none.
//
// There may be thousands, so an account is read when somebody asks for it. What looks through many does so by
// their user ids.
#pragma once

#include "server/accounts/Account.h"
#include "server/store/Store.h"

#include <string_view>
#include <vector>

namespace inn::server {

// Whose account an account id opens. Kept apart from the account, so that the owner of a damaged one is
// still known, and not taken for a new player.
struct AccountOwner {
    static constexpr std::string_view Collection = "owners";
    static constexpr bool NeedsMending = true;
    std::int64_t UserId = 0;
};

class Accounts {
public:
    explicit Accounts(Store& store);

    // Null where there is none. By its id, which only the owner has: refuses where it can't be read.
    const Account* FindById(std::string_view accountId) const;
    const Account* FindByUser(std::int64_t userId) const;
    const Account* FindByName(std::string_view name) const;
    // Whose account that id opens, readable or not; 0 where there is none.
    std::int64_t UserOf(std::string_view accountId) const;
    bool Has(std::int64_t userId) const { return store->Has<Account>(userId); }
    std::vector<std::int64_t> UserIds() const;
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
    // Its id opens a new one from now on. What is stored of this one stays, for whoever can mend it.
    void SetAside(std::string_view accountId) { store->Remove<AccountOwner>(accountId); }
    // Before each commit: those that have changed can be found by their names from now on.
    void NoteNames();

private:
    void Note(const Account& account);

    Store* store;
};

} // namespace inn::server
