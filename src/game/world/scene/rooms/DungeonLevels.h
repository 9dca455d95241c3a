// The few levels outside the inn that do anything of their own.
#pragma once

#include "world/scene/LevelActor.h"

namespace inn {

class PvPMap_01_Actor : public LevelActor {
public:
    void OnPvpInnClicked(PickingHitBox&, Vec3) override;
};

// --- Not used by the game yet

class DungeonBossRoom_01_Actor : public LevelActor {
public:
    void PlayIdleAnimation(bool isPlay) override;
};

// A great door with an eye. Its clips are named after its states.
class DungeonDoor_01_Actor : public LevelActor {
public:
    std::vector<Ref<Object>> modelObjects; // the fourth is the eye
    Colour HeadEyeColor;                   // which a clip or a tween may change
    bool TestMode = false;                 // it never hides

    void CloseDoorImmediately() { PlayDoorAnimation("Closed", ClipWrap::Once); }
    void WaitDoor() { PlayDoorAnimation("Wating", ClipWrap::Loop); }
    void OpenDoor() { PlayDoorAnimation("Opening", ClipWrap::Once); }
    void CloseDoor() { PlayDoorAnimation("Closing", ClipWrap::Once); }

    // --- Called by its clips
    void OpenComplete() {}
    void CloseComplete() {}
    void Hide();

    void OnAssetLoaded() override;
    void OnCreate() override { doorHeadEye = modelObjects.at(3); }
    void OnFixedUpdate() override;

private:
    void PlayDoorAnimation(std::string_view state, ClipWrap wrap);

    Ref<Object> doorHeadEye;
};

} // namespace inn
