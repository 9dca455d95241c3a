// The seats of the game room, at which heroes who wander by play a round. The application object has one.
//
// A seat is held from ReserveSit to EndGame, and no longer than its hero stays in the room.
#pragma once

#include "engine/core/Object.h"
#include "engine/core/Routine.h"
#include "foundation/Names.h"

#include <map>
#include <memory>
#include <vector>

namespace inn {

class HeroData;
class LevelActor;
struct LevelData;

class GameRoomManager {
public:
    struct Sit {
        std::int64_t instanceId = 0; // of its level
        int Index = 0;               // among the seats of that
        Ref<Object> SitMain, SitInit;
        std::weak_ptr<HeroData> usingHero;
        bool complete = false;
        bool startGame = false;
        RoutineHandle Play;
    };
    using SitPtr = std::shared_ptr<Sit>;

    void AddSit(const LevelActor& gameRoom);

    // These throw for a level whose seats were not added.
    bool IsExistEmptySit(const LevelData& level) const { return !FreeSeatsOf(level).empty(); }
    SitPtr ReserveSit(HeroData& hero); // any that is free, or none

    static void StartGame(const SitPtr& sit);
    static void ForceToExitGame(Sit& sit) { sit.Play.Stop(); } // EndGame must follow
    static void EndGame(Sit& sit);

private:
    std::vector<SitPtr> FreeSeatsOf(const LevelData& level) const;

    std::map<std::int64_t, std::vector<SitPtr>> SitListMap;
};

} // namespace inn
