/*
 * Ties a yes to the server's date, compared as year, month and day; once the date has changed, a
 * notice replaces the action.
 */
#include "ui/dialogs/IfStill.h"

#include "data/texts/ConstString.h"
#include "foundation/time/TimeManager.h"
#include "ui/dialogs/UiWinSimpleNotification.h"

namespace inn {

std::function<void()> IfStillToday(std::function<void()> yes) {
    return IfStill([] { return TimeManager::ServerNow().MakeYMD(); }, std::move(yes),
                   [] { UiWinSimpleNotification::CreateA1(ConstString.UI_MidnightHasPassed); });
}

} // namespace inn
