/*
 * Keeps the trainings of the heroes, one for each scarecrow, and stages some of them as a show in
 * the training room. Requests change nothing until their answer arrives; then costs are paid and
 * the training is added or removed. Apart from that, an endless routine fills the free places of
 * the show with heroes drawn from the trainings. Each place runs its own routine, which brings the
 * hero in, waits and frees the place again. Removing a training also ends the hero's turn in the
 * show.
 */
#include "heroes/training/TrainingDataManager.h"

#include "app/GameInstance.h"
#include "app/GlobalObjectHolder.h"
#include "app/account/AccountProcedure.h"
#include "app/account/Deeds.h"
#include "app/account/PlayerData.h"
#include "app/platform/AnalyticsEvent.h"
#include "constants/ClientConstants.h"
#include "data/SpecManagers.h"
#include "data/formulas/HeroGrowth.h"
#include "data/rooms/RoomSpecManagers.h"
#include "data/texts/ConstString.h"
#include "facilities/labor/TimedWork.h"
#include "foundation/random/GachaTable.h"
#include "heroes/HeroData.h"
#include "heroes/HeroDataManager.h"
#include "heroes/HeroProcedure.h"
#include "net/NetworkAPI.h"
#include "tactics/TacticsContext.h"
#include "ui/dialogs/UiWinErrorNotification.h"
#include "wire/AccountInfo.h"
#include "world/actors/ActorControl.h"
#include "world/actors/HeroActor.h"
#include "world/actors/sound/HeroVoiceSoundControl.h"
#include "world/levels/LevelDataManager.h"
#include "world/scene/LevelActor.h"
#include "world/scene/LevelActorBoxConnector.h"

#include <stdexcept>

