#include "server/accounts/Accounts.h"

#include "engine/core/Log.h"
#include "engine/records/Json.h"
#include "wire/Envelopes.h"

#include <algorithm>
#include <charconv>

namespace inn::server {

namespace {

constexpr std::string_view folder = "accounts";
constexpr std::string_view ending = ".json";

// The user whose file this is; 0 for any other file.
std::int64_t UserOf(std::string_view fileName) {
    std::int64_t user = 0;
    const auto [end, error] = std::from_chars(fileName.data(), fileName.data() + fileName.size(), user);
    return std::string_view(end, fileName.data() + fileName.size()) == ending ? user : 0;
}

} // namespace

Accounts::Accounts(engine::DataFolder& files) : files(&files) {
    for (const std::string& name : files.List(folder)) {
        const std::int64_t user = UserOf(name);
        lastUser = std::max(lastUser, user); // its number is taken even if it can't be read
        engine::Guarded(name, [&] {
            Entry entry{.Written = files.Read(std::string(folder) + "/" + name).value_or("")};
            entry.Account = ReadJson<Account>(entry.Written);
            Complete(entry.Account);
            if (entry.Account.Info.userId != user)
                throw std::runtime_error("The account belongs to another file.");
            entries.emplace(user, std::move(entry));
        });
    }
}

std::string Accounts::FileOf(const Account& account) const {
    return std::string(folder) + "/" + std::to_string(account.Info.userId) + std::string(ending);
}

const Account* Accounts::FindById(std::string_view accountId) const {
    return Find([&](const AccountInfo& info) { return info.accountId == accountId; });
}
const Account* Accounts::FindByName(std::string_view name) const {
    return Find([&](const AccountInfo& info) { return info.name == name; });
}
const Account* Accounts::FindByUser(std::int64_t userId) const {
    const auto found = entries.find(userId);
    return found == entries.end() || found->second.IsRemoved ? nullptr : &found->second.Account;
}

Account& Accounts::Edit(const Account& account) {
    Entry& entry = entries.at(account.Info.userId);
    entry.IsEdited = true;
    return entry.Account;
}

Account& Accounts::Add(Account account) {
    account.Info.userId = ++lastUser;
    Complete(account);
    Entry& entry = entries[lastUser];
    entry = {.Account = std::move(account), .IsEdited = true};
    return entry.Account;
}

void Accounts::Remove(const Account& account) { entries.at(account.Info.userId).IsRemoved = true; }

void Accounts::Commit() {
    for (auto& [user, entry] : entries) {
        if (!entry.IsEdited || entry.IsRemoved)
            continue;
        std::string text = engine::WriteJson(entry.Account);
        if (text != entry.Written && !files->Write(FileOf(entry.Account), text, engine::Privacy::OwnerOnly))
            throw GameServerException(ServerFailureType::CouchbaseDocumentWriteFailed,
                                      "The account can't be saved.");
        entry.Written = std::move(text);
        entry.IsEdited = false;
    }
    std::erase_if(entries, [this](const auto& item) {
        if (item.second.IsRemoved && !item.second.Written.empty())
            files->Remove(FileOf(item.second.Account));
        return item.second.IsRemoved;
    });
}

void Accounts::Rollback() {
    std::erase_if(entries, [](const auto& item) { return item.second.Written.empty(); });
    for (auto& [user, entry] : entries) {
        entry.IsRemoved = false;
        if (std::exchange(entry.IsEdited, false))
            entry.Account = ReadJson<Account>(entry.Written);
    }
}

} // namespace inn::server
