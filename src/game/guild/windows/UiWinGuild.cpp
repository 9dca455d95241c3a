#include "guild/windows/UiWinGuild.h"

#include "app/account/PlayerData.h"
#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "guild/GuildFailures.h"
#include "guild/floors/UiWinGuildReinforce.h"
#include "guild/joining/GuildLists.h"
#include "guild/joining/UiWinNoGuild.h"
#include "guild/windows/UiWinGuildInfo.h"
#include "guild/windows/UiWinGuildManage.h"
#include "ui/controls/LayerTabController.h"
#include "ui/dialogs/UiWinMoreInfo.h"

namespace inn {

BINDABLE(UiWinGuild, UiWindow, TabController, InfoPage, ReinforcePage, ManagePage, RankingPage,
         OnMoreInfoButtonClicked);

Ref<UiWinGuild> UiWinGuild::Create(const GuildRecord& guild) {
    constexpr int tabCount = 4;
    const auto window = Push<UiWinGuild>("UI2/Window/Guild/WinGuild");
    window->TabController->SetTabButtonClickHandler(
        [window](LayerTab& tab) { window->OnTabSelected(static_cast<TabList>(tab.TabIndex)); });
    window->TabController->Initialize(tabCount, 0);
    window->InfoPage->Initialize(guild);
    window->Show();
    return window;
}

void UiWinGuild::Open() {
    Player().GuildDataManager->Reload([](const GuildRecord& guild) {
        if (guild)
            Create(guild);
        else
            UiWinNoGuild::Create();
    });
}

void UiWinGuild::Reopen() {
    CloseAllWindows();
    Open();
}

void UiWinGuild::Explain() { UiWinMoreInfo::Create(ConstString.Guild, "Guild_Information"); }

void UiWinGuild::OnTabSelected(TabList tab) {
    const GuildRecord known = Player().GuildDataManager->Info();
    switch (currentTab = tab) {
    case TabList::Info: return ReloadGuild(*this, Bind(InfoPage.Get(), &UiWinGuildInfo::Initialize));
    case TabList::Reinforce:
        return ReloadGuild(*this, Bind(ReinforcePage.Get(), &UiWinGuildReinforce::Initialize));
    case TabList::Manage: return ManagePage->Initialize(known);
    case TabList::Ranking: return RankingPage->Initialize(known);
    }
}

void UiWinGuild::Refresh() {
    UiWindow::Refresh();
    OnTabSelected(currentTab);
}

} // namespace inn
