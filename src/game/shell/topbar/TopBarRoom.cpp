/*
 * Each frame this puts the top bar one depth below its owner's window, so that the window stays
 * above the bar, and on destruction the bar goes back to 20.
 */
#include "shell/topbar/TopBarRoom.h"

#include "engine/core/Bindable.h"
#include "engine/core/Object.h"
#include "shell/topbar/MainTopPanel.h"
#include "ui/windows/UiWindow.h"

namespace inn {

BINDABLE(TopBarRoom, Component);

static constexpr int depthBehindWindows = 20; // as in the bar's template

void TopBarRoom::OnAfterUpdate() { SetDepth(Owner().Get<UiWindow>()->WindowDepth() - 1); }

void TopBarRoom::OnDestroy() { SetDepth(depthBehindWindows); }

void TopBarRoom::SetDepth(int depth) {
    // The bar may be missing, and then nothing is done.
    if (const Ref<MainTopPanel> bar = MainTopPanel::Instance)
        bar->Owner().Get<Panel>()->Depth = depth;
}

} // namespace inn
