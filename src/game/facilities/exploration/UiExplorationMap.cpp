/*
 * Fills the regions of the map from their specs and scrolls its three layers at different speeds.
 * Init works out the scroll limits and ratios that ScrollTo later uses, then gives each region its
 * specs, and the region passes them on to its spots. A locked region listens to main quests until
 * its first spot is open, then redraws itself and its spots. Searches and quest icons go from the
 * map through the regions to the spots.
 */
#include "facilities/exploration/UiExplorationMap.h"

#include "app/account/EventProcedure.h"
#include "app/account/PlayerData.h"
#include "data/SpecManagers.h"
#include "data/formulas/Exploration.h"
#include "data/rooms/ExplorationSpecManager.h"
#include "data/texts/LangSpecManager.h"
#include "engine/core/Bindable.h"
#include "engine/core/Engine.h"
#include "engine/platform/Screen.h"
#include "facilities/exploration/UiExplorationRegionSpot.h"
#include "world/views/ViewBase.h"

#include <algorithm>

namespace inn {

BINDABLE(UiExplorationRegion, Component, PlayingBg, LockedBg, PlayingComponents, UnlockComponents,
         UnlockCondition, RegionNameLabel, SpotList);
BINDABLE(UiExplorationMap, Component, BackgroundMap, RegionMap, Clouds, RegionItems,
         ImmediateCompleteButtonForTutorial);

// --- A region

void UiExplorationRegion::Init(const std::vector<const ExplorationSpec*>& specs) {
    // The first spec stands for the whole region: it gives the name and decides the lock. The list
    // may not be empty, nor longer than SpotList, or at() throws.
    firstSpotSpec = specs.at(0);
    RegionNameLabel->Text = Specs().LocationNameLangSpec->FindByName(firstSpotSpec->UiNameId);
    ShowLock(!IsOpen());
    for (std::size_t place = 0; place < specs.size(); ++place)
        SpotList.at(place)->UpdateFrom(*specs[place]);
}

bool UiExplorationRegion::IsOpen() const {
    return Player().ExplorationRegionDataManager->IsUnlocked(firstSpotSpec->UniqueIndex);
}

void UiExplorationRegion::ShowLock(bool isLocked) {
    PlayingBg->Alpha = isLocked ? 0 : 1;
    LockedBg->Alpha = isLocked ? 1 : 0;
    PlayingComponents->SetActive(!isLocked);
    UnlockComponents->SetActive(isLocked);
    UnlockCondition->Text = isLocked ? DescribeUnlockCondition(firstSpotSpec->UniqueIndex) : "";

    // Old listeners go first, so a region listens at most once to each event, and no longer at all
    // when it is open.
    EventProcedure& events = Player().Events;
    events.MainQuestStart.Remove(onQuestStart);
    events.MainQuestComplete.Remove(onQuestComplete);
    if (isLocked) {
        onQuestStart = events.MainQuestStart += Bind(this, &UiExplorationRegion::CheckUnlock);
        onQuestComplete = events.MainQuestComplete += Bind(this, &UiExplorationRegion::CheckUnlock);
    }
}

// Reads the list of open spots, so a spot must be in that list before the quest event goes out;
// otherwise the region stays locked until the next one.
void UiExplorationRegion::CheckUnlock() {
    if (!IsOpen())
        return;
    ShowLock(false);
    for (const Ref<UiExplorationRegionSpot>& spot : SpotList)
        spot->UpdateSelf();
}

void UiExplorationRegion::TryShowMainQuestNotiIcon(int stageIndex) {
    for (const Ref<UiExplorationRegionSpot>& spot : SpotList)
        spot->TryShowMainNotiIcon(stageIndex);
}

void UiExplorationRegion::HideMainQuestNotiIcon() {
    for (const Ref<UiExplorationRegionSpot>& spot : SpotList)
        spot->HideMainNotiIcon();
}

// --- The map

void UiExplorationMap::Init() {
    constexpr float marginBelow = 50, marginAbove = 150;
    viewHeight = static_cast<float>(ViewBase::Height());
    BackgroundMap->Size.y = viewHeight;
    const auto overhangOf = [this](const Widget& layer) { return std::max(layer.Size.y - viewHeight, 0.0f); };
    const float overhang = overhangOf(*RegionMap);
    // With a view of 1000 and regions 1800 tall, the overhang is 800, maxY is 50 - 500 = -450 and
    // minY is -450 - 800 - 150 = -1400. Clouds 1200 tall get the ratio 200 / 800 = 0.25. The
    // background has just been made as tall as the view, so its ratio is 0 and it stands still.
    maxY = marginBelow - viewHeight / 2;
    minY = maxY - overhang - marginAbove;
    movementRatioForBackground = overhang > 0 ? overhangOf(*BackgroundMap) / overhang : 0;
    movementRatioForClouds = overhang > 0 ? overhangOf(*Clouds) / overhang : 0;
    ScrollTo(maxY);
    // An item's place in RegionItems is its region number, so their order matters.
    for (int region = 0; const Ref<UiExplorationRegion>& item : RegionItems)
        item->Init(Specs().ExplorationSpec->GetSpecsInSameRegion(region++));
}

void UiExplorationMap::OnDragVerticalEvent(float value) {
    const auto screenHeight = static_cast<float>(Engine::Current().Platform().Screen->Height());
    // Turns screen pixels into view units: a drag of 192 on a screen 1920 high moves a view of
    // 1000 by 100.
    ScrollTo(RegionMap->Owner().LocalPosition().y + viewHeight * value / screenHeight);
}

void UiExplorationMap::ScrollTo(float y) {
    // The distance from the lowest position, zero or negative. With maxY at -450, a y of -850
    // gives -400: the regions move by all of it, clouds with a ratio of 0.25 by -100, to -550.
    const float scrolled = std::clamp(y, minY, maxY) - maxY;
    RegionMap->Owner().SetLocalPosition({0, maxY + scrolled, 0});
    BackgroundMap->Owner().SetLocalPosition({0, maxY + scrolled * movementRatioForBackground, 0});
    Clouds->Owner().SetLocalPosition({0, maxY + scrolled * movementRatioForClouds, 0});
}

// Works only after Init, because TargetSpec dereferences the spec that each spot gets there.
UiExplorationRegionSpot* UiExplorationMap::FindSpot(int explorationIndex) const {
    for (const Ref<UiExplorationRegion>& region : RegionItems)
        for (const Ref<UiExplorationRegionSpot>& spot : region->SpotList)
            if (spot->TargetSpec().UniqueIndex == CommonCalculator::SpotOf(explorationIndex))
                return spot.Get();
    return nullptr;
}

void UiExplorationMap::ShowMainQuestNotiIcon(int stageIndex) {
    for (const Ref<UiExplorationRegion>& region : RegionItems)
        region->TryShowMainQuestNotiIcon(stageIndex);
}

void UiExplorationMap::HideMainQuestNotiIcon() {
    for (const Ref<UiExplorationRegion>& region : RegionItems)
        region->HideMainQuestNotiIcon();
}

} // namespace inn
