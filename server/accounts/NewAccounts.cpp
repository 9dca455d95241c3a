#include "server/accounts/NewAccounts.h"

#include "engine/records/Derive.h"
#include "engine/records/JsonValue.h"
#include "server/ReadFile.h"

#include <stdexcept>

DESCRIBE(inn::server::NewAccount);

namespace inn::server {

namespace {

constexpr std::size_t equipmentSlots = 9;

// Gives the record an id and enters it under it.
template <class T> void Enter(Account& account, Map<Text, T>& inventory, std::int64_t T::* id, T record) {
    const auto instance = NewInstanceId(account);
    record.*id = instance;
    inventory.Set(std::to_string(instance), std::move(record));
}

// The name itself, or with a number where others have it.
Text FreeName(const Accounts& accounts, const Text& name) {
    Text free = name;
    for (int number = 2; !name.IsEmpty() && accounts.FindByName(free); ++number)
        free = name.Value() + std::to_string(number);
    return free;
}

} // namespace

NewAccounts::NewAccounts(const std::filesystem::path& file, const std::string& name) {
    const JsonValue found = JsonValue::Parse(ReadFile(file))[name];
    if (found.IsMissing())
        throw std::runtime_error("There is no new account \"" + name + "\" in " + file.string());
    account = engine::WriteJson(found.As<NewAccount>());
}

Account& NewAccounts::Open(Accounts& accounts, const std::string& accountId) const {
    const auto start = ReadJson<NewAccount>(account);
    const UTCDateTime now = UTCDateTime::Now();

    AccountInfo first = start.Info;
    first.accountId = accountId;
    first.name = FreeName(accounts, first.name);
    first.AccountCreateTime = now;
    first.stamina_next_supply_time = now;
    first.ArenaTicketNextRefillTime = now.MakeYMD().AddDays(1);
    Account& opened = accounts.Add({.Info = first});
    AccountInfo& info = opened.Info;
    for (const LevelInfo& floor : start.Floors)
        Enter(opened, info.LevelInventory, &LevelInfo::InstanceID, floor);
    for (HeroInfo hero : start.Heroes) {
        hero.AcquiredTime = now;
        hero.EquipmentsPacked.Edit().resize(equipmentSlots);
        Enter(opened, info.HeroInventory, &HeroInfo::InstanceID, std::move(hero));
    }
    for (ItemInfo item : start.Equipment) {
        item.AcquiredTime = now;
        item.StackCount = 1;
        Enter(opened, info.EquipItemInventory, &ItemInfo::Id, std::move(item));
    }
    for (const auto& [index, count] : start.Items)
        Enter(opened, info.MiscItemInventory, &ItemInfo::Id,
              {.BaseItemIndex = index, .StackCount = count, .AcquiredTime = now});
    if (OnOpened)
        OnOpened(opened);
    return opened;
}

} // namespace inn::server
