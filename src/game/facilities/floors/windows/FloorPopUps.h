// The windows above that of the inn's management: who raises a floor, what has come of it, and what each of
// its levels brings.
#pragma once

#include "engine/ui/Sprite.h"
#include "facilities/labor/windows/WorkerSelectionWindow.h"
#include "ui/lists/BaseListItem.h"
#include "wire/types/Levels.h"

#include <functional>

namespace inn {

class AdvenceListContent;

// Completes the floor's work, after a question where that costs gems. Then its gauge goes, and the result
// is shown.
void CollectRaisedFloor(LevelType floor, std::function<void()> whenCollected = {});

class UiWinFloorReinforceHeroSelection : public WorkerSelectionWindow {
public:
    static Ref<UiWinFloorReinforceHeroSelection> Create(const InnManagementSpec& nextLevel);

    Ref<Sprite> TargetLevelIcon;
    Ref<Label> TargetLevelName;

private:
    WorkTerms Terms() const override { return WorkTerms::Of(*targetSpec); }
    void ProcessWork() override;
    void ShowOwnStatus() override;

    const InnManagementSpec* targetSpec = nullptr;
};

// The functions of one level, each with its value: UI2/Window/InnManagement/FloorFunctions.
class FloorFunctionLines : public Component {
public:
    Ref<Object> DescGroup1, DescGroup2;
    Ref<Label> Desc1, ValueLabel1, Desc2, ValueLabel2;

    void SetDescAndValues(LevelType floor, int level);
};

class UiWinPopUpFloorReinforceResult : public UiWindow {
public:
    static Ref<UiWinPopUpFloorReinforceResult> Create(const InnManagementSpec& newLevel);

    Ref<Sprite> ResultLevelIcon;
    Ref<Label> LevelResultLabel;
    Ref<FloorFunctionLines> Functions;
};

class UiWinPopUpFloorInfo : public UiWindow {
public:
    static Ref<UiWinPopUpFloorInfo> Create(LevelType targetLevelType);

    Ref<Label> LevelNameLabel;
    Ref<AdvenceListContent> FloorLevelAndFunctionDescList;
};

class FloorLevelAndDescriptionListItem : public BaseListItem {
public:
    Ref<Label> LevelLabel, DescLabel;
    Ref<Object> CurrentLevelIndicator;

    void OnSetItemData(int index, ListEntry data) override; // a const InnManagementSpec*
};

} // namespace inn
