// Life after the story: what is left to fight for, and who is taught meanwhile.
#include "tests/game/journeys/player/Innkeeper.h"

#include "app/account/PlayerData.h"
#include "data/stages/StageSpecs.h"
#include "foundation/time/TimeManager.h"
#include "heroes/HeroData.h"
#include "heroes/HeroDataManager.h"
#include "heroes/training/windows/TrainingTab.h"
#include "heroes/training/windows/UiWinTrainingRoom.h"

#include <algorithm>

namespace inn {

void Innkeeper::PlayDay() {
    constexpr int visits = 4, twoHoursAway = 6, eightHoursAway = 9;
    const UTCDateTime morning = TimeManager::Now();
    for (int visit = 1; visit <= visits; ++visit) {
        DoChores();
        GrowStronger();
        CollectPupils();
        FightOn();
        SendPupilsToTheScarecrows();
        Explore(visit < visits ? twoHoursAway : eightHoursAway);
    }
    if (const double left = 24 - (TimeManager::Now() - morning).TotalHours(); left > 0)
        Wait(left);
}

void Innkeeper::FightOn() {
    constexpr int enoughForOneVisit = 10;
    for (int fought = 0; fought < enoughForOneVisit; ++fought) {
        const ScenarioDungeonStageSpec* const next = NextStage();
        const ScenarioDungeonStageSpec& stage = next && practice == 0 ? *next : StageForPractice();
        if (Player().AccountData.Stamina < stage.RequireActingpower)
            return;
        const bool isWon = Fight(stage);
        if (practice > 0) {
            --practice;
        } else if (isWon) {
            lostInARow = 0;
        } else {
            practice = 3 * ++lostInARow;
            DoChores();
            GrowStronger();
        }
    }
}

// With pupils it is one that the others can win for them.
const ScenarioDungeonStageSpec& Innkeeper::StageForPractice() {
    if (Heirs().empty())
        return FurthestCleared();
    const auto weakest =
        std::ranges::min(Fighters(), {}, [](const Hero& hero) { return hero->CurrentLevel; });
    return FurthestCleared(weakest->CurrentLevel - 1);
}

std::vector<Innkeeper::Hero> Innkeeper::Heirs() {
    std::vector<Hero> heirs;
    for (const Hero& elder : Fighters()) {
        Hero heir = elder;
        for (const Hero& hero : Player().HeroManager->AllHiredHeroes)
            if (hero->HeroSpec->HeroClassType == elder->HeroSpec->HeroClassType &&
                hero->ActionType.IsActionType(HeroActionType::DoNothing) &&
                std::pair(hero->HeroSpec->Grade, hero->CurrentLevel) >
                    std::pair(heir->HeroSpec->Grade, heir->CurrentLevel))
                heir = hero;
        if (heir->HeroSpec->Grade > elder->HeroSpec->Grade)
            heirs.push_back(heir);
    }
    return heirs;
}

std::vector<Innkeeper::Hero> Innkeeper::WithPupils() {
    constexpr std::size_t asManyAsCanBeGuarded = 2;
    std::vector<Hero> party = Fighters(), pupils = Heirs();
    pupils.resize(std::min(pupils.size(), asManyAsCanBeGuarded));
    for (const Hero& pupil : pupils)
        for (Hero& elder : party)
            if (elder->HeroSpec->HeroClassType == pupil->HeroSpec->HeroClassType)
                elder = pupil;
    return party;
}

void Innkeeper::CollectPupils() {
    Open("Inn", "TrainingRoom");
    Touch("TrainingTabButton");
    while (IsInReach("CompleteButton")) {
        Touch("CompleteButton");
        BackTo<UiWinTrainingRoom>();
    }
}

void Innkeeper::SendPupilsToTheScarecrows() {
    Open("Inn", "TrainingRoom");
    Touch("TrainingTabButton");
    for (const Hero& pupil : Heirs())
        if (!pupil->IsMaxLevelReached() && IsInReach("StartButton") &&
            Player().AccountData.GoldCount > 10000) {
            Touch("StartButton");
            TapEntry(*Top<UiWinPopUpSelectTrainee>().Candidates, pupil);
            Touch("ConfirmButton");
            BackTo<UiWinTrainingRoom>();
        }
}

} // namespace inn
