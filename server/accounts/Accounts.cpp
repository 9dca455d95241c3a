/*
 * Finds, adds and removes accounts through three kinds of record: the account by user id, an owner
 * that leads from account id to user id, and a bearer that leads from name to user id. A bearer is
 * only a hint, believed where the account it leads to still has the name. Bearers are brought up
 * to date by NoteNames before a commit, so FindByName looks through the edited accounts first.
 */
#include "server/accounts/Accounts.h"

#include "engine/records/Derive.h"
#include "server/rules/Friends.h"
#include "server/rules/Mail.h"
#include "wire/Envelopes.h"

#include <algorithm>

namespace inn::server {

// Who had a name last. It is out of date where that player has another one by now.
struct NameBearer {
    static constexpr std::string_view Collection = "names"; // by name
    std::int64_t UserId = 0;
};

Accounts::Accounts(Store& store) : store(&store) {
    if (store.Keys<NameBearer>().empty()) // a save from before there were any
        for (const Account* const account : store.All<Account>())
            Note(*account);
}

void Accounts::Note(const Account& account) {
    const Text& name = account.Info.name;
    if (name.IsEmpty())
        return;
    const NameBearer* const bearer = store->Find<NameBearer>(name);
    const Account* const known = bearer ? FindByUser(bearer->UserId) : nullptr;
    // Who has the name keeps it, even if another account comes to bear the same. A bearer who was
    // renamed, removed or can't be read is replaced.
    if (!known || known->Info.name != name)
        store->Edit<NameBearer>(name).UserId = account.Info.userId;
}

void Accounts::NoteNames() {
    for (const Account* const account : store->Edited<Account>())
        Note(*account);
}

std::int64_t Accounts::UserOf(std::string_view accountId) const {
    const AccountOwner* const owner = store->Find<AccountOwner>(accountId);
    return owner ? owner->UserId : 0;
}

const Account* Accounts::FindById(std::string_view accountId) const {
    // An unknown id gives user 0, a number that Add never hands out.
    return store->Find<Account>(UserOf(accountId));
}

// One that is stored under another user id is damaged too.
const Account* Accounts::FindByUser(std::int64_t userId) const {
    const Account* const account = store->FindReadable<Account>(userId);
    return account && account->Info.userId == userId ? account : nullptr;
}

const Account* Accounts::FindByName(std::string_view name) const {
    if (name.empty()) // as several may be
        return nullptr;
    for (const Account* const edited : store->Edited<Account>()) // in this request
        if (edited->Info.name == name)
            return edited;
    const NameBearer* const bearer = store->Find<NameBearer>(name);
    const Account* const account = bearer ? FindByUser(bearer->UserId) : nullptr;
    // An account that has given up the name in this request still has its old bearer; this check
    // turns it away.
    return account && account->Info.name == name ? account : nullptr;
}

std::vector<std::int64_t> Accounts::UserIds() const {
    std::vector<std::int64_t> ids;
    for (const Store::Key& key : store->Keys<Account>())
        ids.push_back(std::stoll(key.Name));
    return ids;
}

Text Accounts::FreeName(const Text& name) const {
    Text free = name;
    // Where Pip and Pip2 are taken, this gives Pip3. An empty name comes back as it is.
    for (int number = 2; !name.IsEmpty() && FindByName(free); ++number)
        free = name.Value() + std::to_string(number);
    return free;
}

Account& Accounts::Edit(const Account& account) {
    // Compares addresses, so a copy is refused too, even with the right user id.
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
    // The account id has been read before the move empties the parameter. Edit gets the stored
    // object, not the parameter, so its address check holds.
    return Edit(store->Edit<Account>(user) = std::move(account));
}

void Accounts::ChangeId(Account& account, const std::string& accountId) {
    // Removed first: if both ids were the same, the other order would delete the owner just
    // written.
    store->Remove<AccountOwner>(account.Info.accountId);
    store->Edit<AccountOwner>(accountId).UserId = account.Info.userId;
    account.Info.accountId = accountId;
}

void Accounts::Remove(const Account& account) {
    // Must come before the account is removed, since FindByName leads through it. Where the name
    // leads to someone else, that bearer stays.
    if (FindByName(account.Info.name) == &account)
        store->Remove<NameBearer>(account.Info.name);
    store->Remove<AccountOwner>(account.Info.accountId);
    store->Remove<Mailbox>(account.Info.userId);
    store->Remove<Friendships>(account.Info.userId);
    store->Remove<Account>(account.Info.userId);
}

} // namespace inn::server

DESCRIBE(inn::server::AccountOwner);
DESCRIBE(inn::server::NameBearer);
