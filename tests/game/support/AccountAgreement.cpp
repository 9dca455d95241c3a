#include "tests/game/support/AccountAgreement.h"

#include "app/GameInstance.h"
#include "app/GlobalObjectHolder.h"
#include "app/account/PlayerData.h"
#include "data/SpecManagers.h"
#include "data/constants/VornhollowConstants.h"
#include "data/items/ItemInstance.h"
#include "data/quests/AdventSpecManager.h"
#include "data/stages/StageSpecManagers.h"
#include "dungeons/guerrilla/GuerrillaDungeonDataManager.h"
#include "dungeons/progress/DungeonCalendars.h"
#include "dungeons/progress/StageProgress.h"
#include "engine/records/JsonValue.h"
#include "facilities/bedroom/BedManager.h"
#include "facilities/blacksmith/modification/BlacksmithLabor.h"
#include "facilities/exploration/ExplorationManager.h"
#include "facilities/gameroom/GameMachineManager.h"
#include "facilities/production/ProductionDataManager.h"
#include "facilities/pub/PubRequestDataManager.h"
#include "foundation/time/TimeManager.h"
#include "guild/GuildWork.h"
#include "heroes/HeroData.h"
#include "heroes/HeroDataManager.h"
#include "heroes/parties/FormationDataManager.h"
#include "heroes/training/TrainingDataManager.h"
#include "items/ItemInventoryData.h"
#include "quests/advent/AdventQuestDataManager.h"
#include "quests/main/MainQuestDataManager.h"
#include "quests/missions/MissionManager.h"
#include "social/attendance/AttendCheckSyncronizer.h"
#include "wire/Facilities.h"
#include "world/levels/LevelDataManager.h"

#include <algorithm>
#include <map>

namespace inn {

namespace {

// Values by name, as either side has them. What only one side names is "missing" on the other.
class Ledger {
public:
    template <class T> void Client(const std::string& name, const T& value) {
        Row(name).OnClient = Show(value);
    }
    template <class T> void Server(const std::string& name, const T& value) {
        Row(name).OnServer = Show(value);
    }
    template <class T, class U> void Both(const std::string& name, const T& onClient, const U& onServer) {
        Client(name, onClient);
        Server(name, onServer);
    }

    std::vector<Disagreement> Differences() const {
        std::vector<Disagreement> differences;
        for (const auto& [name, row] : rows)
            if (row.OnClient != row.OnServer)
                differences.push_back(row);
        return differences;
    }

private:
    template <class T> static std::string Show(const T& value) { return Format("{0}", value); }
    Disagreement& Row(const std::string& name) {
        return rows.try_emplace(name, Disagreement{name, "missing", "missing"}).first->second;
    }

