/*
 * Takes a chosen party from the server's permit to a run being built. EnterDungeonRequest looks up
 * the stage's mode in a table of request functions; each sends its own request and, when let in,
 * hands a party ID and a stamina price to one shared callback. That callback creates the party,
 * passes it to DungeonEnter and then settles price, counts and help item. DungeonEnter marks the
 * heroes and starts a routine on the mode's controller, which waits for the view and then builds
 * the stage. RetryDungeon takes the same path with the saved recent party and leaves stamina and
 * room to CanRetryDungeon, which has to be asked first.
 */
#include "dungeons/entry/DungeonEntry.h"

#include "app/GlobalObjectHolder.h"
#include "app/Telling.h"
#include "app/account/AccountProcedure.h"
#include "app/account/Deeds.h"
#include "app/account/PlayerData.h"
#include "data/SpecManagers.h"
#include "data/items/ItemGenSpecManager.h"
#include "data/stages/DungeonMode.h"
#include "data/texts/ConstString.h"
#include "dungeons/infinite/InfiniteDungeonController.h"
#include "dungeons/modes/AutoRetryScenarioDungeonManager.h"
#include "dungeons/progress/StageProgress.h"
#include "dungeons/run/ModuleDungeonControllerBase.h"
#include "foundation/log/LoggerYelt.h"
#include "guild/raid/battle/GuildRaidDungeonController.h"
#include "heroes/HeroData.h"
#include "heroes/HeroDataManager.h"
#include "heroes/parties/FormationDataManager.h"
#include "heroes/parties/PartyDataManager.h"
#include "items/ItemInventoryData.h"
#include "net/NetworkAPI.h"
#include "quests/missions/MissionManager.h"
#include "quests/tutorial/TutorialManager.h"
#include "ui/dialogs/UiWinSimpleNotification.h"
#include "ui/dialogs/WinPopUp2C1.h"
#include "ui/windows/MainUiConnector.h"
#include "wire/Dungeons.h"
#include "world/views/MainViewTargetGroupController.h"

#include <algorithm>

