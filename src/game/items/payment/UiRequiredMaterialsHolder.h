// The materials that an action needs: a row of icons, each with what is held and what is needed, and the
// condition that none is short. UI2/Parts/RequiredMaterials has five places.
//
// What is held is read by UpdateFrom and UpdateIcons: call one again after the inventory has changed.
#pragma once

#include "engine/records/Map.h"
#include "engine/ui/Label.h"
#include "items/payment/ConditionBase.h"
#include "wire/types/Items.h"

#include <vector>

namespace inn {

class StandardIconDefaultHolder;
struct AlchemySpec;
struct HeroEvolutionSpec;
struct InnManagementSpec;
struct ItemCraftSpec;
struct ItemGenBaseSpec;
struct ItemGenRecipe;
struct PubQuestItemRequestSpec;
struct PubRequestSpec;
struct RestaurantSpec;

class UiRequiredMaterialInfo : public Component {
public:
    static UiRequiredMaterialInfo& CreateInfoObjectUnder(Object& parentObject);

    Ref<StandardIconDefaultHolder> IconHolder;
    Ref<Label> CountLabel;
    int Count = 0;

    void Clear();
    void UpdateFrom(const ItemGenBaseSpec* spec, int count, int max);
};

class UiRequiredMaterialsHolder : public ConditionBase {
public:
    struct MaterialData {
        int ID = 0;
        int cur = 0; // held
        int max = 0; // needed
    };

    // Its children, unless the template names others. Materials beyond them count, unseen.
    std::vector<Ref<Object>> MaterialHolders;
    std::string CustomFailureMessage;

    // --- Each takes the place of what was needed so far. Recipes are for so many works.
    void UpdateFrom(const InnManagementSpec& spec);
    void UpdateFrom(const AlchemySpec& spec, int count);
    void UpdateFrom(const RestaurantSpec& spec, int count);
    void UpdateFrom(const PubRequestSpec& spec);
    void UpdateFrom(const HeroEvolutionSpec& spec);
    void UpdateFrom(const ItemCraftSpec& spec);
    void UpdateFrom(const PubQuestItemRequestSpec& spec, int count = 1);
    void UpdateFrom(const Map<int, int>& materials); // counts by item
    void Clear();

    // --- These add to it
    void UpdateFrom(const ItemGenRecipe& recipe);
    void AddNecessaryMaterial(int materialId, int count);
    void AddData(int materialID, int count); // shown by the next UpdateIcons

    void UpdateIcons();
    void SetInfoScale(float newScale); // of the counts
    const std::vector<MaterialData>& Materials() const { return materialDatas; }

    bool CanPass() override;
    void AfterFailure() override;

    // --- Not used by the game yet
    void RefreshByConfirm() { UpdateIcons(); }

private:
    void Require(const std::vector<int>& materials, const std::vector<int>& quantities, int times = 1);
    const std::vector<Ref<UiRequiredMaterialInfo>>& Displays();

    std::vector<Ref<UiRequiredMaterialInfo>> materialInfos;
    std::vector<MaterialData> materialDatas;
};

} // namespace inn
