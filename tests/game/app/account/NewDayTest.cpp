// What each day gives anew, to a game that stays open.
#include "app/GameInstance.h"
#include "app/account/PlayerData.h"
#include "data/SpecManagers.h"
#include "data/constants/VornhollowConstants.h"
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
        Game().WeeklyDungeonDataManager->SetClearedCount(2);
        Game().WeeklyDungeonDataManager->SetClearedTime(TimeManager::Now());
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

} // namespace
} // namespace inn
