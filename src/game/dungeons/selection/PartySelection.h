// The last window before a run: a saved party, the places of its heroes, a potion to take along, and the
// price. Its enter button checks the template's conditions and the price, makes the party the recent one and
// hands over to the mode's control. The run's start closes it.
//
// Other kinds of battle derive from it and bring a control of their own.
#pragma once

#include "heroes/HeroLists.h"
#include "heroes/parties/windows/PartyButtons.h"
#include "wire/types/Heroes.h"

#include <functional>

namespace inn {

class CheckCost;
class ConditionChecker;
class FormationGrid;
class PartyData;
class QuestNotiIconControl;
class StandardIconDefaultHolders;
class StandardIconHandler;
struct AdventDungeonStageSpec;
struct ScenarioDungeonStageSpec;
struct StageSpec;

// Asks the server to let a party in, and starts the run.
class UIWinPopUpDungeonControlInterface {
public:
    virtual ~UIWinPopUpDungeonControlInterface() = default;
    virtual void EnterDungeonRequest(const HeroDataList& enteredPartyList, std::int64_t formID,
                                     bool isUseTicket, int helpItemIndex, bool isInvokedFromTutorial) = 0;
};

class UIWinPopUpDungeonPartySelection : public PartySelectionWindow {
public:
    static Ref<UIWinPopUpDungeonPartySelection> Create(const StageSpec& sSpec);

    Ref<Label> MainTitleLabel, FormationNameLabel, PartyPowerLabel, FormationBuffDescription;
    Ref<Label> PartyModifyButtonLabel;
    OptionalRef<inn::PartyRenameHandler> PartyRenameHandler;
    Ref<inn::PartyButtonController> PartyButtonController;
    Ref<FormationGrid> PartyFormation;
    Ref<Object> FreePlaceHint;
    Ref<Label> HelpItemName, HelpItemBuffText;
    Ref<StandardIconDefaultHolders> HelpItemHolders;
    Ref<QuestNotiIconControl> HelpItemSelectMainQuestNotiIcon;
    OptionalRef<CheckCost> StaminaCost;
    Ref<ConditionChecker> EntryConditions;
    Ref<Sprite> EnterButton; // grey while nobody would go, or somebody could not

    void OnPartyButtonClicked(int index) override;
    void OnPartyModifyButtonClicked() { OpenEditor(false); }
    void OnEnterButtonClicked() { CheckAndEnter(Entry::ForStamina); }
    virtual void ConditionCheckSuccessHandler();
    // Without any check.
    void EnterDungeon() { ProcessEnterDungeon(false); }

    // --- For tutorials, which point at the "PartySettingButton" and the "EnterButton" below these two
    Ref<Object> PartySettingButtonForTutorial, EnterButtonForTutorial;
    void InvokeOnPartyModifyButtonClickedFromTutorial() { OpenEditor(true); }
    void InvokeConditionCheckSuccessHandlerForTutorial() { ConditionCheckSuccessHandler(); }

    void Refresh() override;

    // --- Not used by the game yet
    void EnterDungeonWithTicket() { ProcessEnterDungeon(true); }
    std::shared_ptr<PartyData> GetPartyDataForTutorial() const; // without a request

protected:
    enum class Entry { ForStamina, ForTicket, OnRepeat };

    void Init(const StageSpec& sSpec);
    virtual std::shared_ptr<UIWinPopUpDungeonControlInterface> MakePartyControl() const;
    virtual void SelectRecentlyUsedFormation();
    virtual void UpdateDungeonPartyInfo();
    virtual void OnClickedFormationIcon(StandardIconHandler& icon, bool isLongPress);
    virtual void OnEntryChecked() { ProcessEnterDungeon(entry == Entry::ForTicket); }
    virtual void ShowReady(bool isReady); // whether somebody is there, and nobody busy
    void SetHelpItemArea();
    void CheckAndEnter(Entry how);
    void ProcessEnterDungeon(bool useTicket);

    const StageSpec* targetStageSpec = nullptr;
    std::shared_ptr<Party> form;   // none while the recent party is one that is gone
    HeroDataList enteredPartyList; // its heroes, by their cells
    int partyIndex = 0;
    HeroGrade honorArenaSeasonGrade = HeroGrade::Invalid;
    int selectedHelpItemIndex = 0;
    Entry entry = Entry::ForStamina; // which button was pressed last

private:
    void OpenEditor(bool isFromTutorial);
    void ShowStaminaCost() const;
    bool CouldBeJoined() const;
    void Pick(StandardIconHandler* icon);
    void MoveHero(int from, int to);
    void OnHelpItemIconClicked(StandardIconHandler& icon, bool isLongPress);
    bool CanPayOrTell() const;

    std::shared_ptr<UIWinPopUpDungeonControlInterface> partyControl; // shared with a request under way
    Ref<StandardIconHandler> checkedFormHeroIcon;                    // it waits for its new place
};

// With a button that fights the stage over and over.
class UiWinPopupScenarioDungeonPartySelection : public UIWinPopUpDungeonPartySelection {
public:
    static Ref<UiWinPopupScenarioDungeonPartySelection> Create(const ScenarioDungeonStageSpec& sSpec);

    Ref<Object> AutoRetryButton;
    void OnAutoRetryButtonClicked() { CheckAndEnter(Entry::OnRepeat); }

private:
    void ShowReady(bool isReady) override;
    void OnEntryChecked() override;
    void EnterOnRepeat();
};

// Paid with stamina or with advent tickets.
class UiWinPopUpAdventDungeonPartySelection : public UIWinPopUpDungeonPartySelection {
public:
    static Ref<UiWinPopUpAdventDungeonPartySelection> Create(const AdventDungeonStageSpec& spec);

    Ref<Label> TicketValueLabel, AcquireTicketValueLabel; // held as it opened, and needed
    Ref<Sprite> AdventTicketTipBox, AdventTicketButton, TicketEnterButton;

    void OnTicketEnterButtonClicked() { CheckAndEnter(Entry::ForTicket); }
    void OnStaminaEnterButtonClicked() { CheckAndEnter(Entry::ForStamina); }

private:
    void ShowReady(bool isReady) override;
};

} // namespace inn
