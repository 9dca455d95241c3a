// What the dungeon's view shows between runs: a map with a flag for each dungeon of the campaign, and the
// advent's while that is open. It lives as long as the main screen, and is unseen until Init.
#pragma once

#include "engine/ui/Label.h"
#include "engine/ui/Sprite.h"
#include "foundation/Names.h"
#include "foundation/time/UTCDateTime.h"
#include "wire/types/Quests.h"

#include <vector>

namespace inn {

class QuestNotiIconControl;
class UiScenarioWorldMapToggleControl;
struct ScenarioDungeonStageSpec;

// Open, it leads to its dungeon's stages; closed, it says what opens it.
class UiScenarioDungeonFlag : public Component {
public:
    Ref<Object> OpenedIcon, ClosedIcon;
    Ref<Label> DungeonLabel;
    Ref<Widget> DungeonLabelBG, DungeonLabelBGDisabled;
    int DungeonIndex = 0;
    bool IsHonor = false; // of the honor world, whose dungeons have no names

    void Init();
    void OnDungeonFlagClicked();

private:
    bool IsOpened() const;
    const ScenarioDungeonStageSpec& LastStage() const; // that was entered, or the first
    const ScenarioDungeonStageSpec& StageToGoOnWith() const;

    const ScenarioDungeonStageSpec* firstStageSpec = nullptr;
};

// Drifts across, and comes back from either side.
class UiScenarioWorldMapCloud : public Component {
public:
    Ref<Sprite> Cloud;

    void Init();
    void OnUpdate() override;

private:
    int LeftLimit() const;
    void PlaceAt(int x);

    bool movesRight = false;
    float speed = 0;
};

class UiScenarioWorldMap : public Component {
public:
    std::vector<Ref<UiScenarioDungeonFlag>> DungeonFlags, HonorDungeonFlags;
    std::vector<Ref<QuestNotiIconControl>> MainQuestNotis;
    std::vector<Ref<UiScenarioWorldMapCloud>> Clouds;
    Ref<Object> AdventDungeon;
    Ref<Sprite> AdventDungeonSprite;
    Ref<Label> AdventDungeonName;
    Ref<UiScenarioWorldMapToggleControl> ToggleWorldControl;

    void Init();
    void Show();
    void Hide() { Owner().SetActive(false); }
    bool IsShown() const { return Owner().IsSelfActive(); }
    void Refresh(); // which dungeons are open

    // They count from 0; a dungeon without a flag has no mark.
    void ShowMainQuestNotiIcon(int dungeonIndex);
    void HideMainQuestNotiIcon(int dungeonIndex);

    // --- Not used by the game yet
    bool IsHonorWorld() const;

private:
    void ShowAdvent(AdventStatus status);
};

// Lays the night over the map, by the device's time of day.
class WorldMapTintController : public Component {
public:
    Ref<Widget> HonorWorldSprite;
    int UpdateIntervalInSec = 10;

    void RefreshTintColor();
    void OnUpdate() override;

private:
    UTCDateTime lastUpdateTime;
};

} // namespace inn
