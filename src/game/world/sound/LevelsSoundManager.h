// How loud each level is heard. The sound root has one manager for the inn and one for the dungeons, and
// switches them with the view. Nothing is computed from frame to frame: whoever moves the camera or
// builds a stage says so.
#pragma once

#include "engine/core/Component.h"
#include "foundation/Names.h"

#include <memory>
#include <vector>

namespace inn {

struct LevelData;

class LevelsSoundManager : public Component {
public:
    bool isSeen = false; // its view is the one that the player looks at

    void TurnOn() { isSeen = true; } // its floors are heard again with the next adjustment
    void TurnOff();
    virtual void AdjustSoundsExplicitly() = 0;

    void SetVolumes(const LevelData& level, float volume);

    // --- Not used by the game yet
    float GetVolumeOfFloor(int floor) const;
    void TurnOnSpecificFloor(const std::shared_ptr<LevelData>& level);

protected:
    void SetInactiveActiveFloors();

private:
    // Those that are heard. A level may change its floor meanwhile, and two stacks share their numbers.
    std::vector<std::weak_ptr<const LevelData>> ActiveFloors;
};

// The floor before the camera and its two neighbours, each by its distance.
class InnLevelsSoundManager : public LevelsSoundManager {
public:
    void AdjustSoundsExplicitly() override;
};

// All levels of a stage that is ready.
class DungeonLevelsSoundManager : public LevelsSoundManager {
public:
    void AdjustSoundsExplicitly() override;
};

} // namespace inn
