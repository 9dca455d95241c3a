// An emergency in the inn, and its panel in the place of the bottom menu: so many taps before the time is
// up. One runs at a time; EmergencyRequestProcedure::Begin starts it. What the player taps reports here:
//
//     EmergencyRequestController::Count(PubEmergencyRequestMissionType::TouchHero);
//
// A win is only stored, and collected in the pub. A loss is told to the server.
#pragma once

#include "engine/animation/ClipPlayer.h"
#include "engine/animation/Tween.h"
#include "engine/ui/Label.h"
#include "engine/ui/ProgressBar.h"
#include "engine/ui/Sprite.h"
#include "foundation/Names.h"
#include "foundation/time/UTCDateTime.h"
#include "wire/types/Quests.h"

#include <functional>
#include <memory>
#include <vector>

namespace inn {

class HeroActor;
struct PubRequestSpec;

// The monsters of one emergency, shared with the routine that lets them in.
struct EmergencyInvasion {
    std::vector<Ref<HeroActor>> Monsters;
    bool ForceStop = false;
};

// Hears the event at the end of its object's exit clip.
class EmergencyRequestAnimatorControl : public Component {
public:
    void Init(std::function<void()> callback) { animDoneCallback = std::move(callback); }
    void OnAnimationDone();

private:
    std::function<void()> animDoneCallback;
};

class EmergencyRequestController : public Component {
public:
    enum class QuestType { MainQuest, PubRequest, Event, Invalid };

    static EmergencyRequestController& Instance(); // the running scene's
    // Meanwhile menus, signs and speech hold back. False without a main screen.
    static bool IsRunning();
    // One count, where the emergency that runs is of that kind.
    static void Count(PubEmergencyRequestMissionType tap);

    Ref<Label> RemainTimeLabel, ProgressLabel, GuideMsg;
    Ref<ProgressBar> TimeProgressBar; // without a time limit it shows the count
    Ref<Sprite> QuestIcon;
    Ref<ClipPlayer> GuideMsgAnimator, TimeUIAnimator;
    std::shared_ptr<EmergencyInvasion> Invasion; // none while no monsters come

    void Init(const PubRequestSpec& spec, QuestType type);
    void IncreaseProgress();
    void ExitButtonClicked() { FailQuest(); }
    void Clear() { questType = QuestType::Invalid; }
    QuestType CurrentQuestType() const { return questType; }

    void Show();
    void Hide(); // once both its parts have slid away

    void OnUpdate() override;

    // --- Not used by the game yet
    const PubRequestSpec* CurrentPlayingSpec() const { return currentPlayingSpec; }

private:
    bool HasTimeLimit() const;
    void ShowProgress();
    void ShowTime();
    void Pulse();
    void Succeed();
    void FailQuest();

    QuestType questType = QuestType::Invalid;
    const PubRequestSpec* currentPlayingSpec = nullptr;
    UTCDateTime finishTime;
    int progress = 0, goalcount = 0;
    int partsLeaving = 0;
    Tween pulse;
};

} // namespace inn
