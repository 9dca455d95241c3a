/*
 * Runs one emergency at a time, from its start to its win or loss. Init stores the task and resets
 * the count and the deadline. Taps come in through Count and IncreaseProgress, while OnUpdate
 * watches the clock. Reaching the goal ends the emergency at once in Succeed, whereas a loss goes
 * through FailQuest, which tells the server first and tidies up afterwards. The value of questType
 * says whether anything runs: once it is Invalid, taps no longer count and the clock is ignored.
 */
#include "facilities/pub/emergency/EmergencyRequestController.h"

#include "app/GameInstance.h"
#include "app/Unanswered.h"
#include "app/account/PlayerData.h"
#include "constants/Names.h"
#include "data/SpecManagers.h"
#include "data/texts/ConstString.h"
#include "data/texts/LangSpecManager.h"
#include "engine/core/Bindable.h"
#include "facilities/blacksmith/scene/BlacksmithRoom_01_Actor.h"
#include "facilities/pub/PubRequestDataManager.h"
#include "facilities/pub/emergency/EmergencyRequestProcedure.h"
#include "foundation/time/TimeManager.h"
#include "net/NetworkAPI.h"
#include "quests/QuestStanding.h"
#include "quests/main/MainQuestDataManager.h"
#include "shell/topbar/MainTopPanel.h"
#include "ui/dialogs/UiWinSimpleNotification.h"

#include <cmath>