namespace inn {

namespace {

HeroDataManager& Roster() { return *Player().HeroManager; }

} // namespace

std::shared_ptr<LevelData> TrainingRoom() {
    return Player().LevelManager->FindLevel(LevelType::TrainingRoom);
}

// Throws without a training room, and so does FindFreeScareCrow, which asks for this spec.
const TrainingRoomSpec& CurrentTrainingRoomSpec() {
    const auto room = TrainingRoom();
    if (!room)
        throw std::logic_error("The inn has no training room.");
    return Specs().TrainingRoomSpecManager->GetSpec(room->Level);
}

void ReportGrowthWork(std::string_view work) { Deeds::Tell({PubRareRequestMissionType::Training, work}); }

// --- The trainings

void TrainingDataManager::LoadFromServer(const AccountInfo& info) {
    // Emptied first, as AddTraining throws for a scarecrow that is already taken.
    ScareCrowMap = Empty;
    for (const auto& [slot, training] : info.TrainingRoomInfo)
        AddTraining(training);
    // Started after the trainings are in, so that the first round has heroes to choose from.
    Game().Start(RotateTrainees());
}

void TrainingDataManager::AddTraining(const HeroTrainingInfo& trainingInfo) {
    // Tested before anything is touched, so a refused training leaves hero and map as they were.
    if (ScareCrowMap.Contains(trainingInfo.ScareCrowIndex))
        throw std::logic_error(Format("Scarecrow {0} is taken.", trainingInfo.ScareCrowIndex));
    const auto hero = Roster().FindById(trainingInfo.TraineeId);
    hero->ActionType.AddActionType(HeroActionType::InTraining);
    hero->OwnerPartyID = TrainingRoom()->InstanceID;
    ScareCrowMap[trainingInfo.ScareCrowIndex] = trainingInfo;
    // A hero with an actor is still about in the inn and is told to leave. The show passes it over
    // until that actor is gone.
    if (hero->Actor)
        hero->SetInterrupt(InterruptFlagType::EscapeToSafePosition, ClientConstants::Tactics_InnLeavingRun);
}

void TrainingDataManager::RemoveTraining(std::int64_t traineeId) {
    // The loop runs over a copied list, so removing from the map does not disturb it. An id
    // without a training changes nothing.
    for (const HeroTrainingInfo& training : GetTrainingInfoList()) {
        if (training.TraineeId != traineeId)
            continue;
        const auto hero = Roster().FindById(traineeId);
        RemoveTrainee(*hero);
        WorkerProcedure::Release({hero}, HeroActionType::InTraining);
        ScareCrowMap.Remove(training.ScareCrowIndex);
        return;
    }
}

std::vector<HeroTrainingInfo> TrainingDataManager::GetTrainingInfoList() const {
    std::vector<HeroTrainingInfo> trainings;
    for (const auto& [slot, training] : ScareCrowMap)
        trainings.push_back(training);
    return trainings;
}

std::optional<HeroTrainingInfo> TrainingDataManager::GetTrainingInfo(int scareCrowIndex) const {
    const HeroTrainingInfo* const training = ScareCrowMap.Find(scareCrowIndex);
    return training ? std::optional(*training) : std::nullopt;
}

// Takes the lowest free slot: with a maximum of 4 and slots 0, 1 and 3 taken it returns 2, and
// with all four taken nothing.
std::optional<int> TrainingDataManager::FindFreeScareCrow() const {
    for (int slot = 0; slot < CurrentTrainingRoomSpec().MaxTraineeCount; ++slot)
        if (!ScareCrowMap.Contains(slot))
            return slot;
    return std::nullopt;
}

// --- Requests

void TrainingDataManager::StartNewTraining(std::int64_t traineeId, int scareCrowIndex,
                                           std::function<void()> refreshUiCallback) {
    Game().Network().TrainingRoom.StartTraining(
        {.SacreCrowIndex = scareCrowIndex, .HeroId = traineeId},
        [refreshUiCallback](const HeroTrainingInfo& result) {
            AccountProcedure::Pay(CostType::Gold, result.UsedGold);
            // The server may have had a point that the client has yet to hear of.
            AccountProcedure::Pay(CostType::Stamina,
                                  std::min(result.UsedStamina, Player().AccountData.Stamina));
            AnalyticsEvent::TrainingStarted();
            // Looked up anew instead of capturing `this`, so the answer reaches the manager that
            // the player has by then.
            Player().TrainingDataManager->AddTraining(result);
            if (refreshUiCallback)
                refreshUiCallback();
        });
}

// Only the training is removed; neither gold nor stamina is given back here.
void TrainingDataManager::CancelTraining(std::int64_t traineeId, std::function<void()> refreshUiCallback) {
    Game().Network().TrainingRoom.CancelTraining({traineeId}, [traineeId, refreshUiCallback] {
        Player().TrainingDataManager->RemoveTraining(traineeId);
        if (refreshUiCallback)
            refreshUiCallback();
    });
}

void TrainingDataManager::CompleteTraining(
    std::int64_t traineeId, int gemCost,
    std::function<void(const TrainingRoomCompleteTrainingResultInfo&)> callback) {
    Game().Network().TrainingRoom.CompleteTraining(
        {traineeId, gemCost}, [traineeId, callback](const TrainingRoomCompleteTrainingResultInfo& result) {
            // An answer for another hero shows an error and stops: no gems are paid and the
            // training stays.
            if (result.HeroId != traineeId)
                return UiWinErrorNotification::Create(ConstString.UI_ErrorMsgDefault);
            AccountProcedure::Pay(CostType::Gem, result.GemUsed);
            // Done before the callback, which therefore finds the hero released and the scarecrow
            // free.
            Player().TrainingDataManager->RemoveTraining(traineeId);
            ReportGrowthWork(GrowthWork::Training);
            if (callback)
                callback(result);
        });
}

// --- The show

const TrainingDataManager::TraineeData* TrainingDataManager::PlaceOf(const HeroData& hero) const {
    // Compares addresses, not ids, so it has to be given the roster's own record and not a copy.
    // Free places hold null and never match.
    for (const TraineeData& place : trainees)
        if (place.Trainee.get() == &hero)
            return &place;
    return nullptr;
}

void TrainingDataManager::RemoveTrainee(const HeroData& trainee) {
    for (TraineeData& place : trainees)
        if (place.Trainee.get() == &trainee)
            place.FinishTraining();
}

// Gives 0 for a hero outside the show too, so 0 does not prove that it stands in the first line.
int TrainingDataManager::GetTrainingLineIndex(const HeroData& hero) const {
    const TraineeData* const place = PlaceOf(hero);
    return place ? place->LineIndex : 0;
}

// Null both for a hero outside the show and for a place whose target is not made yet.
std::shared_ptr<HeroData> TrainingDataManager::GetTrainingTarget(const HeroData& hero) const {
    const TraineeData* const place = PlaceOf(hero);
    return place ? place->TrainingTarget : nullptr;
}

Routine TrainingDataManager::RotateTrainees() {
    for (;;) {
        // A chosen hero occupies its place at once, so the next place in the same round cannot
        // draw it again. With no candidate the place stays free until the next round, five seconds
        // later.
        for (TraineeData& place : trainees)
            if (!place.Trainee)
                place.StartTraining(SelectRandomNewTraineeForShowing());
        co_await Seconds(5);
    }
}

// One who still walks through the inn has to leave it first.
std::shared_ptr<HeroData> TrainingDataManager::SelectRandomNewTraineeForShowing() const {
    // Each candidate has the weight 1, so with three of them each has one chance in three.
    GachaTable<std::shared_ptr<HeroData>> candidates(SharedRandom());
    for (const auto& [slot, training] : ScareCrowMap)
        if (const auto hero = Roster().FindById(training.TraineeId); !hero->Actor && !PlaceOf(*hero))
            candidates.AddItem(hero, 1);
    return candidates.IsEmpty() ? nullptr : candidates.SelectRandomItem();
}

// --- One place of it

void TrainingDataManager::TraineeData::StartTraining(std::shared_ptr<HeroData> newTrainee) {
    if (!newTrainee)
        return;
    // Set before the routine starts, since this pointer is what marks the place as taken.
    Trainee = std::move(newTrainee);
    Game().Start(Train());
}

// The routine uses this place across its waits, so the place must not move in memory while it
// runs. Clearing Trainee at the end, cancelled or not, opens the place to the next hero.
Routine TrainingDataManager::TraineeData::Train() {
    isCancelled = false;
    // The target is made for the first trainee and kept for those after it. That takes time, so a
    // cancellation is looked for again before the hero is shown.
    if (!TrainingTarget)
        co_await MakeTrainingTarget();
    if (!isCancelled)
        co_await ShowTrainee();
    Trainee = nullptr;
}

// An unseen copy of the innkeeper takes the blows for the scarecrow that stands there.
Routine TrainingDataManager::TraineeData::MakeTrainingTarget() {
    const auto dummy = Roster().CopyHeroDataWithActor(*Game().User, ClientConstants::GenerateTempID());
    // The lines below need the copy's actor, which exists only after this wait.
    co_await Roster().WaitForActorCreationgDone(dummy);
    dummy->Actor->TurnOffRendering();
    dummy->Actor->BaseModelObjects.clear(); // or it would be shown again with its room
    const auto room = TrainingRoom();
    const Object& place = *room->LvRendering->BoxConnector->EnemyPositions.at(LineIndex < 2 ? 0 : 1);
    TrainingTarget = dummy; // first, so that a room that is locked for a cut-scene does not hide it
    room->AddEnteringHeroFromPos(*dummy, ActorFoeType::Enemy, "JustStay", place.Position(),
                                 place.EulerAngles());
}

Routine TrainingDataManager::TraineeData::ShowTrainee() {
    co_await SceneObjects().ActorController->Start(Roster().CreateActor(Trainee));
    // Without an actor there is nothing to show, and Train frees the place.
    if (!Trainee->Actor)
        co_return;
    Game().HeroVoiceSoundControl->PlaySound(*Trainee->Actor, HeroVoiceType::Train);
    // Cancelled while the actor was loading: it has not entered the room yet, so it is taken away
    // directly instead of being sent out.
    if (isCancelled) {
        HeroProcedure::RemoveHeroActorOnly(*Trainee);
        co_return;
    }
    TrainingRoom()->AddEnteringHeroFromDoor(*Trainee, ActorFoeType::Friend, TrainingTacticsName, 0);
    // Ends on a cancellation, when the actor is gone, or when other tactics have taken over. Only
    // after a cancellation does the hero still have to be told to leave.
    co_await Until([this] {
        return isCancelled || !Trainee->Actor ||
               Trainee->Actor->Tactics->TacticsName() != TrainingTacticsName;
    });
    if (isCancelled)
        MakeTraineeLeave();
}

void TrainingDataManager::TraineeData::MakeTraineeLeave() const {
    if (Trainee->Actor)
        Trainee->SetInterrupt(InterruptFlagType::EscapeToSafePosition, ClientConstants::Tactics_InnLeaving);
}

} // namespace inn
