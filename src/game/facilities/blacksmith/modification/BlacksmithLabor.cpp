#include "facilities/blacksmith/modification/BlacksmithLabor.h"

#include "app/GameInstance.h"
#include "app/account/AccountProcedure.h"
#include "app/account/Deeds.h"
#include "app/account/PlayerData.h"
#include "app/platform/AnalyticsEvent.h"
#include "data/SpecManagers.h"
#include "data/formulas/Blacksmith.h"
#include "data/items/ItemGenSpecManager.h"
#include "data/items/ItemInstance.h"
#include "data/rooms/RoomSpecManagers.h"
#include "facilities/blacksmith/ItemWorks.h"
#include "facilities/blacksmith/modification/UiWinModifyItemOptionResult.h"
#include "facilities/floors/InnCustomManager.h"
#include "facilities/labor/RoomLabor.h"
#include "items/ItemInventoryData.h"
#include "net/NetworkAPI.h"
#include "quests/missions/MissionManager.h"
#include "shell/menu/MenuItemNewIconControlProcedure.h"
#include "world/levels/LevelData.h"

namespace inn {

using Work = BlacksmithLaborManager::Work;

// --- Works

void BlacksmithLaborManager::LoadFromServer(const AccountInfo& info) {
    for (const auto& [id, work] : info.BlacksmithWorkInfo)
        Enlist(work, Player().InventoryData->FindEquipmentItemWithHeroInventory(work.ItemInstanceID));
    RoomLabor::Blacksmith.InitializeLaborParty(BlacksmithWorkList);
}

Work BlacksmithLaborManager::CurrShowingWork() const {
    const auto found =
        std::ranges::find_if(BlacksmithWorkList, [](const Work& work) { return !work->Workers.IsEmpty(); });
    return found == BlacksmithWorkList.end() ? nullptr : *found;
}

Work BlacksmithLaborManager::Enlist(const ModifyWorkInfo& info, ItemPtr item) {
    const Work work = std::make_shared<BlacksmithLabor>();
    work->InstanceID = info.InstanceID;
    work->StartTime = info.StartTime;
    work->FinishTime = info.FinishTime;
    work->Workers = WorkerProcedure::Engage(info.WorkersID, HeroActionType::ItemModifying, info.InstanceID);
    work->WorkDurationInSecond = info.WorkDurationInSecond;
    work->WorkbenchIndex = info.WorkbenchIndex;
    work->TargetItem = std::move(item);
    work->ModifySpec = &Specs().ItemGenSpec->FindModifySpec(info.Rarity, info.IsHonor);
    BlacksmithWorkList.push_back(work);
    Game().BlacksmithWorkbenchManager->RegisterWork(work->WorkbenchIndex, work);
    return work;
}

void BlacksmithLaborManager::Discharge(const Work& work) {
    work->TargetItem->ModifyDone();
    Game().BlacksmithWorkbenchManager->DeregisterWork(work->WorkbenchIndex);
    WorkerProcedure::Release(work->Workers, HeroActionType::ItemModifying);
    RoomLabor::Blacksmith.CompleteLaborParty(work);
    std::erase(BlacksmithWorkList, work);
    MenuItemNewIconControlProcedure::RemoveWork(work->InstanceID);
}

void BlacksmithLaborManager::AddWork(const ItemPtr& targetItem, const WorkerList& workers, int workbenchIndex,
                                     Action callback) {
    const ModifyWorkBeginRequestInfo request{.IsEquipped = targetItem->OwnerHeroInstanceId != 0,
                                             .OwnerHeroId = targetItem->OwnerHeroInstanceId,
                                             .EquippedSlotIndex = targetItem->EquippedSlotIndex,
                                             .ItemInstanceID = targetItem->InstanceID,
                                             .OptionFixedStatus = targetItem->OptionFixed,
                                             .WorkbenchIndex = workbenchIndex,
                                             .WorkersID = WorkerProcedure::IdsOf(workers)};
    Game().Network().Item.ModifyBegin(request, [=](const ModifyWorkInfo& answer) {
        targetItem->ModifyBegin();
        const Work work = Player().BlacksmithLaborManager->Enlist(answer, targetItem);
        RoomLabor::Blacksmith.AddLaborParty(work);
        MenuItemNewIconControlProcedure::UpdateBlacksmithRoom();
        Player().MissionManager->AddMissionCount(QuestMissionTypes::EquipmentModificationPlayCount, 1);
        AccountProcedure::Pay(CostType::Gold, answer.UsedGold);
        for (const auto& [material, count] : work->ModifySpec->Materials)
            Player().InventoryData->RemoveMiscItem(material, count);
        AnalyticsEvent::ItemModified();
        callback();
    });
}

void BlacksmithLaborManager::CompleteWork(const Work& work, int gemCost, Action callback) {
    Game().Network().Item.ModifyDone(
        {work->InstanceID, gemCost}, [=](const ModifyWorkCompletePermitInfo& answer) {
            ItemInstance& item = *work->TargetItem;
            item.Options = answer.Modified->Options;
            item.OptionValues = answer.Modified->OptionValues;
            item.OptionFixed = answer.Modified->OptionFixed;
            Player().BlacksmithLaborManager->Discharge(work);
            Deeds::Tell({PubRareRequestMissionType::Blacksmith, BlacksmithWork::Modify});
            UiWinModifyItemOptionResult::Create(work->TargetItem, answer.OldOptionFixedInfo);
            AccountProcedure::Pay(CostType::Gem, answer.UsedGem);
            callback();
        });
}

void BlacksmithLaborManager::CancelWork(const Work& work, Action callback) {
    Game().Network().Item.ModifyCancel({work->InstanceID}, [=] {
        Player().BlacksmithLaborManager->Discharge(work);
        callback();
    });
}

// --- Benches

BlacksmithWorkbenchManager::~BlacksmithWorkbenchManager() {
    InnCustomManager::OnAddOrEnhanceLevelDone.Remove(following);
}

void BlacksmithWorkbenchManager::Init() {
    CheckWorkbenchCount();
    if (!following)
        following = InnCustomManager::OnAddOrEnhanceLevelDone += [this] { CheckWorkbenchCount(); };
}

void BlacksmithWorkbenchManager::CheckWorkbenchCount() {
    if (const auto floor = BlacksmithFloor())
        WorkBenchMaxCount = Specs().BlacksmithSpecManager->GetSpec(floor->Level).ConcurrentWorkLimit;
}

void BlacksmithWorkbenchManager::RegisterWork(int workbenchIndex, Work work) {
    if (!workBenches.try_emplace(workbenchIndex, std::move(work)).second)
        LoggerYelt::Error("Workbench is alredy occupied");
    if (workbenchIndex >= WorkBenchMaxCount)
        LoggerYelt::Error("WorkbenchIndex is over max value");
}

Work BlacksmithWorkbenchManager::GetWork(int workbenchIndex) const {
    const auto found = workBenches.find(workbenchIndex);
    return found == workBenches.end() ? nullptr : found->second;
}

} // namespace inn
