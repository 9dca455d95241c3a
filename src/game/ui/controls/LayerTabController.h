// The row of tabs along the top of a window. It stands above its tabs in the tree, which count from
// 0 in their order there, and tells the window which was clicked.
//
//     Tabs->Initialize(3, 0);
//     Tabs->SetTabNameLabel(0, "Mail");
//     Tabs->SetTabButtonClickHandler(Bind(this, &UiWinMail::OnTab));
#pragma once

#include "ui/controls/LayerTab.h"

#include <functional>
#include <vector>

namespace inn {

NAMED_ENUM(LayerTabType, Inn, Dungeon, CashShop, New, InnerTab);

class LayerTabController : public Component {
public:
    using TabButtonClickedDelegate = std::function<void(LayerTab&)>;
    using CloseButtonClickedDelegate = std::function<void()>;

    LayerTabType TabType = LayerTabType::Inn;
    bool IgnoreClickedSelectedTabButton = true;
    // Two rows to choose from, for a window that has them.
    OptionalRef<Object> TabGroup1;
    OptionalRef<Object> TabGroup2;

    // Shows the first so many tabs, one of them chosen, and hides the others.
    void Initialize(int tabCount, int initialSelectedIndex);
    void SetSelected(int tabIndex); // none where no tab has that place
    int SelectedTabIndex() const { return selectedTabIndex; }
    void SetTabNameLabel(int tabIndex, std::string_view tabName);
    LayerTab& Tab(int tabIndex); // throws where there is none
    void ShowGroup1() { ShowGroup(1); }
    void ShowGroup2() { ShowGroup(2); }

    void SetTabButtonClickHandler(TabButtonClickedDelegate func) { onTab = std::move(func); }
    void OnButtonClicked_Tab(LayerTab& tab);
    void OnButtonClicked_Close();

    // --- Not used by the game yet
    void SetCloseButtonClickHandler(CloseButtonClickedDelegate func) { onClose = std::move(func); }

private:
    const std::vector<Ref<LayerTab>>& Tabs();
    void ShowGroup(int number);

    std::vector<Ref<LayerTab>> tabs; // found at first need
    int selectedTabIndex = -1;
    TabButtonClickedDelegate onTab;
    CloseButtonClickedDelegate onClose;
};

} // namespace inn
