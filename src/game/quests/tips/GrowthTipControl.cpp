#include "quests/tips/GrowthTipControl.h"

#include "engine/core/Bindable.h"
#include "engine/core/Engine.h"
#include "engine/core/Random.h"
#include "foundation/log/DebugQuorv.h"

#include <algorithm>

namespace inn {

BINDABLE(GrowthTipItem, Component, TipType, FocusImage, OnClickedSelf);
BINDABLE(GrowthTipDescPanel, Component, TipType);
BINDABLE(GrowthTipControl, Component);
BINDABLE(GrowthTipControlGenerator, Component);

void GrowthTipControlGenerator::OnCreate() {
    const auto control = Instantiate<GrowthTipControl>("UI2/Window/GrowthTip/GrowthTipControl", Owner());
    control->Init();
    control->SelectRandomItem();
}

void GrowthTipControl::Init() {
    ItemList = Owner().GetAllInChildren<GrowthTipItem>(Search::All);
    DescPanelList = Owner().GetAllInChildren<GrowthTipDescPanel>(Search::All);
    for (const Ref<GrowthTipItem>& item : ItemList) {
        item->OnItemClicked += Bind(this, &GrowthTipControl::OnItemClicked);
        item->FocusImage->SetActive(false);
    }
    for (const Ref<GrowthTipDescPanel>& panel : DescPanelList)
        panel->Owner().SetActive(false);
}

void GrowthTipControl::SelectRandomItem() {
    const int drawn = LooseRandom().Range(0, static_cast<int>(ItemList.size()) - 1);
    OnItemClicked(ItemList.at(static_cast<std::size_t>(drawn))->TipType);
}

void GrowthTipControl::OnItemClicked(GrowthTipType tipType) {
    DebugQuorv::Log("OnItemClicked : " + ToText(tipType));
    const auto isChosen = [tipType](const auto& part) { return part->TipType == tipType; };
    if (std::ranges::any_of(ItemList, isChosen))
        for (const Ref<GrowthTipItem>& item : ItemList)
            item->FocusImage->SetActive(isChosen(item));
    if (std::ranges::any_of(DescPanelList, isChosen))
        for (const Ref<GrowthTipDescPanel>& panel : DescPanelList)
            panel->Owner().SetActive(isChosen(panel));
}

} // namespace inn
