#include "ui/dialogs/WebPage.h"

#include "data/SpecManagers.h"
#include "data/texts/ConstStringDataSpecManager.h"
#include "engine/core/Engine.h"
#include "foundation/text/Format.h"
#include "ui/dialogs/UiWinSimpleNotification.h"

namespace inn {

void OpenWebPage(std::string_view address) {
    if (Engine::Current().Platform().Device->OpenAddress(address))
        return;
    const std::string words =
        Specs().ConstStringDataSpecManager->GetValue("UI_OpenPageInBrowser", Specs().Reader.Language);
    UiWinSimpleNotification::CreateA1(Format(words, address));
}

} // namespace inn
