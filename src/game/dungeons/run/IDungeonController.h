// What drives the runs of one kind of stage. The main scene has one for each kind, for as long as it lasts.
#pragma once

#include "engine/core/Component.h"
#include "ui/windows/MainUiConnector.h"
#include "wire/types/Levels.h"

namespace inn {

class BattleScreen;
class HeroActor;
class HeroData;
class ModuleDungeonUIController;
struct LevelData;

class IDungeonController {
public:
    virtual Ref<ModuleDungeonUIController> GetUIController() const = 0;
    virtual Component& GetRoutineHost() = 0;
    virtual inn::ScreenType ScreenType() const = 0;
    virtual bool IsStageReady() const = 0;
    virtual bool IsCurrentStageSetReadyForTutorial() const = 0;

    // --- For the rules of battle
    virtual BattleScreen* GetBattleScreen() = 0; // null unless it plays a stage of this controller's kind
    virtual bool HasSuddenDeathBegun() const { return false; } // only the arena has one

    // --- The life of a run
    virtual void OnStageInit() = 0;
    virtual void OnWaveCleared(HeroData& lastEnemy) = 0;
    virtual void OnPartyMemberDied(LevelData& lvData, HeroData& hero) = 0;
    virtual void OnAllPartyMemberDied(LevelData& lvData, HeroData& hero) = 0;
    virtual void ResetDeathFlag(bool fromRebirth) = 0;
    virtual Routine ShowActiveSkillCamera(Ref<HeroActor> skillUser) = 0;
    virtual void OnStageCleared() = 0;
    virtual void ShowTreasureBox() = 0;
    virtual void OpenTreasureBox() = 0;
    virtual void OpenRewardPopUp() = 0;
    virtual void SendReturnToInnInfo() = 0;
    virtual void OnDungeonCleared(LevelData& lvData) = 0;

protected:
    ~IDungeonController() = default;
};

struct ModuleDungeonControllerProcedure {
    // A controller does so when it is created. The entry lasts as long as its routine host.
    static void Register(StageType type, IDungeonController& controller);

    static IDungeonController* FindDungeonController(StageType type);        // or null
    static IDungeonController& DungeonControllerByStageType(StageType type); // throws without one
    static IDungeonController* DungeonControllerByPlayingStatus();           // null while none plays
};

} // namespace inn