    std::map<std::string, Disagreement> rows;
};

// What the client need not follow.
constexpr std::string_view leftOut[] = {
    // the saved parties have a manager, compared below
    "PartyInfo", "InfinitePartyInfo",
    // the client forgets one that is over; compared below
    "ExpBoostValue", "GoldBoostValue",
    // each side notes the tutorials that it ends itself
    "ClearedTutorialNames",
    // only the server hands out these rewards
    "HeroMaxLevelCountLastReward",
    // some missions only the server counts; the others are compared below
    "MissionStates", "DailyMissionStates", "WeeklyMissionStates",
    // the arena's lobby brings its rune
    "HonorArenaSuperGrandSlamRunePrefix", "HonorArenaSuperGrandSlamRuneUniqueIndex",
    "HonorArenaSuperGrandSlamSeasonIndex", "HonorArenaSuperGrandSlamRuneSaleEndTime",
    "HasNewHonorArenaSuperGrandSlamRune"};

// What is missing reads as empty.
std::string ShowField(const engine::FieldInfo& field, const void* record) {
    const std::string text = engine::WriteJson(*field.Type, field.In(record));
    return text == "null" || text == "\"\"" || text == "[]" || text == "{}" ? "empty" : text;
}

template <class Part> void EnterPart(Ledger& ledger, const Part& onClient, const Part& onServer) {
    for (const engine::FieldInfo& field : engine::RecordOf<Part>().Fields())
        if (std::ranges::count(leftOut, field.Name) == 0)
            ledger.Both(std::string(field.Name), ShowField(field, &onClient), ShowField(field, &onServer));
}

void EnterAccount(Ledger& ledger, const AccountInfo& stored) {
    const AccountData& account = Player().AccountData;
    EnterPart<AccountProgress>(ledger, account, stored);
    EnterPart<AccountPurchases>(ledger, account, stored);
    EnterPart<AccountGames>(ledger, account, stored);
    EnterPart<AccountSeasons>(ledger, account, stored);
    const auto running = [](int percent, UTCDateTime end) { return end > TimeManager::Now() ? percent : 0; };
    ledger.Both("boosts/experience", running(account.ExpBoostValue, account.ExpBoostEndTime),
                running(stored.ExpBoostValue, stored.ExpBoostEndTime));
    ledger.Both("boosts/gold", running(account.GoldBoostValue, account.GoldBoostEndTime),
                running(stored.GoldBoostValue, stored.GoldBoostEndTime));
    ledger.Both("name", account.UserName(), stored.name);
    ledger.Both("level", account.AccountLevel, stored.level);
    ledger.Both("experience", account.AccountExp, stored.exp);
    ledger.Both("stamina", account.Stamina, stored.stamina);
    ledger.Both("gold", account.GoldCount, stored.gold);
    ledger.Both("gems", account.GemCount, stored.gem);
    ledger.Both("paid gold", account.ChargedGoldCount, stored.paidgold);
    ledger.Both("paid gems", account.ChargedGemCount, stored.paidgem);
    ledger.Both("mileage", account.Mileage, stored.mileage);
    ledger.Both("medals", account.GameRoomMedal, stored.gameroommedal);
    ledger.Both("infinite coins", account.InfiniteCoinAmount, stored.infiniteCoin);
    ledger.Both("sizes/heroes", account.HeroInventorySize, stored.invenSizeHero);
    ledger.Both("sizes/equipment", account.EquipItemInventorySize, stored.invensizeequip);
    ledger.Both("sizes/items", account.MiscItemInventorySize, stored.invensizematerial);
}

// Either side begins a day when it is next asked something.
void EnterDay(Ledger& ledger, const server::Account& account) {
    AccountInfo stored = account.Info;
    if (account.NextDay <= UTCDateTime::Now()) {
        MissionRules::BeginDay(stored);
        stored.WeeklyDungeonClearedCount = 0;
        stored.WeeklyDungeonListRefreshed = false;
        stored.GuerrillaDungeonClearLimitCount = VornhollowConstants.MaxGuerrillaDungeonClearCount;
    }
    Player().MissionManager->CheckDayChange();
    EnterPart<AccountMissions>(ledger, *Player().MissionManager, stored);
    ledger.Both("daily dungeon/victories", Game().WeeklyDungeonDataManager->WeeklyDungeonClearedCount(),
                stored.WeeklyDungeonClearedCount);
    ledger.Both("daily dungeon/bought back", Game().WeeklyDungeonDataManager->WeeklyDungeonListRefreshed(),
                stored.WeeklyDungeonListRefreshed);
    ledger.Both("guerrilla dungeons/victories left",
                Game().GuerrillaDungeonDataManager->ClearCountInfo->ClearCount(),
                stored.GuerrillaDungeonClearLimitCount);
}

void EnterOtherPlayers(Ledger& ledger, const server::Account& stored) {
    const AccountData& account = Player().AccountData;
    ledger.Both("friendship points", account.FriendshipPoint(), stored.Friends.FriendShipPoint);
    ledger.Both("days attended", account.AttendCheckSyncronizer->CurrentAttendInfo->LastReceivedIndex,
                stored.Attendance.LastReceivedIndex);
}

std::string DescribeEquipment(const ItemInfo& item) {
    std::string text = Format("{0} +{1} {2} x{3}{4}", item.BaseItemIndex, item.ReinforceLevel,
                              item.InnerGrade, item.MainValueFactor, item.IsLocked ? " locked" : "");
    for (int place = 0; place < item.Options.Count(); ++place)
        if (item.Options[place] != 0)
            text += Format(", option {0}: {1}", item.Options[place], item.OptionValues[place]);
    return text;
}

// Each side cuts its stacks by itself, so only their sums count.
void EnterItems(Ledger& ledger, const AccountInfo& stored) {
    const ItemInventoryData& inventory = *Player().InventoryData;
    for (const ItemPtr& item : inventory.EquipItemList)
        ledger.Client(Format("equipment/{0}", item->InstanceID), DescribeEquipment(item->Pack()));
    for (const auto& [id, item] : stored.EquipItemInventory)
        ledger.Server(Format("equipment/{0}", item.Id), DescribeEquipment(item));

    for (const ItemPtr& stack : inventory.MiscItemList)
        ledger.Client(Format("items/{0}", stack->BaseItemIndex),
                      inventory.GetMiscItemTotalCount(stack->BaseItemIndex));
    std::map<int, int> totals;
    for (const auto& [id, stack] : stored.MiscItemInventory)
        ledger.Server(Format("items/{0}", stack.BaseItemIndex),
                      totals[stack.BaseItemIndex] += stack.StackCount);
}

std::vector<std::pair<std::string, std::string>> DescribeHero(const HeroInfo& hero) {
    std::vector<std::pair<std::string, std::string>> rows{
        {"kind", hero.UniqueName},
        {"level", std::to_string(hero.CurrentLevel)},
        {"experience", std::to_string(hero.CurrentExp)},
        {"reinforcement", std::to_string(hero.ReinfoceLevel)},
        {"skill level", std::to_string(hero.HeroSkill ? hero.HeroSkill->SkillLevel : 1)},
        {"lock", hero.IsLocked ? "locked" : "open"},
    };
    for (int slot = 0; slot < hero.EquipmentsPacked.Count(); ++slot)
        if (const Record<ItemInfo>& item = hero.EquipmentsPacked[slot])
            rows.emplace_back(Format("equipment/{0}", slot),
                              Format("{0}: {1}", item->Id, DescribeEquipment(*item)));
    return rows;
}

void EnterExpeditions(Ledger& ledger, const AccountInfo& stored) {
    for (const auto& [id, running] : Game().ExplorationManager->PartiesInExploration)
        ledger.Client(Format("expeditions/{0}", id), WriteJson(running));
    for (const ExplorationInfo& running : stored.PartiesInExploration)
        ledger.Server(Format("expeditions/{0}", running.InstanceID), WriteJson(running));
    for (int spot = 1; spot <= 9; ++spot)
        ledger.Both(Format("expeditions/spot {0}", spot),
                    Player().ExplorationRegionDataManager->IsUnlocked(spot),
                    stored.UnlockedExplorationRegions.Contains(spot));
}

void EnterHeroes(Ledger& ledger, const AccountInfo& stored) {
    for (const auto& hero : Player().HeroManager->AllHiredHeroes) {
        HeroInfo info = HeroInfoExtensions::ToHeroInfo(*hero);
        info.IsLocked = hero->IsLocked;
        for (const auto& [name, value] : DescribeHero(info))
            ledger.Client(Format("heroes/{0}/{1}", info.InstanceID, name), value);
    }
    for (const auto& [id, hero] : stored.HeroInventory)
        for (const auto& [name, value] : DescribeHero(hero))
            ledger.Server(Format("heroes/{0}/{1}", hero.InstanceID, name), value);
}

void EnterTrainings(Ledger& ledger, const AccountInfo& stored) {
    for (const HeroTrainingInfo& training : Player().TrainingDataManager->GetTrainingInfoList())
        ledger.Client(Format("trainings/{0}", training.ScareCrowIndex), training.TraineeId);
    for (const auto& [slot, training] : stored.TrainingRoomInfo)
        ledger.Server(Format("trainings/{0}", slot), training.TraineeId);
}

std::string DescribeLineUp(int formation, const Map<int, std::int64_t>& heroes) {
    std::string text = Format("formation {0}", formation);
    for (const auto& [cell, hero] : std::map<int, std::int64_t>(heroes.begin(), heroes.end()))
        text += Format(", {0}: {1}", cell, hero);
    return text;
}

// A temporary party, of id 0, is the editor's alone.
void EnterParties(Ledger& ledger, const AccountInfo& stored) {
    const FormationDataManager& saved = *Player().FormationDataManager;
    for (const auto& party : saved.partyList)
        if (party->InstanceID != 0) {
            ledger.Client(Format("parties/{0}", party->InstanceID),
                          DescribeLineUp(party->SpecID, party->HeroInstanceIDs()));
            ledger.Client(Format("parties/{0}/name", party->InstanceID), party->UserDefinedName);
        }
    for (const auto& [id, party] : stored.PartyInfo) {
        ledger.Server(Format("parties/{0}", id), DescribeLineUp(party.FormationSpecIndex, party.HeroList));
        ledger.Server(Format("parties/{0}/name", id), party.UserDefinedName);
    }
    for (const auto& party : saved.infinitePartyList)
        if (party->InstanceID != 0)
            ledger.Client(Format("parties/infinite/{0}", party->InstanceID),
                          DescribeLineUp(party->SpecID, party->HeroInstanceIDs()));
    for (const auto& [id, party] : stored.InfinitePartyInfo)
        ledger.Server(Format("parties/infinite/{0}", id),
                      DescribeLineUp(party.FormationSpecIndex, party.HeroList));

    ledger.Both("parties/recent/dungeon", saved.RecentPartyID, stored.RecentlyUsedFormationID);
    ledger.Both("parties/recent/arena", saved.RecentPartyIDOnBasicArena,
                stored.RecentlyUsedFormationIDOnBasicArena);
    ledger.Both("parties/recent/honor arena", saved.RecentPartyIDOnHonorArena,
                stored.RecentlyUsedFormationIDOnHonorArena);
    ledger.Both("parties/recent/infinite", saved.RecentPartyIDOnInfinite,
                stored.RecentlyUsedFormationIDOnInfinite);
    for (const int id : saved.availableFormationIDList)
        ledger.Client(Format("formations/{0}", id), "owned");
    for (const int id : stored.FormationInventory)
        ledger.Server(Format("formations/{0}", id), "owned");
}

std::string DescribeCommission(int row, bool isAccepted, int progress, bool isCompleted) {
    return Format("{0}{1}{2}", row, isAccepted ? Format(" at {0}", progress) : "",
                  isCompleted ? " completed" : "");
}

// The server hears nothing of an emergency's progress.
void EnterQuests(Ledger& ledger, const AccountInfo& stored) {
    const MainQuestDataManager& story = *Player().MainQuestDataManager;
    ledger.Both("main quest/number", story.CurrQuestIndex, stored.MainQuestInfo->CurrentQuestIndex);
    ledger.Both("main quest/instance", story.CurrentInstanceID, stored.MainQuestInfo->CurrentInstanceID);
    if (const MainQuestSpec* const quest = story.RunningQuestSpec(); quest && !quest->PlayingSpec)
        ledger.Both("main quest/progress", story.CurrentProgress, stored.MainQuestInfo->CurrentProgress);

    for (const auto& each : Player().PubRequestDataManager->CurrentCommissionList)
        ledger.Client(Format("commissions/{0}", each->InstanceID),
                      DescribeCommission(each->Spec->Id, each->IsPurchased,
                                         each->Spec->PlayingSpec ? 0 : each->CurrentProgress,
                                         each->IsCompleted));
    const PubRequestInfo& pub = *stored.PubRequestInfo;
    for (const auto& [id, row] : pub.CurrentCommissionList) {
        const PurchasedPubRequestInfo* const accepted = pub.PurchasedCommissionList.Find(id);
        ledger.Server(Format("commissions/{0}", id),
                      DescribeCommission(row, accepted != nullptr, accepted ? accepted->CurrentProgress : 0,
                                         pub.CompletedCommissionList.Contains(id)));
    }
}

// What the server holds of an advent that is over counts no more: the quests at once, the points and the
// stages once another has begun.
void EnterAdvent(Ledger& ledger, const server::Account& stored) {
    const bool isOver = stored.AdventEnd < UTCDateTime::Now();
    const bool isReplaced = isOver && Specs().AdventSpecManager->CurrentSpec();

    const AdventQuestDataManager& quests = *Player().AdventQuestDataManager;
    const AdventQuestInfo& chain = *stored.Info.AdventQuestInfo;
    const CurrentAdventQuestInfo started = isOver ? CurrentAdventQuestInfo{} : *chain.CurrentQuest;
    ledger.Both("advent quest/cleared", quests.ClearedQuestList.Count(),
                isOver ? 0 : chain.ClearedQuests.Count());
    ledger.Both("advent quest/number", quests.CurrentQuestIndex, started.CurrentQuestIndex);
    ledger.Both("advent quest/progress", quests.CurrentProgress, started.CurrentProgress);

    ledger.Both("advent points", Player().AccountData.AdventPoint, isReplaced ? 0 : stored.Info.adventpoint);
    for (const StageSpec* const stage : Specs().AdventDungeonStageSpec->AllSpecs())
        ledger.Both(Format("advent stages/{0}", stage->UniqueName),
                    Game().StageClearInfoManager->IsCleared(*stage),
                    !isReplaced && stored.Info.ClearedAdventDungeonStageNames.Contains(stage->UniqueName));
}

// The server refills them only when it is next asked something.
void EnterArenaTickets(Ledger& ledger, const AccountInfo& stored) {
    if (stored.ArenaTicketNextRefillTime < UTCDateTime::Now())
        return;
    ledger.Both("tickets/arena", Player().AccountData.ArenaTicket(), stored.ArenaTicket);
    ledger.Both("tickets/honor arena", Player().AccountData.HonorArenaTicket(), stored.HonorArenaTicket);
}

// Only what each feature counts for itself, on both sides.
void EnterMissions(Ledger& ledger, const AccountInfo& stored) {
    using enum QuestMissionTypes;
    constexpr QuestMissionTypes leftOut[] = {// These follow what is compared above,
                                             AcquiredMileageAmount, AcquiredGoldAmount, UsedStaminaAmount,
                                             InnLevel, MaxLevelHeroCount, NewGainedEquipmentCount,
                                             // and these only the server counts.
                                             ChapterClearEasy, ChapterClearNormal, ChapterClearHard,
                                             EquipmentEvolutionPlayCount, RestaurantLaborAccelerationCount,
                                             PvpPlayCount, ClearedMainQuestIndex, ClearedEventQuestIndex};
    for (const auto& member : InfoOf<QuestMissionTypes>().Members()) {
        const auto type = static_cast<QuestMissionTypes>(member.Value);
        const int* const counted = stored.MissionStates.Find(member.Name);
        if (std::ranges::count(leftOut, type) == 0)
            ledger.Both(Format("missions/{0}", type),
                        Player().MissionManager->GetCurrentValue({.MissionType = type}),
                        counted ? *counted : 0);
    }
}

void EnterStages(Ledger& ledger, const AccountInfo& stored) {
    for (const StageSpec* const stage : Specs().ScenarioDungeonStageSpec->AllSpecs()) {
        const Text& name = stage->UniqueName;
        ledger.Both(Format("stages/{0}/cleared", name), Game().StageClearInfoManager->IsCleared(*stage),
                    stored.ClearedScenarioDungeonStageNames.Contains(name));
        if (stored.UnlockedScenarioDungeonStageNames.Contains(name))
            ledger.Both(Format("stages/{0}/open", name), Game().StageClearInfoManager->IsOpened(*stage),
                        true);
    }
    for (const GuerrillaDungeonOpenInfo& held :
         Game().GuerrillaDungeonDataManager->GetSortedOpenedStageList())
        ledger.Client(Format("guerrilla dungeons/{0}", held.StageSpecName), held.StackCount);
    for (const auto& [name, held] : stored.GuerrillaDungeonOpenInfo)
        ledger.Server(Format("guerrilla dungeons/{0}", name), held.StackCount);
}

void EnterGuests(Ledger& ledger, const AccountInfo& stored) {
    const auto enterPlaces = [&](std::string_view name, const auto& places, const auto& inUse) {
        for (std::size_t index = 0; index < places.size(); ++index)
            if (places[index]->User)
                ledger.Client(Format(name, index), places[index]->User->InstanceID);
        for (const auto& [index, use] : inUse)
            ledger.Server(Format(name, index), use.UsingHeroId);
    };
    enterPlaces("beds/{0}", SceneObjects().BedManager->GetBedStates(), stored.BedInfo);
    enterPlaces("machines/{0}", SceneObjects().GameMachineManager->GetGameMachinesInFloor(),
                stored.GameMachineInfo);
    for (const auto& hero : Player().HeroManager->AllHiredHeroes) {
        const BedroomBuffInfo* const buff = stored.BedroomBuffs.Find(hero->InstanceID);
        ledger.Both(Format("rested/{0}", hero->InstanceID), BedroomBuffOf(*hero).has_value(),
                    buff && buff->BuffFinishTime >= TimeManager::Now());
    }
}

template <class Stored> void EnterWorks(Ledger& ledger, std::string_view room,
                                        const ProductionDataManager& works, const Stored& stored) {
    for (const auto& work : works.GetAllWorkList())
        ledger.Client(Format("{0}/{1}", room, work->InstanceID), work->Count);
    for (const auto& [id, work] : stored)
        ledger.Server(Format("{0}/{1}", room, id), work.Count);
}

void EnterWorks(Ledger& ledger, const AccountInfo& stored) {
    EnterWorks(ledger, "restaurant", *Player().RestaurantDataManager, stored.RestaurantProductionInfo);
    EnterWorks(ledger, "alchemy", *Player().AlchemyDataManager, stored.AlchemyProductionInfo);
}

void EnterWorkbenches(Ledger& ledger, const AccountInfo& stored) {
    constexpr std::string_view name = "workbenches/{0}", value = "work {0} on {1}, {2} s";
    for (const auto& work : Player().BlacksmithLaborManager->BlacksmithWorkList)
        ledger.Client(
            Format(name, work->WorkbenchIndex),
            Format(value, work->InstanceID, work->TargetItem->InstanceID, work->WorkDurationInSecond));
    for (const auto& [id, work] : stored.BlacksmithWorkInfo)
        ledger.Server(Format(name, work.WorkbenchIndex),
                      Format(value, id, work.ItemInstanceID, work.WorkDurationInSecond));
}

// Which guild it is, the client learns only when it asks.
void EnterGuildWork(Ledger& ledger, const AccountInfo& stored) {
    constexpr std::string_view name = "guild work/{0}";
    for (const auto& hero : Player().HeroManager->AllHiredHeroes)
        for (const GuildWork work : {FloorWork, ExplorationWork})
            if (work.Holds(*hero))
                ledger.Client(Format(name, hero->InstanceID), work.Flag);
    for (const auto& [floor, heroes] : stored.GuildReinforceStatus)
        for (const std::int64_t id : heroes)
            ledger.Server(Format(name, id), FloorWork.Flag);
    for (const std::int64_t id : stored.GuildExplorationStatus)
        ledger.Server(Format(name, id), ExplorationWork.Flag);
}

void EnterFloors(Ledger& ledger, const AccountInfo& stored) {
    constexpr std::string_view name = "floors/{0}", value = "{0} on floor {1}, level {2}";
    for (const auto& level : Player().LevelManager->FindLevels(LevelActorGroupType::Inn))
        if (!level->IsDecoLevel())
            ledger.Client(Format(name, level->InstanceID),
                          Format(value, level->Name, level->Floor, level->Level));
    for (const auto& [key, level] : stored.LevelInventory)
        ledger.Server(Format(name, level.InstanceID),
                      Format(value, level.SpecName, level.floor, level.Level));
}

} // namespace

std::vector<Disagreement> CompareWithClient(const server::Account& stored) {
    Ledger ledger;
    EnterAccount(ledger, stored.Info);
    EnterDay(ledger, stored);
    EnterOtherPlayers(ledger, stored);
    EnterFloors(ledger, stored.Info);
    EnterGuests(ledger, stored.Info);
    EnterWorks(ledger, stored.Info);
    EnterItems(ledger, stored.Info);
    EnterWorkbenches(ledger, stored.Info);
    EnterHeroes(ledger, stored.Info);
    EnterTrainings(ledger, stored.Info);
    EnterGuildWork(ledger, stored.Info);
    EnterParties(ledger, stored.Info);
    EnterExpeditions(ledger, stored.Info);
    EnterStages(ledger, stored.Info);
    EnterQuests(ledger, stored.Info);
    EnterAdvent(ledger, stored);
    EnterMissions(ledger, stored.Info);
    EnterArenaTickets(ledger, stored.Info);
    return ledger.Differences();
}

} // namespace inn
