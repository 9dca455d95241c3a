/*
 * Asks the device to open the address, and falls back to a notice that contains it if the device
 * reports failure.
 */
#include "ui/dialogs/WebPage.h"

#include "data/texts/ConstString.h"
#include "engine/core/Engine.h"
#include "foundation/text/Format.h"
#include "ui/dialogs/UiWinSimpleNotification.h"

namespace inn {

void OpenWebPage(std::string_view address) {
    if (!Engine::Current().Platform().Device->OpenAddress(address))
        UiWinSimpleNotification::CreateA1(Format(ConstString.UI_OpenPageInBrowser, address));
}

} // namespace inn