namespace inn {

BINDABLE(EmergencyRequestAnimatorControl, Component, OnAnimationDone);
BINDABLE(EmergencyRequestController, Component, RemainTimeLabel, ProgressLabel, GuideMsg, TimeProgressBar,
         QuestIcon, GuideMsgAnimator, TimeUIAnimator, ExitButtonClicked);

void EmergencyRequestAnimatorControl::OnAnimationDone() {
    // The member is emptied before the call, so one Init leads to one call at most, even if the
    // clip raises its event again. A callback set from inside the call is kept too.
    if (const auto callback = std::exchange(animDoneCallback, {}))
        callback();
}

EmergencyRequestController& EmergencyRequestController::Instance() {
    return *MainTopPanel::Instance->EmergencyController;
}

bool EmergencyRequestController::IsRunning() {
    return MainTopPanel::Instance && Instance().questType != QuestType::Invalid;
}

void EmergencyRequestController::Count(PubEmergencyRequestMissionType tap) {
    // IsRunning has to come first: it guards both the main screen and the spec pointer, which is
    // null until the first Init. Clear leaves the old spec in place, so a set pointer does not
    // mean that an emergency runs.
    if (IsRunning() && Instance().currentPlayingSpec->PlayingSpec->MissionType == tap)
        Instance().IncreaseProgress();
}

// --- While it runs

void EmergencyRequestController::Init(const PubRequestSpec& spec, QuestType type) {
    const PubPlayingRequestSpec& task = *spec.PlayingSpec;
    EmergencyRequestProcedure::SetForEmergencyRequest();
    questType = type;
    currentPlayingSpec = &spec;
    progress = 0;
    goalcount = task.ClearConditionNum;
    // With a RunningTime of 0 this is already the present moment, so the deadline means something
    // only where HasTimeLimit holds.
    finishTime = TimeManager::Now().AddSeconds(spec.RunningTime);

    QuestIcon->Name = task.QuestBarIcon;
    GuideMsg->Text = Specs().PubRequestDescLang->FindByName(task.MissionGuideMsg);
    RemainTimeLabel->Text.clear();
    // Needs the spec, progress and goalcount from above. Without a time limit it also sets the bar
    // to empty; with one, ShowTime sets the bar instead.
    ShowProgress();
    if (HasTimeLimit())
        ShowTime();
    // Only a blacksmith's repair gets the bellows hint, and only if that room's actor is found.
    // ClearEmergencyRequest hides the hint again whatever the mission was.
    if (task.MissionType == PubEmergencyRequestMissionType::FixRoom &&
        std::string_view(task.TypeTarget).find("Blacksmith") != std::string_view::npos)
        if (const auto blacksmith = BlacksmithRoom_01_Actor::Find())
            blacksmith->ShowBellowsTouchIndicator();
}

bool EmergencyRequestController::HasTimeLimit() const { return currentPlayingSpec->RunningTime > 0; }

// An update and no routine, since a story may switch the top bar off for a while.
void EmergencyRequestController::OnUpdate() {
    // The deadline is a point in time and not a countdown, so time spent with the top bar switched
    // off still counts. If it passed meanwhile, the next update fails the quest.
    if (questType == QuestType::Invalid || !HasTimeLimit())
        return;
    if (TimeManager::Now() < finishTime)
        return ShowTime();
    // The panel stays up until the server's answer, so the last time shown must not stand there
    // meanwhile.
    RemainTimeLabel->Text.clear();
    FailQuest();
}

void EmergencyRequestController::ShowTime() {
    const double left = (finishTime - TimeManager::Now()).TotalSeconds();
    // Rounded up, so that a started second still shows: 74.2 seconds left read 01:15, and 0.3 read
    // 00:01. The bar takes the unrounded value, so 30 of 120 seconds fill a quarter of it.
    const int seconds = static_cast<int>(std::ceil(left));
    RemainTimeLabel->Text = Format("{0:00}:{1:00}", seconds / 60, seconds % 60);
    TimeProgressBar->Value = static_cast<float>(left / currentPlayingSpec->RunningTime);
}

void EmergencyRequestController::ShowProgress() {
    ProgressLabel->Text = Format("{0}/{1}", progress, goalcount);
    // With a time limit the bar belongs to ShowTime. Otherwise 3 of 10 gives 0.3; the casts keep
    // the division from being cut to 0.
    if (!HasTimeLimit())
        TimeProgressBar->Value = static_cast<float>(progress) / static_cast<float>(goalcount);
}

void EmergencyRequestController::IncreaseProgress() {
    // The label pulses even when nothing runs any more, but such a tap is not counted.
    Pulse();
    if (questType == QuestType::Invalid)
        return;
    ++progress;
    ShowProgress();
    // The new count is handed to the data manager before the goal is checked, so a win is already
    // recorded there when Succeed closes the panel.
    if (questType == QuestType::PubRequest)
        Player().PubRequestDataManager->SetCurrentProgress(progress);
    else if (questType == QuestType::MainQuest)
        Player().MainQuestDataManager->SetCurrentProgress(progress);
    // An exact match is enough, as the count rises by one. Succeed sets questType to Invalid on
    // its way, so later taps stop above and the goal is not reached twice.
    if (progress == goalcount)
        Succeed();
}

void EmergencyRequestController::Pulse() {
    Object& label = ProgressLabel->Owner();
    // A quick second tap finds the label half grown. Stopping the old tween and resetting the
    // scale makes each pulse start from the normal size, grow for 0.05 seconds and shrink for 0.1.
    pulse.Kill();
    label.SetLocalScale({1, 1, 1});
    pulse = Sequence()
                .Add(ScaleTo(label, {1.3f, 1.3f, 1}, 0.05f).Ease(Easing::QuadIn))
                .Add(ScaleTo(label, {1, 1, 1}, 0.1f));
}

// --- Its end

static void End(const Text& notice) {
    UiWinSimpleNotification::CreateA1(notice);
    // The monsters go first, then the inn is given back. By the time the quest panel is refreshed,
    // questType is Invalid and IsRunning is false again.
    EmergencyRequestProcedure::KillAllMonsters();
    EmergencyRequestProcedure::ClearEmergencyRequest();
    RefreshQuestPanel();
}

void EmergencyRequestController::Succeed() {
    End(ConstString.UI_EmergencySuccess);
    Player().PubRequestDataManager->SetNewIcon();
}

// The steps follow the answer, or the last refusal: the server lets an emergency begin again that it believes
// to run.
static auto AfterAnswerOrDrop(std::function<void()> steps) {
    // The returned callback shares ownership of this object, so it lives as long as any copy of
    // that callback. On an answer the callback empties Steps before it runs the steps itself, so
    // they cannot run a second time from here.
    const auto unanswered = std::make_shared<Unanswered>();
    unanswered->Steps = [steps](ServerFailureType) { steps(); };
    return [unanswered, steps] {
        unanswered->Steps = {};
        steps();
    };
}

// Clear comes before the request in both branches. While the answer is pending, OnUpdate would
// otherwise send a new failure with each update, and taps would still count. The panel, the locked
// menus and the monsters stay until End runs after the answer.
void EmergencyRequestController::FailQuest() {
    if (questType == QuestType::PubRequest) {
        PubRequestDataManager* const pub = &*Player().PubRequestDataManager;
        Clear();
        Game().Network().PubRequest.FailPubRequest(pub->CurrentEmergencyRequestInstanceID(),
                                                   AfterAnswerOrDrop(Bind(pub, [pub] {
                                                       pub->ClearCurrentProgress();
                                                       End(ConstString.UI_EmergencyFailed);
                                                   })));
    } else if (questType == QuestType::MainQuest) {
        MainQuestDataManager* const story = &*Player().MainQuestDataManager;
        Clear();
        // The instance ID goes into the request here, before the callback sets it to 0. The search
        // for a new main quest comes last, once the old ID and progress are gone and End has freed
        // the inn.
        Game().Network().MainQuest.FailMainQuest({.InstanceID = story->CurrentInstanceID},
                                                 AfterAnswerOrDrop(Bind(story, [story] {
                                                     story->SetCurrentInstanceID(0);
                                                     story->SetCurrentProgress(0);
                                                     End(ConstString.UI_EmergencyFailed);
                                                     story->CheckNewMainQuest();
                                                 })));
    }
}

// --- Sliding in and out

void EmergencyRequestController::Show() {
    Owner().SetActive(true);
    GuideMsgAnimator->Play(ClientConstants::EmergencyRequestGuideMsgAnimationName_Begin);
    TimeUIAnimator->Play(ClientConstants::EmergencyRequestTimeUIAnimationName_Begin);
}

void EmergencyRequestController::Hide() {
    const std::pair<Ref<ClipPlayer>, std::string_view> parts[] = {
        {GuideMsgAnimator, ClientConstants::EmergencyRequestGuideMsgAnimationName_Exit},
        {TimeUIAnimator, ClientConstants::EmergencyRequestTimeUIAnimationName_Exit}};
    // Set before either clip starts. Each part's exit event takes one off, and the last one,
    // whichever it is, switches the panel off; doing so at the first would cut the other clip
    // short.
    partsLeaving = std::ssize(parts);
    for (const auto& [part, clip] : parts) {
        part->Owner().Get<EmergencyRequestAnimatorControl>()->Init(Bind(this, [this] {
            if (--partsLeaving == 0)
                Owner().SetActive(false);
        }));
        part->Play(clip);
    }
}

} // namespace inn
