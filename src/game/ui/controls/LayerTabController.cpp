#include "ui/controls/LayerTabController.h"

#include "engine/core/Bindable.h"

namespace inn {

BINDABLE(LayerTabController, Component, TabType, IgnoreClickedSelectedTabButton, TabGroup1, TabGroup2,
         OnButtonClicked_Close);

namespace {

Colour Rgb(int red, int green, int blue) {
    return {static_cast<float>(red) / 255, static_cast<float>(green) / 255, static_cast<float>(blue) / 255,
            1};
}

// The chosen tab, and the others.
const LayerTabConfiguration& LooksOf(LayerTabType type) {
    const Colour white, black = Rgb(0, 0, 0), grey = Rgb(160, 160, 160), silver = Rgb(202, 202, 202);
    static const std::map<LayerTabType, LayerTabConfiguration> looks{
        {LayerTabType::Inn,
         {{"ui_img_tab2", white, black, 30, {0, -7}}, {"ui_img_tab1", grey, black, 26, {0, -11}}}},
        {LayerTabType::Dungeon,
         {{"UI_Btn_TabMainTop_02", silver, black, 30, {0, 0}},
          {"UI_Btn_Tabside_02", silver, black, 26, {0, -12}}}},
        {LayerTabType::CashShop,
         {{"UI_Btn_TabCashShopTop_01", Rgb(255, 240, 171), Rgb(59, 32, 12), 30, {0, -10}},
          {"UI_Btn_CashShopTabside_01", Rgb(225, 188, 135), Rgb(66, 34, 14), 26, {0, -18}}}},
        {LayerTabType::New, {{.SpriteName = "UI_Btn_Green_02"}, {.SpriteName = "UI_Btn_Chatting_01"}}},
        {LayerTabType::InnerTab,
         {{"UI_img_lawtab1", white, black, 28, {0, -7}}, {"ui_img_lawtab2", grey, black, 24, {0, -7}}}},
    };
    return looks.at(type);
}

} // namespace

void LayerTabController::Initialize(int tabCount, int initialSelectedIndex) {
    if (tabCount > static_cast<int>(Tabs().size()))
        throw std::out_of_range(Owner().Name() + " has fewer than " + std::to_string(tabCount) + " tabs");
    for (const Ref<LayerTab>& tab : Tabs())
        tab->SetEnabled(tab->TabIndex < tabCount);
    SetSelected(initialSelectedIndex);
}

void LayerTabController::SetSelected(int tabIndex) {
    selectedTabIndex = tabIndex;
    // The old page goes first, so that the new one finds its room.
    for (const bool isChosen : {false, true})
        for (const Ref<LayerTab>& tab : Tabs())
            if ((tab->TabIndex == tabIndex) == isChosen)
                tab->SetSelected(tabIndex, LooksOf(TabType));
}

void LayerTabController::SetTabNameLabel(int tabIndex, std::string_view tabName) {
    Tab(tabIndex).SetTabNameLabel(tabName);
}

LayerTab& LayerTabController::Tab(int tabIndex) { return *Tabs().at(static_cast<std::size_t>(tabIndex)); }

void LayerTabController::OnButtonClicked_Tab(LayerTab& tab) {
    if (!tab.IsEnabled() || (tab.IsSelected() && IgnoreClickedSelectedTabButton))
        return;
    SetSelected(tab.TabIndex);
    if (onTab)
        onTab(tab);
}

void LayerTabController::OnButtonClicked_Close() {
    if (onClose)
        onClose();
}

const std::vector<Ref<LayerTab>>& LayerTabController::Tabs() {
    if (tabs.empty())
        for (const Ref<LayerTab>& tab : Owner().GetAllInChildren<LayerTab>(Search::All)) {
            tab->TabIndex = static_cast<int>(tabs.size());
            tabs.push_back(tab);
        }
    return tabs;
}

void LayerTabController::ShowGroup(int number) {
    for (const auto& [group, own] : {std::pair(TabGroup1, 1), {TabGroup2, 2}})
        if (group)
            group->SetActive(own == number);
}

} // namespace inn
