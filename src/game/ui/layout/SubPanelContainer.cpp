/*
 * Stacks panels downwards from a running height, which clearing sets back to the initial offset.
 */
#include "ui/layout/SubPanelContainer.h"

#include "engine/core/Bindable.h"

namespace inn {

BINDABLE(SubPanelBase, Component, Height);
BINDABLE(SubPanelContainer, Component, ContentsBase, CurrentSubPanelHeight, InitialOffset);

void SubPanelContainer::AppendSubPanel(SubPanelBase& infoBase) {
    SubPanelList.emplace_back(infoBase);
    infoBase.Owner().SetParent(ContentsBase, Attach::ZeroPositionAndRotation);
    // Placed before the sum grows: from 0, heights 30 and 50 stand at 0 and -30, leaving 80.
    infoBase.Owner().SetLocalPosition({0, -CurrentSubPanelHeight, 0});
    CurrentSubPanelHeight += infoBase.Height;
}

void SubPanelContainer::ClearSubPanels() {
    CurrentSubPanelHeight = InitialOffset;
    for (const Ref<SubPanelBase>& panel : std::exchange(SubPanelList, {}))
        if (panel)
            panel->Owner().Destroy();
}

} // namespace inn
