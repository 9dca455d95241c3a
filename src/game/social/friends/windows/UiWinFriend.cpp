/*
 * Opens the lobby's friends window and switches between its three pages. The friends are
 * synchronised first and the window is created in the callback, so the first page has its data
 * when Init selects it. Clicks on the tabs and the first selection both go through OnTabSelected,
 * which fills one page and empties the other two.
 */
#include "social/friends/windows/UiWinFriend.h"

#include "app/account/PlayerData.h"
#include "engine/core/Bindable.h"
#include "social/friends/windows/FriendTabs.h"
#include "ui/controls/LayerTabController.h"
#include "ui/dialogs/UiWinMoreInfo.h"
#include "ui/menu/MainMenu.h"
#include "ui/windows/MainUiConnector.h"
#include "ui/windows/RoomWindows.h"
#include "world/levels/LevelDataManager.h"

namespace inn {

BINDABLE(UiWinFriend, UiWindow, MainTitleLabel, TabController, FriendListTabController,
         FriendRequestTabController, FriendPrepareAcceptTabController, OnMoreInfoButtonClicked);

static std::shared_ptr<LevelData> Lobby() { return Player().LevelManager->FindLevel(LevelType::Lobby); }

void UiWinFriend::Create() {
    Player().AccountData.FriendSyncronizer.SyncToServer([] {
        const auto window = Push<UiWinFriend>("UI2/Window/Friend/WinFriend");
        window->Init();
        window->Show();
    });
}

void UiWinFriend::Init() {
    if (const auto lobby = Lobby())
        MainTitleLabel->Text = FloorTitle(*lobby);
    // Three tabs, beginning with the first. Their indexes are cast to TabList, so the tabs must
    // stand in the order of that enum.
    TabController->Initialize(3, 0);
    TabController->SetTabButtonClickHandler(
        Bind(this, [this](const LayerTab& tab) { OnTabSelected(static_cast<TabList>(tab.TabIndex)); }));
    OnTabSelected(TabList::FriendList);

    badges.FollowMainQuest(*TabController, PubRareRequestMissionType::SendFriendshipPoint, {{"None", 0}});
    badges.Hear(&MainMenu::OnNewEventCleared, Bind(this, [this](MenuItemType item) {
        if (item == MenuItemType::Lobby)
            TabController->Tab(0).ClearMainQuestNoti();
    }));
}

void UiWinFriend::OnTabSelected(TabList tab) {
    TabController->SetSelected(static_cast<int>(tab));
    // The pages share only the names Init and CloseTab, hence the generic parameter. For
    // FindFriend the search page is filled and the other two are emptied; choosing the open tab
    // again fills it anew.
    const auto turn = [tab](TabList own, auto& page) { tab == own ? page.Init() : page.CloseTab(); };
    turn(TabList::FriendList, *FriendListTabController);
    turn(TabList::FindFriend, *FriendRequestTabController);
    turn(TabList::PrepareAccept, *FriendPrepareAcceptTabController);
}

void UiWinFriend::OnMoreInfoButtonClicked() {
    if (const auto lobby = Lobby())
        UiWinMoreInfo::Create(*lobby);
}

} // namespace inn
