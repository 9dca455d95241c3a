#include "facilities/floors/windows/FloorRows.h"

#include "app/account/PlayerData.h"
#include "data/SpecManagers.h"
#include "data/constants/VornhollowConstants.h"
#include "data/formulas/Events.h"
#include "data/items/ItemGenSpecManager.h"
#include "data/rooms/RoomSpecs.h"
#include "data/tables/SpecItemStringNullChecker.h"
#include "data/texts/ConstString.h"
#include "data/texts/LangSpecManager.h"
#include "engine/core/Bindable.h"
#include "facilities/floors/FloorReinforce.h"
#include "facilities/floors/FloorTexts.h"
#include "facilities/floors/windows/FloorPopUps.h"
#include "facilities/floors/windows/FloorReinforceLevelUI.h"
#include "quests/main/MainQuestNotifyIcons.h"
#include "ui/controls/QuestNotiIconControl.h"
#include "ui/dialogs/UiWinSimpleNotification.h"
#include "ui/icons/StandardIconHolders.h"
#include "wire/Facilities.h"
#include "world/levels/LevelDataManager.h"
#include "world/levels/LevelTypeProcedure.h"

namespace inn {

BINDABLE(FloorFunctionListItem, BaseListItem, EnabledGroup, DisabledGroup, EnabledTitleLabel,
         DisabledTitleLabel, DisabledDescLabel, Icon, Functions, OnMoreInfoButtonClicked);
BINDABLE(FloorReinforceListItem, WorkRow, EnabledGroup, DisabledGroup, DisabledTitleLabel, DisabledDescLabel,
         Icon, TitleLabel, BeforeLabel, AfterLabel, StartButtonMainQuestNotiIcon, OnMoreInfoButtonClicked);

// --- What it does

void FloorFunctionListItem::OnSetItemData(int, ListEntry data) {
    floorType = data.As<LevelType>();
    Refresh();
}

void FloorFunctionListItem::Refresh() {
    const auto floor = Player().LevelManager->FindLevel(floorType);
    EnabledGroup->SetActive(floor != nullptr);
    DisabledGroup->SetActive(!floor);
    if (floor) {
        Icon->Name = LevelTypeProcedure::GetIconName(floorType);
        EnabledTitleLabel->Text = FloorTexts::NameAndLevel(floorType, floor->Level);
        Functions->SetDescAndValues(floorType, floor->Level);
    } else {
        DisabledTitleLabel->Text = FloorTexts::LockedName(floorType);
        DisabledDescLabel->Text = FloorTexts::HowToOpen(floorType);
    }
}

void FloorFunctionListItem::OnMoreInfoButtonClicked() { UiWinPopUpFloorInfo::Create(floorType); }

// --- Raising it

void FloorReinforceListItem::OnSetItemData(int, ListEntry data) {
    connectedLevelType = data.As<LevelType>();
    Refresh();
}

void FloorReinforceListItem::Refresh() {
    const InnManagementSpec* const current = FloorReinforce::GetCurrentReinforceSpec(connectedLevelType);
    const InnManagementSpec* const next = FloorReinforce::GetNextReinforceSpec(connectedLevelType);
    const bool isEnabled = current && FloorReinforce::IsReinforceable(next);
    EnabledGroup->SetActive(isEnabled);
    DisabledGroup->SetActive(!isEnabled);
    ShowIdle();
    if (!isEnabled)
        return ShowObstacle(current);

    ShowStep(*current, *next);
    if (const FloorReinforceStatusInfo* const status = FloorReinforce::FindStatus(connectedLevelType))
        ShowWork(FloorReinforce::TimeOf(*status), WorkerProcedure::Find(status->HeroIdList),
                 ConstString.UI_CompletedFloorReinforce);
    else
        ShowMaterials(*next);
    const bool isWanted =
        connectedLevelType == LevelType::InnOwnerRoom &&
        MainQuestNotifyIconChecker::NeedMainQuestNotification(
            PubRareRequestPlayType::InnSuccess, PubRareRequestMissionType::FloorReinforce, "InnOwnerRoom");
    isWanted ? StartButtonMainQuestNotiIcon->Show() : StartButtonMainQuestNotiIcon->Hide();
}

void FloorReinforceListItem::ShowObstacle(const InnManagementSpec* current) {
    if (!current) {
        DisabledTitleLabel->Text = FloorTexts::LockedName(connectedLevelType);
        DisabledDescLabel->Text = FloorTexts::HowToOpen(connectedLevelType);
        return;
    }
    DisabledTitleLabel->Text = FloorTexts::PlainNameAndLevel(connectedLevelType, current->Class);
    DisabledDescLabel->Text = current->Class == VornhollowConstants.FloorMaxLevel
                                  ? ConstString.UI_WaitForNextUpdate
                                  : ConstString.UI_FloorReinforce_LowInnOwnerRoomLevelMsg;
}

void FloorReinforceListItem::ShowStep(const InnManagementSpec& current, const InnManagementSpec& next) {
    Icon->Name = LevelTypeProcedure::GetIconName(connectedLevelType);
    TargetItemName->Text = FloorTexts::NameAndLevel(connectedLevelType, current.Class);
    TitleLabel->Text = SpecItemStringNullChecker::isNone(current.NextLevelStrUniqueName)
                           ? ""
                           : Specs().InnManagementLang->FindByName(current.NextLevelStrUniqueName);
    BeforeLabel->Text = FloorTexts::Summary(connectedLevelType, current.Class);
    AfterLabel->Text = FloorTexts::Summary(connectedLevelType, next.Class);
}

// In the builders' places.
void FloorReinforceListItem::ShowMaterials(const InnManagementSpec& next) {
    Workers->Owner().SetActive(true);
    Workers->ShowFirst(next.Materials.size());
    auto material = next.Materials.begin();
    for (const Ref<StandardIconHandler>& slot : Workers->Icons()) {
        if (material == next.Materials.end()) {
            slot->ClearAndShowBaseBackgroundImage();
            slot->HideAllContentsToMakeInvisibleIcon();
            continue;
        }
        slot->ShowContents();
        slot->UpdateFrom(Specs().ItemGenSpec->FindBaseSpec(material->MaterialItemIndex), material->Amount,
                         false);
        ++material;
    }
}

void FloorReinforceListItem::OnStartButtonClicked() {
    const InnManagementSpec* const next = FloorReinforce::GetNextReinforceSpec(connectedLevelType);
    if (FloorReinforce::IsReinforceable(next))
        UiWinFloorReinforceHeroSelection::Create(*next);
    else
        UiWinSimpleNotification::CreateA1(ConstString.UI_FloorReinforce_LowInnOwnerRoomLevelMsg);
}

void FloorReinforceListItem::OnCompleteButtonClicked() {
    CollectRaisedFloor(connectedLevelType, Bind(this, &FloorReinforceListItem::Refresh));
}

void FloorReinforceListItem::OnCancelButtonClicked() {
    const auto floor = Player().LevelManager->FindLevel(connectedLevelType);
    if (connectedLevelType == LevelType::InnOwnerRoom && floor->Level == 1) {
        UiWinSimpleNotification::CreateA1(ConstString.UI_FloorReinforceCannotBeCanceled);
        return;
    }
    const std::function<void()> refresh = Bind(this, &FloorReinforceListItem::Refresh);
    const auto whenCancelled = [floor, refresh] {
        FloorReinforceLevelUI::Of(*floor).Hide();
        refresh();
    };
    const LevelType type = connectedLevelType;
    ConfirmCancellation(
        FloorReinforce::TimeOf(*FloorReinforce::FindStatus(type)), ConstString.UI_InnCustomize_CancelBuildMsg,
        [type, whenCancelled] { FloorReinforce::CancelFloorReinforce(type, whenCancelled); },
        [type, refresh](int) { CollectRaisedFloor(type, refresh); });
}

void FloorReinforceListItem::OnMoreInfoButtonClicked() { UiWinPopUpFloorInfo::Create(connectedLevelType); }

} // namespace inn
