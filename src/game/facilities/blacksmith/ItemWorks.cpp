#include "facilities/blacksmith/ItemWorks.h"

#include "app/GameInstance.h"
#include "app/account/AccountProcedure.h"
#include "app/account/Deeds.h"
#include "app/account/PlayerData.h"
#include "app/platform/AnalyticsEvent.h"
#include "app/sound/GlobalEffectSoundManager.h"
#include "data/SpecManagers.h"
#include "data/formulas/Blacksmith.h"
#include "data/items/ItemGenSpecManager.h"
#include "data/items/ItemInstance.h"
#include "data/quests/MainQuestSpecs.h"
#include "facilities/blacksmith/scene/BlacksmithEventControl.h"
#include "facilities/blacksmith/windows/ItemResultWindows.h"
#include "foundation/ListOf.h"
#include "heroes/HeroDataManager.h"
#include "heroes/HeroProcedure.h"
#include "items/ItemInventoryData.h"
#include "net/NetworkAPI.h"
#include "quests/main/MainQuestDataManager.h"
#include "quests/main/MainQuestProcedure.h"
#include "quests/missions/MissionManager.h"
#include "world/levels/LevelDataManager.h"

namespace inn {

namespace {

using Action = std::function<void()>;

constexpr std::size_t mostPiecesOnTheAnvil = 10;

ItemInventoryData& Inventory() { return *Player().InventoryData; }

void Call(const Action& action) {
    if (action)
        action();
}

void RemoveMaterials(const Map<int, int>& materials) {
    for (const auto& [material, count] : materials)
        if (material != ItemGenBaseSpec::InvalidIndex && count > 0)
            Inventory().RemoveMiscItem(material, count);
}

void Replace(const ItemPtr& oldItem, const ItemPtr& newItem) {
    if (const std::int64_t owner = oldItem->OwnerHeroInstanceId; owner == 0) {
        Inventory().RemoveItem(oldItem);
        Inventory().AddItem(newItem, false);
    } else if (Player().HeroManager->ContainsId(owner)) {
        HeroProcedure::EquipItem(*Player().HeroManager->FindById(owner), newItem, oldItem->EquippedSlotIndex);
    }
}

void ReportToQuests(std::string_view work) { Deeds::Tell({PubRareRequestMissionType::Blacksmith, work}); }

void Present(Routine show, const ItemWorkSteps& steps) {
    Game().Start(std::move(show));
    Call(steps.Applied);
    GlobalEffectSoundManager::PlayBlackSmithCommonEnterDirectSound();
}

// The row's five places, null where one is empty.
ItemList MaterialsOf(const ItemCraftSpec& spec) {
    const std::vector<int> kinds = spec.AllMaterials(), counts = spec.AllQuantities();
    ItemList materials;
    for (std::size_t place = 0; place < kinds.size(); ++place)
        materials.push_back(StackToShow(kinds[place], counts[place]));
    return materials;
}

} // namespace

std::shared_ptr<LevelData> BlacksmithFloor() {
    return Player().LevelManager->FindLevel(LevelType::Blacksmith);
}

const PubQuestItemRequestSpec* QuestItemsOfWork(std::string_view work) {
    return MainQuestQuestItemChecker::IsUseQuestItem(PubRareRequestMissionType::Blacksmith, work)
               ? Player().MainQuestDataManager->CurrentQuestSpec()->QuestItemRequestSpec
               : nullptr;
}

bool FitsTheQuest(const ItemInstance& item, std::string_view work) {
    return (item.BaseSpec().QuestType == ItemQuestType::Quest) == (QuestItemsOfWork(work) != nullptr);
}

ItemPtr StackToShow(int baseIndex, int count) {
    const ItemPtr stack = count > 0 ? Specs().ItemGenSpec->GenerateItemFromIndex(baseIndex) : nullptr;
    if (stack)
        stack->SetStackCountBeyondMaxStack(count);
    return stack;
}

ItemList StacksToShow(const Map<int, int>& counts) {
    ItemList stacks;
    for (const auto& [baseIndex, count] : counts)
        if (const ItemPtr stack = StackToShow(baseIndex, count))
            stacks.push_back(stack);
    return stacks;
}

void CraftItem(const ItemPtr& recipe, ItemWorkSteps steps) {
    const ItemCraftSpec* const spec = Specs().ItemGenSpec->FindCraftSpec(recipe->BaseItemIndex);
    Game().Network().Item.Craft(recipe->BaseItemIndex, [=](const ItemInfo& answer) {
        AccountProcedure::Pay(CostType::Gold, spec->GoldCost);
        RemoveMaterials(CommonCalculator::GetCraftMaterials(*spec, QuestItemsOfWork(BlacksmithWork::Craft)));
        const ItemPtr crafted = ItemInstance::Unpack(answer);
        Inventory().RemoveMiscItem(spec->RecipeIndex, 1);
        Inventory().AddItem(crafted, false);
        Player().MissionManager->AddMissionCount(QuestMissionTypes::EquipmentCraftPlayCount, 1);

        const auto showResult = [=] {
            WinItemCraftResultPopup::Create(crafted);
            Call(steps.Shown);
            ReportToQuests(BlacksmithWork::Craft);
        };
        Present(Game().BlacksmithEventControl->Upgrade(recipe, crafted, MaterialsOf(*spec), showResult),
                steps);
        AnalyticsEvent::ItemCrafted();
    });
}

void DisassembleItems(const ItemList& items, ItemWorkSteps steps) {
    const auto ids = ListOf(items, &ItemInstance::InstanceID);
    Game().Network().Item.Disassemble({ids}, [=](const DisassembledEquipmentsInfo& answer) {
        const Map<int, int> materials = answer.ResultMaterials;
        for (const ItemPtr& item : items)
            Inventory().RemoveItem(item);
        for (const auto& [material, count] : materials)
            Inventory().AddMiscItem(material, count);

        const auto showResult = [=] {
            UiWinDisassembleResultPopUp::Create(materials);
            Call(steps.Shown);
            Player().MissionManager->AddMissionCount(QuestMissionTypes::EquipmentDisassemblyPlayCount,
                                                     ids.Count());
            ReportToQuests(BlacksmithWork::Disassemble);
        };
        ItemList shown = items;
        shown.resize(std::min(shown.size(), mostPiecesOnTheAnvil));
        Present(Game().BlacksmithEventControl->Disassemble(shown, materials, showResult), steps);
        AnalyticsEvent::ItemDisassembled();
    });
}

void ReinforceItem(const ItemPtr& item, int newLevel, const Map<int, int>& materials, ItemWorkSteps steps) {
    const ReinforceEquipmentRequestInfo request{item->InstanceID, newLevel, materials.Copy()};
    Game().Network().Item.Reinforce(request, [=](const ReinforceEquipmentPermitInfo& answer) {
        const int oldLevel = item->ReinforceLevel;
        const float oldValue = item->MainValue;
        ItemPtr result = item;
        if (answer.ReulstItem->BaseItemIndex == item->BaseItemIndex)
            item->ResetReinforceLevel(answer.ReulstItem->ReinforceLevel);
        else
            Replace(item, result = ItemInstance::Unpack(*answer.ReulstItem));
        Player().MissionManager->AddMissionCount(QuestMissionTypes::EquipmentReinforcingPlayCount,
                                                 result->ReinforceLevel - oldLevel);
        RemoveMaterials(request.UsedMaterials);
        AccountProcedure::Pay(CostType::Gold, answer.UseGold);

        const auto showResult = [=] {
            WinItemReinforceResultPopup::Create(result, oldLevel, oldValue);
            Call(steps.Shown);
            ReportToQuests(BlacksmithWork::Reinforce);
        };
        Present(Game().BlacksmithEventControl->Upgrade(item, result, StacksToShow(request.UsedMaterials),
                                                       showResult),
                steps);
    });
}

void ReclassifyItem(const ItemPtr& item, int catalystIndex, ItemWorkSteps steps) {
    Game().Network().Item.Reclassify({item->InstanceID, catalystIndex}, [=](const ItemInfo& answer) {
        Inventory().RemoveMiscItem(catalystIndex, 1);
        const ItemPtr result = ItemInstance::Unpack(answer);
        Replace(item, result);

        const auto showResult = [=] {
            WinItemReclassifyResultPopup::Create(result);
            Call(steps.Shown);
        };
        Present(
            Game().BlacksmithEventControl->Upgrade(item, result, {StackToShow(catalystIndex, 1)}, showResult),
            steps);
        AnalyticsEvent::ItemReclassified();
    });
}

} // namespace inn
