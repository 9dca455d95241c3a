// The tall map of the left view: regions from the bottom up, three spots in each. ExplorationView makes it as
// the game starts, and it lives as long as the main scene.
#pragma once

#include "engine/core/Bind.h"
#include "engine/ui/Label.h"
#include "foundation/Names.h"

#include <vector>

namespace inn {

class UiExplorationRegionSpot;
struct ExplorationSpec;

class UiExplorationRegion : public Component {
public:
    Ref<Widget> PlayingBg, LockedBg;
    Ref<Object> PlayingComponents, UnlockComponents;
    Ref<Label> UnlockCondition, RegionNameLabel;
    std::vector<Ref<UiExplorationRegionSpot>> SpotList;

    void Init(const std::vector<const ExplorationSpec*>& specs);
    void CheckUnlock(); // a locked one does, as main quests begin and end
    void TryShowMainQuestNotiIcon(int stageIndex);
    void HideMainQuestNotiIcon();

private:
    bool IsOpen() const;
    void ShowLock(bool isLocked);

    const ExplorationSpec* firstSpotSpec = nullptr;
    Event<>::Token onQuestStart = 0, onQuestComplete = 0;
};

class UiExplorationMap : public Component {
public:
    // All three stand on their lower edges.
    Ref<Widget> BackgroundMap, RegionMap, Clouds;
    std::vector<Ref<UiExplorationRegion>> RegionItems;
    Ref<Object> ImmediateCompleteButtonForTutorial;

    void Init(); // shows what is open now, from the first region
    void OnDragVerticalEvent(float value);
    void ScrollTo(float y); // of the regions' lower edge, as far as it goes
    float GetMaxY() const { return maxY; }
    UiExplorationRegionSpot* FindSpot(int explorationIndex) const; // at any difficulty, or null

    void ShowMainQuestNotiIcon(int stageIndex);
    void HideMainQuestNotiIcon();

private:
    float viewHeight = 0, minY = 0, maxY = 0;
    float movementRatioForBackground = 0, movementRatioForClouds = 0;
};

} // namespace inn
