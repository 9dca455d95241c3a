#include "dungeons/infinite/windows/InfiniteEntryWindows.h"

#include "app/GlobalObjectHolder.h"
#include "data/SpecManagers.h"
#include "data/texts/ConstString.h"
#include "dungeons/infinite/InfiniteDungeonController.h"
#include "engine/core/Bindable.h"
#include "foundation/text/BBCodeType.h"
#include "foundation/text/Format.h"
#include "heroes/HeroData.h"
#include "heroes/parties/Party.h"
#include "items/lists/HeroPicker.h"
#include "ui/dialogs/UiWinSimpleSelection.h"

namespace inn {

BINDABLE(UiWinPopupInfiniteDungeonPartySelection, ReservePartySelection);
BINDABLE(UiWinPopupInfinitePlaySetting, UiWindow, Picker, MaxWaveLabel, SkipWavePowerTitleLabel,
         SkipWavePowerLabel, GoldMimicProbLabel, OnConfirmButtonClicked);

using Selection = UiWinPopupInfiniteDungeonPartySelection;
using PlaySetting = UiWinPopupInfinitePlaySetting;

static InfiniteDungeonController& Climb() { return *SceneObjects().InfiniteDungeonBehaviourHandler; }

// --- The party

Ref<Selection> Selection::Create(const InfiniteStatusInfo& status, const StageSpec& stage, int round) {
    const auto window =
        Push<Selection>("UI2/Window/DungeonPartySelection/WinPopupInfiniteDungeonPartySelection");
    window->_maxWave = status.MaxWave;
    window->_round = round;
    window->Init(stage);
    window->MainTitleLabel->Text = Format(ConstString.UI_InfiniteResult_RoundTitle, round);
    window->Show();
    return window;
}

void Selection::OnClickedEnterButton() {
    if (_maxWave < 2) // there is nothing to skip
        Enter({});
    else
        PlaySetting::Create(_maxWave, *targetStageSpec, form, Bind(this, &Selection::Enter));
}

void Selection::Enter(HeroDataList skipWaveHeroes) {
    Climb().InitInfo(_round, enteredPartyList, std::move(skipWaveHeroes));
    Climb().SetMaxWave(_maxWave);
    EnterWithReserves();
}

// --- Those who skip waves

Ref<PlaySetting> PlaySetting::Create(int maxWave, const StageSpec& stage, std::shared_ptr<Party> party,
                                     Enter enter) {
    const auto window = Push<PlaySetting>("UI2/Window/Infinite/WinPopupInfinitePlaySetting");
    window->_maxWave = maxWave;
    window->_targetStageSpec = &stage;
    window->_party = std::move(party);
    window->enter = std::move(enter);
    window->Init();
    window->Show();
    return window;
}

void PlaySetting::Init() {
    MaxWaveLabel->Text = Format(ConstString.UI_Infinite_MaxWaveNotification, _maxWave);
    Picker->Candidates->Filter += [party = _party](const HeroData& hero) { return party->Holds(hero); };
    Picker->Changed += Bind(this, &PlaySetting::OnChoiceChanged);
    Picker->Begin(ParamType::Invalid);
    OnChoiceChanged();
}

void PlaySetting::OnChoiceChanged() {
    for (const HeroContext& entry : Picker->Candidates->IconDataList)
        if (!_party->IsReserve(*entry->TargetData)) {
            entry->IsButtonColorActive = false;
            entry->IsInPartyLabelActive = true;
        }
    MarkChosen({Picker->Chosen().begin(), Picker->Chosen().end()});
    Climb().SetSkipWaveHeroes(selectedHeroList);
    UpdateSkipWaveInfo();
}

void PlaySetting::MarkChosen(HeroDataList heroes) {
    for (const auto& hero : std::exchange(selectedHeroList, std::move(heroes)))
        hero->ActionType.ClearActionType(HeroActionType::SkipWave);
    for (const auto& hero : selectedHeroList)
        hero->ActionType.AddActionType(HeroActionType::SkipWave);
}

void PlaySetting::UpdateSkipWaveInfo() {
    const std::vector<WaveData> waves = Specs().WaveSpec->GetWaveData(_targetStageSpec->WaveGroupName);
    const int power = Climb().GetSkipWaveHeroesPower();
    const int mostSkipped = std::min(_maxWave, static_cast<int>(waves.size())) - 1;
    lastSkipped = InfiniteDungeonController::SkippableWaveIndex(waves, power, _maxWave);
    const int next = lastSkipped + 1;
    SkipWavePowerTitleLabel->Text =
        Format(ConstString.UI_InfinitePlaySetting_SkipWavePowerTitle, std::min(next + 1, mostSkipped));
    SkipWavePowerLabel->Text =
        next < mostSkipped ? Format("{0:n0}/{1:n0}", power, waves[next].SkipPower)
                           : Format(ConstString.UI_Infinite_SkipWaveComplete, GetBBCode(BBCodeType::Green));
    GoldMimicProbLabel->Text = Format("{0:P2}", Climb().GetGoldMimicProb());
}

void PlaySetting::OnConfirmButtonClicked() {
    if (selectedHeroList.empty() || lastSkipped >= 0)
        return EnterDungeon();
    UiWinSimpleSelection::CreateB2(ConstString.UI_Infinite_SkipWaveConfirm_Title,
                                   ConstString.UI_Infinite_SkipWaveConfirm_Message, ConstString.Cancel, {},
                                   ConstString.UI_Infinite_SkipWaveConfirm_Ok,
                                   Bind(this, &PlaySetting::EnterDungeon), {});
}

void PlaySetting::EnterDungeon() { enter(selectedHeroList); }

} // namespace inn
