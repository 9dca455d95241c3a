#include "heroes/parties/windows/UiWinPopupChangePartyName.h"

#include "app/GameInstance.h"
#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "foundation/text/Unicode.h"
#include "heroes/parties/Party.h"
#include "heroes/parties/windows/FormationTexts.h"
#include "net/NetworkAPI.h"

namespace inn {

BINDABLE(UiWinPopupChangePartyName, UiWindow, UserNameInput, OnClickConfirmButton);

Ref<UiWinPopupChangePartyName> UiWinPopupChangePartyName::Create(std::shared_ptr<Party> activeParty,
                                                                 int partyIndex, Callback callback) {
    if (!activeParty) {
        if (callback)
            callback({});
        return {};
    }
    const auto window = Push<UiWinPopupChangePartyName>("UI2/Window/Account/WinPopupChangePartyName");
    window->UserNameInput->Placeholder = ConstString.UI_PleaseInputName;
    window->UserNameInput->Value = activeParty->UserDefinedName.Value();
    window->activeParty = std::move(activeParty);
    window->activePartyIndex = partyIndex;
    window->callback = std::move(callback);
    window->Show();
    window->UserNameInput->Focus();
    return window;
}

void UiWinPopupChangePartyName::OnClickConfirmButton() {
    const std::string_view typed = Trim(UserNameInput->Value);
    const std::string name = typed.empty() ? DefaultPartyName(activePartyIndex) : std::string(typed);
    if (activeParty->UserDefinedName == name || ConstString.UI_PleaseInputName == name)
        return;
    Game().Network().Party.Rename(
        {.InstanceID = activeParty->InstanceID, .NewName = name},
        [name, party = activeParty, callback = callback, close = Bind(this, &UiWindow::Hide)] {
            party->UserDefinedName = name;
            if (callback)
                callback(name);
            close();
        });
}

} // namespace inn
