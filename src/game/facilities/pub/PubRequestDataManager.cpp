#include "facilities/pub/PubRequestDataManager.h"

#include "app/GlobalObjectHolder.h"
#include "app/Unanswered.h"
#include "app/account/AccountProcedure.h"
#include "app/account/PlayerData.h"
#include "app/time/TimeScaleController.h"
#include "data/SpecManagers.h"
#include "data/constants/VornhollowConstants.h"
#include "data/items/ItemDropSetSpecManager.h"
#include "data/quests/PubRequestSpecManager.h"
#include "data/rooms/ExplorationSpecManager.h"
#include "data/stages/StageSpecManagers.h"
#include "data/texts/ConstString.h"
#include "facilities/pub/emergency/EmergencyRequestProcedure.h"
#include "facilities/pub/windows/PubResultWindows.h"
#include "foundation/log/LoggerYelt.h"
#include "foundation/time/TimeManager.h"
#include "net/NetworkAPI.h"
#include "quests/QuestStanding.h"
#include "quests/banners/UiSysMsgRequestClear.h"
#include "quests/main/MainQuestDataManager.h"
#include "quests/main/MainQuestDialogProcedure.h"
#include "quests/missions/MissionManager.h"
#include "ui/menu/MainMenu.h"
#include "ui/windows/MainUiConnector.h"

#include <algorithm>
#include <stdexcept>

