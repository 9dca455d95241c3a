// What each day gives anew, to a game that stays open.
#include "app/GameInstance.h"
#include "app/account/PlayerData.h"
#include "data/SpecManagers.h"
#include "data/constants/VornhollowConstants.h"
#include "data/formulas/Missions.h"
#include "data/quests/QuestSpecManager.h"
#include "dungeons/guerrilla/GuerrillaDungeonDataManager.h"
#include "dungeons/progress/DungeonCalendars.h"
#include "foundation/time/TimeManager.h"
#include "net/NetworkAPI.h"
#include "quests/missions/MissionManager.h"
#include "tests/game/support/GameFixture.h"

namespace inn {
namespace {

class NewDay : public GameFixture {
protected:
    // As the player's requests would, on both sides.
    void UseUpTheDay() {
        const QuestSpec& mission = Specs().QuestSpecManager->GetSpecById(101);
        Player().MissionManager->ClearQuest(mission);
        Game().WeeklyDungeonDataManager->SetCleared(2, TimeManager::Now());
        Game().GuerrillaDungeonDataManager->ClearCountInfo->ResetCountFromServer(0);
        Seed([&](server::Account& account) {
            MissionRules::Clear(account.Info, mission);
            account.Info.WeeklyDungeonClearedCount = 2;
            account.Info.WeeklyDungeonClearedTime = TimeManager::Now();
            account.Info.GuerrillaDungeonClearLimitCount = 0;
        });
    }
};

TEST_F(NewDay, BeginsOnBothSidesWhicheverIsAskedFirst) {
    ExpectToDiffer("stamina");
    EnterInn();
    for (const bool isServerAsked : {true, false, true}) {
        UseUpTheDay();
        PassHours(24);
        Advance(0.1);
        if (isServerAsked)
            Game().Network().Stamina.UpdateAndGetStamina();
        ExpectAgreement();
        EXPECT_EQ(Game().GuerrillaDungeonDataManager->ClearCountInfo->ClearCount(),
                  VornhollowConstants.MaxGuerrillaDungeonClearCount);
    }
}

TEST_F(NewDay, HasBegunForWhoComesInAtMidnight) {
    ExpectToDiffer("stamina");
    EnterInn();
    const UTCDateTime sunday = CommonCalculator::NextWeeklyMissionStartTime(TimeManager::Now());
    const auto goTo = [this](UTCDateTime moment) { PassHours((moment - TimeManager::Now()).TotalHours()); };
    goTo(sunday.AddHours(-1));
    LogInAgain();
    UseUpTheDay();
    goTo(sunday.AddSeconds(-3)); // less than the way in takes
    LogInAgain();
    Advance(2);
    EXPECT_GT(TimeManager::Now(), sunday);
}

// Guerrillas come from Friday to Monday. An advent is prepared for a week, and then fought for one.
TEST_F(NewDay, BringsTheEventsOfEachWeekToAGameThatStaysOpen) {
    ExpectToDiffer("stamina");
    EnterInn();
    std::string days, advents;
    Game().AdventDungeonDataManager->PhaseBegun += [&](AdventStatus phase) { advents += ToText(phase)[0]; };
    for (int day = 0; day < 35; ++day) {
        PassHours(24);
        Advance(1.2);
        days += GuerrillaDungeonDataManager::IsPeriod() ? 'x' : '.';
    }
    EXPECT_EQ(days, "...xxxx...xxxx...xxxx...xxxx...xxxx");
    EXPECT_EQ(advents, "DPDPD");
}

TEST_F(NewDay, OfTheWeekIsAskedForAgainWhereItWasRefused) {
    ExpectToDiffer("stamina");
    EnterInn();
    const List<int> before = Player().MissionManager->WeeklyMissionList;
    server.Refuse("/quest/resetweeklymission", droppedFailure);
    PassHours(7 * 24);
    Advance(2);
    EXPECT_EQ(Player().MissionManager->WeeklyMissionList, before);
    Advance(61);
    EXPECT_EQ(Player().MissionManager->WeeklyMissionList, Stored().Info.WeeklyMissionList);
}

} // namespace
} // namespace inn
