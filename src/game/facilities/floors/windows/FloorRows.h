// The rows of the inn's management, one for each floor that can be raised. Their data is its LevelType.
#pragma once

#include "engine/ui/Sprite.h"
#include "facilities/labor/windows/WorkRow.h"
#include "wire/types/Levels.h"

namespace inn {

class FloorFunctionLines;
struct InnManagementSpec;

// What the floor does at its level, or how it is opened.
class FloorFunctionListItem : public BaseListItem {
public:
    Ref<Object> EnabledGroup, DisabledGroup;
    Ref<Label> EnabledTitleLabel, DisabledTitleLabel, DisabledDescLabel;
    Ref<Sprite> Icon;
    Ref<FloorFunctionLines> Functions;

    void OnSetItemData(int index, ListEntry data) override;
    void Refresh();
    void OnMoreInfoButtonClicked();

private:
    LevelType floorType{};
};

// What its next level brings and costs, and the work on it; or why it cannot be raised.
class FloorReinforceListItem : public WorkRow {
public:
    Ref<Object> EnabledGroup, DisabledGroup;
    Ref<Label> DisabledTitleLabel, DisabledDescLabel;
    Ref<Sprite> Icon;
    Ref<Label> TitleLabel, BeforeLabel, AfterLabel;
    Ref<QuestNotiIconControl> StartButtonMainQuestNotiIcon;

    void OnSetItemData(int index, ListEntry data) override;
    void Refresh();

    void OnStartButtonClicked() override;
    void OnInstantCompleteButtonClicked() override { OnCompleteButtonClicked(); }
    void OnCancelButtonClicked() override;
    void OnCompleteButtonClicked() override;
    void OnMoreInfoButtonClicked();

private:
    void ShowObstacle(const InnManagementSpec* current);
    void ShowStep(const InnManagementSpec& current, const InnManagementSpec& next);
    void ShowMaterials(const InnManagementSpec& next);

    LevelType connectedLevelType{};
};

} // namespace inn
