// The veteran's five best heroes before the arenas' doors.
#pragma once

#include "app/GameInstance.h"
#include "app/GlobalObjectHolder.h"
#include "app/account/PlayerData.h"
#include "arena/battle/ArenaBattleDungeonController.h"
#include "arena/windows/Results.h"
#include "data/texts/ConstString.h"
#include "heroes/HeroData.h"
#include "tests/game/dungeons/MapFixture.h"
#include "world/actors/HeroActor.h"

namespace inn {

class ArenaFixture : public MapFixture {
protected:
    static ArenaBattleDungeonController& Arena() {
        return *SceneObjects().ArenaBattleDungeonBehaviourHandler;
    }

    void AwaitFirstBlow() {
        AdvanceUntil([] { return Arena().IsCurrentStageSetReadyForTutorial(); });
    }
    static void StrikeAll(const ArenaBattleDungeonController::Actors& side) {
        for (const Ref<HeroActor>& hero : side)
            if (hero && hero->AmIAlive)
                Strike(hero);
    }
    LadderResultWindow& AwaitResult() {
        AdvanceUntil([this] { return TopWindow() && As<LadderResultWindow>(*TopWindow()); });
        Settle();
        EXPECT_FALSE(IsInReach("GoToInnButton")) << "A finger may still be busy with the fight.";
        Advance(1);
        return Top<LadderResultWindow>();
    }
    std::string TopText(std::string_view label) const {
        for (const Ref<Label>& each : TopWindow()->Owner().GetAllInChildren<Label>())
            if (each->Owner().Name() == label)
                return each->Text;
        throw std::runtime_error("The top window shows no " + std::string(label));
    }
};

} // namespace inn
