#include "ui/windows/MainUiConnector.h"

#include "engine/core/Bindable.h"

namespace inn {

BINDABLE(MainUiConnector, Component, WindowStack, UiRoot);

} // namespace inn
