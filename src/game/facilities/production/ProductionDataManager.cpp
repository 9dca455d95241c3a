#include "facilities/production/ProductionDataManager.h"

#include "app/GameInstance.h"
#include "app/account/AccountProcedure.h"
#include "app/account/Deeds.h"
#include "app/account/PlayerData.h"
#include "app/platform/AnalyticsEvent.h"
#include "data/formulas/Work.h"
#include "data/items/ItemInstance.h"
#include "data/rooms/RecipeSpecs.h"
#include "facilities/labor/WorkMaterials.h"
#include "facilities/production/ProductionRoom.h"
#include "facilities/production/windows/ProductionPopUps.h"
#include "items/ItemInventoryData.h"
#include "net/NetworkAPI.h"
#include "quests/main/MainQuestProcedure.h"
#include "quests/missions/MissionManager.h"
#include "shell/menu/MenuItemNewIconControlProcedure.h"
#include "wire/Facilities.h"

#include <algorithm>

namespace inn {

// --- Loading

template <class Info>
ProductionDataManager::Work ProductionDataManager::WorkOf(const Info& info, int specIndex) const {
    const Work work = std::make_shared<ProductionLabor>();
    work->InstanceID = info.InstanceID;
    work->Workers = WorkerProcedure::Engage(info.WorkersID, room.Action, info.InstanceID);
    work->StartTime = info.StartTime;
    work->FinishTime = info.EndTime;
    work->SpecIndex = specIndex;
    work->Count = info.Count;
    const std::vector<const RecipeSpec*> recipes = room.Recipes();
    if (const auto found = std::ranges::find(recipes, specIndex, &RecipeSpec::UniqueIndex);
        found != recipes.end())
        work->Spec = *found;
    return work;
}

void ProductionDataManager::Load(std::vector<Work> stored) {
    works = std::move(stored);
    room.Labor.InitializeLaborParty(works);
}

// --- Requests

void ProductionDataManager::AddWork(const RecipeSpec& recipe, const WorkerList& workers, int count,
                                    CallbackDelegate callback) {
    SendStart(recipe.UniqueIndex, WorkerProcedure::IdsOf(workers), count,
              [this, callback](const Work& work, int usedGold) {
                  room.Labor.AddLaborParty(work);
                  works.push_back(work);
                  TakeMaterials(*work);
                  AccountProcedure::Pay(CostType::Gold, usedGold);
                  Player().MissionManager->AddMissionCount(room.Mission, work->Count);
                  AnnounceStart();
                  if (callback)
                      callback();
              });
}

void ProductionDataManager::TakeMaterials(ProductionLabor& work) {
    RemoveWorkMaterials(work.Spec->MaterialId, work.Spec->Quantity, work.Count);
}

void ProductionDataManager::CompleteWork(const Work& work, CallbackDelegate callback) {
    MenuItemNewIconControlProcedure::RemoveWork(work->InstanceID);
    SendComplete(work->InstanceID, work->ImmediateEndRequireGemCost(),
                 [this, work, callback](const ItemInfo& product, int usedGems) {
                     OnCompleted(work, product, usedGems);
                     if (callback)
                         callback();
                 });
}

void ProductionDataManager::OnCompleted(const Work& work, const ItemInfo& product, int usedGems) {
    WorkerProcedure::Release(work->Workers, room.Action);
    Player().InventoryData->AddMiscItem(product.BaseItemIndex, product.StackCount);
    ProductionResultWindow::Create(room, *work, ItemInstance::Unpack(product));
    Remove(work);
    AccountProcedure::Pay(CostType::Gem, usedGems);
    Deeds::Tell(room.Deed);
    if (const RecipeSpec* const recipe = work->Spec; recipe && recipe->IsForEvent())
        Player().AccountData.IncEventItemCraftCount(recipe->EventName, recipe->ItemNameInEvent, work->Count);
}

void ProductionDataManager::CancelWork(const Work& work, CallbackDelegate callback) {
    SendCancel(work->InstanceID, [this, work, callback] {
        WorkerProcedure::Release(work->Workers, room.Action);
        Remove(work);
        MenuItemNewIconControlProcedure::RemoveWork(work->InstanceID);
        if (callback)
            callback();
    });
}

void ProductionDataManager::Remove(const Work& work) {
    room.Labor.CompleteLaborParty(work);
    std::erase(works, work);
}

// --- Questions

std::vector<ProductionDataManager::Work> ProductionDataManager::FindWorkBySpecID(int specID) const {
    std::vector<Work> found = works;
    std::erase_if(found, [&](const Work& work) { return work->SpecIndex != specID; });
    return found;
}

ProductionDataManager::Work ProductionDataManager::CurrShowingWork() const {
    const auto found = std::ranges::find_if(works, [](const Work& work) { return !work->Workers.IsEmpty(); });
    return found == works.end() ? nullptr : *found;
}

bool ProductionDataManager::HasFinishedWork() const {
    return std::ranges::any_of(works, &ProductionLabor::IsFinished);
}

int ProductionDataManager::CraftedCount(const RecipeSpec& recipe) {
    return Player().AccountData.GetEventItemCraftCount(recipe.EventName, recipe.ItemNameInEvent);
}

bool ProductionDataManager::CanCraftMoreItem(const RecipeSpec& recipe) const {
    return CommonCalculator::CanCraftMoreItem(recipe, CraftedCount(recipe),
                                              static_cast<int>(FindWorkBySpecID(recipe.UniqueIndex).size()));
}

// --- The restaurant

RestaurantDataManager::RestaurantDataManager() : ProductionDataManager(ProductionRoom::Restaurant) {}

void RestaurantDataManager::LoadFromServer(const AccountInfo& info) {
    std::vector<Work> stored;
    for (const auto& [id, work] : info.RestaurantProductionInfo)
        stored.push_back(CreateRestaurantFromInfo(work));
    Load(std::move(stored));
}

ProductionDataManager::Work
RestaurantDataManager::CreateRestaurantFromInfo(const RestaurantProductionInfo& info) const {
    return WorkOf(info, info.WorkSpecIndex);
}

void RestaurantDataManager::SendStart(int specIndex, const List<std::int64_t>& workers, int count,
                                      Started then) {
    Game().Network().Restaurant.StartProduction(
        {.WorkersID = workers, .RestaurantSpecIndex = specIndex, .Count = count},
        [this, then](const RestaurantProductionInfo& info) {
            then(CreateRestaurantFromInfo(info), info.UsedGold);
        });
}

void RestaurantDataManager::SendComplete(std::int64_t id, int gems, Completed then) {
    Game().Network().Restaurant.CompleteProduction(
        {id, gems}, [then](const RestaurantProductInfo& dish) { then(*dish.ResultProduct, dish.UseGem); });
}

void RestaurantDataManager::SendCancel(std::int64_t id, CallbackDelegate then) {
    Game().Network().Restaurant.CancelProduction({id}, [then](const RestaurantProductInfo&) { then(); });
}

void RestaurantDataManager::TakeMaterials(ProductionLabor& work) {
    work.isUseQuestItem =
        MainQuestQuestItemChecker::IsUseQuestItem(static_cast<const RestaurantSpec&>(*work.Spec));
    if (work.isUseQuestItem)
        RemoveQuestItems(work.Count);
    else
        RemoveWorkMaterials(work.Spec->MaterialId, work.Spec->Quantity, work.Count);
}

void RestaurantDataManager::AnnounceStart() {
    MenuItemNewIconControlProcedure::UpdateRestaurantRoom();
    AnalyticsEvent::RestaurantCrafted();
}

// --- The alchemy room

AlchemyDataManager::AlchemyDataManager() : ProductionDataManager(ProductionRoom::Alchemy) {}

void AlchemyDataManager::LoadFromServer(const AccountInfo& info) {
    std::vector<Work> stored;
    for (const auto& [id, work] : info.AlchemyProductionInfo)
        stored.push_back(CreateAlchemyFromInfo(work));
    Load(std::move(stored));
}

ProductionDataManager::Work
AlchemyDataManager::CreateAlchemyFromInfo(const AlchemyProductionInfo& info) const {
    return WorkOf(info, info.SpecIndex);
}

void AlchemyDataManager::SendStart(int specIndex, const List<std::int64_t>& workers, int count,
                                   Started then) {
    Game().Network().Alchemy.StartProduction({.WorkersID = workers, .SpecIndex = specIndex, .Count = count},
                                             [this, then](const AlchemyProductionInfo& info) {
                                                 then(CreateAlchemyFromInfo(info), info.UsedGold);
                                             });
}

void AlchemyDataManager::SendComplete(std::int64_t id, int gems, Completed then) {
    Game().Network().Alchemy.CompleteProduction(
        {id, gems}, [then](const AlchemyProductInfo& brew) { then(*brew.ResultProduct, brew.UseGem); });
}

void AlchemyDataManager::SendCancel(std::int64_t id, CallbackDelegate then) {
    Game().Network().Alchemy.CancelProduction({id}, [then](const AlchemyProductInfo&) { then(); });
}

void AlchemyDataManager::AnnounceStart() {
    MenuItemNewIconControlProcedure::UpdateShop();
    AnalyticsEvent::AlchemyProduced();
}

} // namespace inn
