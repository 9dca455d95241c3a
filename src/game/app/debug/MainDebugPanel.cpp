/*
 * Applies the stored resolution quality when it starts, then switches its own object off.
 */
#include "app/debug/MainDebugPanel.h"

#include "app/files/SettingHolder.h"
#include "engine/core/Bindable.h"
#include "ui/main/ResolutionSetting.h"

namespace inn {

BINDABLE(MainDebugPanel, Component);

void MainDebugPanel::OnStart() {
    const auto quality =
        static_cast<ResolutionOption>(SettingHolder::Instance->GetSettingValue(SettingTypes::Resolution));
    // The cast accepts any number, so one outside Low to High is replaced by
    // ScreenResolutionOption.
    const bool isKnown = quality >= ResolutionOption::Low && quality <= ResolutionOption::High;
    ResolutionSetting::SetQuality(isKnown ? quality : ResolutionSetting::ScreenResolutionOption);
    Owner().SetActive(false);
}

} // namespace inn
