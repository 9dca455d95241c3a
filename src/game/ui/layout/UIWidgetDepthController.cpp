/*
 * Records the widgets' depths once at the start. Later calls add the base to those records, not to
 * current depths, so repeated calls do not add up.
 */
#include "ui/layout/UIWidgetDepthController.h"

#include "engine/core/Bindable.h"

namespace inn {

BINDABLE(UIWidgetDepthController, Component, SetBaseDepth);

void UIWidgetDepthController::OnStart() {
    for (const Ref<Widget>& widget : Owner().GetAllInChildren<Widget>(Search::All))
        originalDepths.emplace_back(widget, widget->Depth);
}

void UIWidgetDepthController::SetBaseDepth(int baseDepth) {
    for (const auto& [widget, depth] : originalDepths)
        if (widget)
            widget->Depth = baseDepth + depth;
}

} // namespace inn
