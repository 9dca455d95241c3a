// The ways into a fight and out of it. The heroes fight by themselves, with their skills on automatic.
#include "tests/game/journeys/player/Innkeeper.h"

#include "app/GameInstance.h"
#include "app/GlobalObjectHolder.h"
#include "app/account/PlayerData.h"
#include "arena/battle/ArenaBattleDungeonController.h"
#include "arena/windows/Results.h"
#include "data/SpecManagers.h"
#include "data/constants/VornhollowConstants.h"
#include "data/items/ItemInstance.h"
#include "data/stages/StageSpecManagers.h"
#include "dungeons/map/UiScenarioWorldMap.h"
#include "dungeons/progress/DungeonCalendars.h"
#include "dungeons/progress/StageProgress.h"
#include "dungeons/results/UiWinPopUpResultBase.h"
#include "dungeons/run/ModuleDungeonControllerBase.h"
#include "dungeons/selection/PartySelection.h"
#include "dungeons/selection/StageSelection.h"
#include "heroes/HeroData.h"
#include "heroes/HeroDataManager.h"
#include "heroes/parties/windows/FormationGrid.h"
#include "heroes/parties/windows/UIWinPopUpPartyModification.h"
#include "ui/icons/StandardIconHandler.h"
#include "ui/icons/StandardIconHolders.h"
#include "world/views/MainViewTargetGroupController.h"
#include "world/views/ScenarioDungeonView.h"

#include <map>

