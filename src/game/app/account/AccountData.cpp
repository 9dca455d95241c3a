#include "app/account/AccountData.h"

#include "app/GameInstance.h"
#include "app/account/AccountProcedure.h"
#include "app/account/EventProcedure.h"
#include "app/account/PlayerData.h"
#include "app/assets/AtlasLoader.h"
#include "app/files/LocalFile.h"
#include "data/SpecManagers.h"
#include "data/account/InnLevel.h"
#include "data/account/Stamina.h"
#include "data/formulas/FriendSystemDataExtension.h"
#include "data/texts/ConstStringDataSpecManager.h"
#include "engine/records/Derive.h"
#include "foundation/text/Format.h"
#include "foundation/time/TimeManager.h"
#include "net/NetworkAPI.h"
#include "quests/banners/UiSysMsgLevelUp.h"
#include "quests/main/MainQuestDataManager.h"
#include "quests/missions/MissionManager.h"
#include "social/mail/MailBox.h"
#include "ui/windows/MainUiConnector.h"

#include <algorithm>
#include <stdexcept>
#include <utility>

namespace inn {

// What the file holds.
struct LastShownLevelData {
    int LastShownLevel = 1;
};

AccountData::AccountData(NetworkAPI& network, EventProcedure& events)
    : StaminaSyncronizer(*this, network), FriendSyncronizer(network), network(network), events(events) {
    events.AccountLevelUp += Bind(this, &AccountData::LevelUpEvent);
    events.AccountLevelUp += Bind(&StaminaSyncronizer, &inn::StaminaSyncronizer::OnAccountLevelUp);
}

void AccountData::InitAccountData(const AccountInfo& info) {
    PrivateID = info.accountId;
    UserID = info.userId;
    SetUserName(info.name);
    UserName_Timestamp = info.name_timestamp;
    LastLoginTime = info.lastLoginTime;
    GameStartTime = TimeManager::Now();

    AccountLevel = info.level;
    AccountExp = info.exp;
    Stamina = info.stamina;
    StaminaNextSupplyTime = info.stamina_next_supply_time;

    AccountProgress::operator=(info);
    AccountPurchases::operator=(info);
    AccountGames::operator=(info);
    AccountSeasons::operator=(info);
    AccountMoney::Init(info);
    AccountArena::Init(info);
    AutoSkillFlagManager.Init(info);
    FriendSyncronizer.SyncToServer();

    EquipItemInventorySize = info.invensizeequip;
    MiscItemInventorySize = info.invensizematerial;
    HeroInventorySize = info.invenSizeHero;
    PartyMaxCount = info.maxpartysize;
    // What this version doesn't know stays as it is.
    HeroSortingMethod = engine::FromText<HeroSortingType>(info.sortingmethodhero).value_or(HeroSortingMethod);
    ItemSortingMethod =
        engine::FromText<EquipSortingType>(info.sortingmethoditem).value_or(ItemSortingMethod);
}

void AccountData::SetUserName(Text name) {
    userName = std::move(name);
    Specs().Reader.UserName = userName;
    UserNameChanged();
}

void AccountData::SetAccountLang(LanguageType language) {
    accountLanguageType = language;
    Specs().Reader.Language = language;
    if (const auto& messages = Specs().ConstStringDataSpecManager)
        messages->Reload(language);
}

std::vector<std::int64_t> AccountData::AddPlayerExp(int add) {
    InnLevel::Growth growth = InnLevel::After(AccountLevel, AccountExp + add);
    while (AccountLevel < growth.Level) {
        events.AccountLevelUp(++AccountLevel);
        Player().MainQuestDataManager->CheckNewMainQuest();
    }
    AccountExp = growth.Exp;
    events.AccountExpChanged();
    return std::move(growth.Needs);
}

void AccountData::LevelUpEvent(int newLevel) {
    if (MainUiConnector::Instance)
        UiSysMsgLevelUp::CreateAndPushMessage(newLevel);
    Player().MailBox->UpdateNow();
    Player().MissionManager->SetMissionValue(QuestMissionTypes::InnLevel, newLevel);
}

std::string AccountData::LevelUpFile() const { return Format("level_up_{0}.dat", UserID); }

void AccountData::LoadLastShownLevelUpDataFromLocalData() {
    lastShownLevelUp =
        ReadLocalFile<LastShownLevelData>(LevelUpFile()).value_or(LastShownLevelData()).LastShownLevel;
}

void AccountData::UpdateLastShownLevelUp(int level) {
    if (level > AccountLevel)
        throw std::invalid_argument("The account has not reached the level that was shown.");
    lastShownLevelUp = level;
    RewriteLastShownLevelUpData();
}

void AccountData::RewriteLastShownLevelUpData() const {
    WriteLocalFile(LevelUpFile(), LastShownLevelData{lastShownLevelUp});
}

void AccountData::UpdateStamina(int value) { Stamina = std::max(0, value); }

void AccountData::UseStamina(int value) {
    std::int64_t rest = Stamina;
    Use(rest, value);
    UpdateNextSupplyTime(StaminaRules::NextSupply(StaminaNextSupplyTime, Stamina,
                                                  StaminaRules::Full(AccountLevel), TimeManager::Now()));
    UpdateStamina(static_cast<int>(rest));
    StaminaChanged();
    Player().MissionManager->AddMissionCount(QuestMissionTypes::UsedStaminaAmount, value);
}

void AccountData::AddFriendshipPoint(int amount) {
    FriendSystemDataExtension::AddFriendShipPoint(FriendSyncronizer.FriendSystemData.Edit(),
                                                  AccountMoney::Checked(amount));
}

void AccountData::UseFriendshipPoint(int amount) {
    std::int64_t points = FriendshipPoint();
    Use(points, amount);
    FriendSyncronizer.FriendSystemData.Edit().FriendShipPoint = points;
}

void AccountData::SetEventInfo(Record<inn::EventInfo> info) {
    if (eventInfo && info &&
        eventInfo->HeroMaxLevelEventInfo->EventBeginTime < info->HeroMaxLevelEventInfo->EventBeginTime)
        HeroMaxLevelCount = 0; // each of these events counts anew
    eventInfo = std::move(info);
    eventInfoUpdatedTime = TimeManager::Now();
}

bool AccountData::NeedToUpdateEventInfo() const {
    return eventInfo.IsMissing() || TimeManager::Now() - eventInfoUpdatedTime > TimeSpan(0, 0, 30, 0);
}

void AccountData::ReloadEventInfo(std::function<void()> whenLoaded) {
    network.EventInfoRetrieve.Retrieve(Bind(this, [this, whenLoaded](const inn::EventInfo& info) {
        SetEventInfo(info);
        const std::function<void()> tell = Bind(this, [this, whenLoaded] {
            OnEventInfoLoaded();
            if (whenLoaded)
                whenLoaded();
        });
        if (const Ref<GameInstance> game = GameInstance::Instance)
            game->Start(game->AtlasLoader().ReloadEventAtlas(eventInfo, tell));
        else
            tell();
    }));
}

int AccountData::GetEventItemCraftCount(std::string_view eventName, std::string_view itemNameInEvent) const {
    const EventItemCraftInfo* const event = EventCraft->Info.Find(eventName);
    const int* const count = event ? event->ItemCraftCounts.Find(itemNameInEvent) : nullptr;
    return count ? *count : 0;
}

void AccountData::IncEventItemCraftCount(std::string_view eventName, std::string_view itemNameInEvent,
                                         int count) {
    EventItemCraftInfo& event = EventCraft.Edit().Info[eventName];
    event.EventName = eventName;
    event.ItemCraftCounts[itemNameInEvent] += count;
}

} // namespace inn

DESCRIBE(inn::LastShownLevelData);
