// From the main window to a climb: the party, and for one who has climbed before, the reserves who are to
// skip the first waves instead of fighting.
#pragma once

#include "dungeons/reserves/ReservePartySelection.h"
#include "wire/Dungeons.h"

namespace inn {

class HeroPicker;

class UiWinPopupInfiniteDungeonPartySelection : public ReservePartySelection {
public:
    static Ref<UiWinPopupInfiniteDungeonPartySelection> Create(const InfiniteStatusInfo& status,
                                                               const StageSpec& stage, int round);

private:
    void OnClickedEnterButton() override;
    void Enter(HeroDataList skipWaveHeroes);

    int _maxWave = 0;
    int _round = 0;
};

class UiWinPopupInfinitePlaySetting : public UiWindow {
public:
    using Enter = std::function<void(HeroDataList skipWaveHeroes)>;
    static Ref<UiWinPopupInfinitePlaySetting> Create(int maxWave, const StageSpec& stage,
                                                     std::shared_ptr<Party> party, Enter enter);

    Ref<HeroPicker> Picker;
    Ref<Label> MaxWaveLabel, SkipWavePowerTitleLabel, SkipWavePowerLabel, GoldMimicProbLabel;

    void OnConfirmButtonClicked();
    void EnterDungeon();
    void OnClosingEvent() override { MarkChosen({}); }

private:
    void Init();
    void OnChoiceChanged();
    void MarkChosen(HeroDataList heroes);
    void UpdateSkipWaveInfo();

    const StageSpec* _targetStageSpec = nullptr;
    std::shared_ptr<Party> _party;
    Enter enter;
    HeroDataList selectedHeroList;
    int _maxWave = 0;
    int lastSkipped = -1;
};

} // namespace inn
