#include "guild/joining/UiWinNoGuild.h"

#include "app/account/PlayerData.h"
#include "engine/core/Bindable.h"
#include "guild/GuildWork.h"
#include "guild/joining/GuildLists.h"
#include "guild/joining/UiWinCreateGuild.h"
#include "guild/windows/UiWinGuild.h"
#include "heroes/HeroDataManager.h"
#include "ui/controls/LayerTabController.h"

namespace inn {

BINDABLE(UiWinNoGuild, UiWindow, TabController, RankingPage, SearchPage, CreatePage, RequestsPage,
         OnMoreInfoButtonClicked);

Ref<UiWinNoGuild> UiWinNoGuild::Create() {
    for (const auto& hero : Player().HeroManager->AllHiredHeroes)
        if (FloorWork.Holds(*hero))
            FloorWork.Release(*hero);
    const auto window = Push<UiWinNoGuild>("UI2/Window/Guild/WinNoGuild");
    window->TabController->SetTabButtonClickHandler(
        [window](LayerTab& tab) { window->OnTabSelected(static_cast<TabList>(tab.TabIndex)); });
    window->TabController->Initialize(static_cast<int>(TabList::Invalid), 0);
    window->OnTabSelected(TabList::Ranking);
    window->Show();
    return window;
}

void UiWinNoGuild::OnTabSelected(TabList tab) {
    switch (currentTab = tab) {
    case TabList::Ranking: return RankingPage->Initialize({});
    case TabList::Search: return SearchPage->Initialize();
    case TabList::Create: return CreatePage->Initialize();
    case TabList::Manage: return RequestsPage->Initialize();
    case TabList::Invalid: return;
    }
}

void UiWinNoGuild::Refresh() {
    UiWindow::Refresh();
    OnTabSelected(currentTab);
}

void UiWinNoGuild::OnMoreInfoButtonClicked() { UiWinGuild::Explain(); }

} // namespace inn
