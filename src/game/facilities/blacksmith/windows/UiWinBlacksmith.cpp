#include "facilities/blacksmith/windows/UiWinBlacksmith.h"

#include "data/formulas/Blacksmith.h"
#include "engine/core/Bindable.h"
#include "facilities/blacksmith/ItemWorks.h"
#include "facilities/blacksmith/modification/UiWinItemModifyOption.h"
#include "facilities/blacksmith/windows/ReclassifyWindows.h"
#include "facilities/blacksmith/windows/UiWinItemCraft.h"
#include "facilities/blacksmith/windows/UiWinItemDisassemble.h"
#include "facilities/blacksmith/windows/UiWinItemReinforce.h"
#include "quests/main/ContentLocks.h"
#include "quests/main/MainQuestDialogProcedure.h"
#include "ui/controls/LayerTabController.h"
#include "ui/dialogs/UiWinMoreInfo.h"
#include "ui/windows/RoomWindows.h"
#include "ui/windows/UiWindowStack.h"

namespace inn {

BINDABLE(UiWinBlacksmith, UiWindow, TabController, CraftWin, ReinforceWin, DisassembleWin, ModifyWin,
         ReclassifyWin, MainTitleLabel, OnMoreInfoButtonClicked);

namespace {

using Tab = UiWinBlacksmith::TabList;

constexpr int IndexOf(Tab tab) { return static_cast<int>(tab); }

// The player is told so.
bool IsSecondGroupLocked() {
    return ContentUnlockConditionChecker::IsContentLocked(MainQuestLockContentType::BlackSmith_Evo_Mod, true);
}

} // namespace

Ref<UiWinBlacksmith> UiWinBlacksmith::Create(TabList selectedTab) {
    const auto window = Push<UiWinBlacksmith>("UI2/Window/Blacksmith/WinBlacksmith");
    window->Init(selectedTab);
    MainQuestDialogProcedure::ShowDialog(MainQuestDescType::QuestVisitBlacksmith);
    return window;
}

Ref<UiWinBlacksmith> UiWinBlacksmith::Create() {
    const auto window = Create(Tab::Craft);
    window->Show();
    return window;
}

Ref<UiWinBlacksmith> UiWinBlacksmith::CreateReinforceWinWith(const ItemPtr& item,
                                                             std::function<void()> callback) {
    const auto window = Create(Tab::Reinforce);
    window->ReinforceWin->SetPreSelectedItem(item, std::move(callback));
    window->Show();
    return window;
}

Ref<UiWinBlacksmith> UiWinBlacksmith::CreateCraftWith(const ItemPtr& item, std::function<void()> callback) {
    const auto window = Create(Tab::Craft);
    window->CraftWin->SetPreSelectedItem(item, std::move(callback));
    window->Show();
    return window;
}

void UiWinBlacksmith::Init(TabList selectedTab) {
    TabController->Initialize(IndexOf(Tab::TabBackward) + 1, IndexOf(selectedTab));
    TabController->SetTabButtonClickHandler(
        Bind(this, [this](LayerTab& tab) { OnTabSelected(static_cast<Tab>(tab.TabIndex)); }));
    SetNotiIcon();
    if (const auto floor = BlacksmithFloor())
        MainTitleLabel->Text = FloorTitle(*floor);
    OnTabSelected(selectedTab);
}

void UiWinBlacksmith::SetNotiIcon() {
    badges.FollowFinishedWork(*TabController, MenuItemType::Blacksmith,
                              {IndexOf(Tab::TabForward), IndexOf(Tab::Modify)});
    badges.FollowMainQuest(*TabController, PubRareRequestMissionType::Blacksmith,
                           {{BlacksmithWork::Craft, IndexOf(Tab::Craft)},
                            {BlacksmithWork::Reinforce, IndexOf(Tab::Reinforce)},
                            {BlacksmithWork::Modify, IndexOf(Tab::TabForward)},
                            {BlacksmithWork::Modify, IndexOf(Tab::Modify)}});
}

void UiWinBlacksmith::OnTabSelected(TabList selectedTab) {
    if (selectedTab == Tab::TabForward && IsSecondGroupLocked())
        return TabController->SetSelected(IndexOf(currentTab));

    CloseAllTabs();
    currentTab = selectedTab;
    switch (selectedTab) {
    case Tab::Craft: return CraftWin->Initialize();
    case Tab::Reinforce: return ReinforceWin->Initialize();
    case Tab::Disassemble: return DisassembleWin->Initialize();
    case Tab::TabForward: return GoTo(Tab::Modify);
    case Tab::Modify: return ModifyWin->Init();
    case Tab::Reclassify: return ReclassifyWin->Refresh();
    case Tab::Empty: return;
    case Tab::TabBackward: return GoTo(Tab::Craft);
    }
}

void UiWinBlacksmith::GoTo(TabList tab) {
    tab < Tab::Modify ? TabController->ShowGroup1() : TabController->ShowGroup2();
    TabController->SetSelected(IndexOf(tab));
    OnTabSelected(tab);
}

void UiWinBlacksmith::CloseAllTabs() {
    DisassembleWin->CloseTab();
    ReinforceWin->CloseTab();
    CraftWin->CloseTab();
    ModifyWin->ClearList();
    ReclassifyWin->CloseTab();
}

void UiWinBlacksmith::OnMoreInfoButtonClicked() {
    if (const auto floor = BlacksmithFloor())
        UiWinMoreInfo::Create(*floor);
}

// The gold shop leads to the slots of a hero, and those to the catalysts.
void UiWinBlacksmith::OnOpenEvent(bool isByRefresh) {
    if (isByRefresh)
        ReinforceWin->FollowRegrades();
}

void UiWinBlacksmith::OnClosingEvent() { Closing(); }

// A hero's details lead to a second one, which may have used up what the first one shows.
void UiWinBlacksmith::OnClosedEvent() {
    if (const auto first = WindowStack->FindWindow<UiWinBlacksmith>())
        first->OnTabSelected(first->currentTab);
}

} // namespace inn
