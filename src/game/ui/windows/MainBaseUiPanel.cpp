#include "ui/windows/MainBaseUiPanel.h"

#include "engine/core/Bindable.h"

namespace inn {

BINDABLE(MainBaseUiPanel, Component, PanelContents);

} // namespace inn
