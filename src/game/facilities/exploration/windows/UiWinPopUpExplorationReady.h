// Before an expedition: the spot at one of its difficulties, what may be found, who goes, with which help and
// for how much. It sends the party out.
#pragma once

#include "engine/ui/Label.h"
#include "engine/ui/PictureWidget.h"
#include "engine/ui/Sprite.h"
#include "facilities/exploration/ExplorationManager.h"
#include "facilities/labor/TimedWork.h"
#include "ui/windows/UiWindow.h"

#include <functional>
#include <vector>

namespace inn {

class CheckCost;
class QuestNotiIconControl;
class ReadyMarkTweener;
class StandardIconDefaultHolders;
class StandardIconHandler;
struct ExplorationSpec;

// Easy, normal or hard.
class UiWinPopUpExplorationReadyGuerrillaDifficultyControl : public Component {
public:
    std::vector<Ref<Sprite>> GuerrillaDifficultyIcons, GuerrillaDifficultyButtonSprites;
    std::function<void(const ExplorationSpec&)> onSpecChanged;

    void Init(int baseIndex); // chooses the difficulty that the index has
    void OnEasyButtonClicked() { ChangeDifficulty(0); }
    void OnNormalButtonClicked() { ChangeDifficulty(1); }
    void OnHardButtonClicked() { ChangeDifficulty(2); }

private:
    void ChangeDifficulty(int difficulty);
    void SelectButton(int index);

    int baseSpecIndex = 0;
};

class UiWinPopUpExplorationReady : public UiWindow {
public:
    static Ref<UiWinPopUpExplorationReady> Create(const ExplorationSpec& spec, PartyAnimation pushParty,
                                                  const List<std::int64_t>& selectedParty);

    Ref<Label> RegionName, ProductionPowerRequirementLabel, DurationText, PartyPowerText;
    Ref<Label> HelpItemNameText, HelpItemBuffText;
    Ref<PictureWidget> BackgroundTexture;
    Ref<inn::CheckCost> CheckCost;
    Ref<StandardIconDefaultHolders> RewardItemHolders, PartyMemberHolders, HelpItemHolders;
    Ref<Object> PartyModifyButton;
    Ref<QuestNotiIconControl> HelpItemSelectMainQuestNotiIcon;
    Ref<ReadyMarkTweener> ReadyToWorkMark;
    Ref<UiWinPopUpExplorationReadyGuerrillaDifficultyControl> GuerrillaInfo;

    void OnClickedPartyModifyButton();
    void ConditionCheckSuccessHandler();
    void Refresh() override; // without those who have found other work meanwhile

private:
    void Init(const ExplorationSpec& spec);
    void SetSpecBasedInfo(const ExplorationSpec& spec);
    void SetPartyInfo(const WorkerList& party);
    void UpdatePartySkillPowerAndTime();
    void ShowHelpItems();
    void OnHelpItemIconClicked(StandardIconHandler& icon, bool isLongPress);
    void ProcessExploration();

    const ExplorationSpec* targetSpec = nullptr;
    PartyAnimation pushParty;
    WorkerList selectedHeroList = Empty;
    int selectedHelpItemIndex = 0;
};

} // namespace inn
