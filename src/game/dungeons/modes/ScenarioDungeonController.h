// The stages of the campaign. A first victory tells its story and opens the next stage; a party that falls
// is not revived, but goes in again where the player has asked for that.
#pragma once

#include "dungeons/run/ModuleDungeonControllerBase.h"
#include "wire/Dungeons.h"

namespace inn {

struct StoryScriptSpec;

class ScenarioDungeonController : public ModuleDungeonControllerBase {
public:
    ScenarioDungeonController() : ModuleDungeonControllerBase(StageType::Scenario) {}

    ScenarioDungeonReturnPermitInfo clearInfo; // of the last victory
    bool UseFakeClearForTutorial = false;      // the server hears nothing, and nothing is paid
    bool IsStageClearedForTutorial = false;

    void OnStageInit() override;
    void OnPartyMemberDied(inn::LevelData& lvData, HeroData& hero) override;
    void OnAllPartyMemberDied(inn::LevelData& lvData, HeroData& hero) override;
    void OpenRewardPopUp() override; // after the stage's story and the main quest's words
    void SendReturnToInnInfo() override;

private:
    void SendClearedInfo() override;
    void FakeOnStageClearedForTutorial();
    void SetCleared();
    void Return(std::function<void(const ScenarioDungeonReturnPermitInfo&)> answered);
    void OpenResult();

    std::vector<const StoryScriptSpec*> clearStoryScripts;
    List<std::int64_t> deadPartyMembers = Empty; // in the order in which they fell
};

} // namespace inn
