// What a run posts to the queue of battle events. One whose run has been removed meanwhile changes no level.
#pragma once

#include "battle/BattleEventManager.h"
#include "dungeons/run/StageData.h"
#include "engine/core/Bind.h"

namespace inn {

// The battle of a wave begins.
class EventDungeonStartBattle : public BattleEventBase {
public:
    EventDungeonStartBattle(const std::shared_ptr<StageData>& stage, StageData::Actors waveMonsters)
        : BattleEventBase(stage, stage->StageSpec->Type), waveMonsters(std::move(waveMonsters)) {}

    void Process(GameInstance& game) override;

protected:
    void SetBattleStatusOfFriendActors() const; // of those who are not fighting yet
    void SetBattleStatusOfMonsterActors() const;

private:
    StageData::Actors waveMonsters;
};

// A wave is over, and the next has not arrived.
class EventDungeonWaitBattle : public BattleEventBase {
public:
    explicit EventDungeonWaitBattle(const std::shared_ptr<StageData>& stage)
        : BattleEventBase(stage, stage->StageSpec->Type) {}

    void Process(GameInstance& game) override;
};

// --- Not used by the game yet

// The party runs out of a level that it has cleared. The callback hears of it after a second or two.
class EventDungeonFinished : public BattleEventBase {
public:
    EventDungeonFinished(std::shared_ptr<LevelData> lvData, std::function<void(LevelData&)> finishBattle);

    void Process(GameInstance& game) override;

private:
    std::shared_ptr<LevelData> ClearedLevel;
    std::function<void(LevelData&)> FinishBattleEvent;
};

} // namespace inn
