// What the player sees and touches above a fight: skill row, wave gauge, boss meters, banners, and the panels
// of victory and defeat. The screens live in the dungeon's view as long as the main scene; a run binds one
// through its ModuleDungeonUIController. UI2/Dungeon/PlayingScreen has what all of them share.
//
// A screen is inactive while another view shows or a camera flies, and is told everything all the same: so
// nothing that must end is a routine of its own.
#pragma once

#include "battle/BattleScreen.h"
#include "dungeons/run/RunScreen.h"
#include "engine/animation/Tween.h"
#include "engine/ui/Label.h"
#include "engine/ui/PictureWidget.h"
#include "engine/ui/Sprite.h"
#include "ui/windows/MainUiConnector.h"

#include <map>
#include <optional>

namespace engine {
class ClipPlayer;
}

namespace inn {

class BossLifeMeterManager;
class ExitButtonControl;
class IDungeonController;
class ModuleDungeonHeroSkillControlUI;
class StandardIconDefaultHolder;
class UiPointEarningAnimator;
class UiWaveIcon;
struct ItemGenBaseSpec;

class ModuleDungeonPlayingUIBase : public Component, public RunScreen, public BattleScreen {
public:
    Ref<ModuleDungeonHeroSkillControlUI> BattleUIController; // from its first Init on
    Ref<inn::ExitButtonControl> ExitButtonControl;
    Ref<PictureWidget> HeroHitLeft, HeroHitRight;
    bool TutorialIsUsingHitEffect = false; // hits leave the edges to it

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

    // --- Banners and flashes (ScreenBanners.cpp). One warning at a time, which only its actor ends.
    void ShowReady(bool isShown) override { Ready->Alpha = isShown; }
    void ShowGo(bool isShown) override { Go->Alpha = isShown; }
    Routine ShowAndHideEngage() override;
    void ShowWarning(HeroActor& actor) override;
    void HideWarning(HeroActor& actor) override;
    void BreakWarning(HeroActor& actor) override;
    Routine ShowingWarning() override;
    Routine HidingWarning() override;
    void ShowHeroHitEffect() override { ShowHeroHitEffect({1, 0, 0, 1}); }
    void ShowHeroHitEffect(Colour color);

    // --- Waves and bosses (ScreenWaves.cpp)
    void SetWaveMonsterCount(int newMonstersCount, int totalMonsterCount) override;
    void AddWaveMonsterCount(int newMonstersCount) override;
    void AppearedMonsterCountSetting(); // as it was when the gauge was closed
    void RegisterWaveIcon(int waveIndex, int monsterCount, bool hasBoss) override;
    void SetWaveIconPosition(int waveIndex, float secondsLeft, float gaugeSeconds) override;
    void ClearWaveIcon(int waveIndex) override;
    void CloseWaveGauge() override;
    void ShowWaveGauge() { SetWaveGaugeShown(true); }
    void HideWaveGauge() { SetWaveGaugeShown(false); }
    void ShowBossLifeMeter(HeroData& boss) override;
    void SetBossLifeMeterForGuildRaid();
    void SetBossLifeMeterForNormalDungeon();

    void OnDisable() override { StopFlash(); }

    // --- Not used by the game yet
    void SetSection(std::shared_ptr<StageData> section) { CurrentStage = std::move(section); }
    void ShowFlashEffectUsingHitEffect() { StartFlash({}); }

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
    Ref<Object> InfiniteGroup, MonsterCountGroup;
    Ref<Label> ReturnToInnLabel, GetRewardLabel, StageName, MonsterCountLabel;
    Ref<StandardIconDefaultHolder> HelpItemHolder;

private:
    void MakeParts();
    void ShowStageAndHelpItem(bool isShown);
    void ShowHelpItemDescription();
    Routine CollectRewardLater();

    void ClearBanners();
    bool EndWarningOf(const HeroActor& actor);
    void FadeWarning(float from, float to);
    void StartFlash(Colour color);
    void StopFlash();
    Routine Flash();

    Ref<UiWaveIcon> CreateNewWaveIcon(int monsterCount, bool hasBoss) const;
    void SetWaveGaugeShown(bool isShown);

    Ref<Label> HelpItemDescLabel, MonsterMaxCountLabel;
    Ref<Sprite> HelpItemDescBack;
    Ref<Widget> Ready, Go, Warning, WarningBroken, WaveUI;
    Ref<ClipPlayer> EngageAnim;
    Ref<UiWaveIcon> WaveIcon, WaveBossIcon; // to be copied
    Ref<UiPointEarningAnimator> MonsterCurrentCountLabel;
    Ref<BossLifeMeterManager> BossLifeMeterHolder;

    const ItemGenBaseSpec* _helpItem = nullptr;
    std::map<int, Ref<UiWaveIcon>> waveIcons;
    int appearedMonsterCount = 0, tempAppearedMonsterCount = 0;
    Vec3 bossLifeMeterOriginalPosition{0, 0, 0};
    std::optional<Ref<HeroActor>> warningFrom; // while one shows
    Tween warningFade;
    RoutineHandle flash, rewardWait;
    bool isShowingEngage = false, isHiddenCommonUI = false, isWaveGaugeShown = false;
};

} // namespace inn
