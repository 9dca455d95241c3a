// What the player sees and touches above a fight: skill row, wave gauge, boss meters, banners, and the panels
// of victory and defeat. The screens live in the dungeon's view as long as the main scene; a run binds one
// through its ModuleDungeonUIController. UI2/Dungeon/PlayingScreen has what all of them share. Banners and
// waves are layers of their own, below this one.
//
// A screen is inactive while another view shows or a camera flies, and is told everything all the same: so
// nothing that must end is a routine of its own.
#pragma once

#include "dungeons/screen/ScreenWaves.h"
#include "engine/ui/Sprite.h"
#include "ui/windows/MainUiConnector.h"

namespace inn {

class ExitButtonControl;
class IDungeonController;
class ModuleDungeonHeroSkillControlUI;
class StandardIconDefaultHolder;
struct ItemGenBaseSpec;

class ModuleDungeonPlayingUIBase : public ScreenWaves {
public:
    Ref<ModuleDungeonHeroSkillControlUI> BattleUIController; // from its first Init on
    Ref<inn::ExitButtonControl> ExitButtonControl;

    virtual inn::ScreenType ScreenType() const { return ScreenType::ScenarioDungeon; }
    void SetBattleUIController(Ref<ModuleDungeonHeroSkillControlUI> row) { BattleUIController = row; }
    void SetHelpItem(const ItemGenBaseSpec* item);

    // --- A run's life
    void Init(StageData& stage) override;
    void UpdateContents(float seconds) override;
    void HideCommonUI() override;
    void RestoreCommonUI() override;
    void Reset() override;

    // --- Its end
    void HideExitButton() override;
    void ShowVictoryUI() override; // the reward follows by itself, once the player looks
    void ShowFailUI(LevelData& lvData) override;
    virtual void HideVictoryUI() { VictoryMessagePanel->SetActive(false); }
    bool IsVictoryShown() const { return VictoryMessagePanel->IsSelfActive(); }
    virtual void HideFailUI() { FailedMessagePanel->SetActive(false); }
    void ClickedGetReward();
    void ClickedReturnToInn();
    void ClickedGiveUp();

    // --- The skill row
    void EnableSkillButtons() override;
    void DisableSkillButtons() override;
    void SetAutoBattle(bool isOn) override;
    bool IsAutoBattle() const override;
    void HideAutoSkillMark() override;
    void AddManaPoint(HeroActor& hero, float mana) override;
    void OnHeroSkillStartUsing(HeroData& hero) override;
    void OnHeroSkillFire(HeroData& hero) override;
    void OnHeroSkillFinishUsing(HeroData& hero) override;

    // --- Not used by the game yet
    void SetSection(std::shared_ptr<StageData> section) { CurrentStage = std::move(section); }

protected:
    StageType TypeOfStage() const;
    IDungeonController& Controller() const;
    bool IsWatched() const { return MainUiConnector::Instance->CurrentView == ScreenType(); }

    virtual void HideFightControls(); // for either panel
    void ShowFightControls();
    virtual bool CollectsRewardByItself() const { return true; }
    void PlaceReturnButton(bool isCentred);
    void ShowFireWorks() const;
    void ShowVictoryDecoAnim() const;

    Ref<Object> VictoryMessagePanel, FailedMessagePanel, ReturnToInnButton;
    OptionalRef<Object> VictoryContents;
    Ref<Object> Upper; // gives way to whoever tells a story
    Ref<Object> InfiniteGroup, MonsterCountGroup;
    Ref<Label> ReturnToInnLabel, GetRewardLabel, StageName, MonsterCountLabel;
    Ref<StandardIconDefaultHolder> HelpItemHolder;

private:
    void MakeParts();
    void ShowStageAndHelpItem(bool isShown);
    void ShowHelpItemDescription();
    Routine CollectRewardLater();

    Ref<Label> HelpItemDescLabel;
    Ref<Sprite> HelpItemDescBack;
    const ItemGenBaseSpec* _helpItem = nullptr;
    RoutineHandle rewardWait;
};

} // namespace inn
