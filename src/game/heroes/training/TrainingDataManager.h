// The heroes at the training room's scarecrows. Filled at login, changed only by the server's answers: a
// training whose time is up stays until it is collected. It also runs the room's show, in which two of the
// trainees at a time walk in and practise.
//
//     Player().TrainingDataManager->GetTrainingInfo(slot)
#pragma once

#include "engine/core/Routine.h"
#include "engine/records/Map.h"
#include "wire/Heroes.h"

#include <array>
#include <functional>
#include <memory>
#include <optional>
#include <vector>

namespace inn {

class HeroData;
struct AccountInfo;
struct LevelData;
struct TrainingRoomSpec;

std::shared_ptr<LevelData> TrainingRoom();         // none before it is built
const TrainingRoomSpec& CurrentTrainingRoomSpec(); // throws then
// Tells commissions and the main quest of one of GrowthWork.
void ReportGrowthWork(std::string_view work);

class TrainingDataManager {
public:
    static constexpr std::string_view TrainingTacticsName = "Trainee";

    // One of the two places of the show.
    class TraineeData {
    public:
        explicit TraineeData(int lineIndex) : LineIndex(lineIndex) {}

        int LineIndex;                            // where its trainee stands
        std::shared_ptr<HeroData> TrainingTarget; // made for the first trainee, and kept
        std::shared_ptr<HeroData> Trainee;

        void StartTraining(std::shared_ptr<HeroData> newTrainee); // nothing for none
        void FinishTraining() { isCancelled = true; }

    private:
        Routine Train();
        Routine MakeTrainingTarget();
        Routine ShowTrainee();
        void MakeTraineeLeave() const;

        bool isCancelled = false;
    };

    // --- The trainings
    void LoadFromServer(const AccountInfo& info);
    void AddTraining(const HeroTrainingInfo& trainingInfo); // throws where its slot is taken
    void RemoveTraining(std::int64_t traineeId);
    std::vector<HeroTrainingInfo> GetTrainingInfoList() const;
    std::optional<HeroTrainingInfo> GetTrainingInfo(int scareCrowIndex) const;
    std::optional<int> FindFreeScareCrow() const;

    // --- Requests. They call back once the answer is applied, and not at all when they are refused.
    void StartNewTraining(std::int64_t traineeId, int scareCrowIndex,
                          std::function<void()> refreshUiCallback);
    void CancelTraining(std::int64_t traineeId, std::function<void()> refreshUiCallback);
    // The callback gives the hero its experience.
    void CompleteTraining(std::int64_t traineeId, int gemCost,
                          std::function<void(const TrainingRoomCompleteTrainingResultInfo&)> callback);

    // --- The show
    const TraineeData& GetTrainee(int index) const { return trainees[index == 0 ? 0 : 1]; }
    void RemoveTrainee(const HeroData& trainee);
    int GetTrainingLineIndex(const HeroData& hero) const;                    // 0 for one who is not shown
    std::shared_ptr<HeroData> GetTrainingTarget(const HeroData& hero) const; // none for such a one

private:
    Routine RotateTrainees();
    std::shared_ptr<HeroData> SelectRandomNewTraineeForShowing() const;
    const TraineeData* PlaceOf(const HeroData& hero) const;

    Map<int, HeroTrainingInfo> ScareCrowMap = Empty;
    std::array<TraineeData, 2> trainees{TraineeData(0), TraineeData(3)};
};

} // namespace inn
