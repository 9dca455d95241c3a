// One function for each kind of goal.
#include "tests/game/journeys/player/Innkeeper.h"

#include "app/GlobalObjectHolder.h"
#include "app/account/PlayerData.h"
#include "data/SpecManagers.h"
#include "data/items/ItemGenSpecManager.h"
#include "data/items/ItemInstance.h"
#include "data/rooms/ExplorationSpecManager.h"
#include "data/rooms/RecipeSpecManagers.h"
#include "data/rooms/RoomSpecs.h"
#include "data/stages/StageSpecManagers.h"
#include "facilities/blacksmith/modification/ModifyPickers.h"
#include "facilities/blacksmith/windows/UiWinBlacksmith.h"
#include "facilities/blacksmith/windows/UiWinItemCraft.h"
#include "facilities/broker/windows/UiWinMercenaryTrade.h"
#include "facilities/exploration/ExplorationView.h"
#include "facilities/exploration/UiExplorationMap.h"
#include "facilities/exploration/UiExplorationRegionSpot.h"
#include "facilities/floors/FloorReinforce.h"
#include "facilities/floors/windows/UiWinInnManagement.h"
#include "facilities/guests/GuestChoiceWindow.h"
#include "facilities/production/ProductionRoom.h"
#include "facilities/production/windows/ProductionWindow.h"
#include "facilities/production/windows/RecipeGrid.h"
#include "facilities/pub/emergency/EmergencyRequestController.h"
#include "heroes/HeroData.h"
#include "heroes/HeroDataManager.h"
#include "heroes/mascot/UIWinPopupAccountMascotSelection.h"
#include "heroes/training/windows/TrainingTab.h"
#include "items/ItemInventoryData.h"
#include "items/lists/HeroPicker.h"
#include "quests/main/MainQuestDataManager.h"
#include "ui/icons/StandardIconHandler.h"
#include "ui/icons/StandardIconHolders.h"
#include "ui/windows/MainUiConnector.h"
#include "world/actors/HeroActor.h"
#include "world/cameras/CameraManager.h"
#include "world/cameras/MainSceneCameraDragHandler.h"
#include "world/levels/LevelDataManager.h"
#include "world/population/InnHeroCountManager.h"
#include "world/scene/LevelActor.h"
#include "world/views/MainViewTargetGroupController.h"

