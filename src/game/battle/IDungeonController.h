// What drives a battle, in a dungeon or in the arena. The main scene has one controller for each type of
// stage, and it serves one run at a time.
//
//     ModuleDungeonControllerProcedure::DungeonControllerByStageType(stage.Type).OpenRewardPopUp();
#pragma once

#include "ui/windows/ScreenType.h"
#include "wire/types/Levels.h"

namespace inn {

class BattleScreen;
class HeroActor;
class HeroData;
class ModuleDungeonUIController;
struct LevelData;

class IDungeonController {
public:
    virtual ModuleDungeonUIController& GetUIController() const = 0;
    virtual Component& GetRoutineHost() = 0; // what runs there ends with the run
    virtual inn::ScreenType ScreenType() const = 0;
    // Null unless that plays a stage of this controller's type.
    virtual BattleScreen* GetBattleScreen() const = 0;
    virtual bool IsPlaying() const { return GetBattleScreen(); }
    virtual bool HasSuddenDeathBegun() const { return false; } // only the arena has one

    // --- The start
    virtual void OnStageInit() = 0;
    virtual bool IsStageReady() const = 0; // it is built, and the player has watched that
    virtual bool IsCurrentStageSetReadyForTutorial() const = 0;
    virtual void ResetDeathFlag(bool fromRebirth) = 0;

    // --- The fight
    virtual void OnPartyMemberDied(LevelData& lvData, HeroData& hero) = 0;
    virtual void OnAllPartyMemberDied(LevelData& lvData, HeroData& hero) = 0;
    virtual void OnWaveCleared(HeroData* lastEnemy) = 0;
    virtual Routine ShowActiveSkillCamera(Ref<HeroActor> skillUser) = 0;

    // --- The end
    virtual void ShowTreasureBox() = 0;
    virtual void OpenTreasureBox() = 0;
    virtual void OnStageCleared() = 0; // tells the server of the victory
    virtual void OpenRewardPopUp() = 0;
    virtual void SendReturnToInnInfo() = 0;               // leaves a run that is lost
    virtual void OnDungeonCleared(LevelData& lvData) = 0; // takes the stage away, won or not

protected:
    ~IDungeonController() = default;
};

struct ModuleDungeonControllerProcedure {
    // Each controller does, as it is created. The entry goes with it.
    static void Register(StageType type, IDungeonController& controller);

    static IDungeonController& DungeonControllerByStageType(StageType type); // throws where there is none
    static IDungeonController* Find(StageType type);
    static IDungeonController* DungeonControllerByPlayingStatus(); // null while no battle screen plays
};

} // namespace inn
