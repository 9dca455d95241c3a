// The advent while its dungeon is open: its map with a flag for each wing, and a wing's open stages.
#pragma once

#include "engine/ui/Label.h"
#include "engine/ui/Sprite.h"
#include "foundation/time/UTCDateTime.h"
#include "ui/lists/BaseListItem.h"
#include "ui/windows/UiWindow.h"

#include <vector>

namespace inn {

class AdvenceListContent;
class AdventDungeonAchievementControl;
struct AdventDungeonStageSpec;

// Counts down to the end of a phase, and is seen until then.
class AdventRemainTimeControl : public Component {
public:
    static std::string RemainTimeText(TimeSpan left); // "23:59:59", "1D:00:01"

    Ref<Label> RemainTimeLabel;
    bool AdventIsNotActive = false; // the phase is over

    void Init(UTCDateTime finishTime);

private:
    Routine Timer(UTCDateTime finishTime);
};

// A wing on the advent's map. Without its parts it is the advent itself, on the world map.
class UiAdventDungeonFlag : public Component {
public:
    OptionalRef<Object> Flag;
    OptionalRef<Label> LocationName;
    int StageIndex = 0; // the DungeonIndex of its stages

    void Init(int adventID);
    void OnAdventWorldFlagClicked(); // a closed wing ignores it
    void OnWorldMapFlagClicked();

private:
    bool isOpen = false;
};

class UiWinPopUpAdventDungeonMap : public UiWindow {
public:
    static Ref<UiWinPopUpAdventDungeonMap> Create(); // at any other time, only a notice

    Ref<Sprite> AdventWorldMap;
    Ref<Label> AdventWorldNameLabel;
    std::vector<Ref<UiAdventDungeonFlag>> DungeonFlags;
    Ref<AdventRemainTimeControl> TimeController;
};

class UiWinPopUpAdventStageSelection : public UiWindow {
public:
    // Nothing opens where no running advent has such a wing.
    static Ref<UiWinPopUpAdventStageSelection> Create(int index);

    Ref<AdvenceListContent> StageList;
    Ref<AdventDungeonAchievementControl> AchievementControl;
    Ref<AdventRemainTimeControl> RemainTimeControl;
    Ref<Label> DungeonTitleLabel, AdventPointValueLabel;

    void OnRewardListButtonClicked();
    void OnMoreInfoButtonClicked();
};

class UiWinPopUpAdventStageListItem : public BaseListItem {
public:
    Ref<Label> EpisodeLabel, EpisodeNameLabel, RewardPointLabel;
    Ref<Sprite> DungeonSprite;

    void OnSetItemData(int index, ListEntry data) override;
    void OnBattleButtonClicked();

private:
    const AdventDungeonStageSpec* stageSpec = nullptr;
};

} // namespace inn
