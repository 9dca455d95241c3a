/*
 * Opens the guild raid's window and switches between its two pages. Create() first asks the server
 * whether the season is over; then it shows a notice, the window, or the introductory story
 * followed by the window. From there on currentTab records the chosen page, and selecting a tab or
 * refreshing the window refreshes that page alone.
 */
#include "guild/raid/UiWinGuildRaid.h"

#include "app/GameInstance.h"
#include "app/account/PlayerData.h"
#include "data/SpecManagers.h"
#include "data/presentation/StorySpecManagers.h"
#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "guild/GuildFailures.h"
#include "guild/raid/UiWinGuildRaidExplorationTab.h"
#include "guild/raid/boss/UiWinGuildRaidBossEliminateTab.h"
#include "net/NetworkAPI.h"
#include "quests/story/UiWinStoryPlayer.h"
#include "ui/controls/LayerTabController.h"
#include "ui/dialogs/UiWinMoreInfo.h"
#include "ui/dialogs/UiWinSimpleNotification.h"

namespace inn {

BINDABLE(UiWinGuildRaid, UiWindow, TabController, BossTab, ExploreTab, OnMoreInfoButtonClicked);

// Without a row for the guild raid the list is empty, and the story player is given no scripts.
static std::vector<const StoryScriptSpec*> Introduction() {
    const auto* const row = Specs().LockedContentSpecManager->GetSpecByType(ContentLockType::GuildRaid);
    if (!row)
        return {};
    return Specs().StoryScriptManager->GetScriptList(row->StoryScript, StoryEntryPoint::Beginning);
}

void UiWinGuildRaid::Create() {
    Game().Network().GuildRaid.IsMaintenanceTime([](bool isOver) {
        AccountData& account = Player().AccountData;
        if (isOver) {
            UiWinSimpleNotification::CreateA1(ConstString.UI_GuildRaidSeasonEnded, &CloseAllWindows);
        } else if (account.IsGuildRaidEntered) {
            CreateWindow();
        } else {
            // Set before the story begins, so the next call to Create() goes straight to the
            // window.
            account.SetGuildRaidEntered();
            UiWinStoryPlayer::Create(Introduction(), &CreateWindow, false);
        }
    });
}

Ref<UiWinGuildRaid> UiWinGuildRaid::CreateWindow() {
    const auto window = Push<UiWinGuildRaid>("UI2/Window/Guild/Raid/WinGuildRaid");
    window->TabController->SetTabButtonClickHandler(
        [window](LayerTab& tab) { window->OnTabSelected(static_cast<TabList>(tab.TabIndex)); });
    // Max is 2, the number of tabs. The 0 is the same tab as TabList::Boss, which the next line
    // loads, so the two must stay in step.
    window->TabController->Initialize(static_cast<int>(TabList::Max), 0);
    window->OnTabSelected(TabList::Boss);
    window->Show();
    return window;
}

void UiWinGuildRaid::OnTabSelected(TabList tab) {
    currentTab = tab;
    tab == TabList::Boss ? BossTab->Refresh() : ExploreTab->Refresh();
}

// Sets the controller's selection and then refreshes the page itself, as CreateWindow() does after
// Initialize().
void UiWinGuildRaid::SelectBossTab() {
    TabController->SetSelected(static_cast<int>(TabList::Boss));
    OnTabSelected(TabList::Boss);
}

void UiWinGuildRaid::Refresh() {
    UiWindow::Refresh();
    OnTabSelected(currentTab);
}

void UiWinGuildRaid::OnMoreInfoButtonClicked() {
    UiWinMoreInfo::Create(ConstString.BattleMenuName_GuildRaid, "GuildRaid");
}

} // namespace inn
