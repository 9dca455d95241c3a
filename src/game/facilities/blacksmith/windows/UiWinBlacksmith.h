// The window of the blacksmith's: five tabs in two groups, of which the main quest opens the second. Only the
// tab that is shown has its list built.
#pragma once

#include "engine/core/Bind.h"
#include "engine/ui/Label.h"
#include "items/Items.h"
#include "ui/windows/RoomWindows.h"
#include "ui/windows/UiWindow.h"

#include <functional>

namespace inn {

class LayerTabController;
class UiWinItemCraft;
class UiWinItemDisassemble;
class UiWinItemModifyOption;
class UiWinItemReclassify;
class UiWinItemReinforce;

class UiWinBlacksmith : public UiWindow {
public:
    NAMED_MEMBER_ENUM(TabList, Craft, Reinforce, Disassemble, TabForward, Modify, Reclassify, Empty,
                      TabBackward);

    static Ref<UiWinBlacksmith> Create();
    // With that item chosen. The callback hears of each success on that tab.
    static Ref<UiWinBlacksmith> CreateReinforceWinWith(const ItemPtr& item, std::function<void()> callback);
    static Ref<UiWinBlacksmith> CreateCraftWith(const ItemPtr& item, std::function<void()> callback);

    Ref<LayerTabController> TabController;
    Ref<UiWinItemCraft> CraftWin;
    Ref<UiWinItemReinforce> ReinforceWin;
    Ref<UiWinItemDisassemble> DisassembleWin;
    Ref<UiWinItemModifyOption> ModifyWin;
    Ref<UiWinItemReclassify> ReclassifyWin;
    Ref<Label> MainTitleLabel;

    Event<> Closing; // for a list of items below it, which any of its tabs may have outdated

    void OnTabSelected(TabList selectedTab);
    void OnMoreInfoButtonClicked();
    void OnOpenEvent(bool isByRefresh) override;
    void OnClosingEvent() override;
    void OnClosedEvent() override;

private:
    static Ref<UiWinBlacksmith> Create(TabList selectedTab); // not yet shown
    void Init(TabList selectedTab);
    void SetNotiIcon();
    void GoTo(TabList tab);
    void CloseAllTabs();

    TabList currentTab = TabList::Craft;
    TabBadges badges;
};

} // namespace inn
