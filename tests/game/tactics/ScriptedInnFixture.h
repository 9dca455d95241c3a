// The running inn, with characters who do what a test writes for them.
#pragma once

#include "app/GameInstance.h"
#include "app/GlobalObjectHolder.h"
#include "app/account/PlayerData.h"
#include "constants/ClientConstants.h"
#include "data/SpecManagers.h"
#include "heroes/HeroData.h"
#include "heroes/HeroDataManager.h"
#include "tactics/TacticsContext.h"
#include "tactics/keywords/Keywords.h"
#include "tests/game/support/GameFixture.h"
#include "world/actors/HeroActor.h"
#include "world/actors/states/HeroActorState.h"
#include "world/levels/LevelDataManager.h"
#include "world/movement/HeroActorMoveControl.h"
#include "world/scene/LevelActor.h"

#include <deque>

namespace inn {

class ScriptedInnFixture : public GameFixture {
protected:
    static std::shared_ptr<LevelData> Room(LevelType type) { return Player().LevelManager->FindLevel(type); }

    // A routine goes on only with the game's frames, so the game is stepped until it has ended.
    void Await(Routine work) {
        const RoutineHandle running = Game().Start(std::move(work));
        AdvanceUntil([&] { return !running.IsRunning(); });
    }

    // In no level yet.
    Ref<HeroActor> Make(std::string_view name = "11_RedHood_01") {
        const auto hero = Player().HeroManager->CreateHeroDataWithActor(
            name, ClientConstants::GenerateTempID(), 1, 0, 0, {}, false, false);
        // The data is there at once but its actor comes later, and without this wait the Ref
        // returned could be empty.
        Await(Player().HeroManager->WaitForActorCreationgDone(hero));
        return hero->Actor;
    }

    Ref<HeroActor> BringTo(LevelData& room) {
        const Ref<HeroActor> actor = Make();
        room.AddActor(*actor, ActorFoeType::Friend);
        return actor;
    }

    // Evaluates the condition once, outside any script but on the actor's own Tactics. What it
    // selects or finds there remains for a script that follows.
    static bool Holds(HeroActor& actor, std::string_view condition) {
        TacticsLexer words = TacticsLexer::CreateFrom(condition);
        return CreateCondition(words)->Evaluate(*actor.Tactics) == TacticsReturn::Success;
    }

    // These statements once, one after the other. Then it runs "JustStay".
    void Order(HeroActor& actor, std::vector<std::string_view> statements) {
        // AwaitEnd knows the end of a script by this name, so it has to come last.
        statements.push_back("Always ChangeTactics JustStay");
        Tactics& script = scripts.emplace_back();
        script.SuccessType = TacticsReturn::SuccNext;
        for (const std::string_view line : statements) {
            TacticsLexer words = TacticsLexer::CreateFrom(line);
            // The order counts, as both read from the same words: of "Always Stay -1" the
            // condition takes "Always", the next token is "Stay", and its Parse gets the "-1".
            ConditionPtr condition = CreateCondition(words);
            const ActionKeyword* const action = FindActionKeyword(words.NextToken());
            script.AddStatement({std::move(condition), action->Parse({}, words)});
        }
        actor.Tactics->StartTactics(script, true);
    }

    // A script that stays for good gets here only through an interrupt that names JustStay.
    void AwaitEnd(const HeroActor& actor) {
        AdvanceUntil([&] { return actor.Tactics->TacticsName() == "JustStay"; });
    }

    void Do(HeroActor& actor, std::vector<std::string_view> statements) {
        Order(actor, std::move(statements));
        AwaitEnd(actor);
    }

private:
    // A deque does not move its elements when it grows at the end, so earlier scripts stay where
    // they are while characters may still be running them.
    std::deque<Tactics> scripts;
};

} // namespace inn
