#include "facilities/pub/windows/UiWinPub.h"

#include "app/account/PlayerData.h"
#include "data/constants/VornhollowConstants.h"
#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "facilities/pub/windows/PubListItem.h"
#include "facilities/pub/windows/UiWinPubMainQuestController.h"
#include "foundation/time/TimeManager.h"
#include "items/payment/UiWinSimpleConfirmUse.h"
#include "quests/main/MainQuestDataManager.h"
#include "quests/main/MainQuestDialogProcedure.h"
#include "ui/dialogs/IfStill.h"
#include "ui/dialogs/UiWinMoreInfo.h"
#include "ui/dialogs/UiWinSimpleNotification.h"
#include "ui/texts/DurationUIProcedure.h"
#include "ui/windows/RoomWindows.h"
#include "world/levels/LevelDataManager.h"

#include <algorithm>

namespace inn {

BINDABLE(UiWinPub, UiWindow, MainTitleLabel, RemainTimeLabel, RefreshCostLabel, MainQuestController,
         PubRequestList, RefreshPubRequest, OnMoreInfoButtonClicked, OnClickedCloseButton);

namespace {

PubRequestDataManager& Pub() { return *Player().PubRequestDataManager; }
std::shared_ptr<LevelData> PubFloor() { return Player().LevelManager->FindLevel(LevelType::Pub); }

enum class Group { Ready, Offered, Running, Completed };

Group GroupOf(const PubRequest& commission) {
    if (commission.IsCompleted)
        return Group::Completed;
    if (PubRequestDataManager::CheckRequestCompleted(commission.Spec, commission.CurrentProgress))
        return Group::Ready;
    return commission.IsPurchased ? Group::Running : Group::Offered;
}

} // namespace

Ref<UiWinPub> UiWinPub::Create() {
    const auto window = Push<UiWinPub>("UI2/Window/Pub/WinPub");
    window->Init();
    MainQuestDialogProcedure::ShowDialog(MainQuestDescType::QuestVisitPub);
    window->Show();
    return window;
}

void UiWinPub::Init() {
    if (const auto floor = PubFloor())
        MainTitleLabel->Text = FloorTitle(*floor);
    RefreshCostLabel->Text = std::to_string(VornhollowConstants.PubRequestRefreshGemCost);
    UpdatePubList(Pub().CurrentCommissionList);
    MainQuestController->Init(Player().MainQuestDataManager->CurrentQuestSpec());
    Start(RefreshTimer());
}

void UiWinPub::UpdatePubList(const inn::PubRequestList& requestList) {
    List<PubListItem::Data> rows = Empty;
    for (const auto& commission : requestList)
        rows.Add({commission, Bind(this, &UiWinPub::RefreshItems)});
    std::ranges::sort(rows.Edit(), {}, [](const PubListItem::Data& row) {
        return std::pair(GroupOf(*row.Request), row.Request->Spec->Id);
    });
    PubRequestList->SetData(rows, true);
}

void UiWinPub::RefreshItems() {
    const auto& current = Pub().CurrentCommissionList;
    if (current.empty()) // a new list is on its way
        return;
    auto rows = PubRequestList->GetItemDataDirectly<PubListItem::Data>();
    for (PubListItem::Data& row : rows)
        if (std::ranges::find(current, row.Request) == current.end())
            row.Request = current.back();
    PubRequestList->SetData(rows, false);
}

// --- A new list

Routine UiWinPub::RefreshTimer() {
    for (;;) {
        const bool isDue = Pub().NextFreeCommissionTime <= TimeManager::Now();
        if (isDue && Pub().OwesPay()) {
            RemainTimeLabel->Text = ConstString.UI_PubPayWaits;
        } else {
            if (isDue)
                RefreshPubRequestForFree();
            RemainTimeLabel->Text = Format(
                ConstString.UI_MercenaryRefreshTimeLabel,
                DurationUIProcedure::GetTimeLeftLabel(Pub().NextFreeCommissionTime - TimeManager::Now()));
        }
        co_await RealSeconds(1);
    }
}

void UiWinPub::RefreshPubRequest() {
    if (Pub().OwesPay()) {
        UiWinSimpleNotification::CreateA1(ConstString.UI_PubPayWaits);
        return;
    }
    if (Pub().NextFreeCommissionTime <= TimeManager::Now())
        return RefreshPubRequestForFree();
    const int price = VornhollowConstants.PubRequestRefreshGemCost;
    UiWinSimpleConfirmUseGem::Create(price, Format(ConstString.UI_ConfirmGetNewCommissionWithUseGem, price),
                                     IfStillToday(Bind(this, [this, price] { AskForNewList(price); })));
}

void UiWinPub::AskForNewList(int gems) {
    Pub().RefreshCommissionList(gems, Bind(this, &UiWinPub::UpdatePubList));
}

void UiWinPub::OnMoreInfoButtonClicked() {
    if (const auto floor = PubFloor())
        UiWinMoreInfo::Create(*floor);
}

void UiWinPub::OnMainQuestClickedForTutorial() { MainQuestController->FakeStartForTutorial(); }

} // namespace inn
