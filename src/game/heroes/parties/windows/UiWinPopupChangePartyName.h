// Gives a saved party a name of up to 24 characters.
#pragma once

#include "engine/records/Text.h"
#include "engine/ui/TextInput.h"
#include "ui/windows/UiWindow.h"

#include <functional>
#include <memory>

namespace inn {

class Party;

class UiWinPopupChangePartyName : public UiWindow {
public:
    // With the name that the server has taken. Without a party nothing opens, and the name is missing.
    using Callback = std::function<void(const Text& name)>;
    static Ref<UiWinPopupChangePartyName> Create(std::shared_ptr<Party> activeParty, int partyIndex,
                                                 Callback callback);

    Ref<TextInput> UserNameInput;

    void OnClickConfirmButton();

private:
    std::shared_ptr<Party> activeParty;
    int activePartyIndex = -1;
    Callback callback;
};

} // namespace inn