namespace inn {

namespace {

constexpr int patience = 40; // tries at one goal, or battles for one material

MainQuestDataManager& Story() { return *Player().MainQuestDataManager; }

const StageSpec& StageNamed(std::string_view name) {
    return Specs().ScenarioDungeonStageSpec->FindByName(name);
}

// Pairs the two lists by position, so counts must be at least as long as items.
std::vector<ItemNeed> NeedsOf(const std::vector<int>& items, const std::vector<int>& counts) {
    std::vector<ItemNeed> needs;
    for (std::size_t at = 0; at < items.size(); ++at)
        needs.push_back({items[at], counts[at]});
    return needs;
}

// An entry may be null for a hero without an actor; Chase drops those.
std::vector<Ref<HeroActor>> HeroesInTheInn() {
    std::vector<Ref<HeroActor>> actors;
    for (const auto& hero : Player().HeroManager->AllHiredHeroes)
        actors.push_back(hero->Actor);
    return actors;
}

} // namespace

Innkeeper::Innkeeper() {
    Seed([](server::Account& account) { account.Attendance = {}; }); // as on every new account
}

const MainQuestSpec* Innkeeper::CurrentQuest() { return Story().CurrentQuestSpec(); }

int Innkeeper::Owned(int item) { return Player().InventoryData->GetMiscItemTotalCount(item); }

// There must be a current quest, since the pointer is followed unchecked. Chores come before the
// fights, and the stage that unlocks the quest is cleared before it is accepted.
void Innkeeper::PlayQuest() {
    const MainQuestSpec& quest = *CurrentQuest();
    SceneObjects().InnHeroCountManager->ResumeManager();
    DoChores();
    if (!MainQuestDataManager::IsActivated(quest))
        ClearWayTo(StageNamed(quest.RequestLevel));
    // Each round takes one step and looks again. A quest that is not running is accepted, also
    // when that happens in a later round; a running one is pursued. After 40 rounds without
    // reaching the goal the player gives up.
    for (int tries = 0; !Story().IsGoalReached(); ++tries) {
        if (tries == patience)
            GiveUp("The goal is not reached");
        Story().RunningQuestSpec() ? Pursue(quest) : Accept(quest);
    }
    Open("Inn", "Pub");
    Touch("OpenedGroup/CompleteButton");
    // Specs are compared by address. Both the next quest and null after the last one differ from
    // this one, so either ends the wait.
    DismissUntil([&] { return CurrentQuest() != &quest; });
    CloseWindows();
}

void Innkeeper::Accept(const MainQuestSpec& quest) {
    GoTo(ScreenType::Inn);
    AcceptMainQuest();
    FollowTutorials();
    // The emergency is faced at once, before PlayQuest looks at the goal again.
    if (quest.PlayingSpec)
        FaceEmergency(*quest.PlayingSpec);
}

// A quest asks either for a deed or for items. One call need not finish it, because PlayQuest
// calls again until the goal is reached.
void Innkeeper::Pursue(const MainQuestSpec& quest) {
    if (const PubActingRequestSpec* const deed = QuestGoals::DeedOf(quest))
        Do(*deed);
    else
        Bring(QuestGoals::NeedsOf(quest));
}

void Innkeeper::Do(const PubActingRequestSpec& deed) {
    using enum PubRareRequestMissionType;
    const std::string target = deed.MissionTarget;
    // Blacksmith and Training each cover several kinds of work, so the type alone does not decide
    // and the target has to match too. Types with a single kind of work are settled in the switch.
    const auto is = [&](PubRareRequestMissionType type, std::string_view work) {
        return deed.MissionType == type && target == work;
    };
    switch (deed.MissionType) {
    case Dungeon: return ClearWayTo(StageNamed(target));
    case DailyDungeon: return FightDaily();
    case PVP: return FightInArena();
    case UsePotion: return Repeat(true);
    case Exploration: return Explore(QuestGoals::SpotNumbered(target));
    case Restaurant: return Produce("Restaurant", Specs().RestaurantSpecManager->GetAllSpecs().front());
    case Alchemy: return Produce("AlchemyRoom", Specs().AlchemySpecManager->GetAllSpecs().front());
    case Bedroom: return Sleep();
    case FloorReinforce: return RaiseFloor(QuestGoals::FloorNamed(target));
    case ChangeMascot: return PutUpAnotherSign();
    case ReturnHero: return Trade();
    default: break;
    }
    // Both goals lead to the same function, as GrowStronger takes a step for heroes and pieces
    // alike.
    if (is(Blacksmith, "Reinforce") || is(Training, "Reinforce"))
        GrowStronger();
    else if (is(Blacksmith, "Craft"))
        Craft();
    else if (is(Blacksmith, "Modify"))
        Modify();
    else if (is(Training, "Training"))
        Train();
    else
        GiveUp("The player does not know how to do " + ToText(deed.MissionType) + " " + target);
}

// --- Things

void Innkeeper::Bring(const std::vector<ItemNeed>& needs) {
    // Cooks what the restaurant can make and leaves the rest to Gather. A dish with another reward
    // fails the loop condition at once and costs nothing. After 40 rounds cooking ends without an
    // error; if items are still lacking, Gather goes on with battles and throws when those do not
    // help.
    for (const auto [item, count] : needs)
        for (const RecipeSpec& dish : Specs().RestaurantSpecManager->GetAllSpecs())
            for (int tries = 0; dish.RewardItemIndex == item && Owned(item) < count && tries < patience;
                 ++tries)
                Produce("Restaurant", dish);
    Gather(needs);
}

void Innkeeper::Gather(const std::vector<ItemNeed>& needs) {
    // Tries are counted anew for each item, and an item already owned in sufficient number costs
    // no battle. With 2 owned of 5, battles go on until the count is 5 or 40 of them have been
    // fought.
    for (const auto [item, count] : needs)
        for (int tries = 0; Owned(item) < count; ++tries) {
            if (tries == patience)
                GiveUp(Format("So many battles have brought {0} of item {1}, not {2}", Owned(item), item,
                              count));
            Repeat();
        }
}

void Innkeeper::Gather(const MaterialColumns& costs) {
    Gather(NeedsOf(costs.AllMaterials(), costs.AllQuantities()));
}

// --- Work in the inn

void Innkeeper::ChooseWorkers() {
    // The window on top must contain a HeroPicker. Fighters are offered in their order until the
    // picker is full, which is asked before each tap, and those already chosen are not tapped
    // again.
    HeroPicker& picker = *TopWindow()->Owner().GetInChildren<HeroPicker>();
    for (const Hero& hero : Fighters())
        if (!picker.IsFullySelected() && !picker.Chosen().Contains(hero))
            TapEntry(*picker.Candidates, hero);
}

void Innkeeper::AwaitWork() {
    // Looks before the first wait, so finished work is collected at once. Each round puts the game
    // away for a quarter of an hour, and 4 * 24 = 96 rounds make a full day.
    for (int quarters = 0; !IsInReach("CompleteButton"); ++quarters) {
        if (quarters == 4 * 24)
            GiveUp("The work takes more than a day");
        Wait(0.25);
    }
    Touch("CompleteButton");
}

void Innkeeper::Produce(const char* room, const RecipeSpec& recipe) {
    // Comes before the room is opened, because gathering may lead into battles and away from its
    // window.
    Gather(recipe);
    Open("Inn", room);
    Touch("AvailableTab");
    RecipeGrid& grid = *Top<ProductionWindow>().AvailableList;
    const auto open = grid.Room().OpenRecipes();
    // The recipe is found by its address, so callers must pass the element of the spec table and
    // not a copy. A recipe that is not open yet gives a place equal to the size of the list.
    const auto place = static_cast<std::size_t>(std::ranges::find(open, &recipe) - open.begin());
    if (place == open.size())
        GiveUp(ProductNameOf(recipe) + " cannot be made yet");
    // The grid is filled row by row. If a row had 5 cells, place 12 would be row 12 / 5 = 2 and
    // cell 12 % 5 = 2, both counted from 0. The row is scrolled into view first, since its icons
    // are tapped directly.
    const Object& row = RowAt(*grid.Rows, static_cast<int>(place / RecipeRow::CellCount));
    Touch(*row.Get<RecipeRow>()->Cells->Icons().at(place % RecipeRow::CellCount));
    Touch("ProduceButton");
    ChooseWorkers();
    Touch("ConfirmButton");
    AwaitWork();
}

void Innkeeper::Sleep() {
    Open("Inn", "Bedroom");
    Touch("StartButton");
    // The first of the fighters is the guest, so there must be at least one.
    TapEntry(*Top<GuestChoiceWindow>().Candidates, Fighters().front());
    Touch("ConfirmButton");
    AwaitWork();
}

void Innkeeper::Train() {
    Open("Inn", "TrainingRoom");
    Touch("TrainingTabButton");
    Touch("StartButton");
    auto& trainees = *Top<UiWinPopUpSelectTrainee>().Candidates;
    // Takes whoever is listed first; the list must not be empty.
    TapEntry(trainees, trainees.IconDataList.front()->TargetData);
    Touch("ConfirmButton");
    AwaitWork();
}

void Innkeeper::Craft() {
    constexpr int plainRecipe = 7401;
    // The recipe is itself an item that has to be owned. Having it in the inventory is what allows
    // front() below to be called on the items found, and its materials are gathered separately.
    Gather({{plainRecipe, 1}});
    Gather(*Specs().ItemGenSpec->FindCraftSpec(plainRecipe));
    Open("Inn", "Blacksmith");
    TapEntry(*Top<UiWinBlacksmith>().CraftWin->Candidates,
             Player().InventoryData->FindMiscItems(plainRecipe).front());
    Touch("ConfirmButton");
    // Waits for the goal itself instead of a button to collect the work, unlike the other jobs
    // here.
    WatchUntil([] { return Story().IsGoalReached(); });
}

void Innkeeper::Modify() {
    Open("Inn", "Blacksmith");
    Touch("ForwardTab");
    Touch("StartButton");
    Touch("SelectEquipmentButton");
    auto& pieces = *Top<UiWinModifyItemTargetItemSelection>().Candidates;
    // Checked before back(), which needs at least one entry.
    if (pieces.IconDataList.empty())
        GiveUp("No piece has an option to modify");
    TapEntry(pieces, pieces.IconDataList.back()->TargetData);
    Touch("ConfirmButton");
    Touch("SelectHeroButton");
    // The same choice as for other work: the picker is taken from whichever window is on top, here
    // the one that SelectHeroButton opened.
    ChooseWorkers();
    Touch("ConfirmButton");
    Touch("ConfirmButton");
    AwaitWork();
}

void Innkeeper::RaiseFloor(LevelType floor) {
    // There must be a next step for this floor, since the pointer is followed unchecked.
    const InnManagementSpec& step = *FloorReinforce::GetNextReinforceSpec(floor);
    // A floor that cannot be raised yet is taken to wait for the innkeeper's own room, which is
    // raised by one step first, with its materials, workers and waiting. Then this call goes on
    // with the floor it was asked for.
    if (!FloorReinforce::IsReinforceable(&step))
        RaiseFloor(LevelType::InnOwnerRoom);
    const MainQuestSpec* const quest = CurrentQuest();
    const PubQuestItemRequestSpec* const plans = quest ? quest->QuestItemRequestSpec : nullptr;
    // A quest may name its own items for a floor, and these then replace the three columns of the
    // step. The floor is compared so that the innkeeper's room, when raised on the way, still uses
    // its own columns.
    if (plans && floor == QuestGoals::FloorNamed(plans->MissionTarget))
        Gather(NeedsOf(plans->QuestItemIDs, plans->QuestItemCounts));
    else
        Gather({{step.MaterialItemIndex1, step.MaterialItemAmount1},
                {step.MaterialItemIndex2, step.MaterialItemAmount2},
                {step.MaterialItemIndex3, step.MaterialItemAmount3}});

    Open("Inn", "Library");
    Touch("ReinforceTab");
    AdvenceListContent& rows = *Top<UiWinInnManagement>().ReinforceContentList;
    const List<LevelType> floors = rows.GetItemDataDirectly<LevelType>();
    // The position in the list's data is also the row index. The button is looked up inside that
    // row, since its name alone does not say which floor is meant.
    Touch(*RowAt(rows, std::ranges::find(floors, floor) - floors.begin()).Find("StartButton"));
    ChooseWorkers();
    Touch("ConfirmButton");
    AwaitWork();
}

void Innkeeper::PutUpAnotherSign() {
    Open("Inn", "Library");
    Touch("MascotButton");
    auto& faces = *Top<UIWinPopupAccountMascotSelection>().HeroController;
    // The sign has to change, so the one now checked is passed over. At least one other must be
    // listed, because the result is used without a test for the end.
    const auto other = std::ranges::find_if(faces.IconDataList, [](auto& face) { return !face->IsChecked; });
    TapEntry(faces, (*other)->TargetData);
    Touch("ConfirmButton");
}

// The least of those who never fight.
void Innkeeper::Trade() {
    Open("Management");
    Touch("HeroReturnButton");
    auto& heroes = *Top<UiWinMercenaryTrade>().HeroController;
    const std::vector<Hero> fighters = Fighters();
    // A copy, so that removing the fighters does not touch the player's own list of hired heroes.
    std::vector<Hero> spare = Player().HeroManager->AllHiredHeroes;
    std::erase_if(spare, [&](const Hero& hero) { return std::ranges::count(fighters, hero) > 0; });
    // The lowest grade goes, and among equals the first in the list. At least one hero must be
    // left over besides the fighters.
    TapEntry(heroes,
             *std::ranges::min_element(spare, {}, [](const Hero& hero) { return hero->HeroSpec->Grade; }));
    Touch("SendButton");
    Touch("OKButton");
    // Leaves the result window open; the next GoTo closes it.
    DismissUntil([this] { return IsOnTop<UiWinMercenaryTradeResult>(); });
}

// --- Outside

void Innkeeper::Explore(int spotIndex) {
    GoTo(ScreenType::Exploration);
    UiExplorationMap& map = *MainViewTargetGroupController::Instance->ExplorationView->Map;
    const UiExplorationRegionSpot& spot = *map.FindSpot(spotIndex);
    // Brings the spot into view before its flag is touched, as Touch itself does not scroll.
    map.ScrollTo(map.RegionMap->Owner().LocalPosition().y - PlaceOf(spot.Owner()).y);
    // Spots are numbered from 1 with three to a region. Spot 5 gives region (5 + 2) / 3 = 2 and
    // place (5 + 2) % 3 + 1 = 2, and spot 6 gives region 2 and place 3.
    const std::string name = Format("Region{0}Spot{1}", (spotIndex + 2) / 3, (spotIndex + 2) % 3 + 1);
    Touch((name + "FlagButton").c_str());
    Touch("PartyModifyButton");
    ChooseWorkers();
    Touch("RightButton");
    Touch("EnterButton");
    // The trip must have begun before the clock is moved, or the time would pass without it.
    WatchUntil([&] { return spot.CurrentState() == UiExplorationRegionSpot::State::OnGoing; });
    // Minutes become hours, and dividing by 60.0 keeps the fraction: 90 minutes are 1.5 hours.
    Wait(spot.TargetSpec().RunningTimeMin / 60.0);
    Touch((name + "ImmediateCompleteButton").c_str());
}

// --- Emergencies

void Innkeeper::FaceEmergency(const PubPlayingRequestSpec& emergency) {
    using enum PubEmergencyRequestMissionType;
    WatchUntil(EmergencyRequestController::IsRunning);
    // Each round taps once at most or turns the camera. Actors are fetched anew every time, since
    // they move, die or leave meanwhile. An invasion that is not there at the moment just costs a
    // round of waiting.
    while (EmergencyRequestController::IsRunning()) {
        if (emergency.MissionType == FixRoom)
            PumpBellows();
        else if (emergency.MissionType == TouchHero)
            Chase(HeroesInTheInn());
        else if (const auto invasion = EmergencyRequestController::Instance().Invasion)
            Chase(invasion->Monsters);
        Watch(0.3); // nobody taps faster
    }
}

void Innkeeper::LookAt(const std::shared_ptr<LevelData>& room) {
    MainUiConnector::Instance->CameraDragHandler->TriggerViewChangeToLevel(room, [] {});
    // Gives the camera time to arrive before anything is looked for on the screen.
    Watch(0.6);
}

void Innkeeper::PumpBellows() {
    const auto smithy = Player().LevelManager->FindLevel(LevelType::Blacksmith);
    const std::string bellows = smithy->LvRendering->Owner().Name() + "/Eyecandy3";
    // Out of reach, the bellows are only brought into view; the tap follows in a later round of
    // FaceEmergency.
    IsInReach(bellows) ? Tap(bellows.c_str()) : LookAt(smithy);
}

// Taps one who is seen clear of the bars, or else looks for one.
void Innkeeper::Chase(std::vector<Ref<HeroActor>> actors) {
    // The level is tested here because LookAt needs it below, and the null test must come first
    // for the others to be allowed.
    std::erase_if(actors, [](const auto& actor) {
        return !actor || !actor->AmIAlive || !actor->ContainingLevel || !actor->Status.IsPickable();
    });
    for (const Ref<HeroActor>& actor : actors) {
        const Vec2 seen(
            SceneObjects().CameraManager->InnCamera->ToViewport(actor->Position() + Vec3{0, 0.7f, 0}));
        // Turns viewport coordinates from 0 to 1 into view units around the centre, where taps are
        // placed. The middle (0.5, 0.5) becomes (0, 0), and on a view 640 wide x = 0.75 would
        // become 160.
        const Vec2 place = (seen - Vec2{0.5f, 0.5f}) * Vec2{ViewBase::Width, ViewBase::Height()};
        if (std::abs(place.x) < 260 && std::abs(place.y) < 420)
            return Tap(place);
    }
    // Nobody was within the middle of the screen, so the camera goes to the room of the last one
    // and the next round tries again.
    if (!actors.empty())
        LookAt(actors.back()->ContainingLevel);
}

} // namespace inn
