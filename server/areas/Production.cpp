// The restaurant and the alchemy room: heroes make a recipe so many times. A cancelled work gives nothing
// back.
#include "data/account/Purchases.h"
#include "data/constants/VornhollowConstants.h"
#include "data/formulas/Work.h"
#include "data/quests/MainQuestSpecs.h"
#include "data/rooms/RecipeSpecManagers.h"
#include "data/rooms/RoomSpecManagers.h"
#include "engine/records/Clone.h"
#include "server/game/Routes.h"
#include "server/rules/Items.h"
#include "server/rules/Missions.h"
#include "server/rules/Money.h"
#include "server/rules/QuestItems.h"
#include "server/rules/Work.h"
#include "wire/Facilities.h"

#include <algorithm>

namespace inn::server {

namespace {

using Failure = ServerFailureType;

struct Kitchen {
    using Work = RestaurantProductionInfo;
    using StartRequest = StartRestaurantProductionRequestInfo;
    using CompleteRequest = CompleteRestaurantProductionRequestInfo;
    using CancelRequest = CancelRestaurantProductionRequestInfo;
    using Product = RestaurantProductInfo;

    static constexpr auto Works = &AccountInfo::RestaurantProductionInfo;
    static constexpr auto Recipes = &SpecManagers::RestaurantSpecManager;
    static constexpr auto Levels = &SpecManagers::RestaurantReinforceSpecManager;
    static constexpr auto RecipeOfRequest = &StartRequest::RestaurantSpecIndex;
    static constexpr auto RecipeOfWork = &Work::WorkSpecIndex;
    static constexpr auto Floor = LevelType::Restaurant;
    static constexpr auto Mastery = HeroMasteryType::Cook;
    static constexpr auto Mission = QuestMissionTypes::RestaurantLaborPlayCount;
    static constexpr auto Deed = PubRareRequestMissionType::Restaurant;
    static constexpr auto WrongRecipe = Failure::Restaurant_WrongProductionSpec;
    static constexpr auto WrongCount = Failure::Restaurant_WrongCountRequest;
    static constexpr bool TakesQuestItems = true;
};

struct Laboratory {
    using Work = AlchemyProductionInfo;
    using StartRequest = StartAlchemyProductionRequestInfo;
    using CompleteRequest = CompleteAlchemyProductionRequestInfo;
    using CancelRequest = CancelAlchemyProductionRequestInfo;
    using Product = AlchemyProductInfo;

