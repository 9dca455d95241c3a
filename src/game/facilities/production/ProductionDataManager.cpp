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
#include "wire/Facilities.h"

#include <algorithm>

namespace inn {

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

// --- A room and its service

template <class Info> static const auto& Service() {
    if constexpr (std::is_same_v<Info, RestaurantProductionInfo>)
        return Game().Network().Restaurant;
    else
        return Game().Network().Alchemy;
}

static int SpecIndexOf(const RestaurantProductionInfo& info) { return info.WorkSpecIndex; }
static int SpecIndexOf(const AlchemyProductionInfo& info) { return info.SpecIndex; }

template <class Info> ProductionDataManager::Work ProductionOf<Info>::WorkOf(const Info& info) const {
    const Work work = std::make_shared<ProductionLabor>();
    work->InstanceID = info.InstanceID;
    work->Workers = WorkerProcedure::Engage(info.WorkersID, room.Action, info.InstanceID);
    work->StartTime = info.StartTime;
    work->FinishTime = info.EndTime;
    work->SpecIndex = SpecIndexOf(info);
    work->Count = info.Count;
    const std::vector<const RecipeSpec*> recipes = room.Recipes();
    if (const auto found = std::ranges::find(recipes, work->SpecIndex, &RecipeSpec::UniqueIndex);
        found != recipes.end())
        work->Spec = *found;
    return work;
}

template <class Info> void ProductionOf<Info>::Load(const Map<std::int64_t, Info>& stored) {
    works.clear();
    for (const auto& [id, work] : stored)
        works.push_back(WorkOf(work));
    room.Labor.InitializeLaborParty(works);
}

template <class Info> void ProductionOf<Info>::SendStart(int specIndex, const List<std::int64_t>& workers,
                                                         int count, Started then) {
    Service<Info>().StartProduction({workers, specIndex, count},
                                    [this, then](const Info& info) { then(WorkOf(info), info.UsedGold); });
}

template <class Info> void ProductionOf<Info>::SendComplete(std::int64_t id, int gems, Completed then) {
    Service<Info>().CompleteProduction(
        {id, gems}, [then](const auto& product) { then(*product.ResultProduct, product.UseGem); });
}

template <class Info> void ProductionOf<Info>::SendCancel(std::int64_t id, CallbackDelegate then) {
    Service<Info>().CancelProduction({id}, [then](const auto&) { then(); });
}

// --- The restaurant

RestaurantDataManager::RestaurantDataManager() : ProductionOf(ProductionRoom::Restaurant) {}

void RestaurantDataManager::LoadFromServer(const AccountInfo& info) { Load(info.RestaurantProductionInfo); }

void RestaurantDataManager::TakeMaterials(ProductionLabor& work) {
    work.isUseQuestItem =
        MainQuestQuestItemChecker::IsUseQuestItem(static_cast<const RestaurantSpec&>(*work.Spec));
    if (work.isUseQuestItem)
        RemoveQuestItems(work.Count);
    else
        ProductionDataManager::TakeMaterials(work);
}

void RestaurantDataManager::AnnounceStart() { AnalyticsEvent::RestaurantCrafted(); }

// --- The alchemy room

AlchemyDataManager::AlchemyDataManager() : ProductionOf(ProductionRoom::Alchemy) {}

void AlchemyDataManager::LoadFromServer(const AccountInfo& info) { Load(info.AlchemyProductionInfo); }

void AlchemyDataManager::AnnounceStart() { AnalyticsEvent::AlchemyProduced(); }

} // namespace inn
