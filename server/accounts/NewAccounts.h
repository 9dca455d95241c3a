// What a new player finds, as server/accounts.json says it: a "veteran" has a running inn, a "new"
// player begins with the tutorials.
#pragma once

#include "server/accounts/Accounts.h"

#include <filesystem>
#include <string>

namespace inn::server {

struct World;

struct NewAccount {
    AccountInfo Info;
    // Instance ids and dates are given out when the account is opened.
    List<LevelInfo> Floors;
    List<HeroInfo> Heroes;
    List<ItemInfo> Equipment;
    Map<int, int> Items; // counts by item
};

class NewAccounts {
public:
    // Throws where the file is missing, or has no such template.
    NewAccounts(const std::filesystem::path& file, const std::string& name, bool hasTrueLuck);

    // Adds one under that id.
    Account& Open(World& world, const std::string& accountId) const;
    std::function<void(Account&)> OnOpened; // may change it further

private:
    NewAccount model;
    bool hasTrueLuck;
};

} // namespace inn::server
