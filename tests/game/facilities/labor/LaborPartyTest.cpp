#include "app/GlobalObjectHolder.h"
#include "app/account/PlayerData.h"
#include "facilities/labor/RoomLabor.h"
#include "heroes/HeroData.h"
#include "heroes/HeroDataManager.h"
#include "tactics/TacticsContext.h"
#include "tests/game/support/GameFixture.h"
#include "world/actors/ActorControl.h"
#include "world/actors/HeroActor.h"
#include "world/levels/LevelDataManager.h"
#include "world/population/InnHeroCountManager.h"
#include "world/scene/LevelActor.h"

namespace inn {
namespace {

class LaborParty : public GameFixture {
protected:
    void SetUp() override {
        GameFixture::SetUp();
        EnterInn();
        SceneObjects().InnHeroCountManager->StopManager();
        kitchen = Player().LevelManager->FindLevel(LevelType::Restaurant);
    }

    static std::shared_ptr<TimedWork> Begin(int firstHero, int count) {
        const auto work = std::make_shared<TimedWork>();
        for (int place = firstHero; place < firstHero + count; ++place)
            work->Workers.Add(Player().HeroManager->AllHiredHeroes.at(place));
        RoomLabor::Restaurant.AddLaborParty(work);
        return work;
    }
    static HeroLaborEventParty& Party() { return *Player().AccountData.CookParty; }
    static const HeroDataList& Working() { return Party().CurrentWorkingHeroes(); }
    static int DoorOf(const std::shared_ptr<HeroData>& hero) {
        return hero->WorkingDungeonPartyInfo.WorkingDoorIndex();
    }
    void AwaitWorkers(std::size_t count) {
        AdvanceUntil([&] {
            return Working().size() == count && std::ranges::all_of(Working(), [&](const auto& hero) {
                       return hero->Actor && hero->Actor->ContainingLevel == kitchen &&
                              hero->Actor->Tactics->TacticsName() == "Labor_Restaurant";
                   });
        });
    }
    auto TakenLines() const { return std::ranges::count(kitchen->LvRendering->LineReservation, true); }
    void EndShiftOf(const HeroData& hero) {
        SceneObjects().ActorController->Start(Party().ChangeHero(hero.Actor));
    }

    std::shared_ptr<LevelData> kitchen;
};

TEST_F(LaborParty, TwoOfARoomsWorkersAreSeenAndTheLastTakesThePartyAlong) {
    const auto first = Begin(0, 1);
    AwaitWorkers(1);
    EXPECT_EQ(DoorOf(Working()[0]), 1);

    const auto second = Begin(1, 3);
    AwaitWorkers(2);
    EXPECT_EQ(DoorOf(Working()[1]), 0);
    EXPECT_EQ(Party().CurrentWorkingReadyHeroes().size(), 2u);

    RoomLabor::Restaurant.CompleteLaborParty(first);
    AwaitWorkers(2);
    EXPECT_FALSE(first->Workers[0]->WorkingDungeonPartyInfo.IsWorking());
    EXPECT_EQ(DoorOf(Working()[1]), 1) << "One who waited has taken the free door.";

    const auto waiting = Party().CurrentWorkingReadyHeroes().at(0);
    AdvanceUntil([&] { return std::ranges::count(Working(), waiting) > 0; }, 120);
    AwaitWorkers(2);
    EXPECT_NE(DoorOf(Working()[0]), DoorOf(Working()[1]));
    EXPECT_EQ(TakenLines(), 2);

    const WorkerList all = second->Workers.Copy();
    RoomLabor::Restaurant.CompleteLaborParty(second);
    EXPECT_EQ(second->Workers.Count(), 2) << "The one who waited has left the work's list.";
    EXPECT_FALSE(Player().AccountData.CookParty);
    EXPECT_EQ(TakenLines(), 0);
    for (const auto& hero : all)
        EXPECT_FALSE(hero->WorkingDungeonPartyInfo.IsWorking());
}

TEST_F(LaborParty, AShiftGoesOnWhereAllWhoWaitAreOnOtherFloors) {
    Begin(0, 3);
    AwaitWorkers(2);
    const auto waiting = Party().CurrentWorkingReadyHeroes().at(0);
    if (!waiting->Actor)
        SceneObjects().ActorController->Start(Player().HeroManager->CreateActor(waiting));
    AdvanceUntil([&] { return static_cast<bool>(waiting->Actor); });
    Player().LevelManager->LobbyLevel->AddEnteringHeroFromDoor(*waiting, ActorFoeType::Friend, "JustStay", 0);

    const HeroDataList before = Working();
    EndShiftOf(*before[0]);
    Advance(1);
    EXPECT_EQ(Working(), before);
    EXPECT_EQ(before[0]->Actor->Tactics->TacticsName(), "Labor_Restaurant");
}

TEST_F(LaborParty, AWorkThatEndsBeforeItsHeroesArriveLeavesNobodyBehind) {
    const auto work = Begin(0, 2);
    const WorkerList all = work->Workers.Copy();
    RoomLabor::Restaurant.CompleteLaborParty(work);
    Advance(2);
    EXPECT_EQ(TakenLines(), 0);
    for (const auto& hero : all)
        EXPECT_TRUE(!hero->Actor || (hero->Actor->ContainingLevel &&
                                     hero->Actor->Tactics->TacticsName() != "Labor_Restaurant"));
}

} // namespace
} // namespace inn