namespace inn {

namespace {

// Limit passed to the wait for the end of a fight, in the arena as well as on a listed stage.
constexpr double longestFight = 300; // seconds

// In the order in which they are played: the story has the easy ones.
std::vector<const ScenarioDungeonStageSpec*> Campaign() {
    std::vector<const ScenarioDungeonStageSpec*> stages;
    // The list holds pointers into the spec table, so a stage is recognised by its address.
    // Entries with a DungeonIndex of 0 or less stay out, because Fight uses the index minus one to
    // pick a flag on the map.
    for (const ScenarioDungeonStageSpec& stage : Specs().ScenarioDungeonStageSpec->GetAllSpecs())
        if (stage.DungeonIndex > 0)
            stages.push_back(&stage);
    // The sort has to be stable: it compares the difficulty alone, and stages of equal difficulty
    // must keep the order of the spec table.
    std::ranges::stable_sort(stages, {}, &ScenarioDungeonStageSpec::Difficulty);
    return stages;
}

// Takes a pointer so that it can serve directly as the predicate in NextStage.
bool IsCleared(const StageSpec* stage) { return Game().StageClearInfoManager->IsCleared(*stage); }

std::vector<std::shared_ptr<HeroData>> HeroesOn(FormationGrid& grid) {
    std::vector<std::shared_ptr<HeroData>> heroes;
    for (const Ref<StandardIconHandler>& cell : grid.Icons())
        if (cell->TargetHeroData())
            heroes.push_back(cell->TargetHeroData());
    return heroes;
}

} // namespace

// One hero for each class, the one with the highest battle power. Of two in the same class with
// 900 and 950, the second goes. On a tie the one listed first stays. The map sorts by class, so
// the party comes out in a fixed order.
std::vector<Innkeeper::Hero> Innkeeper::Fighters() {
    std::map<ClassType, Hero> strongest;
    // Looking up a new class creates an empty entry, which the test for !best fills at once; no
    // empty hero can reach the party.
    for (const Hero& hero : Player().HeroManager->AllHiredHeroes)
        if (Hero& best = strongest[hero->HeroSpec->HeroClassType];
            !best || hero->Parameters.BattlePower() > best->Parameters.BattlePower())
            best = hero;
    std::vector<Hero> party;
    for (const auto& [heroClass, hero] : strongest)
        party.push_back(hero);
    return party;
}

// --- The campaign

void Innkeeper::ClearWayTo(const StageSpec& goal) {
    // Stages already cleared are skipped, but the goal is fought even if it was won before. The
    // goal must be the spec from the table itself, since a copy would have another address and the
    // loop would run on through the whole campaign.
    for (const ScenarioDungeonStageSpec* const stage : Campaign()) {
        if (stage == &goal || !IsCleared(stage))
            Win(*stage);
        if (stage == &goal)
            return;
    }
}

void Innkeeper::Win(const ScenarioDungeonStageSpec& stage) {
    constexpr int patience = 8;
    // The first try goes without a tonic, the later ones with it. After the first defeat there are
    // chores but no repeats, after the second 2 repeats, after the third 4. The ninth defeat in a
    // row, with lost at 8, gives up.
    for (int lost = 0; !Fight(stage, lost > 0); ++lost) {
        if (lost == patience)
            GiveUp(Format("{0} is too hard", stage.UniqueName));
        for (int time = 0; time < 2 * lost; ++time)
            Repeat();
        DoChores();
        GrowStronger();
    }
}

void Innkeeper::Repeat(bool withTonic) {
    ++repeats;
    // The result is ignored, as the fight is for its gains. At least one stage must have been
    // cleared already.
    Fight(FurthestCleared(), withTonic);
}

const ScenarioDungeonStageSpec& Innkeeper::FurthestCleared(int highestLevel) {
    auto stages = Campaign();
    // What remains is still in campaign order, so the last entry is the furthest one. With cleared
    // stages of levels 10, 20 and 30 and a limit of 25, that is the one of level 20. The list must
    // not end up empty, or back() has nothing to return.
    std::erase_if(stages,
                  [=](const auto* stage) { return !IsCleared(stage) || stage->StageLevel > highestLevel; });
    return *stages.back();
}

const ScenarioDungeonStageSpec* Innkeeper::NextStage() {
    const auto stages = Campaign();
    // Finds the first gap in the campaign, even if later stages are cleared. Null means that none
    // is left.
    const auto next = std::ranges::find_if_not(stages, IsCleared);
    return next == stages.end() ? nullptr : *next;
}

bool Innkeeper::Fight(const ScenarioDungeonStageSpec& stage, bool withTonic) {
    // Resting comes first because it may close windows and let hours pass.
    Rest(stage.RequireActingpower);
    GoTo(ScreenType::ScenarioDungeon);
    // Dungeons count from 1 and flags from 0, so dungeon 3 has flag 2.
    Touch(*MainViewTargetGroupController::Instance->ScenarioDungeonView->WorldMap->DungeonFlags.at(
        stage.DungeonIndex - 1));
    Touch((ToText(stage.Difficulty) + "Sprite").c_str());
    const bool isWon = FightListed(stage, withTonic);
    // Only campaign fights enter this tally, by difficulty and dungeon. Daily fights call
    // FightListed directly and show up in the totals of Count alone.
    Tally& chapter = chapters[{stage.Difficulty, stage.DungeonIndex}];
    ++chapter.Fought;
    chapter.Lost += !isWon;
    return isWon;
}

// --- The other modes

void Innkeeper::FightDaily() {
    // The first entry of the day's list is taken as the easiest, so the list must not be empty.
    const StageSpec& easiest = *WeeklyDungeonDataManager::GetStageSpecsOfTheDay().front();
    Rest(easiest.RequireActingpower);
    GoTo(ScreenType::ScenarioDungeon);
    Touch("WeeklyButton");
    FightListed(easiest, false);
}

void Innkeeper::FightInArena() {
    GoTo(ScreenType::ScenarioDungeon);
    Touch("PvpButton");
    Touch("EnterButton");
    SendParty(false);
    const ArenaBattleDungeonController& arena = *SceneObjects().ArenaBattleDungeonBehaviourHandler;
    WatchUntil([&] { return arena.IsCurrentStageSetReadyForTutorial(); });
    FreeTheSkills(StageType::Pvp);
    // Either outcome ends the wait. The result window is awaited after both, but after a defeat
    // the way to it leads through the return button.
    WatchUntil([&] { return arena.IsStageCleared() || arena.AllPartyDied(); }, longestFight);
    Count(arena.IsStageCleared());
    if (arena.AllPartyDied())
        Touch("ReturnToInnButton");
    Await<LadderResultWindow>();
}

// --- Any fight

void Innkeeper::Rest(int stamina) {
    // Waits only for what is missing. Wait takes hours, hence the 60.0, which also keeps
    // fractions: 5 missing points at 6 minutes each make 0.5 hours.
    if (const int lacking = stamina - Player().AccountData.Stamina; lacking > 0) {
        CloseWindows();
        Wait(lacking * VornhollowConstants.StaminaSupplyIntervalMinutes / 60.0);
    }
}

bool Innkeeper::FightListed(const StageSpec& stage, bool withTonic) {
    AdvenceListContent& rows = *Top<StageSelectionWindow>().StageList;
    const auto stages = rows.GetItemDataDirectly<const StageSpec*>();
    // The position in the list's data is also the number of the row. The window's own target is
    // checked afterwards, so that a touch that missed does not start another stage.
    Touch(RowAt(rows, std::ranges::find(stages, &stage) - stages.begin()));
    if (Top<StageSelectionWindow>().Target() != &stage)
        GiveUp(Format("{0} cannot be chosen", stage.UniqueName));
    Touch("EnterButton");
    // While practice fights are due, heirs take the places of the fighters of their class.
    SendParty(withTonic, practice > 0 ? WithPupils() : Fighters());

    const ModuleDungeonControllerBase& run = ModuleDungeonControllerBase::Of(stage.Type);
    WatchUntil([&] { return run.IsCurrentStageSetReadyForTutorial(); });
    FreeTheSkills(stage.Type);
    WatchUntil([&] { return run.IsStageCleared || run.AllPartyDied; }, longestFight);
    // Read before the windows are closed, because the rest of the method depends on it.
    const bool isWon = run.IsStageCleared;
    Count(isWon);
    if (isWon)
        Await<UiWinPopUpResultBase>();
    else
        Touch("ReturnToInnButton");
    CloseWindows();
    return isWon;
}

void Innkeeper::SendParty(bool withTonic, const std::vector<Hero>& wanted) {
    const auto& selection = Await<UIWinPopUpDungeonPartySelection>();
    const std::vector<Hero> seated = HeroesOn(*selection.PartyFormation);
    const bool canRaiseFormation = isThorough && CanRaiseFormation();
    // The order of the seats does not matter, only who sits there. The settings are also opened
    // for a party that is already right if its formation can be raised; then the loops below tap
    // nobody.
    if (canRaiseFormation || !std::ranges::is_permutation(seated, wanted)) {
        Touch("PartySettingButton");
        if (canRaiseFormation)
            RaiseFormation();
        auto& heroes = *Top<UIWinPopUpPartyModification>().HeroController;
        // The first pass taps those who must leave, the second those who must join, so seats are
        // free before they are needed. With A, B, C seated and A, B, D wanted, it taps C and then
        // D.
        for (const auto& [these, notThose] : {std::pair(seated, wanted), {wanted, seated}})
            for (const Hero& hero : these)
                if (!std::ranges::count(notThose, hero))
                    TapEntry(heroes, hero);
        Touch("RightButton");
    }
    // Takes the first tonic that is in stock and stops, so at most one is used. Without any the
    // party goes all the same.
    for (const Ref<StandardIconHandler>& tonic : selection.HelpItemHolders->Icons())
        if (withTonic && tonic->TargetItemData() && Owned(tonic->TargetItemData()->BaseItemIndex) > 0) {
            Touch(*tonic);
            break;
        }
    Touch("EnterButton");
}

void Innkeeper::FreeTheSkills(StageType mode) {
    // The setting is kept for each mode. The mark is touched only while it is off, so later fights
    // leave it alone.
    if (!Player().AccountData.AutoSkillFlagManager.GetUseAutoSkillFlagByType(mode))
        Touch("AutoSkillMark");
}

void Innkeeper::Count(bool isWon) {
    ++battles;
    defeats += !isWon;
}

} // namespace inn
