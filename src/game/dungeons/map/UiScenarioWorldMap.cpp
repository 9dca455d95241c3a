/*
 * Runs the scenario world map: the dungeon flags, the advent dungeon's place, the drifting clouds
 * and the tint that follows the time of day. Init shows the map and subscribes to advent phases,
 * while Refresh sets up the flags anew from the player's progress. A flag's Init must come before
 * its other methods, since they rely on the first stage it looks up. Clouds and tint then keep
 * themselves going through OnUpdate.
 */
#include "dungeons/map/UiScenarioWorldMap.h"

#include "app/GameInstance.h"
#include "app/account/PlayerData.h"
#include "data/SpecManagers.h"
#include "data/quests/AdventSpecManager.h"
#include "data/stages/StageSpecManagers.h"
#include "data/texts/ConstString.h"
#include "data/texts/LangSpecManager.h"
#include "dungeons/map/HonorWorldToggle.h"
#include "dungeons/progress/DungeonCalendars.h"
#include "dungeons/progress/StageLocks.h"
#include "dungeons/progress/StageProgress.h"
#include "dungeons/selection/StageSelection.h"
#include "engine/core/Bindable.h"
#include "engine/core/Engine.h"
#include "engine/core/Random.h"
#include "engine/core/Time.h"
#include "engine/ui/Panel.h"
#include "foundation/time/TimeManager.h"
#include "quests/main/MainQuestDataManager.h"
#include "quests/main/MainQuestProcedure.h"
#include "ui/controls/QuestNotiIconControl.h"
#include "ui/dialogs/UiWinSimpleNotification.h"

#include <algorithm>
#include <cmath>

