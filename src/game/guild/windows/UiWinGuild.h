// The window of a guild's members. Whenever it is on top again it shows its page anew, so whatever changes
// the guild from above it only has to say so.
#pragma once

#include "guild/GuildDataManager.h"
#include "ui/windows/UiWindow.h"

namespace inn {

class LayerTabController;
class UiWinGuildInfo;
class UiWinGuildManage;
class UiWinGuildRanking;
class UiWinGuildReinforce;

class UiWinGuild : public UiWindow {
public:
    enum class TabList { Info, Reinforce, Manage, Ranking };

    static Ref<UiWinGuild> Create(const GuildRecord& guild);
    // Asks the server, and opens this window or the one for players without a guild.
    static void Open();
    static void Reopen(); // in place of all windows
    static void Explain();

    Ref<LayerTabController> TabController;
    Ref<UiWinGuildInfo> InfoPage;
    Ref<UiWinGuildReinforce> ReinforcePage;
    Ref<UiWinGuildManage> ManagePage;
    Ref<UiWinGuildRanking> RankingPage;

    void OnTabSelected(TabList tab);
    void Refresh() override;
    void OnMoreInfoButtonClicked() { Explain(); }

private:
    TabList currentTab = TabList::Info;
};

} // namespace inn
