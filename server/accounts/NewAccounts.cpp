/*
 * Opens accounts for new players from a template that is read once from a JSON file. Open adds the
 * account to the world first and furnishes it afterwards, because instance ids are made from the
 * user id that Add gives out. CatchUp runs on the furnished account, and OnOpened comes last, so
 * its changes stand.
 */
#include "server/accounts/NewAccounts.h"

#include "data/SpecManagers.h"
#include "data/heroes/HeroSpecManager.h"
#include "engine/records/Derive.h"
#include "engine/records/JsonValue.h"
#include "server/ReadFile.h"
#include "server/game/CatchUp.h"
#include "server/game/Dice.h"
#include "server/game/World.h"
#include "server/rules/Rewards.h"

#include <stdexcept>

DESCRIBE(inn::server::NewAccount);

namespace inn::server {

namespace {

// The album has the forms that it has grown out of, as if it had evolved here.
void CollectEarlierForms(Account& account, const HeroSpec& form) {
    // A hero at evolution level 2 brings in those of its set at levels 0 and 1.
    for (const HeroSpec& earlier : Specs().HeroSpec->HeroList())
        if (earlier.SetID == form.SetID && earlier.EvolutionLevel < form.EvolutionLevel)
            Collect(account, {.UniqueName = earlier.UniqueName});
}

// With what it wears. The first one is the mascot.
void Hire(Account& account, const HeroInfo& hero) {
    CollectEarlierForms(account, SpecOf(hero));
    // Putting a piece away gives it an Id in this account, and by that Id it is taken out again to
    // be worn. Empty places stay empty.
    for (Record<ItemInfo>& worn : Grant(account, hero).EquipmentsPacked)
        if (worn)
            worn = TakeEquipment(account, PutEquipment(account, *worn).Id);
    // A SetID of 0 means that there is no mascot yet, so one that the template names is kept.
    if (account.Info.AccountMascot->SetID == 0)
        account.Info.AccountMascot = account.Info.AccountMascotUnlockState.At(SpecOf(hero).SetID);
}

// What a player begins with counts for no mission.
void Furnish(Account& account, const NewAccount& start) {
    // A copy of each floor, since the new id is written into it.
    for (LevelInfo floor : start.Floors) {
        floor.InstanceID = NewInstanceId(account);
        account.Info.LevelInventory.Set(std::to_string(floor.InstanceID), floor);
    }
    for (const HeroInfo& hero : start.Heroes)
        Hire(account, hero);
    for (const ItemInfo& piece : start.Equipment)
        PutEquipment(account, piece).AcquiredTime = UTCDateTime::Now();
    Grant(account, Reward{.Items = start.Items});
}

} // namespace

NewAccounts::NewAccounts(const std::filesystem::path& file, const std::string& name, bool hasTrueLuck)
    : hasTrueLuck(hasTrueLuck) {
    const JsonValue found = JsonValue::Parse(ReadFile(file))[name];
    if (found.IsMissing())
        throw std::runtime_error("There is no new account \"" + name + "\" in " + file.string());
    model = found.As<NewAccount>();
}

Account& NewAccounts::Open(World& world, const std::string& accountId) const {
    // The model serves every later player too, so the account gets records of its own.
    const NewAccount start = Clone(model);
    const UTCDateTime now = UTCDateTime::Now();

    AccountInfo first = start.Info;
    first.accountId = accountId;
    first.name = world.Accounts.FreeName(first.name);
    first.AccountCreateTime = now;
    first.stamina_next_supply_time = now;
    // The coming midnight: at 15:30 on the 4th, this is 0:00 on the 5th.
    first.ArenaTicketNextRefillTime = now.MakeYMD().AddDays(1);
    Player player{world, world.Accounts.Add({.Info = first})};
    player.Account.DiceSeed = hasTrueLuck ? RandomNumber() : static_cast<int>(player.Account.Info.userId);
    // Kept until the end of Open, so that draws made while furnishing and catching up use this
    // account's seed.
    const Dice dice(player.Account.DiceSeed);
    Furnish(player.Account, start);
    CatchUp::Run(player);
    if (OnOpened)
        OnOpened(player.Account);
    return player.Account;
}

} // namespace inn::server
