#include "shell/debug/MainDebugPanel.h"

#include "engine/core/Bindable.h"
#include "world/cameras/ResolutionSetting.h"

namespace inn {

BINDABLE(MainDebugPanel, Component);

void MainDebugPanel::OnStart() {
    ResolutionSetting::SetQuality(
        ResolutionSetting::StoredQuality().value_or(ResolutionSetting::ScreenResolutionOption));
    Owner().SetActive(false);
}

} // namespace inn
