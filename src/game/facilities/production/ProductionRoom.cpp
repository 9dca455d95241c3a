#include "facilities/production/ProductionRoom.h"

#include "app/account/PlayerData.h"
#include "data/SpecManagers.h"
#include "data/rooms/RecipeSpecManagers.h"
#include "data/rooms/RoomSpecManagers.h"
#include "facilities/production/ProductionDataManager.h"
#include "items/payment/UiRequiredMaterialsHolder.h"
#include "world/levels/LevelDataManager.h"

namespace inn {

namespace {

using Messages = InterfaceMessages;

template <auto Manager> std::vector<const RecipeSpec*> RecipesOf() {
    std::vector<const RecipeSpec*> recipes;
    for (const RecipeSpec& recipe : (Specs().*Manager)->GetAllSpecs())
        recipes.push_back(&recipe);
    return recipes;
}

// A level without a row takes no work.
template <auto Manager> ProductionRoom::Capacity CapacityOf(int level) {
    const auto* const row = (Specs().*Manager)->Find(level);
    return row ? ProductionRoom::Capacity{row->ConcurrentWorkLimit, row->CostReduction}
               : ProductionRoom::Capacity{};
}

template <class Row>
void MaterialsOf(UiRequiredMaterialsHolder& holder, const RecipeSpec& recipe, int count) {
    holder.UpdateFrom(static_cast<const Row&>(recipe), count);
}

} // namespace

const ProductionRoom ProductionRoom::Restaurant{
    .Labor = RoomLabor::Restaurant,
    .Action = HeroActionType::Cooking,
    .Mastery = HeroMasteryType::Cook,
    .MenuItem = MenuItemType::Restaurant,
    .Works = []() -> ProductionDataManager& { return *Player().RestaurantDataManager; },
    .Recipes = &RecipesOf<&SpecManagers::RestaurantSpecManager>,
    .CapacityAt = &CapacityOf<&SpecManagers::RestaurantReinforceSpecManager>,
    .ShowMaterials = &MaterialsOf<RestaurantSpec>,
    .Mission = QuestMissionTypes::RestaurantLaborPlayCount,
    .Deed = PubRareRequestMissionType::Restaurant,
    .VisitDialog = MainQuestDescType::QuestVisitRestaurant,
    .WindowTemplate = "UI2/Window/Restaurant/WinRestaurant",
    .WorkerTemplate = "UI2/Window/Restaurant/WinPopUpSelectCookWorker",
    .SelectorTemplate = "UI2/Window/WinCookItemSelector",
    .ResultTemplate = "UI2/Window/Restaurant/WinPopUpCookResult",
    .DoneText = &Messages::UI_CompletedCook,
    .CancelQuestion = &Messages::UI_Restaurant_CancelCookMsg,
    .NoSelectionText = &Messages::UI_Restaurant_SelectItem,
};

const ProductionRoom ProductionRoom::Alchemy{
    .Labor = RoomLabor::Alchemy,
    .Action = HeroActionType::Alchemy,
    .Mastery = HeroMasteryType::Alchemy,
    .MenuItem = MenuItemType::AlchemyRoom,
    .Works = []() -> ProductionDataManager& { return *Player().AlchemyDataManager; },
    .Recipes = &RecipesOf<&SpecManagers::AlchemySpecManager>,
    .CapacityAt = &CapacityOf<&SpecManagers::AlchemyReinforceSpecManager>,
    .ShowMaterials = &MaterialsOf<AlchemySpec>,
    .Mission = QuestMissionTypes::AlchemyLaborPlayCount,
    .Deed = PubRareRequestMissionType::Alchemy,
    .VisitDialog = MainQuestDescType::QuestVisitAlchemy,
    .WindowTemplate = "UI2/Window/AlchemyRoom/WinAlchemyRoom",
    .WorkerTemplate = "UI2/Window/AlchemyRoom/WinPopUpSelectAlchemyWorker",
    .SelectorTemplate = "UI2/Window/WinAlchemyItemSelector",
    .ResultTemplate = "UI2/Window/AlchemyRoom/WinPopUpAlchemyResult",
    .DoneText = &Messages::ProductComplete,
    .CancelQuestion = &Messages::UI_Alchemy_CancelProductMsg,
    .NoSelectionText = &Messages::UI_Alchemy_SelectItem,
};

std::vector<const RecipeSpec*> ProductionRoom::OpenRecipes() const {
    std::vector<const RecipeSpec*> recipes = Recipes();
    std::erase_if(recipes, [](const RecipeSpec* recipe) { return !recipe->IsOpen; });
    std::ranges::stable_sort(recipes, {}, &RecipeSpec::UniqueIndex);
    return recipes;
}

ProductionRoom::Capacity ProductionRoom::CurrentCapacity() const {
    return CapacityAt(Player().LevelManager->FindLevel(Labor.Floor)->Level);
}

} // namespace inn
