/*
 * At the start and on each update, gives the target the root's width and its height cut to whole
 * units.
 */
#include "ui/layout/SetInvisibleWidgetSize.h"

#include "engine/core/Bindable.h"
#include "engine/ui/Root.h"

namespace inn {

BINDABLE(SetInvisibleWidgetSize, Component, TargetWidget);

void SetInvisibleWidgetSize::OnUpdate() {
    TargetWidget->Size = {Root::Width, std::trunc(Owner().GetInParents<Root>()->Height())};
}

} // namespace inn
