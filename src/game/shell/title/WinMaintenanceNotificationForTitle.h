// Says until when the server is closed, in large figures.
#pragma once

#include "engine/ui/Label.h"
#include "ui/windows/UiWindow.h"

namespace inn {

class WinMaintenanceNotificationForTitle : public UiWindow {
public:
    // In the device's time.
    static Ref<WinMaintenanceNotificationForTitle> Create(int hour, int minute);

    Ref<Label> MaintenanceTimeLabel;
};

} // namespace inn
