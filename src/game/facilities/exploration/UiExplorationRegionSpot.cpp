/*
 * Runs one spot of the map: what it shows, its clock, its buttons and the walk of the party's
 * faces through the portal. UpdateFrom with a spec is the starting point; it asks
 * ExplorationManager for a party and shows that, or else an open or locked spot. A button leads to
 * a request, and its answer sets Ready, takes the party out of the manager and leads to the walk
 * home. Each walk ends in UpdateSelf, which reads the manager again, so the manager must be up to
 * date by then.
 */
#include "facilities/exploration/UiExplorationRegionSpot.h"

#include "app/GameInstance.h"
#include "app/GlobalObjectHolder.h"
#include "app/account/AccountProcedure.h"
#include "app/account/PlayerData.h"
#include "app/assets/Textures.h"
#include "data/SpecManagers.h"
#include "data/quests/MainQuestSpecManagers.h"
#include "data/rooms/ExplorationSpecs.h"
#include "data/texts/ConstString.h"
#include "data/texts/LangSpecManager.h"
#include "engine/animation/Tween.h"
#include "engine/core/Bindable.h"
#include "engine/ui/Layout.h"
#include "facilities/exploration/windows/UiWinPopUpExplorationReady.h"
#include "facilities/labor/windows/WorkRow.h"
#include "heroes/HeroData.h"
#include "items/payment/UiWinSimpleConfirmUse.h"
#include "net/NetworkAPI.h"
#include "quests/QuestStanding.h"
#include "quests/main/MainQuestNotifyIcons.h"
#include "quests/missions/MissionManager.h"
#include "quests/tutorial/TutorialManager.h"
#include "ui/controls/QuestNotiIconControl.h"
#include "ui/dialogs/UiWinSimpleNotification.h"

