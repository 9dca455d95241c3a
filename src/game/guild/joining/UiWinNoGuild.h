// Where a player without a guild finds or founds one.
#pragma once

#include "ui/windows/UiWindow.h"

namespace inn {

class LayerTabController;
class UiWinCreateGuild;
class UiWinGuildJoinManage;
class UiWinGuildRanking;
class UiWinSearchGuild;

class UiWinNoGuild : public UiWindow {
public:
    // The values count up from 0, so Ranking is 0, Search 1, Create 2 and Manage 3. Invalid comes
    // after the four pages as 4, and a tab put in between shifts the numbers of those behind it.
    enum class TabList { Ranking, Search, Create, Manage, Invalid };

    static Ref<UiWinNoGuild> Create();

    Ref<LayerTabController> TabController;
    Ref<UiWinGuildRanking> RankingPage;
    Ref<UiWinSearchGuild> SearchPage;
    Ref<UiWinCreateGuild> CreatePage;
    Ref<UiWinGuildJoinManage> RequestsPage;

    void OnTabSelected(TabList tab);
    void Refresh() override;
    void OnMoreInfoButtonClicked();

private:
    TabList currentTab = TabList::Ranking;
};

} // namespace inn
