// The client's copy of the player's account. It is filled once, from the server's record, and from then
// on changed only by the server's answers: what they grant is added, what they confirm is paid.
//
// What both sides keep alike comes in parts of the server's record. Money, game room, arenas and purchases
// have headers of their own. PlayerData owns the one there is.
#pragma once

#include "app/Owned.h"
#include "app/account/AccountArena.h"
#include "app/account/AccountGameRoom.h"
#include "app/account/AccountMoney.h"
#include "app/account/AccountShopping.h"
#include "app/account/AutoSkillFlagManager.h"
#include "app/account/FriendSyncronizer.h"
#include "app/account/StaminaSyncronizer.h"
#include "engine/core/Bind.h"
#include "engine/records/Text.h"
#include "foundation/time/UTCDateTime.h"
#include "wire/AccountInfo.h"
#include "wire/types/Accounts.h"
#include "wire/types/Heroes.h"
#include "wire/types/Items.h"

#include <cstdint>
#include <functional>
#include <map>
#include <memory>
#include <string_view>
#include <vector>

namespace inn {

class AttendCheckSyncronizer;
class HeroLaborEventParty;
struct EventProcedure;

class AccountData : public AccountProgress,
                    public AccountMoney,
                    public AccountGameRoom,
                    public AccountArena,
                    public AccountShopping,
                    public Tracked {
public:
    AccountData(NetworkAPI& network, EventProcedure& events);

    void InitAccountData(const AccountInfo& info);

    // --- Who plays, and with which session
    Text AccessToken; // of the platform account; like the key it is never shown or logged
    Text PrivateID;
    std::int64_t UserID = 0;
    UTCDateTime UserName_Timestamp; // when the name was given
    Text APIKey;                    // missing before the login
    UTCDateTime APIKeyTimeStamp;    // of the login; midnight may pass before the game has started
    UTCDateTime LastLoginTime;      // the one before this
    UTCDateTime GameStartTime;

    // The game's texts follow both.
    const Text& UserName() const { return userName; }
    void SetUserName(Text name);
    Event<> UserNameChanged;
    LanguageType AccountLang() const { return accountLanguageType; }
    void SetAccountLang(LanguageType language);

    // --- Level and experience
    int AccountLevel = 0;
    std::int64_t AccountExp = 0; // within the level
    // What each level needed that was gained, and what the current one needs. Who hears of a new level
    // still finds the experience from before.
    std::vector<std::int64_t> AddPlayerExp(int add);

    // The last level whose gain the player was shown, kept on this device.
    void LoadLastShownLevelUpDataFromLocalData();
    void RewriteLastShownLevelUpData() const;

    // --- Stamina. There can be more than the level's maximum; below it, points come in by time.
    int Stamina = 0;
    UTCDateTime StaminaNextSupplyTime;
    Event<> StaminaChanged; // by anything but time
    void UpdateStamina(int value);
    void UseStamina(int value);
    void UpdateNextSupplyTime(UTCDateTime time) { StaminaNextSupplyTime = time; }
    inn::StaminaSyncronizer StaminaSyncronizer;

    // --- Friends, and the points that they send one another
    inn::FriendSyncronizer FriendSyncronizer;
    std::int64_t FriendshipPoint() const { return FriendSyncronizer.FriendSystemData->FriendShipPoint; }
    void AddFriendshipPoint(int amount);
    void UseFriendshipPoint(int amount);
    void SetInviteCodeEntered(bool isEntered) { InviteCodeEntered = isEntered; }

    Owned<inn::AttendCheckSyncronizer> AttendCheckSyncronizer; // the calendars of attendance

    // --- The heroes who are seen at work; none where nobody works
    std::shared_ptr<HeroLaborEventParty> CookParty;
    std::shared_ptr<HeroLaborEventParty> ItemModifyParty;
    std::shared_ptr<HeroLaborEventParty> AlchemyParty;
    std::map<std::int64_t, std::shared_ptr<HeroLaborEventParty>> FloorReinforceLaborParties; // by floor

    // --- Room for things
    int EquipItemInventorySize = 0;
    int MiscItemInventorySize = 0;
    int HeroInventorySize = 0;
    int PartyMaxCount = 0;
    HeroSortingType HeroSortingMethod{};
    EquipSortingType ItemSortingMethod{};

    // --- Heroes and parties
    inn::AutoSkillFlagManager AutoSkillFlagManager;
    void SetAutoSkillFlag(StageType type, bool isOn) { AutoSkillFlagManager.SetAutoSkillFlag(type, isOn); }

    // --- What has been done already
    void SetGuildRaidEntered() { IsGuildRaidEntered = true; }
    void RecordRate() { HasRatedThisGame = true; }
    bool HasRated() const { return HasRatedThisGame; }

    // --- Events
    const Record<inn::EventInfo>& EventInfo() const { return eventInfo; }
    void SetEventInfo(Record<inn::EventInfo> info);
    bool NeedToUpdateEventInfo() const; // after half an hour
    void ReloadEventInfo(std::function<void()> whenLoaded = {});
    Event<> OnEventInfoLoaded; // after a reload, once the events' atlases are there

    int GetEventItemCraftCount(std::string_view eventName, std::string_view itemNameInEvent) const;
    void IncEventItemCraftCount(std::string_view eventName, std::string_view itemNameInEvent, int count);

    // --- Not used by the game yet
    int LastShownLevelUp() const { return lastShownLevelUp; }
    void UpdateLastShownLevelUp(int level); // throws above the account's level
    UTCDateTime EventInfoUpdatedTime() const { return eventInfoUpdatedTime; }

private:
    void LevelUpEvent(int newLevel);
    std::string LevelUpFile() const;

    NetworkAPI& network;
    EventProcedure& events;

    Text userName;
    LanguageType accountLanguageType{};
    int lastShownLevelUp = 0;
    Record<inn::EventInfo> eventInfo;
    UTCDateTime eventInfoUpdatedTime;
};

} // namespace inn
