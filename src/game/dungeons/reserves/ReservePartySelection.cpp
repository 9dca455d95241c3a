#include "dungeons/reserves/ReservePartySelection.h"

#include "app/GameInstance.h"
#include "app/GlobalObjectHolder.h"
#include "app/account/PlayerData.h"
#include "data/texts/ConstString.h"
#include "dungeons/modes/AutoRetryScenarioDungeonManager.h"
#include "engine/core/Bindable.h"
#include "heroes/parties/FormationDataManager.h"
#include "net/NetworkAPI.h"
#include "ui/dialogs/UiWinSimpleNotification.h"
#include "ui/windows/UiWindowStack.h"

namespace inn {

BINDABLE(ReservePartySelection, UIWinPopUpDungeonPartySelection);

void ReservePartySelection::SelectRecentlyUsedFormation() {
    const FormationDataManager& saved = *Player().FormationDataManager;
    PartyButtonController->OnPartyButtonClicked(
        saved.infinitePartyList.IndexToShow(saved.RecentPartyIDOnInfinite));
}

void ReservePartySelection::OnEntryChecked() {
    if (form->HasStarter())
        OnClickedEnterButton();
    else
        UiWinSimpleNotification::CreateA1(ConstString.UI_InfiniteDungeon_NoStartUpHero);
}

void ReservePartySelection::EnterWithReserves() {
    SceneObjects().AutoRetryScenarioDungeonManager->HideAndDeactivate();
    const std::int64_t formID = form->InstanceID;
    Game().Network().InfiniteParty.UpdateRecentFormation(
        formID, [formID] { Player().FormationDataManager->SetRecentPartyIDOnInfinite(formID); });
    MakePartyControl()->EnterDungeonRequest(enteredPartyList, formID, false, selectedHelpItemIndex, false);
    WindowStack->CloseAllWindowStack();
}

} // namespace inn
