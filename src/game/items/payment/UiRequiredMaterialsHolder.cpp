#include "items/payment/UiRequiredMaterialsHolder.h"

#include "app/account/PlayerData.h"
#include "data/SpecManagers.h"
#include "data/heroes/HeroGrowthSpecs.h"
#include "data/items/ItemGenRecipe.h"
#include "data/items/ItemGenSpecManager.h"
#include "data/quests/MainQuestSpecs.h"
#include "data/rooms/RecipeSpecs.h"
#include "data/rooms/RoomSpecs.h"
#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "engine/core/Engine.h"
#include "items/ItemInventoryData.h"
#include "quests/main/MainQuestDataManager.h"
#include "quests/main/MainQuestProcedure.h"
#include "ui/dialogs/UiWinSimpleNotification.h"
#include "ui/icons/StandardIconHolders.h"
#include "ui/texts/BBCodeProcedure.h"

#include <algorithm>

namespace inn {

BINDABLE(UiRequiredMaterialInfo, Component, IconHolder, CountLabel);
BINDABLE(UiRequiredMaterialsHolder, ConditionBase, MaterialHolders, CustomFailureMessage);

// What the current main quest hands out for this work, in place of its usual materials; or null.
template <class Spec> static const PubQuestItemRequestSpec* QuestItemsFor(const Spec& spec) {
    return MainQuestQuestItemChecker::IsUseQuestItem(spec)
               ? Player().MainQuestDataManager->CurrentQuestSpec()->QuestItemRequestSpec
               : nullptr;
}

// --- One material

UiRequiredMaterialInfo& UiRequiredMaterialInfo::CreateInfoObjectUnder(Object& parentObject) {
    return *Instantiate<UiRequiredMaterialInfo>("UI2/RequiredMaterialInfo", parentObject);
}

void UiRequiredMaterialInfo::Clear() {
    IconHolder->Icon().ClearAndShowBaseBackgroundImage();
    CountLabel->Text.clear();
}

void UiRequiredMaterialInfo::UpdateFrom(const ItemGenBaseSpec* spec, int count, int max) {
    IconHolder->Icon().UpdateFrom(spec, count, true);
    const std::string held = Format("{0:n0}", count);
    CountLabel->Text =
        Format("{0}/{1:n0}", count < max ? BBCodeProcedure::SetBBCode(BBCodeType::Red, held) : held, max);
    Count = count;
}

// --- What is needed

void UiRequiredMaterialsHolder::UpdateFrom(const InnManagementSpec& spec) {
    if (const PubQuestItemRequestSpec* const quest = QuestItemsFor(spec))
        return UpdateFrom(*quest);
    materialDatas.clear();
    for (const InnManagementMaterial& material : spec.Materials)
        AddData(material.MaterialItemIndex, material.Amount);
    UpdateIcons();
}

void UiRequiredMaterialsHolder::UpdateFrom(const AlchemySpec& spec, int count) {
    Require(spec.MaterialId, spec.Quantity, count);
}

void UiRequiredMaterialsHolder::UpdateFrom(const RestaurantSpec& spec, int count) {
    if (const PubQuestItemRequestSpec* const quest = QuestItemsFor(spec))
        return UpdateFrom(*quest, count);
    Require(spec.MaterialId, spec.Quantity, count);
}

void UiRequiredMaterialsHolder::UpdateFrom(const PubRequestSpec& spec) {
    if (!spec.CollectingSpec)
        return Clear();
    Require(spec.CollectingSpec->ItemID, spec.CollectingSpec->Number);
}

void UiRequiredMaterialsHolder::UpdateFrom(const HeroEvolutionSpec& spec) {
    Require(spec.Materials, spec.Quantitiies);
}

void UiRequiredMaterialsHolder::UpdateFrom(const ItemCraftSpec& spec) {
    Require(spec.AllMaterials(), spec.AllQuantities());
}

void UiRequiredMaterialsHolder::UpdateFrom(const PubQuestItemRequestSpec& spec, int count) {
    Require(spec.QuestItemIDs, spec.QuestItemCounts, count);
}

void UiRequiredMaterialsHolder::UpdateFrom(const Map<int, int>& materials) {
    materialDatas.clear();
    for (const auto& [material, count] : materials)
        AddData(material, count);
    UpdateIcons();
}

void UiRequiredMaterialsHolder::UpdateFrom(const ItemGenRecipe& recipe) {
    for (const ItemGenMaterial& material : ItemGenMaterials::ParseFrom(recipe).List)
        AddData(material.ItemUniqueIndex, material.Count);
    UpdateIcons();
}

void UiRequiredMaterialsHolder::Clear() { Require({}, {}); }

void UiRequiredMaterialsHolder::Require(const std::vector<int>& materials, const std::vector<int>& quantities,
                                        int times) {
    materialDatas.clear();
    for (std::size_t at = 0; at < materials.size(); ++at)
        AddData(materials[at], times * quantities.at(at));
    UpdateIcons();
}

void UiRequiredMaterialsHolder::AddNecessaryMaterial(int materialId, int count) {
    AddData(materialId, count);
    UpdateIcons();
}

void UiRequiredMaterialsHolder::AddData(int materialID, int count) {
    if (count < 1 || materialID == ItemGenBaseSpec::InvalidIndex)
        return;
    if (const auto known = std::ranges::find(materialDatas, materialID, &MaterialData::ID);
        known != materialDatas.end())
        known->max += count;
    else
        materialDatas.push_back({.ID = materialID, .max = count});
}

// --- Showing and checking it

const std::vector<Ref<UiRequiredMaterialInfo>>& UiRequiredMaterialsHolder::Displays() {
    if (MaterialHolders.empty())
        MaterialHolders.assign(Owner().Children().begin(), Owner().Children().end());
    if (materialInfos.empty())
        for (const Ref<Object>& holder : MaterialHolders)
            materialInfos.emplace_back(UiRequiredMaterialInfo::CreateInfoObjectUnder(*holder));
    return materialInfos;
}

void UiRequiredMaterialsHolder::UpdateIcons() {
    for (MaterialData& material : materialDatas)
        material.cur = Player().InventoryData->GetMiscItemTotalCount(material.ID);
    auto material = materialDatas.begin();
    for (const Ref<UiRequiredMaterialInfo>& display : Displays()) {
        display->Clear();
        display->Owner().Parent()->SetActive(material != materialDatas.end());
        if (material == materialDatas.end())
            continue;
        display->UpdateFrom(Specs().ItemGenSpec->FindBaseSpec(material->ID), material->cur, material->max);
        ++material;
    }
}

void UiRequiredMaterialsHolder::SetInfoScale(float newScale) {
    for (const Ref<UiRequiredMaterialInfo>& display : Displays()) {
        Object& label = display->CountLabel->Owner();
        label.SetLocalScale({newScale, newScale, label.LocalScale().z});
    }
}

bool UiRequiredMaterialsHolder::CanPass() {
    return std::ranges::all_of(materialDatas,
                               [](const MaterialData& material) { return material.cur >= material.max; });
}

void UiRequiredMaterialsHolder::AfterFailure() {
    UiWinSimpleNotification::CreateA1(CustomFailureMessage.empty() ? ConstString.UI_NotEnoughMaterial.Value()
                                                                   : CustomFailureMessage);
}

} // namespace inn
