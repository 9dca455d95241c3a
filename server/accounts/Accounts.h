// Every account, each in a file of its own.
//
// What a request changes is kept together or not at all: Edit marks an account, Commit writes the
// marked ones, Rollback brings back what was written last. Accounts stay where they are in memory.
#pragma once

#include "engine/platform/DataFolder.h"
#include "server/accounts/Account.h"

#include <map>
#include <string>
#include <string_view>

namespace inn::server {

class Accounts {
public:
    // An account whose file can't be read is left alone, with a line in the log.
    explicit Accounts(engine::DataFolder& files);

    // Null where there is none.
    const Account* FindById(std::string_view accountId) const;
    const Account* FindByUser(std::int64_t userId) const;
    const Account* FindByName(std::string_view name) const;

    // The same account, to be changed.
    Account& Edit(const Account& account);
    // A new one under its accountId; it gets a user id.
    Account& Add(Account account);

    // It can't be found any more. Until Commit, who edits it still may.
    void Remove(const Account& account);

    // Throws GameServerException where a file can't be written.
    void Commit();
    void Rollback();

private:
    struct Entry {
        server::Account Account;
        std::string Written; // empty until the first Commit
        bool IsEdited = false;
        bool IsRemoved = false;
    };
    template <class Test> const Account* Find(Test test) const {
        for (const auto& [user, entry] : entries) {
            if (!entry.IsRemoved && test(entry.Account.Info))
                return &entry.Account;
        }
        return nullptr;
    }
    std::string FileOf(const Account& account) const;

    engine::DataFolder* files;
    std::map<std::int64_t, Entry> entries; // by user id
    std::int64_t lastUser = 100'000;
};

} // namespace inn::server
