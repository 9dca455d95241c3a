// Moving parts of a level that open, stay open and close again, by a pair of the level's clips and with its
// door sounds. Their routines run on the level's object and end with it.
#pragma once

#include "engine/core/Component.h"
#include "foundation/Names.h"

#include <memory>
#include <string>

namespace inn {

class LevelActor;

class LevelActorAnimation : public std::enable_shared_from_this<LevelActorAnimation> {
public:
    enum class OpenState { Ready, Starting, Started, Terminating };

    // Open for so long,
    static std::shared_ptr<LevelActorAnimation> Create(LevelActor& owner, std::string startingClipName,
                                                       std::string terminatingClipName,
                                                       float startedDurationInS = 0);
    // or until it is asked to close.
    static std::shared_ptr<LevelActorAnimation> Create(LevelActor& owner, std::string startingClipName,
                                                       std::string terminatingClipName,
                                                       bool isCustomTermination);
    void Start();

    Ref<LevelActor> Owner;
    std::string StartingClipName, TerminatingClipName;
    float StartedDurationInS = 0;
    bool IsCustomTermination = false;
    bool RequestCustomClose = false; // waits until it is open
    bool RequestCustomOpen = false;  // while it closes
    OpenState State = OpenState::Ready;

private:
    Routine Run(std::shared_ptr<LevelActorAnimation> keptAlive);
    Routine Open();
    Routine Close();

    RoutineHandle running;
};

// --- Not used by the game yet

// Plays an animation again and again, after rests of half to all of a given time.
class LevelActorRandomAnimationWrapper
    : public std::enable_shared_from_this<LevelActorRandomAnimationWrapper> {
public:
    static std::shared_ptr<LevelActorRandomAnimationWrapper> Create(std::shared_ptr<LevelActorAnimation> anim,
                                                                    float baseElapseInS);
    LevelActorRandomAnimationWrapper& Start();
    void Stop() { running.Stop(); }
    bool IsPlaying() const { return running.IsRunning(); }

    std::shared_ptr<LevelActorAnimation> Anim;
    float BaseElapseInS = 0;

private:
    Routine Run(std::shared_ptr<LevelActorRandomAnimationWrapper> keptAlive);

    RoutineHandle running;
};

} // namespace inn