namespace inn {

namespace {

using Members = List<std::int64_t>;
using Permitted = std::function<void(std::int64_t partyID, int stamina)>;

void CloseAllWindows() { MainUiConnector::Instance->WindowStack->CloseAllWindowStack(); }

// --- The requests

void EnterScenario(const DungeonEntry& entry, const Members& members, Permitted permitted) {
    // The price is the permit's UsedAP here, while the daily, guerrilla and raid requests charge
    // the stage's RequireActingpower.
    Game().Network().ScenarioDungeon.Enter(
        {entry.Stage.UniqueName, members, entry.IsInvokedFromTutorial, entry.HelpItemIndex},
        [=](const ScenarioDungeonEnterPermitInfo& permit) { permitted(permit.PartyID, permit.UsedAP); });
}

void EnterDaily(const DungeonEntry& entry, const Members& members, Permitted permitted) {
    // In the callback, stage refers to the spec itself and not to entry, so the reply may come
    // after the entry is gone.
    Game().Network().WeeklyDungeon.Enter(
        {entry.Stage.UniqueName, members, entry.HelpItemIndex},
        [=, &stage = entry.Stage](const WeeklyDungeonEnterPermitInfo& permit) {
            permitted(permit.PartyID, stage.RequireActingpower);
        });
}

// A refusal because the dungeon is not open only shows its text. The other two also carry leave,
// which reloads the event info and closes the windows, since the stage list behind them no longer
// holds.
FailoverActions TellGuerrillaRefusal(ServerFailureType failure) {
    const auto leave = [] {
        Player().AccountData.ReloadEventInfo();
        CloseAllWindows();
    };
    using enum ServerFailureType;
    return Telling(
        {{GuerrillaDungeon_NotOpenedDungeon, ConstString.UI_GuerrillaDungeonCannotEnter},
         {GuerrillaDungeon_ClearCountLimited, ConstString.UI_GuerrillaDungeon_ClearCountLimit, leave},
         {GuerrillaDungeon_NotOpenedEvent, ConstString.UI_Warning_ExpiredEventDungeon, leave}})(failure);
}

void EnterGuerrilla(const DungeonEntry& entry, const Members& members, Permitted permitted) {
    Game().Network().GuerrillaDungeon.Enter(
        {entry.Stage.UniqueName, members, entry.HelpItemIndex},
        [=, &stage = entry.Stage](const GuerrillaDungeonEnterPermitInfo& permit) {
            LoggerYelt::Log("Guerrilla dungeon enter : party id {0}", permit.PartyID);
            permitted(permit.PartyID, stage.RequireActingpower);
        },
        TellGuerrillaRefusal);
}

void EnterAdvent(const DungeonEntry& entry, const Members& members, Permitted permitted) {
    // The cast holds because modeEntries pairs this function with StageType::Advent alone; a row
    // for another type must not reuse it.
    const auto& stage = static_cast<const AdventDungeonStageSpec&>(entry.Stage);
    Game().Network().AdventDungeon.Enter(
        {stage.UniqueName, members, entry.IsUseTicket, entry.HelpItemIndex},
        [=, &stage, byTicket = entry.IsUseTicket](const AdventDungeonEnterPermitInfo& permit) {
            // An entry costs either tickets or stamina. For a stage with RequireActingpower 12, a
            // ticket entry uses RequireActingticket tickets and reports 0 stamina, and a plain one
            // reports 12. The flag is copied into the callback, so that entry is not read when the
            // reply arrives.
            if (byTicket)
                AccountData::UseAdventTicket(stage.RequireActingticket);
            permitted(permit.PartyID, byTicket ? 0 : stage.RequireActingpower);
        });
}

void EnterInfinite(const DungeonEntry& entry, const Members& members, Permitted permitted) {
    // The round and the heroes to skip waves come from the scene's handler and not from the entry,
    // so the handler must stand at the right round before the request. Stamina is reported as 0.
    const InfiniteDungeonController& climb = *SceneObjects().InfiniteDungeonBehaviourHandler;
    Game().Network().InfiniteDungeon.Enter(
        {entry.Stage.UniqueName, members, climb.GetSkipWaveHeroIds(), entry.HelpItemIndex, climb.Round},
        [=](const InfiniteDungeonEnterPermitInfo& permit) { permitted(permit.PartyID, 0); });
}

void EnterRaid(const DungeonEntry& entry, const Members& members, Permitted permitted) {
    GuildRaidDungeonController::RequestEntry(
        {entry.Stage.UniqueName, members, entry.HelpItemIndex},
        [=, &stage = entry.Stage](std::int64_t partyID) { permitted(partyID, stage.RequireActingpower); });
}

// One row for each mode. Request must call its last argument once the server agrees, with the
// stamina to charge, for nothing else starts the run.
struct ModeEntry {
    StageType Type;
    GameInstance::BattleType Battle;
    void (*Request)(const DungeonEntry&, const Members&, Permitted);
};

// Three modes have a row and still say Unknown, which is also what BattleTypeOf answers for a type
// without a row. Whether a mode can be entered here is therefore told by FindEntry, not by the
// battle type.
constexpr ModeEntry modeEntries[] = {
    {StageType::Scenario, GameInstance::BattleType::ScenarioDungeon, &EnterScenario},
    {StageType::Weekly, GameInstance::BattleType::WeeklyDungeon, &EnterDaily},
    {StageType::Guerrilla, GameInstance::BattleType::GuerrillaDungeon, &EnterGuerrilla},
    {StageType::Advent, GameInstance::BattleType::Unknown, &EnterAdvent},
    {StageType::Infinite, GameInstance::BattleType::Unknown, &EnterInfinite},
    {StageType::GuildRaid, GameInstance::BattleType::Unknown, &EnterRaid},
};

const ModeEntry* FindEntry(StageType type) {
    const auto found = std::ranges::find(modeEntries, type, &ModeEntry::Type);
    return found != std::end(modeEntries) ? found : nullptr;
}

// --- The start

void StartDungeonAndTerminateUI(const std::shared_ptr<PartyData>& party, bool isInvokedFromTutorial) {
    // The pop-up's condition holds this Ref too, as it is asked again after this function has
    // returned.
    const Ref controller(ModuleDungeonControllerBase::Of(party->TargetStageSpec->Type));
    constexpr float shortestWait = 0.5f;
    MainViewTargetGroupController::Instance->HideBottomMenu();
    // Created before the controller starts, so that the build is covered from its first step. The
    // condition turns true when the controller is no longer building.
    WinPopUp2C1::CreateC1WithoutTimer(
        ConstString.UI_ScenarioDungeon_EnterWaitTitle, ConstString.UI_ScenarioDungeon_EnterWatingMsg,
        ConstString.UI_ScenarioDungeon_EnterWatingDoneMsg,
        [controller] { return !controller->IsBuildingStage(); }, {}, shortestWait);
    controller->Start(controller->CreateDungeonAndAssignHeroes(party, isInvokedFromTutorial));
}

// A view that slides, or may not change, drops the request for the dungeon's: the run begins all the same.
Routine ShowViewAndStart(std::shared_ptr<PartyData> party, bool isInvokedFromTutorial) {
    // Party comes in by value, because the routine outlives the call that started it and must keep
    // the party alive across its waits.
    const Ref<MainViewTargetGroupController> views = MainViewTargetGroupController::Instance;
    const auto isAtRest = [views] { return !views->IsViewChanging(); };
    if (!TutorialManager::IsPlaying()) {
        // A request made during a slide would be lost, hence the first wait. The second lets the
        // change itself finish before the stage is built. In a tutorial both are skipped and the
        // view stays as it is.
        co_await Until(isAtRest);
        if (!ModuleDungeonControllerBase::IsWatched())
            views->ChangeViewTo(ScreenType::ScenarioDungeon);
        co_await Until(isAtRest);
    }
    StartDungeonAndTerminateUI(party, isInvokedFromTutorial);
}

} // namespace

GameInstance::BattleType DungeonEntry::BattleTypeOf(StageType type) {
    const ModeEntry* const entry = FindEntry(type);
    return entry ? entry->Battle : GameInstance::BattleType::Unknown;
}

// Throws for a mode without a row before anything is sent. After that nothing local changes until
// the permit arrives.
void DungeonEntry::EnterDungeonRequest() const {
    const DungeonMode& mode = DungeonMode::Of(Stage.Type);
    const ItemGenBaseSpec* const helpItem = Specs().ItemGenSpec->FindBaseSpec(HelpItemIndex);
    const ModeEntry* const entry = FindEntry(Stage.Type);
    if (!entry)
        throw std::invalid_argument("This mode has an entry of its own: " + ToText(Stage.Type));
    Members members = Empty;
    for (const auto& hero : Heroes)
        members.Add(hero->InstanceID);

    // The callback owns a copy of the entry, since the original may be a local that is gone by
    // then, as in RetryDungeon. The copy still refers to the same Stage.
    entry->Request(*this, members, [chosen = *this, &mode, helpItem](std::int64_t partyID, int stamina) {
        // Set before DungeonEnter, so that whatever the start of the run reads is already the new
        // type.
        Game().CurrentBattleType = BattleTypeOf(mode.Stage);
        DungeonEnter(Player().PartyManager->CreateParty(partyID, mode.Party, chosen.Heroes, &chosen.Stage, 0,
                                                        chosen.FormID, helpItem, mode.HasReserves()),
                     chosen.IsInvokedFromTutorial);
        if (mode.PlayCount)
            Player().MissionManager->AddMissionCount(*mode.PlayCount, 1);
        // The amount is what the mode's request function reported, so an infinite dungeon or an
        // advent ticket comes through here with 0.
        AccountProcedure::Pay(CostType::Stamina, stamina);
        Player().RecentlyEnteredDungeonDataManager->SetRecentlyEntered(chosen.Stage);
        // Without a help item the lookup gave null, and neither the inventory nor the mission is
        // touched. With one, a single piece is taken, and only after the permit.
        if (helpItem) {
            Player().InventoryData->RemoveMiscItem(chosen.HelpItemIndex, 1);
            Deeds::Tell({PubRareRequestMissionType::UsePotion, "Dungeon"});
        }
    });
}

// Shared by fresh entries and by runs taken up again, so it charges nothing. Every ID in the party
// must belong to a hero that the manager can find, as the result is used at once.
void DungeonEntry::DungeonEnter(const std::shared_ptr<PartyData>& party, bool isInvokedFromTutorial) {
    for (const std::int64_t id : party->HeroInstanceIdList)
        Player().HeroManager->FindById(id)->ActionType.AddActionType(HeroActionType::Dungeon);
    party->UpdateDungeonTime();
    CloseAllWindows();
    MainViewTargetGroupController::Instance->HideBottomMenu();
    ModuleDungeonControllerBase::Of(party->TargetStageSpec->Type)
        .Start(ShowViewAndStart(party, isInvokedFromTutorial));
}

// The first lack in the table decides the message, so missing stamina is told before a full
// inventory. Stamina equal to the price is enough: 10 for a price of 10 passes. An inventory at
// its size is full: 50 of 50 fails, 49 of 50 passes, so one free place in each is all that is
// asked.
bool DungeonEntry::CanRetryDungeon(const ScenarioDungeonStageSpec& stage) {
    const AccountData& account = Player().AccountData;
    const ItemInventoryData& inventory = *Player().InventoryData;
    const std::pair<bool, std::string_view> lacks[] = {
        {account.Stamina < stage.RequireActingpower, ConstString.UI_NotEnoughStaminaDesc},
        {std::ssize(inventory.MiscItemList) >= account.MiscItemInventorySize,
         ConstString.UI_NotEnoughMiscInventorySizeMsg},
        {std::ssize(inventory.EquipItemList) >= account.EquipItemInventorySize,
         ConstString.UI_NotEnoughEquipInventorySizeMsg},
    };
    for (const auto& [isLacking, message] : lacks)
        if (isLacking) {
            SceneObjects().AutoRetryScenarioDungeonManager->HideAndDeactivate();
            UiWinSimpleNotification::CreateA1(message);
            return false;
        }
    return true;
}

void DungeonEntry::RetryDungeon(const ScenarioDungeonStageSpec& stage) {
    const FormationDataManager& saved = *Player().FormationDataManager;
    const std::shared_ptr<Party> party = saved.partyList.FindByID(saved.RecentPartyID);
    if (!party || party->Heroes.Count() == 0) { // it was dissolved during the run
        SceneObjects().AutoRetryScenarioDungeonManager->HideAndDeactivate();
        UiWinSimpleNotification::CreateA1(ConstString.UI_TrainingRoom_NoHeroSelected);
        return;
    }
    // The ticket and help item keep their defaults, so a retry uses up neither.
    DungeonEntry entry{
        .Stage = stage, .FormID = party->InstanceID, .IsInvokedFromTutorial = TutorialManager::IsPlaying()};
    // Only the heroes are taken over; their cells are left out, as FormID leads to the formation.
    for (const auto& [cell, hero] : party->Heroes)
        entry.Heroes.push_back(hero);
    entry.EnterDungeonRequest();
}

} // namespace inn
