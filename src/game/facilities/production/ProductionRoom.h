// The restaurant and the alchemy room work alike. This is all in which they differ, but for their requests
// (ProductionDataManager.h) and the captions of their templates.
#pragma once

#include "data/presentation/MenuSpecs.h"
#include "data/texts/ConstString.h"
#include "facilities/labor/RoomLabor.h"
#include "wire/types/Quests.h"

#include <vector>

namespace inn {

class ProductionDataManager;
class UiRequiredMaterialsHolder;
struct RecipeSpec;

struct ProductionRoom {
    static const ProductionRoom Restaurant, Alchemy;
    using Message = Text InterfaceMessages::*;

    // What its floor's level allows.
    struct Capacity {
        int ConcurrentWorkLimit = 0;
        float CostReduction = 0;
    };

    const RoomLabor& Labor;
    HeroActionType Action;
    HeroMasteryType Mastery;
    MenuItemType MenuItem;

    ProductionDataManager& (*Works)();
    std::vector<const RecipeSpec*> (*Recipes)(); // all of them, in the order of their table
    Capacity (*CapacityAt)(int level);
    void (*ShowMaterials)(UiRequiredMaterialsHolder& holder, const RecipeSpec& recipe, int count);

    QuestMissionTypes Mission;
    PubRareRequestMissionType Deed;
    MainQuestDescType VisitDialog;

    std::string_view WindowTemplate, WorkerTemplate, SelectorTemplate, ResultTemplate;
    Message DoneText, CancelQuestion, NoSelectionText;

    std::vector<const RecipeSpec*> OpenRecipes() const; // by their index
    Capacity CurrentCapacity() const;
};

} // namespace inn
