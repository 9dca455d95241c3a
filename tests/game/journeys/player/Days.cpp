// Life after the story: what is left to fight for, and who is taught meanwhile.
#include "tests/game/journeys/player/Innkeeper.h"

#include "app/account/PlayerData.h"
#include "data/SpecManagers.h"
#include "data/formulas/Exploration.h"
#include "data/rooms/ExplorationSpecManager.h"
#include "data/rooms/RoomSpecs.h"
#include "data/stages/StageSpecs.h"
#include "facilities/floors/FloorReinforce.h"
#include "foundation/time/TimeManager.h"
#include "heroes/HeroData.h"
#include "heroes/HeroDataManager.h"
#include "heroes/training/windows/TrainingTab.h"
#include "heroes/training/windows/UiWinTrainingRoom.h"

#include <algorithm>
#include <functional>

namespace inn {

void Innkeeper::PlayDay() {
    constexpr int visits = 4, twoHoursAway = 6, eightHoursAway = 9;
    const UTCDateTime morning = TimeManager::Now();
    // Pupils who have finished are fetched first, so that they can be dressed, evolved and taken
    // along. They are sent away again only after the fights, because Heirs passes over heroes who
    // are busy.
    for (int visit = 1; visit <= visits; ++visit) {
        CollectPupils();
        EnlargeTrainingRoom();
        DoChores();
        GrowStronger();
        FightOn();
        SendPupilsToTheScarecrows();
        const int trip = visit < visits ? twoHoursAway : eightHoursAway;
        if (CanPayTrip(trip)) {
            const Spending noted(*this, "trips");
            Explore(trip);
        } else {
            // Without the wages the same time passes at home, so the day keeps its rhythm and
            // stamina can still recover.
            Wait(Specs().ExplorationSpec->GetSpec(trip).RunningTimeMin / 60.0);
        }
    }
    // Fills the day up to 24 hours: if 15 have passed, it waits 9. A day that ran longer gets no
    // wait.
    if (const double left = 24 - (TimeManager::Now() - morning).TotalHours(); left > 0)
        Wait(left);
}

bool Innkeeper::CanPayTrip(int spot) const {
    const ExplorationSpec& trip = Specs().ExplorationSpec->GetSpec(spot);
    const int wages = CommonCalculator::ExplorationGoldCost(trip, std::ssize(Fighters()), 1);
    // Measured against the spare gold, so a trip cannot eat up what is saved for an evolution.
    return SpareGold() >= wages;
}

void Innkeeper::FightOn() {
    constexpr int enoughForOneVisit = 10;
    for (int fought = 0; fought < enoughForOneVisit; ++fought) {
        const ScenarioDungeonStageSpec* const next = NextStage();
        // The story goes on unless practice is due. Once all stages are cleared, practice is all
        // that is left.
        const ScenarioDungeonStageSpec& stage = next && practice == 0 ? *next : StageForPractice();
        // Ends the visit here, as Fight would otherwise rest until there is enough stamina.
        if (Player().AccountData.Stamina < stage.RequireActingpower)
            return;
        const bool isWon = Fight(stage);
        if (practice > 0) {
            --practice;
        } else if (isWon) {
            lostInARow = 0;
        } else {
            // Each further defeat asks for more practice: 3 fights, then 6, then 9, until a story
            // stage is won. Practice fights change only this count, whatever their result, and
            // what is left carries over to the next visit.
            practice = 3 * ++lostInARow;
            DoChores();
            GrowStronger();
        }
    }
}

// One that is surely won; with pupils the others have to win it for them.
const ScenarioDungeonStageSpec& Innkeeper::StageForPractice() {
    const auto weakest =
        std::ranges::min(Fighters(), {}, [](const Hero& hero) { return hero->CurrentLevel; });
    // With a weakest fighter of level 30, stages up to level 38 are allowed, or up to 29 when
    // there are heirs to carry.
    return FurthestCleared(weakest->CurrentLevel + (Heirs().empty() ? 8 : -1));
}

std::vector<Innkeeper::Hero> Innkeeper::Heirs() {
    std::vector<Hero> heirs;
    for (const Hero& elder : Fighters()) {
        Hero heir = elder;
        // Looks for the best idle hero of the same class, by grade first and level second: grade 4
        // at level 1 beats grade 3 at level 40. The elder is the starting point, so without a
        // better one it stays.
        for (const Hero& hero : Player().HeroManager->AllHiredHeroes)
            if (hero->HeroSpec->HeroClassType == elder->HeroSpec->HeroClassType &&
                hero->ActionType.IsActionType(HeroActionType::DoNothing) &&
                std::pair(hero->HeroSpec->Grade, hero->CurrentLevel) >
                    std::pair(heir->HeroSpec->Grade, heir->CurrentLevel))
                heir = hero;
        // A higher level alone does not make an heir; the grade must be higher.
        if (heir->HeroSpec->Grade > elder->HeroSpec->Grade)
            heirs.push_back(heir);
    }
    // Highest grade first, so that WithPupils drops the lowest when it has to cut.
    std::ranges::stable_sort(heirs, std::greater(), [](const Hero& heir) { return heir->HeroSpec->Grade; });
    return heirs;
}

std::vector<Innkeeper::Hero> Innkeeper::WithPupils(std::size_t most) {
    std::vector<Hero> party = Fighters(), pupils = Heirs();
    pupils.resize(std::min(pupils.size(), most));
    // Both lists have at most one hero for each class, so each pupil replaces exactly one elder
    // and the party keeps its size.
    for (const Hero& pupil : pupils)
        for (Hero& elder : party)
            if (elder->HeroSpec->HeroClassType == pupil->HeroSpec->HeroClassType)
                elder = pupil;
    return party;
}

void Innkeeper::CollectPupils() {
    Open("Inn", "TrainingRoom");
    Touch("TrainingTabButton");
    // One round for each finished pupil. The result has to be closed before the next button can be
    // looked for.
    while (IsInReach("CompleteButton")) {
        Touch("CompleteButton");
        BackTo<UiWinTrainingRoom>();
    }
}

// Materials are not sought for it.
void Innkeeper::EnlargeTrainingRoom() {
    for (const LevelType floor : {LevelType::InnOwnerRoom, LevelType::TrainingRoom}) {
        const InnManagementSpec* const step = FloorReinforce::GetNextReinforceSpec(floor);
        // The step is tested before it is dereferenced. The spare gold is read again for the
        // second floor, after the first may have been paid.
        if (FloorReinforce::IsReinforceable(step) && FloorReinforce::IsAllMaterialSatisfy(*step) &&
            SpareGold() > 10000)
            RaiseFloor(floor);
    }
}

void Innkeeper::SendPupilsToTheScarecrows() {
    Open("Inn", "TrainingRoom");
    Touch("TrainingTabButton");
    // The conditions are checked anew for each pupil, since every start may use up a place and
    // gold. Heirs are sorted by grade, so the highest ones get the free places first.
    for (const Hero& pupil : Heirs())
        if (!pupil->IsMaxLevelReached() && IsInReach("StartButton") && SpareGold() > 10000) {
            const Spending noted(*this, "scarecrows");
            Touch("StartButton");
            TapEntry(*Top<UiWinPopUpSelectTrainee>().Candidates, pupil);
            Touch("ConfirmButton");
            BackTo<UiWinTrainingRoom>();
        }
}

} // namespace inn