namespace inn {

BINDABLE(UiExplorationRegionSpot, Component, PortalPos, ReadyArea, PlayingArea, LockIcon, SpotName_Ready,
         TimeLeft, ImmediatelyCompleteButtonText, ProgressBar, Board, ImmediatelyCompleteButtonGem,
         HeroIconTextures, MainQuestNotiIcon, GreenPoint, OnSpotClicked, OnImmediatelyCompleteButtonClicked,
         OnCancelButtonClicked);

namespace {

using Spot = UiExplorationRegionSpot;

// The step is shorter than the walk, so heroes overlap on their way. After the last step the
// routines wait the remaining 0.3 seconds for the last hero to arrive.
constexpr float portalWalk = 0.5f, portalStep = 0.2f; // seconds for one hero, and until the next sets off
constexpr Vec3 inItsFrame{0, 0, 0};

} // namespace

// Takes the first quest, in the order of the specs, whose spot number reaches spotIndex. If quests
// open spots 3 and 6, in that order, spot 4 names the one for 6. When no quest reaches that far,
// the general message is used.
std::string DescribeUnlockCondition(int spotIndex) {
    for (const MainQuestSpec& quest : Specs().MainQuestSpecManager->AllSpecs())
        if (quest.OpenContentType == MainQuestOpenContentType::Exploration &&
            QuestGoals::SpotNumbered(quest.OpenContentValue) >= spotIndex)
            return Format(quest.TypeOpenCondition == MainQuestOpenCondition::QuestStart
                              ? ConstString.UI_CannotExplorationPopUpMsgFormat_Start
                              : ConstString.UI_CannotExplorationPopUpMsgFormat_Complete,
                          Specs().PubRequestTitleLang->FindByName(quest.UiNameID), quest.Id);
    return ConstString.UI_CannotExplorationPopUpMsg.Value();
}

// --- Showing

void Spot::UpdateFrom(const ExplorationSpec& spec) {
    targetSpec = &spec;
    SpotName_Ready->Text = Specs().LocationNameLangSpec->FindByName(spec.UiSubNameId);
    // A party that is out comes before the question of the lock.
    if (const ExplorationInfo* const running =
            Game().ExplorationManager->FindDungeonPartyInfo(spec.UniqueIndex))
        return UpdateFrom(*running);
    ShowPortraits({});
    ShowReadyRegion();
    if (Player().ExplorationRegionDataManager->IsUnlocked(spec.UniqueIndex)) {
        SetState(State::Open);
        TryShowMainNotiIcon(spec.UniqueIndex);
    } else {
        SetState(State::Locked);
        HideReadyRegion();
    }
}

// The order counts: ShowProgress reads the time and sets the state, and the timer runs only while
// that state is OnGoing.
void Spot::UpdateFrom(const ExplorationInfo& info) {
    targetExplorationId = info.InstanceID;
    time = {info.StartedTime, info.EndTime};
    ShowPlayingRegion();
    ShowPortraits(info.PartyMembers);
    ShowProgress();
    StartTimer();
}

void Spot::SetState(State state) {
    currentState = state;
    const bool isCompleted = state == State::Completed, isOut = isCompleted || state == State::OnGoing;
    LockIcon->SetActive(state == State::Locked);
    SpotName_Ready->Owner().SetActive(state != State::Locked);
    Board->SetActive(isOut);
    ImmediatelyCompleteButtonGem->Alpha = isCompleted ? 0 : 1;
    ImmediatelyCompleteButtonText->Text =
        isCompleted ? ConstString.ToComplete : ConstString.UI_ImmediatelyCompleteText;
    // The text stands 10 to the side while the gem is shown, and in the middle once the gem is
    // gone.
    ImmediatelyCompleteButtonText->Owner().SetLocalPosition({isCompleted ? 0 : 10, 0, 0});
    isCompleted ? GreenPoint->Show() : GreenPoint->Hide();
}

void Spot::ShowReadyRegion() {
    ReadyArea->SetActive(true);
    PlayingArea->SetActive(false);
}

void Spot::HideReadyRegion() {
    ReadyArea->SetActive(false);
    HideMainNotiIcon();
}

void Spot::ShowPlayingRegion() {
    HideReadyRegion();
    PlayingArea->SetActive(true);
}

void Spot::ShowFrames(int count) {
    // The parent of a portrait is its frame, so the whole frame is switched, not just the face.
    for (int place = 0; const Ref<PictureWidget>& portrait : HeroIconTextures)
        portrait->Owner().Parent()->SetActive(place++ < count);
}

void Spot::ShowPortraits(const List<std::int64_t>& members) {
    const WorkerList party = WorkerProcedure::Find(members);
    ShowFrames(party.Count());
    // Places beyond the party get no picture, which the walk home takes as nobody to move. The
    // position is reset because a walk may have left the face at the portal.
    for (int place = 0; const Ref<PictureWidget>& portrait : HeroIconTextures) {
        portrait->Picture =
            place < party.Count() ? LoadIcon(party[place++]->HeroSpec->FaceIconName) : nullptr;
        portrait->Owner().SetLocalPosition(inItsFrame);
    }
}

// Also turns OnGoing into Completed when the time is up, and that ends the loop in RunTimer.
void Spot::ShowProgress() {
    SetState(time.IsFinished() ? State::Completed : State::OnGoing);
    ShowWorkProgress(time, *ProgressBar, *TimeLeft, ConstString.Complete);
}

// Stops the old routine first, so that one clock runs at most. An inactive spot starts none;
// OnEnable does it when the spot is shown again.
void Spot::StartTimer() {
    timer.Stop();
    if (Owner().IsActive())
        timer = Start(RunTimer());
}

Routine Spot::RunTimer() {
    while (currentState == State::OnGoing) {
        ShowProgress();
        co_await Seconds(0.2f);
    }
}

// May be called for every spot with the same index; only the spot with that index asks about the
// quest and shows its icon.
void Spot::TryShowMainNotiIcon(int stageIndex) {
    if (stageIndex == targetSpec->UniqueIndex &&
        MainQuestNotifyIconChecker::NeedMainQuestNotification(PubRareRequestPlayType::DungeonClear,
                                                              PubRareRequestMissionType::Exploration,
                                                              std::to_string(stageIndex)))
        MainQuestNotiIcon->Show();
}

void Spot::HideMainNotiIcon() { MainQuestNotiIcon->Hide(); }

// --- Buttons

void Spot::OnSpotClicked() {
    if (currentState == State::Open)
        UiWinPopUpExplorationReady::Create(*targetSpec, Pushing(), {});
    else if (currentState == State::Locked)
        UiWinSimpleNotification::CreateA1(DescribeUnlockCondition(targetSpec->UniqueIndex));
}

void Spot::OnImmediatelyCompleteButtonClicked() {
    constexpr int gemsInTutorial = 100; // shown and sent, but never paid
    // The fixed price is for an unfinished party during the tutorial, before any exploration has
    // been cleared. All other cases, a finished party included, go through the usual confirmation.
    if (!time.IsFinished() && SceneObjects().TutorialManager->IsPlayingTutorial() &&
        !Player().AccountData.IsExplorationTutoCleared)
        UiWinSimpleConfirmUseGem::Create(gemsInTutorial,
                                         ConstString.UI_UseGemForImmediateCompletionConfirmMsgFormat,
                                         Bind(this, [this] { RequestFinish(gemsInTutorial); }));
    else
        ConfirmInstantCompletion(time, Bind(this, &Spot::RequestFinish));
}

void Spot::OnCancelButtonClicked() {
    // In Ready the party has already left the manager or is still walking out, so there is nothing
    // to cancel yet.
    if (currentState == State::Ready)
        return;
    const auto cancel = Bind(this, [this] {
        Game().Network().Exploration.Cancel({targetExplorationId}, Bind(this, &Spot::CancelCallback));
    });
    ConfirmCancellation(time, ConstString.UI_Exploration_CancelMsg, cancel, Bind(this, &Spot::RequestFinish));
}

// --- Answers

void Spot::RequestFinish(int gemCost) {
    Game().Network().Exploration.Finish(
        {targetExplorationId, gemCost}, Bind(this, [=, this](const ExplorationResultInfo& result) {
            // With or without its tutorial, the server gives only the first one for nothing.
            if (std::exchange(Player().AccountData.IsExplorationTutoCleared, true))
                AccountProcedure::Pay(CostType::Gem, gemCost);
            FinishCallback(result);
        }));
}

// Ready comes first and hides the board while the party is on its way. The manager gets two
// animations for the result window: the walk home, and the walk out should the party be sent
// again.
void Spot::FinishCallback(const ExplorationResultInfo& result) {
    ReceiveItems(result.RewardItems);
    SetState(State::Ready);
    Game().ExplorationManager->FinishExplorationAndShowResultWindow(
        targetExplorationId, result, [spot = Ref(this)] { return spot->OpenPortalAndReturnParty(); },
        Pushing());
    Player().MissionManager->AddMissionCount(QuestMissionTypes::CompletedExplorationCount, 1);
}

// There is no result window here, so the spot starts the walk home itself. The manager forgets the
// party first, or UpdateSelf at the end of the walk would show it as still out.
void Spot::CancelCallback() {
    SetState(State::Ready);
    Game().ExplorationManager->CancelExploration(targetExplorationId);
    Game().Start(OpenPortalAndReturnParty());
}

// --- Through the portal

PartyAnimation Spot::Pushing() {
    return [spot = Ref(this)] { return spot->OpenPortalAndPushParty(); };
}

// Local positions count from the parent, so the portal is measured from the portrait's frame and
// not from the portrait.
Vec3 Spot::PortalSeenFrom(const Object& portrait) const {
    return portrait.Parent()->ToLocal(PortalPos->Position());
}

Routine Spot::OpenPortalAndPushParty() {
    co_await Until([this] { return !isPartyReturning; }); // one that is sent again at once comes home first
    // A copy, because the entry could leave the manager during the waits below. The party must be
    // registered before this routine runs, as the pointer is not checked.
    const ExplorationInfo running = *Game().ExplorationManager->FindDungeonPartyInfo(targetSpec->UniqueIndex);
    SetState(State::Ready);
    ShowPlayingRegion();
    // Empties the faces of whoever was shown before, which also hides the frames; ShowFrames then
    // brings back as many as the party needs. Each face appears only when its hero sets off.
    ShowPortraits({});
    const WorkerList party = WorkerProcedure::Find(running.PartyMembers);
    ShowFrames(party.Count());
    // The frames must be in their final places before the portal is measured from them.
    LayOut(*PlayingArea);
    // With three heroes the last sets off after 0.4 seconds. The loop ends at 0.6, and the wait
    // after it lasts until 0.9, when that hero arrives.
    for (int place = 0; place < party.Count(); ++place) {
        PictureWidget& portrait = *HeroIconTextures.at(static_cast<std::size_t>(place));
        portrait.Picture = LoadIcon(party[place]->HeroSpec->FaceIconName);
        portrait.Owner().SetLocalPosition(PortalSeenFrom(portrait.Owner()));
        MoveLocalTo(portrait.Owner(), inItsFrame, portalWalk);
        co_await Seconds(portalStep);
    }
    co_await Seconds(portalWalk - portalStep);
    // Finds the party in the manager and so brings back the board, the progress and the clock.
    UpdateSelf();
}

Routine Spot::OpenPortalAndReturnParty() {
    // Set before the first wait, so that a party sent out again meanwhile holds back its own walk
    // until this one is over.
    isPartyReturning = true;
    for (const Ref<PictureWidget>& portrait : HeroIconTextures) {
        // The pictures are still those of the party that was shown. Empty places are passed over
        // without a wait.
        if (portrait->Picture) {
            MoveLocalTo(portrait->Owner(), PortalSeenFrom(portrait->Owner()), portalWalk);
            co_await Seconds(portalStep);
        }
    }
    co_await Seconds(portalWalk - portalStep);
    UpdateSelf();
    isPartyReturning = false;
}

} // namespace inn
