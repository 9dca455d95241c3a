// The upper part of the pub's window: the current main quest, locked, on offer, running or ready to be
// collected, or the word that the story is over.
#pragma once

#include "engine/ui/Label.h"
#include "ui/controls/QuestNotiIconControl.h"

namespace inn {

class StageWayButton;
struct MainQuestSpec;

class UiWinPubMainQuestControllerLockedGroup : public Component {
public:
    Ref<Label> OpenConditionLabel, LockedMessageLabel;

    void Show(const MainQuestSpec& spec);
    void Hide() { Owner().SetActive(false); }
};

class UiWinPubMainQuestControllerOpenedGroup : public Component {
public:
    Ref<Label> QuestSimpleExplain, QuestClearCondition;
    Ref<Object> DetailViewButton, StartButton, CompleteButton;
    Ref<StageWayButton> StageWay;
    Ref<QuestNotiIconControl> StartNotiIcon, CompleteNotiIcon;

    void Init(const MainQuestSpec& quest);
    void Show(bool isReceived, bool isCompleted);
    void Hide() { Owner().SetActive(false); }

private:
    const MainQuestSpec* spec = nullptr;
};

class UiWinPubMainQuestController : public Component {
public:
    static constexpr int HeroCountRequirement = 1; // idle heroes, to accept a quest

    Ref<Label> QuestTitle;
    Ref<Object> NotClearedArea, AllClearedArea;
    Ref<UiWinPubMainQuestControllerLockedGroup> LockedGroup;
    Ref<UiWinPubMainQuestControllerOpenedGroup> OpenedGroup;

    void Init(const MainQuestSpec* s); // null after the last one
    const MainQuestSpec* QuestSpec() const { return spec; }
    bool CompleteIsAvailable() const;

    void OnDetailViewButtonClicked();
    void OnStartButtonClicked();
    void OnCompleteButtonClicked();
    void FakeStartForTutorial(); // without the server

private:
    void ShowAccepted() { OpenedGroup->Show(true, CompleteIsAvailable()); }

    const MainQuestSpec* spec = nullptr;
};

} // namespace inn
