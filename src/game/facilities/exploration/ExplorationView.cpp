/*
 * Puts the exploration map into this view and hands vertical drags on to it; a drag that comes
 * before Init is dropped.
 */
#include "facilities/exploration/ExplorationView.h"

#include "engine/core/Bindable.h"
#include "engine/templates/Template.h"
#include "facilities/exploration/UiExplorationMap.h"

namespace inn {

BINDABLE(ExplorationView, ViewBase);

void ExplorationView::Init() {
    Map = Instantiate("UI2/Window/Exploration/ExplorationMap", Owner())->Get<UiExplorationMap>();
    Map->Init();
}

void ExplorationView::OnDragVerticalEvent(float value) {
    if (Map)
        Map->OnDragVerticalEvent(value);
}

} // namespace inn
