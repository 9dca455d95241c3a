/*
 * Puts a set of tip buttons on its owner and shows the description that belongs to the chosen one.
 * The generator instantiates the control, then calls Init, which must come first since it fills
 * the lists that the choice reads. A click and the random first choice both end in OnItemClicked,
 * which matches buttons and panels by tip type.
 */
#include "quests/tips/GrowthTipControl.h"

#include "engine/core/Bindable.h"
#include "engine/core/Engine.h"
#include "engine/core/Random.h"
#include "foundation/log/DebugQuorv.h"

#include <algorithm>

namespace inn {

BINDABLE(GrowthTipItem, Component, TipType, Content, FocusImage, OnClickedSelf);
BINDABLE(GrowthTipDescPanel, Component, TipType);
BINDABLE(GrowthTipControl, Component, Tips, FirstAdvice);
BINDABLE(GrowthTipControlGenerator, Component);

void GrowthTipControlGenerator::OnCreate() {
    const auto control = Instantiate<GrowthTipControl>("UI2/Window/GrowthTip/GrowthTipControl", Owner());
    control->Init();
    control->SelectRandomItem();
}

void GrowthTipControl::Init() {
    ItemList = Owner().GetAllInChildren<GrowthTipItem>(Search::All);
    DescPanelList = Owner().GetAllInChildren<GrowthTipDescPanel>(Search::All);
    // The test also switches each button's object on or off, so locked ones leave the screen and
    // the list together.
    std::erase_if(ItemList, [](const Ref<GrowthTipItem>& item) {
        const bool isLocked = ContentUnlockConditionChecker::IsContentLocked(item->Content, false);
        item->Owner().SetActive(!isLocked);
        return isLocked;
    });
    Tips->SetActive(!ItemList.empty());
    FirstAdvice->SetActive(ItemList.empty());
    for (const Ref<GrowthTipItem>& item : ItemList) {
        item->OnItemClicked += Bind(this, &GrowthTipControl::OnItemClicked);
        item->FocusImage->SetActive(false);
    }
    for (const Ref<GrowthTipDescPanel>& panel : DescPanelList)
        panel->Owner().SetActive(false);
}

void GrowthTipControl::SelectRandomItem() {
    if (ItemList.empty())
        return;
    const int drawn = LooseRandom().Range(0, std::max(static_cast<int>(ItemList.size()) - 1, 1));
    // Takes the path of a click, so that focus and words are set alike.
    OnItemClicked(ItemList[static_cast<std::size_t>(drawn)]->TipType);
}

void GrowthTipControl::OnItemClicked(GrowthTipType tipType) {
    DebugQuorv::Log("OnItemClicked : " + ToText(tipType));
    const auto isChosen = [tipType](const auto& part) { return part->TipType == tipType; };
    // Focus and words are checked apart: a type with a button but no panel moves the focus and
    // leaves the old words.
    if (std::ranges::any_of(ItemList, isChosen))
        for (const Ref<GrowthTipItem>& item : ItemList)
            item->FocusImage->SetActive(isChosen(item));
    if (std::ranges::any_of(DescPanelList, isChosen))
        for (const Ref<GrowthTipDescPanel>& panel : DescPanelList)
            panel->Owner().SetActive(isChosen(panel));
}

} // namespace inn