namespace inn {

BINDABLE(UiScenarioDungeonFlag, Component, OpenedIcon, ClosedIcon, DungeonLabel, DungeonLabelBG,
         DungeonLabelBGDisabled, DungeonIndex, IsHonor, OnDungeonFlagClicked);
BINDABLE(UiScenarioWorldMapCloud, Component, Cloud);
BINDABLE(UiScenarioWorldMap, Component, DungeonFlags, HonorDungeonFlags, MainQuestNotis, Clouds,
         AdventDungeon, AdventDungeonSprite, AdventDungeonName, ToggleWorldControl);
BINDABLE(WorldMapTintController, Component, HonorWorldSprite, UpdateIntervalInSec);

// --- The map

void UiScenarioWorldMap::Init() {
    Show();
    ToggleWorldControl->Init();
    // Subscribed here and not in Show, where each further showing would add the handler once more.
    Game().AdventDungeonDataManager->PhaseBegun += Bind(this, &UiScenarioWorldMap::ShowAdvent);
}

void UiScenarioWorldMap::Show() {
    Refresh();
    Owner().SetActive(true);
    for (const Ref<UiScenarioWorldMapCloud>& cloud : Clouds)
        cloud->Init();
    ShowAdvent(Specs().AdventSpecManager->AdventDungeonStatus());
}

void UiScenarioWorldMap::ShowAdvent(AdventStatus status) {
    if (const AdventSpec* const advent = Specs().AdventSpecManager->CurrentSpec()) {
        AdventDungeonSprite->Name = advent->AdventStanceIcon;
        AdventDungeonName->Text = Specs().AdventLang->FindByName(advent->AdventStanceIconName);
    }
    // Having a current advent is not enough: its icon and name are filled in during other phases
    // too, but the place appears only in the Dungeon phase.
    AdventDungeon->SetActive(status == AdventStatus::Dungeon);
}

bool UiScenarioWorldMap::IsHonorWorld() const { return ToggleWorldControl->HonorWorld(); }

void UiScenarioWorldMap::Refresh() {
    for (const auto* const flags : {&DungeonFlags, &HonorDungeonFlags})
        for (const Ref<UiScenarioDungeonFlag>& flag : *flags)
            flag->Init();
}

void UiScenarioWorldMap::ShowMainQuestNotiIcon(int dungeonIndex) {
    // Dungeons beyond the last mark are passed over: with five marks, index 5 does nothing. The
    // index must not be negative.
    if (dungeonIndex < std::ssize(MainQuestNotis))
        MainQuestNotis[dungeonIndex]->Show();
}

void UiScenarioWorldMap::HideMainQuestNotiIcon(int dungeonIndex) {
    if (dungeonIndex < std::ssize(MainQuestNotis))
        MainQuestNotis[dungeonIndex]->Hide();
}

// --- A flag

void UiScenarioDungeonFlag::Init() {
    constexpr float dungeonLabelBGBaseWidth = 72;
    // The first easy stage stands for the whole dungeon, giving its name and whether it is open.
    // It must be set before IsOpened, which dereferences it, and at(0) throws for a DungeonIndex
    // without easy stages.
    firstStageSpec = Specs().ScenarioDungeonStageSpec->GetStageList(DungeonIndex, DifficultyType::Easy).at(0);
    OpenedIcon->SetActive(IsOpened());
    ClosedIcon->SetActive(!IsOpened());
    DungeonLabel->Text =
        IsHonor ? "" : Specs().LocationNameLangSpec->FindByName(firstStageSpec->DungeonUiNameId);
    // Has to follow the text, whose measured width is used: a name 100 wide gives both backgrounds
    // a width of 172.
    DungeonLabelBG->Size.x = DungeonLabelBGDisabled->Size.x =
        DungeonLabel->TextSize().x + dungeonLabelBGBaseWidth;
}

bool UiScenarioDungeonFlag::IsOpened() const {
    return Game().StageClearInfoManager->IsOpened(*firstStageSpec);
}

// The running quest's goal, the stage that the last victory has opened, or else that which was entered last.
const ScenarioDungeonStageSpec& UiScenarioDungeonFlag::StageToGoOnWith() const {
    const StageClearInfoManager& progress = *Game().StageClearInfoManager;
    const MainQuestDataManager& story = *Player().MainQuestDataManager;
    const MainQuestSpec* const quest = story.IsGoalReached() ? nullptr : story.RunningQuestSpec();
    const auto* const goal = quest ? QuestStageSpecSearchProcedure::FindStageOf(*quest) : nullptr;
    // The quest's goal counts only if it lies in this flag's dungeon and is already open;
    // otherwise the player's own progress decides.
    if (goal && goal->DungeonIndex == DungeonIndex && progress.IsOpened(*goal))
        return *goal;
    const ScenarioDungeonStageSpec& last = LastStage();
    const auto stages = Specs().ScenarioDungeonStageSpec->GetStageList(DungeonIndex, last.Difficulty);
    // Looks for the next stage by its index, within the difficulty entered last. After the final
    // stage nothing is found, so the end is checked before next is dereferenced.
    const auto next = std::ranges::find(stages, last.StageIndex + 1, &StageSpec::StageIndex);
    const bool isNew = next != stages.end() && progress.IsOpened(**next) && !progress.IsCleared(**next);
    // With stage 3 entered last and cleared, an open and uncleared stage 4 is offered. If 4 has
    // been cleared already, or 3 has not, it stays at 3.
    return isNew && progress.IsCleared(last) ? **next : last;
}

const ScenarioDungeonStageSpec& UiScenarioDungeonFlag::LastStage() const {
    const auto* const recent =
        Player().RecentlyEnteredDungeonDataManager->GetRecentlyEnteredScenarioDungeon(DungeonIndex);
    // A dungeon that has no recent entry starts from its first easy stage.
    return recent ? *recent : *firstStageSpec;
}

void UiScenarioDungeonFlag::OnDungeonFlagClicked() {
    if (IsOpened())
        UiWinPopUpScenarioStageSelection::Create(StageToGoOnWith());
    else
        UiWinSimpleNotification::CreateA1(ConstString.UI_ScenarioDungeon_WorldMapSealedTitle.Value(),
                                          std::string_view(StageLocks::WhyDungeonIsSealed(LastStage())));
}

// --- The sky

namespace {

constexpr int rightLimit = 360, upLimit = 300, downLimit = -450;

// The upper bound itself is never drawn: 30 and 50 give 49 at most, and 0 and 2 serve as a coin
// toss. The bounds must differ, or the remainder would divide by zero.
int RandomBetween(int least, int beyond) {
    return least + Engine::Current().SharedRandom().Next() % (beyond - least);
}

} // namespace

// The cloud's width is added on the left, so a cloud 200 wide may go as far as -560 but only to
// 360 on the right.
int UiScenarioWorldMapCloud::LeftLimit() const { return -rightLimit - static_cast<int>(Cloud->Size.x); }

void UiScenarioWorldMapCloud::PlaceAt(int x) {
    Owner().SetLocalPosition({x, RandomBetween(downLimit, upLimit), 0});
}

void UiScenarioWorldMapCloud::Init() {
    movesRight = RandomBetween(0, 2) == 1;
    speed = static_cast<float>(RandomBetween(30, 50));
    // The first place is anywhere across the sky, so that it is not empty at the start; later
    // entries begin at an edge.
    PlaceAt(RandomBetween(LeftLimit(), rightLimit));
}

void UiScenarioWorldMapCloud::OnUpdate() {
    const Vec3 place = Owner().LocalPosition() + Vec3((movesRight ? speed : -speed) * Time().Delta(), 0, 0);
    Owner().SetLocalPosition(place);
    if (place.x >= static_cast<float>(LeftLimit()) && place.x <= rightLimit)
        return;
    movesRight = RandomBetween(0, 2) == 1;
    // Past either limit the cloud is used again with a new direction, height and speed. It enters
    // at the edge it moves away from, so the next step takes it inwards.
    PlaceAt(movesRight ? LeftLimit() : rightLimit);
    speed = static_cast<float>(RandomBetween(10, 50));
}

void WorldMapTintController::RefreshTintColor() {
    lastUpdateTime = TimeManager::Now();
    // The day is counted in UTC, whatever the player's time zone. Midnight gives a share of 0 and
    // full alpha, 6:00 gives 0.25 and alpha 0.5, noon gives alpha 0, and by 18:00 it is back at
    // 0.5.
    const double shareOfDay = UTCDateTime::Now().TimeOfDay().TotalDays();
    HonorWorldSprite->Alpha = static_cast<float>(std::abs(1 - 2 * shareOfDay));
}

void WorldMapTintController::OnUpdate() {
    // Only whole seconds count, and they must exceed the interval: with an interval of 60 the tint
    // is renewed once 61 seconds have passed.
    if (std::floor((TimeManager::Now() - lastUpdateTime).TotalSeconds()) > UpdateIntervalInSec)
        RefreshTintColor();
}

} // namespace inn
