/*
 * Carries out the posted battle events in the order of their posting, and passes the slides of
 * views on to the levels. Process repeats Flush until the queue stays empty, while one Flush runs
 * just the events that wait when it begins.
 */
#include "battle/BattleEventManager.h"

#include "app/GlobalObjectHolder.h"
#include "app/account/PlayerData.h"
#include "app/sound/SoundControl.h"
#include "battle/IDungeonController.h"
#include "engine/core/Bindable.h"
#include "world/levels/LevelData.h"
#include "world/levels/LevelDataManager.h"

namespace inn {

BINDABLE(BattleEventManager, Component);

namespace {

// The hook is a pointer to a LevelData member, so one loop serves all four slides.
void TellLevels(void (LevelData::*hook)(ScreenType), ScreenType screen) {
    Player().LevelManager->ForEachLevelData([&](LevelData& level) { (level.*hook)(screen); });
}

} // namespace

IDungeonController& BattleEventBase::DungeonController() const {
    return ModuleDungeonControllerProcedure::DungeonControllerByStageType(typeOfStage);
}

void BattleEventManager::Process(GameInstance& game) {
    // An event that posts a new one each time it runs would keep this loop from ending.
    while (!eventQueue.empty())
        Flush(game);
}

void BattleEventManager::Flush(GameInstance& game) {
    // The queue is emptied before the first event runs. Add may then push to it from inside
    // Process without disturbing this loop.
    for (const auto& event : std::exchange(eventQueue, {}))
        event->Process(game);
}

void BattleEventManager::ProcessSwipeInBegin(ScreenType inScreen) {
    TellLevels(&LevelData::OnSwipeInBegin, inScreen);
}

void BattleEventManager::ProcessSwipeInEnd(ScreenType inScreen) {
    TellLevels(&LevelData::OnSwipeInEnd, inScreen);
    SceneObjects().SoundControl->OnSwipeInEnd(inScreen);
}

void BattleEventManager::ProcessSwipeOutBegin(ScreenType outScreen) {
    TellLevels(&LevelData::OnSwipeOutBegin, outScreen);
}

void BattleEventManager::ProcessSwipeOutEnd(ScreenType outScreen) {
    TellLevels(&LevelData::OnSwipeOutEnd, outScreen);
}

} // namespace inn
