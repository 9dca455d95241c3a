// One spot of the map. It shows the party that is there, at whatever difficulty, and calls it home.
// It lives as long as the main scene, and so as long as any answer or routine that it begins.
#pragma once

#include "engine/records/Enum.h"
#include "engine/ui/Label.h"
#include "engine/ui/PictureWidget.h"
#include "engine/ui/ProgressBar.h"
#include "facilities/exploration/ExplorationManager.h"
#include "facilities/labor/TimedWork.h"

#include <string>
#include <vector>

namespace inn {

class QuestNotiIconControl;
struct ExplorationSpec;

// Which main quest opens a spot, in a sentence.
std::string DescribeUnlockCondition(int spotIndex);

class UiExplorationRegionSpot : public Component {
public:
    // Ready lasts from an answer until the party has gone through the portal, and takes no clicks.
    NAMED_MEMBER_ENUM(State, Locked, Open, Ready, OnGoing, Completed);

    Ref<Object> PortalPos, ReadyArea, PlayingArea, LockIcon;
    Ref<Label> SpotName_Ready, TimeLeft, ImmediatelyCompleteButtonText;
    Ref<engine::ProgressBar> ProgressBar;
    Ref<Object> Board; // what is said and done about a party that is out
    Ref<Widget> ImmediatelyCompleteButtonGem;
    std::vector<Ref<PictureWidget>> HeroIconTextures;
    Ref<QuestNotiIconControl> MainQuestNotiIcon, GreenPoint;

    State CurrentState() const { return currentState; }
    const ExplorationSpec& TargetSpec() const { return *targetSpec; }
    void UpdateFrom(const ExplorationSpec& spec);
    void UpdateSelf() { UpdateFrom(*targetSpec); }
    void TryShowMainNotiIcon(int stageIndex);
    void HideMainNotiIcon();

    void OnSpotClicked();
    void OnImmediatelyCompleteButtonClicked();
    void OnCancelButtonClicked();

    void OnEnable() override { StartTimer(); }

    // --- Not used by the game yet
    void ReturnPartyImmediately() { UpdateSelf(); }

private:
    void UpdateFrom(const ExplorationInfo& info);
    void SetState(State state);
    void ShowReadyRegion();
    void HideReadyRegion();
    void ShowPlayingRegion();
    void ShowFrames(int count);
    void ShowPortraits(const List<std::int64_t>& members);
    void StartTimer();
    Routine RunTimer();
    void ShowProgress();

    void RequestFinish(int gemCost);
    void FinishCallback(const ExplorationResultInfo& result);
    void CancelCallback();

    PartyAnimation Pushing();
    Routine OpenPortalAndPushParty();
    Routine OpenPortalAndReturnParty();
    Vec3 PortalSeenFrom(const Object& portrait) const;

    State currentState = State::Open;
    const ExplorationSpec* targetSpec = nullptr;
    std::int64_t targetExplorationId = 0;
    WorkTime time;
    RoutineHandle timer;
    bool isPartyReturning = false;
};

} // namespace inn
