// A run does not start or stop a fight from inside its own callbacks. It posts an event, which the
// application object carries out at the start of the next frame.
//
//     SceneObjects().BattleEventManager->Add(std::make_unique<EventDungeonWaitBattle>(stage));
#pragma once

#include "engine/core/Component.h"
#include "ui/windows/ScreenType.h"
#include "wire/types/Levels.h"

#include <memory>
#include <vector>

namespace inn {

class GameInstance;
class IDungeonController;
class StageData;

class BattleEventBase {
public:
    BattleEventBase(std::shared_ptr<StageData> stage, StageType type)
        : TargetStage(std::move(stage)), typeOfStage(type) {}
    virtual ~BattleEventBase() = default;

    const std::shared_ptr<StageData> TargetStage;
    IDungeonController& DungeonController() const;

    virtual void Process(GameInstance& game) = 0;

private:
    StageType typeOfStage;
};

class BattleEventManager : public Component {
public:
    void Add(std::unique_ptr<BattleEventBase> event) { eventQueue.push_back(std::move(event)); }
    // In the order of posting, also those that are posted meanwhile. One that throws takes the rest of its
    // batch with it.
    void Process(GameInstance& game);
    void Flush(GameInstance& game); // one batch: those that wait now

    // --- Not used by the game yet
    // Tell all levels that a view slides in or out.
    static void ProcessSwipeInBegin(ScreenType inScreen);
    static void ProcessSwipeInEnd(ScreenType inScreen);
    static void ProcessSwipeOutBegin(ScreenType outScreen);
    static void ProcessSwipeOutEnd(ScreenType outScreen);

private:
    std::vector<std::unique_ptr<BattleEventBase>> eventQueue;
};

} // namespace inn
