#include "arena/windows/PartySelections.h"

#include "app/GlobalObjectHolder.h"
#include "app/account/PlayerData.h"
#include "arena/ArenaProcedure.h"
#include "arena/ArenaSides.h"
#include "arena/Ladder.h"
#include "arena/honor/MatchingList.h"
#include "data/formulas/HonorSeasons.h"
#include "data/texts/ConstString.h"
#include "dungeons/modes/AutoRetryScenarioDungeonManager.h"
#include "engine/core/Bindable.h"
#include "heroes/HeroData.h"
#include "heroes/parties/FormationDataManager.h"
#include "heroes/parties/windows/FormationGrid.h"
#include "net/NetworkAPI.h"
#include "ui/dialogs/UiWinSimpleNotification.h"
#include "ui/windows/MainUiConnector.h"
#include "ui/windows/UiWindowStack.h"

namespace inn {

BINDABLE(LadderPartySelection, UIWinPopUpDungeonPartySelection);
BINDABLE(UIWinPopUpArenaPartySelection, LadderPartySelection, TicketValueLabel);
BINDABLE(UIWinPopUpHonorArenaPartySelection, LadderPartySelection);

static FormationDataManager& SavedParties() { return *Player().FormationDataManager; }

void LadderPartySelection::Init(const ArenaStatusInfo& statusInfo, std::int64_t recentPartyID) {
    info = statusInfo;
    PartyFormation->Clear();
    PartyButtonController->Init();
    PartyButtonController->OnPartyButtonClicked(SavedParties().partyList.IndexToShow(recentPartyID));
}

void LadderPartySelection::OnClickedEnterButton() {
    if (!ArenaSeason::IsOpenOrTell(info))
        return;
    if (enteredPartyList.empty())
        UiWinSimpleNotification::CreateA1(ConstString.UI_TrainingRoom_NoHeroSelected);
    else
        Enter();
}

ArenaPlayerInfo LadderPartySelection::PlayerSide() const {
    return ArenaPlayerInfoExtension::PlayerSide(
        enteredPartyList, {form->InstanceID, form->SpecID, form->HeroInstanceIDs()}, info.Rank, info.Score);
}

// --- The arena's

Ref<UIWinPopUpArenaPartySelection> UIWinPopUpArenaPartySelection::Create(const ArenaStatusInfo& statusInfo) {
    const auto window = Push<UIWinPopUpArenaPartySelection>("UI2/Window/Arena/WinPopUpArenaPartySelection");
    Game().CurrentBattleType = Ladder::Arena.Battle; // the power that it shows depends on that
    window->Init(statusInfo, SavedParties().RecentPartyIDOnBasicArena);
    window->SetHelpItemArea();
    if (Ladder::Arena.Tickets() < 1)
        window->TicketValueLabel->Tint = {1, 0, 0, 1};
    window->Show();
    return window;
}

void UIWinPopUpArenaPartySelection::Enter() {
    if (!Ladder::Arena.HasTicketOrOfferShop())
        return;
    const std::int64_t partyID = form->InstanceID;
    Game().Network().Party.UpdateRecentFormationOnBasicArena(
        partyID, [partyID] { SavedParties().SetRecentPartyIDOnBasicArena(partyID); });
    ArenaProcedure::EnterArenaProcess(info, PlayerSide(), false, selectedHelpItemIndex, false);
    SceneObjects().AutoRetryScenarioDungeonManager->HideAndDeactivate();
    MainUiConnector::Instance->WindowStack->CloseAllWindowStack();
}

// --- The honor arena's

Ref<UIWinPopUpHonorArenaPartySelection>
UIWinPopUpHonorArenaPartySelection::Create(const ArenaStatusInfo& statusInfo) {
    const auto window =
        Push<UIWinPopUpHonorArenaPartySelection>("UI2/Window/HonorArena/WinPopUpHonorArenaPartySelection");
    Game().CurrentBattleType = Ladder::Honor.Battle;
    window->honorArenaSeasonGrade = HonorSeason::GradeOf(statusInfo.HonorArenaSeasonIndex);
    window->Init(statusInfo, SavedParties().RecentPartyIDOnHonorArena);
    window->PartyFormation->SetBedroomBuffPresentationEnabled(false);
    window->Show();
    return window;
}

bool UIWinPopUpHonorArenaPartySelection::ValidatSesonGrade() const {
    return std::ranges::all_of(enteredPartyList, [this](const auto& hero) {
        return hero->HeroSpec->Grade == honorArenaSeasonGrade;
    });
}

void UIWinPopUpHonorArenaPartySelection::Enter() {
    if (!ValidatSesonGrade()) {
        UiWinSimpleNotification::CreateA1(ConstString.UI_HonorArena_GradeLimitedHeroInParty);
        return;
    }
    const std::int64_t partyID = form->InstanceID;
    Game().Network().Party.UpdateRecentFormationOnHonorArena(
        partyID, [partyID] { SavedParties().SetRecentPartyIDOnHonorArena(partyID); });
    UIWinPopUpHonorArenaMatchingList::AskAndCreate(info, PlayerSide(), selectedHelpItemIndex);
}

} // namespace inn
