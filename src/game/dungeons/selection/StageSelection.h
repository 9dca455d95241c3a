// The windows in which a stage is picked: the details of the target above, the list below, and a button that
// leads on to the party. Their templates build on UI2/Window/DungeonSelection/StageSelection.
#pragma once

#include "data/stages/StageSpecs.h"
#include "engine/ui/Button.h"
#include "engine/ui/Label.h"
#include "engine/ui/Sprite.h"
#include "ui/lists/BaseListItem.h"
#include "ui/windows/UiWindow.h"

namespace inn {

class AdvenceListContent;
class QuestNotiIconControl;
class ScenarioDungeonAchievementControl;
class ScenarioDungeonDifficultyControl;
class StandardIconDefaultHolders;
class UiWinPopUpGuerrillaStageSelectionClearCountControl;
class UiWinPopUpGuerrillaStageSelectionHotTimeBonusIconControl;

class StageSelectionWindow : public UiWindow {
public:
    Ref<Label> TitleLabel, StageNameLabel, StageEmptyLabel;
    Ref<StandardIconDefaultHolders> Enemies;
    Ref<AdvenceListContent> StageList;

    const StageSpec* Target() const { return targetStageSpec; } // null where nothing is listed
    void ListItemClicked(const StageSpec* stage);

protected:
    // The view shows the target's row. The text stands in the place of an empty list.
    void ListStages(const std::vector<const StageSpec*>& stages, std::string_view whenEmpty);
    virtual void InitializeInfo() = 0;   // the target's details, beside its name
    int ShowEnemies(bool areReinforced); // gives their average level, 0 without any

    const StageSpec* targetStageSpec = nullptr;
};

// Follows its window's target, frame by frame.
class StageListItem : public BaseListItem {
public:
    Ref<Label> StageNameLabel;
    Ref<Object> SelectedBackgroundSprite;

    virtual void OnClickedItem() { Window().ListItemClicked(stageSpec); }
    void OnSetItemData(int index, ListEntry data) override;
    void OnUpdate() override { Redraw(); }

protected:
    virtual void Redraw();

    const StageSpec* stageSpec = nullptr;

private:
    StageSelectionWindow& Window() const { return *Owner().GetInParents<StageSelectionWindow>(); }
};

// --- The campaign: one dungeon, at one difficulty

class UiWinPopUpScenarioStageSelection : public StageSelectionWindow {
public:
    static Ref<UiWinPopUpScenarioStageSelection> Create(const ScenarioDungeonStageSpec& spec);

    Ref<Label> StageDescLabel;
    Ref<ScenarioDungeonDifficultyControl> difficultyControl;
    Ref<ScenarioDungeonAchievementControl> ChapterBar;
    Ref<Object> GuerrillaMark; // a guerrilla dungeon may be found there
    Ref<Button> TicketButton;  // for a cleared stage

    void OnTicketButtonClicked();
    void BattleReadyButtonClicked();
    void BattleReadyButtonClickedForTutorial() { BattleReadyButtonClicked(); }
    void OnMoreInfoButtonClicked();

private:
    void RefreshStages(); // the target stays, also where it is not among them
    void InitializeInfo() override;

    int dungeonIndex = 0;
};

class UiWinPopUpScenarioStageListItem : public StageListItem {
public:
    Ref<Object> DeactivatedBackgroundSprite, ClearedMark, GuerrillaMark;
    Ref<QuestNotiIconControl> MainQuestNotiIcon;

    void OnClickedItem() override; // a locked one says what opens it

private:
    void Redraw() override;
};

// --- Today's stages, with the entries that are left

class UiWinPopUpDailyStageSelection : public StageSelectionWindow {
public:
    static Ref<UiWinPopUpDailyStageSelection> Create(); // on a day without stages, only a notice

    Ref<Label> RewardLabel, CountLabel;
    Ref<Object> RewardGroupObject, OwnInfoToggleButton, OwnInfoGroup;
    Ref<StandardIconDefaultHolders> Rewards, OwnItems;

    void BattleReadyButtonClicked();
    void OnResetButtonClicked();
    void OnToggleOwnInfoButtonClicked() { OwnInfoGroup->SetActive(!OwnInfoGroup->IsSelfActive()); }
    void OnMoreInfoButtonClicked();

    void Refresh() override; // with the next day's, where that has begun

private:
    void ListToday();
    void InitializeInfo() override;
    void ShowOwnItems(const std::vector<const WeeklyDungeonStageSpec*>& stages);
    void ShowEntranceCount();
    void OnResetConfirm();
};

// --- The guerrilla dungeons that the player holds

class UiWinPopUpGuerrillaStageSelection : public StageSelectionWindow {
public:
    static Ref<UiWinPopUpGuerrillaStageSelection> Create(); // without any, only a notice

    Ref<StandardIconDefaultHolders> Rewards;
    Ref<UiWinPopUpGuerrillaStageSelectionClearCountControl> ClearCountControl;
    Ref<UiWinPopUpGuerrillaStageSelectionHotTimeBonusIconControl> HotTimeBonusIconControl;

    void BattleReadyButtonClicked();
    void OnMoreInfoButtonClicked();

private:
    void RefreshContents();
    void InitializeInfo() override;
};

class UiWinPopUpGuerrillaStageListItem : public StageListItem {
public:
    Ref<Label> StackCountLabel;
    Ref<Object> HotTimeDeco;

    void OnSetItemData(int index, ListEntry data) override;
};

} // namespace inn
