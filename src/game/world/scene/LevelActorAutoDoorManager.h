// A door that is open while somebody uses it. It belongs to its level's door feature.
#pragma once

#include "world/scene/LevelActorAnimation.h"

#include <vector>

namespace inn {

class HeroActor;

class LevelActorAutoDoorManager : public Component {
public:
    Ref<LevelActor> OwnerActor;
    Ref<Object> InitPositionObject, MainPositionObject;
    std::shared_ptr<LevelActorAnimation> DoorAnimation; // given by the level; without one it never moves

    // A locked level takes no request. A user who never passes is forgotten after six to eight seconds.
    void RequestOpenDoor(Ref<HeroActor> user);
    void RequestCloseDoor(Ref<HeroActor> user);

    void OpenDoor();
    void CloseDoor();
    // For a room that is unlocked, and locked.
    void Enable();
    void Disable();

    void OnUpdate() override;

    // --- Not used by the game yet
    void TemporarilyOpenDoor() { OpenDoor(); }
    void TemporarilyCloseDoor() { CloseDoor(); }

private:
    struct User {
        Ref<HeroActor> Actor;
        double Since; // by the door's clock
    };

    std::vector<User> users;
    float elapsedDoorCheckTime = 0;
    double timeByFrame = 0;
};

} // namespace inn