namespace inn {

namespace {

constexpr int secondsBeforeAskingAgain = 60;

template <class Row>
std::vector<const Row*> ThoseThatDrop(int item, std::span<const Row> rows, auto dropSetOf) {
    std::vector<const Row*> found;
    for (const Row& row : rows) {
        const ItemDropSetSpec* const drops = Specs().ItemDropSetManager->FindById(row.*dropSetOf);
        if (drops && std::ranges::count(drops->ItemIdList, item) > 0)
            found.push_back(&row);
    }
    return found;
}

} // namespace

// --- The list

void PubRequestDataManager::LoadFromServer(const AccountInfo& info) {
    const PubRequestInfo& pub = *info.PubRequestInfo;
    isLoaded = true;
    PubRequestRefreshed = info.PubRequestRefreshed;
    NextFreeCommissionTime = pub.NextFreeCommissionTime;
    CurrentCommissionList.clear();
    for (const auto& [id, specIndex] : pub.CurrentCommissionList)
        Offer(id, specIndex);
    for (const auto& commission : CurrentCommissionList) {
        if (const auto* const accepted = pub.PurchasedCommissionList.Find(commission->InstanceID)) {
            commission->IsPurchased = true;
            commission->RequestEndTime = accepted->RequestEndTime;
            commission->CurrentProgress = accepted->CurrentProgress;
        }
        commission->IsCompleted = pub.CompletedCommissionList.Contains(commission->InstanceID);
        commission->IsCanceled = pub.CanceledCommissionList.Contains(commission->InstanceID);
    }
    SetNewIcon();
}

void PubRequestDataManager::Offer(std::int64_t instanceID, int specIndex) {
    const PubRequestSpec* const spec = Specs().PubRequestSpecManager->FindRequestByIndex(specIndex);
    if (!spec)
        return LoggerYelt::Warning("The pub offers the commission {0}, which the table lacks.", specIndex);
    CurrentCommissionList.push_back(std::make_shared<PubRequest>(
        PubRequest{.InstanceID = instanceID, .Spec = spec, .RequestEndTime = TimeManager::Now()}));
}

std::shared_ptr<PubRequest> PubRequestDataManager::Find(std::int64_t instanceID) const {
    const auto found = std::ranges::find(CurrentCommissionList, instanceID, &PubRequest::InstanceID);
    return found == CurrentCommissionList.end() ? nullptr : *found;
}

bool PubRequestDataManager::CheckRequestCompleted(const PubRequestSpec* spec, int progress) {
    return MainQuestDataManager::CheckQuestCompleted(spec, progress);
}

bool PubRequestDataManager::OwesPay() const {
    return std::ranges::any_of(CurrentCommissionList, [](const auto& commission) {
        return commission->IsPurchased &&
               CheckRequestCompleted(commission->Spec, commission->CurrentProgress);
    });
}

void PubRequestDataManager::SetNewIcon() {
    if (!isLoaded)
        return;
    MainMenu& menu = *SceneObjects().InnBottomMenu;
    if (OwesPay())
        return menu.SetNewEvent(MenuItemType::Pub);

    MainQuestDataManager& mainQuest = *Player().MainQuestDataManager;
    if (!mainQuest.IsGoalReached())
        return menu.ClearNewEvent(MenuItemType::Pub);
    menu.SetNewEvent(MenuItemType::Pub);
    mainQuest.NotiIconController.ClearAll();
    MainQuestDialogProcedure::ShowDialog(MainQuestDescType::QuestConditionComplete);
}

// --- One commission

void PubRequestDataManager::StartCommission(const PubRequest& commission, CallbackDelegate<> callback) {
    const auto listed = Find(commission.InstanceID);
    if (!listed)
        return;
    const PubRequestSpec& spec = *listed->Spec;
    network.PubRequest.StartPubRequest(
        {listed->InstanceID, spec.Id, spec.RequestType, spec.RunningTime},
        Bind(this, [listed, &spec, callback = std::move(callback)](const StartPubRequestResultInfo&) {
            listed->IsPurchased = true;
            listed->IsCanceled = false;
            listed->RequestEndTime = TimeManager::Now().AddSeconds(spec.RunningTime);
            listed->CurrentProgress = 0;
            RefreshQuestPanel();
            if (spec.RequestType == PubRequestType::Playing) {
                MainUiConnector::Instance->WindowStack->CloseAllWindowStack();
                SceneObjects().TimeScaler->Clear();
                EmergencyRequestProcedure::Begin(spec, EmergencyRequestController::QuestType::PubRequest);
            }
            if (callback)
                callback();
        }));
}

void PubRequestDataManager::CompleteCommission(const PubRequest& commission, CallbackDelegate<> callback) {
    const auto listed = Find(commission.InstanceID);
    if (!listed)
        return;
    network.PubRequest.CompletePubRequest({listed->InstanceID},
                                          Bind(this, [this, listed, callback = std::move(callback)](
                                                         const CompletePubRequestResultInfo& result) {
                                              OnCompleted(*listed, result);
                                              if (callback)
                                                  callback();
                                          }));
}

void PubRequestDataManager::OnCompleted(PubRequest& commission, const CompletePubRequestResultInfo& result) {
    HandOverItems(QuestGoals::NeedsOf(*commission.Spec));
    commission.IsCompleted = true;
    commission.IsPurchased = false;
    const ItemList items = ReceiveItems(result.RewardItems);
    AccountProcedure::IncreaseGold(result.RewardGold, true);
    AccountProcedure::IncreaseGold(result.RewardBonusGold, true);
    UiWinPopUpPubSubQuestResult::Create(result, items);
    Player().MissionManager->AddMissionCount(QuestMissionTypes::CompletedPubRequestCount, 1);
    UiSysMsgRequestClear::CreateAndPushMessage(ConstString.UI_CompletedCommission);
    if (result.NextRequestInstanceID != 0) {
        std::erase(CurrentCommissionList, Find(commission.InstanceID));
        Offer(result.NextRequestInstanceID, result.NextRequestSpecIndex);
    }
    SetNewIcon();
    RefreshQuestPanel();
}

void PubRequestDataManager::CancelCommission(const PubRequest& commission, CallbackDelegate<> callback) {
    const auto listed = Find(commission.InstanceID);
    if (!listed)
        return;
    network.PubRequest.CancelPubRequest(
        {listed->InstanceID},
        Bind(this, [listed, callback = std::move(callback)](const CompletePubRequestResultInfo&) {
            listed->IsCanceled = true;
            listed->IsPurchased = false;
            RefreshQuestPanel();
            if (callback)
                callback();
        }));
}

// --- A new list

void PubRequestDataManager::RefreshCommissionList(int useGem, CallbackDelegate<PubRequestList> callback) {
    if (std::exchange(isRefreshing, true))
        return;
    const bool isPaid = useGem != 0;
    if (!isPaid)
        NextFreeCommissionTime = NextFreeCommissionTime.AddDays(1);
    const auto finish = [this, callback = std::move(callback)] {
        isRefreshing = false;
        if (callback)
            callback(CurrentCommissionList);
    };

    const auto unanswered = std::make_shared<Unanswered>();
    unanswered->Steps = Bind(this, [this, isPaid, finish, old = std::exchange(CurrentCommissionList, {})](
                                       ServerFailureType failure) {
        CurrentCommissionList = old;
        if (!isPaid)
            NextFreeCommissionTime = failure == ServerFailureType::PubRequest_AlreadyRefreshed
                                         ? std::max(NextFreeCommissionTime, TimeManager::GetMidnightOfToday())
                                         : TimeManager::Now().AddSeconds(secondsBeforeAskingAgain);
        finish();
    });
    network.PubRequest.RefreshPubRequest(
        {useGem},
        Bind(this,
             [this, isPaid, finish, unanswered](const RefreshPubRequestResultInfo& result) {
                 unanswered->Steps = {};
                 OnRefreshed(isPaid, result);
                 finish();
             }),
        [unanswered](ServerFailureType failure) {
            unanswered->LastFailure = failure;
            return FailoverActions::RunDefaultFailover;
        });
}

void PubRequestDataManager::OnRefreshed(bool isPaid, const RefreshPubRequestResultInfo& result) {
    for (const auto& [id, specIndex] : result.CommissionList)
        Offer(id, specIndex);
    PubRequestRefreshed = isPaid;
    if (isPaid)
        AccountProcedure::Pay(CostType::Gem, VornhollowConstants.PubRequestRefreshGemCost);
    if (EmergencyRequestController::Instance().CurrentQuestType() ==
        EmergencyRequestController::QuestType::PubRequest) {
        EmergencyRequestProcedure::KillAllMonsters();
        EmergencyRequestProcedure::ClearEmergencyRequest();
    }
    NextFreeCommissionTime = result.NextFreeCommissionTime;
    SetNewIcon();
    RefreshQuestPanel();
}

// --- The emergency

std::shared_ptr<PubRequest> PubRequestDataManager::CurrentEmergencyPubRequest() const {
    for (const auto& commission : CurrentCommissionList)
        if (commission->IsPurchased && commission->Spec->RequestType == PubRequestType::Playing)
            return commission;
    return {};
}

PubRequest& PubRequestDataManager::Emergency() const {
    const auto emergency = CurrentEmergencyPubRequest();
    if (!emergency)
        throw std::logic_error("No emergency has been accepted in the pub.");
    return *emergency;
}

void PubRequestDataManager::ClearCurrentProgress() {
    PubRequest& emergency = Emergency();
    emergency.IsPurchased = emergency.IsCompleted = false;
    emergency.CurrentProgress = 0;
}

// --- Where an item drops

std::vector<const ScenarioDungeonStageSpec*>
PubRequestDataManager::GetAllScenarioDungeonSpecs(int targetItemIndex) {
    return ThoseThatDrop(targetItemIndex, Specs().ScenarioDungeonStageSpec->GetAllSpecs(),
                         &ScenarioDungeonStageSpec::DropSetId);
}

std::vector<const ExplorationSpec*> PubRequestDataManager::GetAllExplorationSpecs(int targetItemIndex) {
    return ThoseThatDrop(targetItemIndex, Specs().ExplorationSpec->GetAllSpecs(),
                         &ExplorationSpec::DropSetID);
}

} // namespace inn
