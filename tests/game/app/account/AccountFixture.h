// A player who has just signed in, with the tables that an account goes by and a server whose answers
// the test writes.
//
// There are five levels; 1 needs 10 points of experience for the next one, 2 needs 20 and so on. They
// hold 60, 65, 70… stamina.
#pragma once

#include "app/GlobalObjectHolder.h"
#include "app/account/EventProcedure.h"
#include "app/account/PlayerData.h"
#include "data/SpecManagers.h"
#include "data/constants/VornhollowConstants.h"
#include "data/world/PlayerLevelSpecManagers.h"
#include "foundation/time/TimeManager.h"
#include "foundation/timers/RealTimeEventManager.h"
#include "net/NetworkAPI.h"
#include "net/RawClient.h"
#include "tests/net/ScriptedHttp.h"
#include "tests/support/EngineFixture.h"

#include <string>

namespace inn {

class AccountFixture : public EngineFixture {
protected:
    AccountFixture() : EngineFixture(Play::OwnContent) {
        Content.Write("tables/Levels.csv", "Exp,MaxStamina\n0,60\n10,65\n20,70\n30,75\n40,80\n");
        specs.PlayerLevelSpec = std::make_shared<PlayerLevelSpecManager>("Levels");
        numbers = {.StaminaSupplyIntervalMinutes = 5, .MaxFriendShipPoint = 500};
        scene.RealTimeEventManager = timers;
        scene.PostInitialize();
        timers.ProcessEvents();
    }
    ~AccountFixture() override { numbers = {}; }

    void SignIn(AccountInfo info) {
        account.InitAccountData(info);
        AnswerFriends();
    }
    void AnswerFriends() {
        http.Reply(R"({"ReturnValue":{"FriendShipPoint":100}})");
        http.Reply(R"({"ReturnValue":[]})");
    }

    SpecManagers specs;
    TunableNumbers& numbers =
        const_cast<TunableNumbers&>(VornhollowConstants); // a table fills them otherwise
    GlobalObjectHolder& scene = Object::Make("GlobalObjects").Add<GlobalObjectHolder>();
    RealTimeEventManager& timers = Object::Make("Timers").Add<RealTimeEventManager>();
    ScriptedHttp http;
    RawClient client{"http://server", {}, http, [](ServerFailureType) { return FailoverActions::NONE; }};
    NetworkAPI network{client};
    EventProcedure events;
    PlayerData player{network, events};
    AccountData& account = player.AccountData;
};

} // namespace inn
