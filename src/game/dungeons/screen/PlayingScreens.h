// The screen of the campaign, and that of all other dungeons. Both stand in UI2/Dungeon/DungeonPlayingUI.
#pragma once

#include "dungeons/screen/ModuleDungeonPlayingUIBase.h"

namespace inn {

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

private:
    bool IsInfinite() const;
    void HideFightControls() override;
    void OnServerResponse();

    Ref<Object> ScoreHolder, RebirthButton;
    Ref<Widget> WaveGroup;
    Ref<Label> CurrentWaveLabel;
};

} // namespace inn
