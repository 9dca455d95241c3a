#include "social/chat/windows/UIChatBlockController.h"

#include "engine/core/Bindable.h"

namespace inn {

BINDABLE(UIUserBlockWindow, Component);
BINDABLE(UIChatBlockController, Component, UserBlockWindow, OnUserBlockButtonClicked,
         OnUserBlockWindowCloseClicked);

} // namespace inn
