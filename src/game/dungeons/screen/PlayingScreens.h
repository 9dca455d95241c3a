// The screen of the campaign, and that of all other dungeons. Both stand in UI2/Dungeon/DungeonPlayingUI.
#pragma once

#include "dungeons/screen/ModuleDungeonPlayingUIBase.h"

namespace inn {

class ReserveDungeonController;
class StandardIconHandler;

// It has the mark of the automatic retry, and no revival.
class ScenarioDungeonPlayingUI : public ModuleDungeonPlayingUIBase {
public:
    void Init(StageData& stage) override;
    void Reset() override;

private:
    void HideFightControls() override;
    bool CollectsRewardByItself() const override; // a tutorial does that
};

class BattleDungeonPlayingUI : public ModuleDungeonPlayingUIBase {
public:
    void Init(StageData& stage) override;
    void HideCommonUI() override;
    void RestoreCommonUI() override;

    // --- Revival. The infinite dungeon has none.
    void ClickedRebirth(); // asks, with the price
    void ConfirmRebirth();

    // --- The caption of a wave that begins
    void SetCurrentWaveLabel(int currentWave, bool isBonus) override;
    void TurnOnWaveGroup();
    void TurnOffWaveGroup();

    // --- For the infinite dungeon and the guild raid (ScreenReserves.cpp)
    void HideInfiniteGroup();
    void SelectHelpItem(const ItemGenBaseSpec* spec);
    void ClearHelpItem();
    void UpdateHelpItemRemainTime(float remainMilliseconds, int totalSeconds);
    void OnHeroTagButtonClicked();
    void UpdateHeroTagCoolTime(float remainMilliseconds, int totalSeconds);
    void UpdateHeroRemainCountLabel();
    void SetScore(int score);
    void ClearScore();

private:
    bool IsInfinite() const;
    void HideFightControls() override;
    void OnServerResponse();

    ReserveDungeonController& Reserves() const;
    void InitInfiniteGroup();
    void OnUseHelpItemClicked(StandardIconHandler& icon, bool isLongPress);
    void HelpItemUseCallback(const ItemGenBaseSpec& spec);
    void SayAboutTag(std::string_view colourTag, std::string_view message);

    Ref<Object> ScoreHolder, RebirthButton;
    Ref<Widget> WaveGroup;
    Ref<Label> CurrentWaveLabel, WaveNumberLabel;

    Ref<StandardIconDefaultHolder> HelpItemHolderButton;
    Ref<Sprite> HelpItemRemainTimeSprite, HeroTagCoolTimeSprite, HeroTagCoolTimeLabelBG;
    Ref<Object> HelpItemPlus, HeroTagFader;
    Ref<Widget> HelpItemEffect;
    Ref<Label> HelpItemEffectLabel, HeroTagCoolTimeLabel, RemainLabel;
    std::vector<Ref<Sprite>> _pointSprites;
};

} // namespace inn
