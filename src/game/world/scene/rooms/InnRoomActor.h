// What every room of the inn does: its two doors open for those who pass, workers find their places, and a
// tap on its sign opens its window. A room that does more derives from it. Its template names the window:
//
//     "InnRoomActor": {"Window": "Restaurant"}
#pragma once

#include "data/presentation/MenuSpecs.h"
#include "world/scene/LevelActor.h"

namespace inn {

class InnRoomActor : public LevelActor {
public:
    MenuItemActionType Window{}; // as the main menu opens it

    void StartChild() override;
    std::string AnimationNameForLevelFlagSwing() const override { return ModelName + "_Title_Idle_01"; }
    void OnFlagClicked() override;

protected:
    // With the clips "<ModelName>_<part>_OpenStart_01" and "…_OpenEnd_01".
    Ref<LevelActorAutoDoorManager> AnimateDoor(std::size_t door, std::string_view part);

    Ref<LevelActorAutoDoorManager> doorLManager, doorRManager;
};

// Leaves fall from its plant.
class Lobby_01_Actor : public InnRoomActor {
public:
    void OnEyeCandyClicked(PickingObjectType type, Vec3 hitPosition) override;
};

// The alchemy room. Smoke rises from its two cauldrons.
class Shop_01_Actor : public InnRoomActor {
public:
    void OnAssetLoaded() override;
};

// --- Not used by the game yet

// Has a stand for the host of an event.
class Lobby_02_Actor : public InnRoomActor {
public:
    Ref<Object> GetNPCObject() const;
};

} // namespace inn
