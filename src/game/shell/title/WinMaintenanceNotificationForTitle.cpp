/*
 * Opens the window from its template and fills in the time before showing it.
 */
#include "shell/title/WinMaintenanceNotificationForTitle.h"

#include "engine/core/Bindable.h"
#include "foundation/text/Format.h"

namespace inn {

BINDABLE(WinMaintenanceNotificationForTitle, UiWindow, MaintenanceTimeLabel);

Ref<WinMaintenanceNotificationForTitle> WinMaintenanceNotificationForTitle::Create(int hour, int minute) {
    const auto window = Push<WinMaintenanceNotificationForTitle>(
        "UI2/Window/PopUp/TitleScene/WinMaintenanceNotificationForTitle");
    // Both numbers get two digits: hour 9 and minute 5 give "~ 09:05".
    window->MaintenanceTimeLabel->Text = Format("~ {0:00}:{1:00}", hour, minute);
    window->Show();
    return window;
}

} // namespace inn