    static constexpr auto Works = &AccountInfo::AlchemyProductionInfo;
    static constexpr auto Recipes = &SpecManagers::AlchemySpecManager;
    static constexpr auto Levels = &SpecManagers::AlchemyReinforceSpecManager;
    static constexpr auto RecipeOfRequest = &StartRequest::SpecIndex;
    static constexpr auto RecipeOfWork = &Work::SpecIndex;
    static constexpr auto Floor = LevelType::Shop;
    static constexpr auto Mastery = HeroMasteryType::Alchemy;
    static constexpr auto Mission = QuestMissionTypes::AlchemyLaborPlayCount;
    static constexpr auto Deed = PubRareRequestMissionType::Alchemy;
    static constexpr auto WrongRecipe = Failure::Alchemy_WrongProductionSpec;
    static constexpr auto WrongCount = Failure::Alchemy_WrongCountRequest;
    static constexpr bool TakesQuestItems = false;
};

template <class Room> const RecipeSpec& RecipeOf(int index) {
    return Need(Need(Specs().*Room::Recipes).FindByIndex(index), Room::WrongRecipe);
}

int MaxCountOf(const RecipeSpec& recipe, const AccountInfo& info) {
    if (recipe.IsForEvent())
        return 1;
    return CommonCalculator::GetMaxSerializedWorkCount(Purchases::IsSubscribed(
        info, VornhollowConstants.CashShopIndex_For_MaxSerializedWorkBonus, UTCDateTime::Now()));
}

// Only for an event's recipe.
int& CraftedCount(Account& account, const RecipeSpec& recipe) {
    EventItemCraftInfo& event = account.Info.EventCraft.Edit().Info[recipe.EventName];
    event.EventName = recipe.EventName;
    return event.ItemCraftCounts[recipe.ItemNameInEvent];
}

template <class Room> void CheckCount(Account& account, const RecipeSpec& recipe, int count) {
    Require(count >= 1, Room::WrongCount);
    Require(count <= MaxCountOf(recipe, account.Info),
            Failure::AlreadyTerminatedEvent); // a subscription has ended
    if (!recipe.IsForEvent())
        return;
    const auto running = std::ranges::count_if(account.Info.*Room::Works, [&](const auto& entry) {
        return entry.second.*Room::RecipeOfWork == recipe.UniqueIndex;
    });
    Require(
        CommonCalculator::CanCraftMoreItem(recipe, CraftedCount(account, recipe), static_cast<int>(running)),
        Room::WrongCount);
}

template <class Room> void TakeMaterials(Account& account, const RecipeSpec& recipe, int count) {
    const auto* const quest = Room::TakesQuestItems ? QuestItemsFor(account, Room::Deed) : nullptr;
    Map<int, int> needed = Empty;
    for (int piece = 0; piece < count; ++piece)
        quest ? AddMaterials(needed, quest->QuestItemIDs, quest->QuestItemCounts)
              : AddMaterials(needed, recipe.MaterialId, recipe.Quantity);
    TakeItems(account, needed);
}

template <class Room> Room::Work Start(Player& player, const typename Room::StartRequest& request) {
    Account& account = player.Account;
    auto& works = account.Info.*Room::Works;
    const auto& level = Need(Need(Specs().*Room::Levels).Find(OwnFloor(account, Room::Floor).Level));
    const RecipeSpec& recipe = RecipeOf<Room>(request.*Room::RecipeOfRequest);
    Require(recipe.IsOpen, Room::WrongRecipe);
    Require(works.Count() < level.ConcurrentWorkLimit, Failure::MaxConcurrency);
    CheckCount<Room>(account, recipe, request.Count);

    typename Room::Work work{.InstanceID = NewInstanceId(account)};
    const Workers workers = Employ(account, request.WorkersID, work.InstanceID);
    const WorkEstimate estimate =
        Estimate(WorkTerms::Of(recipe, request.Count, level.CostReduction), workers, Room::Mastery);
    Require(!estimate.TakesLongerThan(WorkEstimate::RecipeDayLimit), Failure::HeroActingPowerIsLow);
    work.*Room::RecipeOfWork = recipe.UniqueIndex;
    work.WorkersID = IdsOf(workers);
    work.StartTime = UTCDateTime::Now();
    work.EndTime = work.StartTime.AddSeconds(estimate.totalDurationInSec);
    work.Count = request.Count;
    work.UsedGold = estimate.totalGoldCost;
    if constexpr (requires { work.TotalProductionPower; })
        work.TotalProductionPower = estimate.totalProductionPower;

    TakeMaterials<Room>(account, recipe, work.Count);
    Pay(account, CostType::Gold, work.UsedGold);
    CountMission(account, Room::Mission, work.Count);
    works.Set(work.InstanceID, Clone(work));
    return work;
}

// Off the account, with its heroes free again.
template <class Room> Room::Work End(Account& account, std::int64_t id) {
    auto& works = account.Info.*Room::Works;
    const auto work = Need(works.Find(id), Failure::NoProductionInfo);
    works.Remove(id);
    Dismiss(account, work.WorkersID);
    return work;
}

template <class Room> Room::Product Complete(Player& player, const typename Room::CompleteRequest& request) {
    Account& account = player.Account;
    const auto work = End<Room>(account, request.WorkInstanceID);
    const int gems = PayToFinish(account, work.EndTime, request.UseGem);
    const RecipeSpec& recipe = RecipeOf<Room>(work.*Room::RecipeOfWork);
    const ItemInfo product = Grant(account, NewItem(recipe.RewardItemIndex, work.Count));
    if (recipe.IsForEvent())
        CraftedCount(account, recipe) += work.Count;
    ReportDeed(account, Room::Deed);
    return {.WorkersID = work.WorkersID, .ResultProduct = product, .UseGem = gems};
}

template <class Room> Room::Product Cancel(Player& player, const typename Room::CancelRequest& request) {
    return {.WorkersID = End<Room>(player.Account, request.WorkInstanceID).WorkersID};
}

const Routes production{
    {&services::Restaurant::StartProduction, &Start<Kitchen>},
    {&services::Restaurant::CompleteProduction, &Complete<Kitchen>},
    {&services::Restaurant::CancelProduction, &Cancel<Kitchen>},
    {&services::Alchemy::StartProduction, &Start<Laboratory>},
    {&services::Alchemy::CompleteProduction, &Complete<Laboratory>},
    {&services::Alchemy::CancelProduction, &Cancel<Laboratory>},
};

} // namespace

} // namespace inn::server
