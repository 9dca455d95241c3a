// The guild raid's window, with the boss on one page and the exploration on the other. The page that is
// shown asks the server anew whenever the window comes to the top.
#pragma once

#include "ui/windows/UiWindow.h"

namespace inn {

class LayerTabController;
class UiWinGuildRaidBossEliminateTab;
class UiWinGuildRaidExplorationTab;

class UiWinGuildRaid : public UiWindow {
public:
    enum class TabList { Boss, Explore, Max };

    // Unless the season is over, and on the first visit after a story.
    static void Create();
    static Ref<UiWinGuildRaid> CreateWindow();

    Ref<LayerTabController> TabController;
    Ref<UiWinGuildRaidBossEliminateTab> BossTab;
    Ref<UiWinGuildRaidExplorationTab> ExploreTab;

    void SelectBossTab();
    void OnMoreInfoButtonClicked();
    void Refresh() override;

private:
    void OnTabSelected(TabList tab);

    TabList currentTab = TabList::Boss;
};

} // namespace inn
