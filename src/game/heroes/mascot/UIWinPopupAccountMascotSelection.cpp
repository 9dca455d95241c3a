#include "heroes/mascot/UIWinPopupAccountMascotSelection.h"

#include "app/account/PlayerData.h"
#include "data/SpecManagers.h"
#include "data/heroes/HeroSpecManager.h"
#include "data/texts/ConstString.h"
#include "engine/core/Bindable.h"
#include "heroes/HeroData.h"
#include "heroes/HeroDataManager.h"
#include "items/lists/InventoryControllerHero.h"
#include "ui/dialogs/UiWinSimpleNotification.h"

#include <algorithm>

namespace inn {

BINDABLE(UIWinPopupAccountMascotSelection, UiWindow, HeroController, OnConfirmButtonClicked,
         OnCancelButtonClicked);

// Those that the tables no longer know are left out.
static HeroDataList UnlockedMascots() {
    HeroDataList mascots;
    const auto kinds = Specs().HeroSpec->HeroList();
    for (const auto& unlocked : Player().AccountData.AccountMascotUnlockState) {
        const auto& mascot = unlocked.second;
        // Both line and grade must match: an entry saved with grade 5 does not fall back to the
        // grade 4 spec of the same line.
        const auto kind = std::ranges::find_if(kinds, [&mascot](const HeroSpec& spec) {
            return spec.SetID == mascot.SetID && spec.Grade == mascot.Grade;
        });
        if (kind != kinds.end())
            mascots.push_back(HeroDataManager::CreateDummyHeroData(*kind, 1));
    }
    return mascots;
}

Ref<UIWinPopupAccountMascotSelection> UIWinPopupAccountMascotSelection::Create(CallbackDelegate callback) {
    const auto window =
        Push<UIWinPopupAccountMascotSelection>("UI2/Window/Account/WinPopupAccountMascotSelection");
    window->Init();
    window->callback = std::move(callback);
    window->Show();
    return window;
}

void UIWinPopupAccountMascotSelection::Init() {
    HeroController->ShowForMascot();
    HeroController->CreateListContents(UnlockedMascots(), {}, false, false, true);
    HeroController->Clicked +=
        Bind(this, [this](const HeroContext& entry, bool) { Select(entry->IsChecked ? nullptr : entry); });

    // This must follow CreateListContents, which supplies the entries. The match is on SetID
    // alone, so the present mascot's line is found even if its unlocked grade has changed since.
    // Without a match nothing is preselected.
    const auto& entries = HeroController->IconDataList;
    const auto lineOf = [](const HeroContext& entry) { return entry->TargetData->HeroSpec->SetID; };
    if (const auto present = std::ranges::find(entries, Player().AccountData.AccountMascot->SetID, lineOf);
        present != entries.end())
        Select(*present);
}

void UIWinPopupAccountMascotSelection::Select(HeroContext entry) {
    // The old icon is unmarked before the new one is stored, so at most one stays marked. Choosing
    // the same entry again leaves it marked, and null leaves none.
    if (selectedHeroIcon)
        selectedHeroIcon->SetChosen(false);
    selectedHeroIcon = std::move(entry);
    if (selectedHeroIcon)
        selectedHeroIcon->SetChosen(true);
}

void UIWinPopupAccountMascotSelection::OnConfirmButtonClicked() {
    if (!callback || !selectedHeroIcon) {
        UiWinSimpleNotification::CreateA1(ConstString.UI_TrainingRoom_NoHeroSelected);
        return;
    }
    callback(*selectedHeroIcon->TargetData);
    Hide();
}

} // namespace inn
